// `ComboInfo`: shows on the bar above an allied hero how far its combo is. A paler part runs out in the time that is
// left for the next stroke. After the combo a grey bar runs out until the next one can begin.
#pragma once

#include <vector>

#include "battle/views/KsatriyaView.h"
#include "engine/ui/Image.h"

namespace Game {

class ComboInfo : public Engine::Component {
public:
    void Initialize(KsatriyaView& newView);

    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override;

private:
    /// A bar that goes from 1 to 0.
    struct Drain {
        void Start(float seconds);
        void Advance(float dt) { left = std::max(left - speed * dt, 0.0f); }
        float left = 0, speed = 0;
    };

    void PlaceSlices();
    void OnWindow(float end);
    void OnCooldown(float seconds);

    Engine::Ref<KsatriyaView> view;
    Engine::Ref<Engine::Image> comboBar, comboWindowBar;
    /// The template has the first one; the others are copies.
    std::vector<Engine::Ref<Engine::Image>> slices;

    Engine::Color color;
    Drain window, cooldown;
};

}  // namespace Game

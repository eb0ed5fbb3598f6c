// `ComboInfo`: how far a hero of the own side has got in its combo, on the bar above it. A paler part behind it runs
// out: until then the next stroke has to come. A grey bar that runs out is the rest after a combo.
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
    /// Goes from 1 to 0 in some seconds.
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
    /// The template has the first.
    std::vector<Engine::Ref<Engine::Image>> slices;

    Engine::Color color;
    Drain window, cooldown;
};

}  // namespace Game

// `ComboBar`: the combo of the hero that is watched: how far it is, the time that is left for the next stroke, and then
// the time until the next combo.
#pragma once

#include <vector>

#include "engine/core/Subscriptions.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Image.h"

namespace Game {
class KsatriyaView;
}

namespace Game::Spectate {

class ComboBar : public Engine::Component, public Engine::IPlainTemplate {
public:
    void SetKsatriya(KsatriyaView* view);

    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override;
    void CompletePlainly() override;

private:
    /// A time that runs out, in milliseconds of server time.
    struct Wait {
        int from = 0, until = 0;
        /// 1 to 0.
        float GetLeft() const;
    };
    void OnComboCountChanged(int count);
    void OnComboWindowTimeChanged(float end);
    void OnComboCooldownChanged(float seconds);

    Engine::Ref<Engine::Image> comboBar, comboWindowBar;
    std::vector<Engine::Ref<Engine::Image>> slices;

    int maxComboCount = 0, currComboCount = 0;
    Wait window, cooldown;
    Engine::Subscriptions hero;
};

}  // namespace Game::Spectate

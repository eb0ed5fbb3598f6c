// `QuickChatButton`: opens the prepared lines of one kind. It is covered while the player has to wait.
#pragma once

#include "foundation/Button.h"

namespace Game {

class QuickChatButton : public Foundation::Button {
public:
    void SetMaxCooldown(float seconds) { maxCooldownTime = seconds; }
    void Activate() { SetChosen(true); }
    void Deactivate() { SetChosen(false); }
    void SetDelay(bool state, float currCooldownTime);

    void Fields(Engine::FieldList& f) override;

    /// The icon for the kind of lines.
    Engine::Ref<Engine::Image> qcTypeIcon;

private:
    void SetChosen(bool on);

    Engine::Ref<Engine::Image> qcTypeButton, qcDelay;
    Engine::SpriteRef qcTypeActive, qcTypeNormal;
    float maxCooldownTime = 0;
};

}  // namespace Game

// A small attack button, which changes its picture while it is pressed.
#include "battle/input/buttons/AttackButton.h"

namespace Game {

class SecondaryAttackButton : public AttackButton {
public:
    void Fields(Engine::FieldList& f) override {
        AttackButton::Fields(f);
        // Both sprites are optional, but the image is required, because the handlers below use it
        // without a check.
        f("buttonImage", buttonImage).Optional("normalSprite", normalSprite).Optional("pressedSprite", pressedSprite);
    }

protected:
    void OnButtonDown() override { buttonImage->SetSprite(pressedSprite); }
    void OnButtonUp() override { buttonImage->SetSprite(normalSprite); }
    // A finger that leaves the button restores the normal picture as a release does, so the
    // pressed one does not linger.
    void OnButtonExit() override { buttonImage->SetSprite(normalSprite); }

private:
    Engine::Ref<Engine::Image> buttonImage;
    Engine::SpriteRef normalSprite, pressedSprite;
};
ENGINE_COMPONENT(SecondaryAttackButton);

}  // namespace Game

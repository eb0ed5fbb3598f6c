// The large attack button: it sparkles when it is pressed.
#include "battle/input/buttons/AttackButton.h"
#include "engine/animation/ParticleEffect.h"

namespace Game {

class PrimaryAttackButton : public AttackButton {
public:
    void Fields(Engine::FieldList& f) override {
        AttackButton::Fields(f);
        f.Optional("onClickVFX", onClickVFX);
    }

protected:
    void OnButtonDown() override {
        if (onClickVFX) onClickVFX->Play();
    }

private:
    Engine::Ref<Engine::ParticleEffect> onClickVFX;
};
ENGINE_COMPONENT(PrimaryAttackButton);

}  // namespace Game

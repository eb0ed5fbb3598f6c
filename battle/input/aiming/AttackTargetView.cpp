// Marks the unit that the player's hero attacks.
#include "battle/ClientGameManager.h"
#include "battle/input/aiming/TargetMark.h"
#include "battle/views/KsatriyaView.h"

namespace Game {

// Keeps no state: each draw asks the hero's model for its target, so the mark moves or goes as
// soon as that id changes.
class AttackTargetView : public Engine::Component, public virtual Engine::IDrawable {
public:
    void Draw(Engine::Brush& brush) const override {
        const auto hero = ClientGameManager::Current()->GetPlayerKsatriya();
        // FindMarkable also turns down targets that are dead or unseen.
        const IView* target = hero ? FindMarkable(hero->GetModel().targetTrackerTargetId) : nullptr;
        if (target) DrawAttackMark(brush, *target);
    }
};
ENGINE_COMPONENT(AttackTargetView);

}  // namespace Game

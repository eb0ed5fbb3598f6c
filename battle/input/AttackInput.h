// `AttackInput`: the attack buttons, one for each kind of target that is looked for first.
//
// Whoever lets go of one while the hero stands still and somebody is in reach goes on attacking, if the settings say
// so: until the hero walks or dies, or nobody is left.
#pragma once

#include "battle/input/buttons/AttackButton.h"
#include "engine/core/Subscriptions.h"

namespace Game {

class KsatriyaController;
class KsatriyaView;
class MovementJoystick;

class AttackInput : public Engine::Component {
public:
    Engine::Event<AttackButtonType> AttackInputStart, AttackInputEnd;
    /// The attack goes on by itself, or goes over to another target. The server isn't told: it has heard of no end.
    Engine::Event<AttackButtonType> AutoAttackStart;

    void AttackPressed(AttackButtonType type);
    /// Ends the latest one that was pressed.
    void AttackEnd();

    /// The own hero stands beside a white rune, which the next attack picks up, or no longer does.
    void UpdateIconPickUpRune(bool value);

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    void OnPlayerKsatriyaChanged(KsatriyaView* view);
    void OnAttackTargetChanged(int targetId);
    void EndAutoAttack();
    /// Goes on attacking if somebody is there, else ends the attack.
    void GoOn(bool mayGoOn);
    bool HasTarget() const;

    // Scene values
    Engine::Ref<AttackButton> attackKsatriyaButton, attackMinionButton, attackTowerButton;
    Engine::Ref<Engine::Image> iconTarget;
    Engine::SpriteRef targetRuneIcon, targetTowerIcon;

    Engine::Ref<MovementJoystick> movementJoystick;
    Engine::Ref<KsatriyaController> ksatriyaController;
    Engine::Subscriptions hero;
    AttackButtonType autoAttackType = AttackButtonType::Ksatriya;
    bool autoAttack = false;
};

}  // namespace Game

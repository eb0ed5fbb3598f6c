// `AttackInput`: the attack buttons. There is one for each kind of target that the attack prefers.
//
// If the settings say so, the hero goes on attacking when the player lets go of a button while the hero stands still
// and a target is in reach. That ends when the hero walks or dies, or no target is left.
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
    /// The attack goes on by itself, or changes its target. The server isn't told: it was never told that the attack
    /// ended.
    Engine::Event<AttackButtonType> AutoAttackStart;

    void AttackPressed(AttackButtonType type);
    /// Ends the attack whose button was pressed last.
    void AttackEnd();

    /// Tells whether the hero stands beside a white rune, which the next attack would pick up.
    void UpdateIconPickUpRune(bool value);

    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    void OnPlayerKsatriyaChanged(KsatriyaView* view);
    /// A dead hero attacks nobody: his buttons are faint.
    void ShowDead(bool isDead);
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

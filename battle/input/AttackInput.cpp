/*
 * Turns the attack buttons into start and end events and decides whether an attack goes on without
 * a finger. Releases, lost targets, walking and death all lead to `GoOn`, which sets `autoAttack`
 * and raises one of two events. The type pressed last is kept in `autoAttackType`, since the later
 * steps aren't told of a type.
 */
#include "battle/input/AttackInput.h"

#include "battle/ClientGameManager.h"
#include "battle/input/MovementJoystick.h"
#include "battle/input/WideScreen.h"
#include "battle/views/KsatriyaView.h"
#include "client/settings/PersistentLocalData.h"
#include "engine/scene/Scene.h"
#include "engine/ui/CanvasGroup.h"
#include "game/units/KsatriyaController.h"

namespace Game {

ENGINE_COMPONENT(AttackInput);

void AttackInput::Fields(Engine::FieldList& f) {
    f("attackKsatriyaButton", attackKsatriyaButton)("attackMinionButton", attackMinionButton);
    f("attackTowerButton", attackTowerButton).Optional("iconTarget", iconTarget);
    f.Optional("targetRuneIcon", targetRuneIcon).Optional("targetTowerIcon", targetTowerIcon);
}

void AttackInput::OnCreated() {
    ShiftOnWideScreen(GetObject());
    GetObject().Add<Engine::CanvasGroup>();
    // Sliding off a button ends the press just as letting go does.
    for (const auto& button : {attackKsatriyaButton, attackMinionButton, attackTowerButton}) {
        button->ButtonDown.Add(this, &AttackInput::AttackPressed);
        button->ButtonUp.Add(this, [this](AttackButtonType) { AttackEnd(); });
        button->ButtonExit.Add(this, [this](AttackButtonType) { AttackEnd(); });
    }
    const auto battle = ClientGameManager::Current();
    battle->GameFinished.Add(this, [this] { GetObject().SetActive(false); });
    battle->PlayerKsatriyaChanged.Add(this, &AttackInput::OnPlayerKsatriyaChanged);
    // Must be added before the other listeners: the server has to hear of the attack's end before it hears of the
    // movement.
    movementJoystick = Engine::Scenes::FindFirst<MovementJoystick>(true);
    // `EndAutoAttack` does nothing unless an automatic attack runs, so moving the stick doesn't
    // raise an end each time.
    if (movementJoystick) movementJoystick->JoystickMoved.Add(this, [this](float, float) { EndAutoAttack(); });
}

void AttackInput::OnPlayerKsatriyaChanged(KsatriyaView* view) {
    hero.Clear();
    // Cleared before the check, so that without a hero `HasTarget` returns false and doesn't ask
    // the former hero's controller.
    ksatriyaController = nullptr;
    if (!view) return;
    ksatriyaController = Engine::As<KsatriyaController>(Application::Current()->GetController(view->GetObjectId()));
    view->GetModel().attackTargetId.Changed.Add(&hero, [this](int targetId) { OnAttackTargetChanged(targetId); });
    view->Death.Add(&hero, [this](int) { EndAutoAttack(); });
    view->ObjectStateChanged.Add(&hero, [this](ObjectState state) { ShowDead(state == ObjectState::Dead); });
    // The event tells only of changes, so the present state is applied here.
    ShowDead(view->IsDead());
}

void AttackInput::ShowDead(bool isDead) {
    constexpr float Faint = 0.4f;
    Get<Engine::CanvasGroup>()->SetAlpha(isDead ? Faint : 1);
}

void AttackInput::UpdateIconPickUpRune(bool value) {
    if (iconTarget) iconTarget->SetSprite(value ? targetRuneIcon : targetTowerIcon);
}

// ---- Attacking ----

void AttackInput::AttackPressed(AttackButtonType type) {
    autoAttackType = type;
    AttackInputStart.Raise(type);
}

void AttackInput::AttackEnd() {
    // Without a joystick in the scene the hero doesn't count as standing, so the attack ends on
    // release.
    const bool isStanding = movementJoystick && movementJoystick->GetJoystickPosition() == Engine::Vec2{0, 0};
    GoOn(Client::PersistentLocalData::Settings().autoAttack && isStanding);
}

void AttackInput::OnAttackTargetChanged(int targetId) {
    // Id 0 means that the target is gone: the next one is looked for, and if there is none `GoOn`
    // raises the end.
    if (autoAttack && targetId == 0) GoOn(true);
}

void AttackInput::EndAutoAttack() {
    if (autoAttack) GoOn(false);
}

void AttackInput::GoOn(bool mayGoOn) {
    // The target is searched only if going on is allowed. The flag is set before the event is
    // raised, so listeners that call back in meet the new state.
    autoAttack = mayGoOn && HasTarget();
    (autoAttack ? AutoAttackStart : AttackInputEnd).Raise(autoAttackType);
}

bool AttackInput::HasTarget() const {
    const int priority = Client::PersistentLocalData::Settings().targetPriority;
    return ksatriyaController && ksatriyaController->FindNewTarget(autoAttackType, priority);
}

}  // namespace Game

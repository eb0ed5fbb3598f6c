/*
 * Drives the range circle and the aiming line of one building. Enter and exit events of the
 * trigger switch the circle for the player's own hero, while `SetTarget`, which `ShowsTarget`
 * hooks to the model's target id, switches and colours the line. `FollowTarget` then moves the far
 * end of the line in each frame. `Initialize` has to come first, as it stores the building and
 * hooks the trigger. After `End`, new targets and trigger events change nothing.
 */
#include "battle/views/buildings/TargetingDisplay.h"

#include "battle/ClientGameManager.h"
#include "engine/audio/Sound.h"

namespace Game {

using namespace Engine;
using Client::RangeLook;

void TargetingDisplay::Fields(FieldList& f) {
    f("warningTrigger", warningTrigger)("rangeAttack", rangeAttack)("lineRendererTarget", lineRendererTarget);
    f.Optional("lineWidth", lineWidth);
}

void TargetingDisplay::Initialize(IView& newBuilding, int attackRange, const TargetingHabits& newHabits) {
    constexpr float MuzzleHeight = 3;
    constexpr int Notice = 100;  // centimetres beyond the range, where the warning begins
    building = &newBuilding;
    habits = newHabits;
    rangeAttack->SetRadius(static_cast<float>(attackRange) * 0.01f);
    rangeAttack->SetLook(RangeLook::Warning);
    rangeAttack->GetObject().SetActive(false);
    warningTrigger->TriggerEnterEnemyEvent.Add(this, &TargetingDisplay::OnNear);
    warningTrigger->TriggerExitEnemyEvent.Add(this, &TargetingDisplay::OnGone);
    // A range of 800 gives a circle of radius 8 and a trigger of 900, so the circle appears before
    // the hero can be hit. Both handlers are hooked by now and miss nothing that the trigger
    // raises from here on.
    warningTrigger->Initialize(ObjectFilterFlag::EnemyKsatriya, building->GetFaction(), attackRange + Notice);
    lineRendererTarget->SetPoint(0, building->GetTransform().GetPosition() + Vec3{0, MuzzleHeight, 0});
    lineRendererTarget->SetWidth(lineWidth, lineWidth);
    HideLine();
}

void TargetingDisplay::HideLine() { lineRendererTarget->GetObject().SetActive(false); }

void TargetingDisplay::SetTarget(int objectId) {
    if (hasEnded) return;
    if (objectId == 0) {
        HideLine();
        targetView = nullptr;
        rangeAttack->SetLook(RangeLook::Warning);
        // Clearing the id lets the same hero be warned again. If the targets are 7, 0 and 7, and 7
        // is the player's hero, there are two sounds with `warnsAgain` and one without.
        if (habits.warnsAgain) lastTargetObjId = 0;
        return;
    }
    targetView = Application::Current()->GetView(objectId);
    // A target without a view leaves `targetView` empty, and the next `FollowTarget` hides a line
    // that is still shown.
    if (!targetView) return;
    const ObjectType type = targetView->GetObjectType();
    if (type == ObjectType::Ksatriya) targetPosY = 1.2f;
    if (type == ObjectType::Minion) targetPosY = 0.4f;
    lineRendererTarget->GetObject().SetActive(true);
    FollowTarget();

    const bool isDanger = ClientGameManager::IsPlayersHero(objectId);
    constexpr Color Danger{1, 0.29f, 0.24f, 0.9f}, Calm{1, 0.9f, 0.6f, 0.4f};
    lineRendererTarget->SetColor(isDanger ? Danger : Calm, isDanger ? Danger : Calm);
    rangeAttack->SetLook(isDanger ? RangeLook::Danger : RangeLook::Safe);
    // The order matters: the id is stored only for a target that is the player's hero in a
    // building that warns, so shots at others do not overwrite it.
    if (!isDanger || !habits.warns || std::exchange(lastTargetObjId, objectId) == objectId) return;
    Sound::Post("Play_Tower_Warning", building->GetTransform().GetObject());
}

void TargetingDisplay::FollowTarget() {
    if (!lineRendererTarget->GetObject().IsSelfActive()) return;
    const auto* mortal = As<IDeathView>(targetView.Get());
    // Once hidden, the line stays so until `SetTarget` switches it on again, because of the check
    // at the top.
    if (!targetView || (mortal && mortal->IsDead())) return HideLine();
    lineRendererTarget->SetPoint(1, FromGround(ToGround(targetView->GetTransform().GetPosition()), targetPosY));
}

void TargetingDisplay::End() {
    hasEnded = true;
    HideLine();
    rangeAttack->GetObject().SetActive(false);
}

bool TargetingDisplay::IsWarned(const IObject& unit) {
    return ClientGameManager::Current()->GetUserRole() != UserRole::Referee &&
           ClientGameManager::IsPlayersHero(unit.GetObjectId());
}

void TargetingDisplay::OnNear(IObject& unit) {
    if (!hasEnded && IsWarned(unit)) rangeAttack->GetObject().SetActive(true);
}

void TargetingDisplay::OnGone(IObject& unit) {
    if (hasEnded || !IsWarned(unit)) return;
    rangeAttack->GetObject().SetActive(false);
    if (!habits.forgetsWithHero) return;
    HideLine();
    targetView = nullptr;
    rangeAttack->SetLook(RangeLook::Warning);
}

}  // namespace Game

/*
 * Keeps a bar above a unit up to date by polling it late in each frame. OnLateFrame first decides
 * whether the canvas is shown, then turns it to the camera, applies a changed side, sets the
 * sorting order and calls Refresh. Derived signs override the virtual steps, while sight,
 * placement and order stay here.
 */
#include "battle/views/overhead/ObjectInfo.h"

#include "battle/ClientGameManager.h"
#include "battle/views/KsatriyaView.h"
#include "battle/views/UnitLook.h"
#include "battle/views/jungle/GuardsCamp.h"
#include "battle/views/world/GameCamera.h"
#include "engine/core/Clock.h"
#include "engine/scene/RectTransform.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(ObjectInfo);

namespace {

/// Templates name one for each kind of unit.
[[maybe_unused]] const bool isNamed = [] {
    for (const char* kind : {"Tower", "Ancient", "MegaAncient", "Ward", "Creep", "Minion", "Raksasa", "Yaksa"}) {
        AddClassAlias(fmt::format("Game::{}ObjectInfo", kind), GetClass<ObjectInfo>());
    }
    return true;
}();

}  // namespace

void ObjectInfo::Fields(FieldList& f) {
    f("canvas", canvas)("hpBar", hpBar)("bars", bars);
    f.Optional("campTimerBar", campTimerBar).Optional("showsFor", showsFor);
}

void ObjectInfo::Initialize(IView& newView) {
    unit = As<IHpView>(&newView);
    // Kept because FaceCamera overwrites the scale in each frame and must start from the original.
    ownScale = GetTransform().GetLocalScale().x;
}

void ObjectInfo::OnLateFrame() {
    const bool isInSight = unit && IsInSight();
    // As -1 differs from any normal hit points, a unit that comes back into sight counts as
    // changed and shows its bar for showsFor seconds again, if it is hurt.
    if (!isInSight) lastHp = -1;
    canvas->SetEnabled(isInSight && IsTold());
    if (!canvas->IsEnabled()) return;
    FaceCamera();
    // The side is empty at first, so ShowSide runs in the first frame in which the bar is shown.
    if (const Client::Side now = GetSide(*unit); now != side) {
        side = now;
        ShowSide(now);
    }
    canvas->SetSortingOrder(GetOrder());
    Refresh();
}

int ObjectInfo::GetOrder() const {
    const auto battle = ClientGameManager::Current();
    const auto hero = battle ? battle->GetPlayerKsatriya() : nullptr;
    const bool isTarget = hero && hero->GetModel().targetTrackerTargetId == unit->GetObjectId();
    // The numbers of damage are at -1.
    constexpr int Target = 2, Own = 1, Heroes = 0, Others = -2;
    // Tested before the side: a minion that is the target gets 2 instead of -2 and lies above the
    // player's own bar.
    if (isTarget) return Target;
    return side == Client::Side::Own ? Own : unit->GetObjectType() == ObjectType::Ksatriya ? Heroes : Others;
}

void ObjectInfo::FaceCamera() {
    const auto camera = GameCamera::Current();
    if (!camera) return;
    Transform& place = GetTransform();
    place.SetRotation(camera->GetTransform().GetRotation());
    // Bodies are drawn upright also at the screen's edges, where a line that goes up leans outwards.
    const Vec3 foot = unit->GetTransform().GetPosition(), above{foot.x, place.GetPosition().y, foot.z};
    const Vec3 seen = camera->See(above);
    // Moves the bar sideways until it is above the foot on the screen. If it appears 0.3 too far
    // right at a factor of 0.5, it moves 0.3 / 0.5 = 0.6 to the left in the world.
    place.SetPosition(above + place.GetRight() * ((camera->See(foot).x - seen.x) / seen.z));
    place.SetLocalScale(ownScale / seen.z);
}

bool ObjectInfo::IsInSight() const {
    const auto* seen = As<IVisionView>(unit.Get());
    const auto* mortal = As<IDeathView>(unit.Get());
    // A unit without the vision or death interface counts as visible or alive.
    return (!seen || seen->visible) && !(mortal && mortal->IsDead()) && unit->ShowsBar();
}

bool ObjectInfo::IsTold() {
    const float hp = unit->GetCurrentHp();
    // The exchange also runs for an unhurt unit, so the first loss of hit points is noticed as a
    // change.
    if (std::exchange(lastHp, hp) != hp) hidingTimeStamp = Clock::Game() + showsFor;
    return hp < unit->GetMaxHp() && (showsFor <= 0 || Clock::Game() < hidingTimeStamp);
}

void ObjectInfo::Refresh() {
    hpBar->SetFillAmount(unit->GetCurrentHp() / GetTotal());
    if (!campTimerBar) return;
    const auto* guard = As<ICampGuardView>(unit.Get());
    campTimerBar->SetFillAmount(guard ? guard->GetTimeOutsideCamp() : 0);
}

void ObjectInfo::ShowSide(Client::Side newSide) {
    constexpr Color Own = Color::FromBytes(0x5F, 0xD6, 0x8A), Nobodys = Color::FromBytes(0xFF, 0xB1, 0x4A);
    const Color color = newSide == Client::Side::Own      ? Own
                        : newSide == Client::Side::Nobody ? Nobodys
                                                          : Client::GetMarkColor(newSide);
    hpBar->SetColor(color);
    bars->GetTransform().SetLocalScale(Vec3{Client::IsTheirs(newSide) ? -1.0f : 1.0f, 1, 1});
}

}  // namespace Game

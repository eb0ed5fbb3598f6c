/*
 * Places the camera at an offset from a point on the ground and draws it there frame by frame.
 * Initialize subscribes to hero changes and deaths and picks the side, and OnLateFrame then moves
 * towards targetPosition, which it refreshes from the target until battleFinish freezes it.
 * LookFrom has to run before ForcePosition, because the offset is mirrored by isTurned.
 */
#include "battle/views/GameCamera.h"

#include "battle/net/ClientGameManager.h"
#include "battle/views/KsatriyaView.h"
#include "engine/core/Clock.h"
#include "engine/scene/Transform.h"
#include "game/mode/BaseGameMode.h"
#include "game/tables/GameModeData.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(GameCamera);

void GameCamera::Fields(FieldList& f) {
    f.Optional("offset", offset).Optional("lowest", lowest).Optional("highest", highest);
}

void GameCamera::OnCreated() { current = this; }

void GameCamera::Initialize(int playerIndex) {
    const auto gameManager = ClientGameManager::Current();
    gameManager->PlayerKsatriyaChanged.Add(this, &GameCamera::OnPlayerKsatriyaChanged);
    gameManager->GetGlobalEventSystem().DeathEvent.Add(this, &GameCamera::OnDeath);
    constexpr int TeamSize = BaseGameMode::PlayerCount / 2;
    const bool isTeamB = playerIndex >= TeamSize;
    const GameModeId mode = gameManager->GetGameMode()->GetId();
    // With a PlayerCount of 10, index 7 is place 2 of team B. Its start is team A's place 2,
    // mirrored through the origin.
    const Vec2 start = GameModeData::GetKsariyaPosition(mode, playerIndex % TeamSize) * (isTeamB ? -1.0f : 1.0f);
    LookFrom(isTeamB);
    ForcePosition(FromGround(start));
}

void GameCamera::OnPlayerKsatriyaChanged(KsatriyaView* view) { SetTarget(view); }

void GameCamera::SetTarget(IView* view) {
    target = view;
    if (!view) return;
    const UserRole role = ClientGameManager::Current()->GetUserRole();
    const bool hasSide = role == UserRole::Player || role == UserRole::Spectator;
    // Players and spectators keep their present side for a neutral unit. Everybody else looks as
    // team A does.
    if (!hasSide || view->GetFaction() != Faction::Neutral) LookFrom(hasSide && view->GetFaction() == Faction::TeamB);
    ForcePosition(view->GetTransform().GetPosition());
}

void GameCamera::SetOffset(const Vec3& newOffset) {
    offset = newOffset;
    LookFrom(isTurned);
    SetTarget(target.Get());
}

void GameCamera::LookFrom(bool isTeamB) {
    constexpr float Pitch = 45;
    isTurned = isTeamB;
    GetTransform().SetEuler({Pitch, isTeamB ? 180.0f : 0.0f, 0});
}

Vec3 GameCamera::Clamp(const Vec3& point) const {
    // The bounds are flat, so their y limits the z of the world.
    return {std::clamp(point.x, lowest.x, highest.x), 0, std::clamp(point.z, lowest.y, highest.y)};
}

void GameCamera::ForcePosition(const Vec3& point) {
    targetPosition = point;
    // For team B an offset of {0, 14, -14} becomes {0, 14, 14}, which suits the turned view.
    GetTransform().SetPosition(Clamp(point) + offset * Vec3{1, 1, isTurned ? -1.0f : 1.0f} + zoom);
}

void GameCamera::ZoomOut(float distance) {
    zoomOffset = Normalize(GetTransform().GetPosition() - targetPosition) * distance;
}

void GameCamera::StartShaking() {
    constexpr double Duration = 0.4;
    shakesUntil = Clock::Game() + Duration;
}

void GameCamera::OnDeath(IDeath& unit, IObject*, int) {
    const ObjectType type = unit.GetObjectType();
    if (type != ObjectType::Ancient && type != ObjectType::MegaAncient) return;
    const IView* view = Application::Current()->GetView(unit.GetObjectId());
    if (!view) return;
    // From here on OnLateFrame ignores the target, so the camera glides to the fallen ancient and
    // stays.
    battleFinish = true;
    targetPosition = view->GetTransform().GetPosition();
}

void GameCamera::OnLateFrame() {
    if (target && !battleFinish) targetPosition = target->GetTransform().GetPosition();
    // All of these are parts and steps of a frame, whatever its length.
    zoom = Lerp(zoom, zoomOffset, 0.08f);
    forward = Lerp(forward, forwardOffset, 0.06f);
    const Vec3 goal = Clamp(targetPosition) + offset * Vec3{1, 1, isTurned ? -1.0f : 1.0f} + zoom + forward;
    // At most 4.5 units a frame: a far jump of the target becomes a glide.
    Vec3 place = MoveTowards(GetTransform().GetPosition(), goal, 4.5f);
    if (const double left = shakesUntil - Clock::Game(); left > 0) {
        // The swing fades with the time left, from at most 0.2 units at 0.4 down to nothing.
        place.x += static_cast<float>(std::sin(left * 90) * left * 0.5);
    }
    GetTransform().SetPosition(place);
}

}  // namespace Game

/*
 * Keeps the camera on its target, with zoom, looking around and shaking laid on top. Input, deaths
 * and respawns set targetPosition, offsets and flags, which OnLateFrame combines into a place each
 * frame; ForcePosition skips the gliding. positionOverride and battleFinish each stop it from
 * following the target. Initialize makes the subscriptions and sets startingCamera, which holds
 * OnLateFrame back until BeginToFollow clears it.
 */
#include "battle/views/world/GameCamera.h"

#include <numbers>

#include "battle/ClientGameManager.h"
#include "battle/hud/minimap/MinimapCameraControl.h"
#include "battle/input/AttackInput.h"
#include "battle/input/CameraInput.h"
#include "battle/input/MovementJoystick.h"
#include "battle/views/KsatriyaView.h"
#include "engine/core/Clock.h"
#include "engine/scene/Scene.h"
#include "engine/scene/Transform.h"
#include "game/mode/BaseGameMode.h"
#include "game/tables/GameModeData.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(GameCamera);

void GameCamera::Fields(FieldList& f) {
    f.Optional("offset", offset).Optional("lowest", lowest).Optional("highest", highest);
    f.Optional("sensitivity", sensitivity).Optional("listener", listener);
}

void GameCamera::OnCreated() { current = this; }

void GameCamera::Initialize(int playerIndex) {
    const auto gameManager = ClientGameManager::Current();
    gameManager->PlayerKsatriyaChanged.Add(this, [this](KsatriyaView* view) { SetTarget(view); });
    gameManager->GetGlobalEventSystem().DeathEvent.Add(this, &GameCamera::OnDeath);
    if (auto* attack = Scenes::FindFirst<AttackInput>()) attack->AttackInputStart.Add(this, &GameCamera::ReturnToHero);
    if (auto* stick = Scenes::FindFirst<MovementJoystick>()) {
        stick->JoystickMoved.Add(this, &GameCamera::ReturnToHero);
    }
    if (auto* area = Scenes::FindFirst<CameraInput>()) {
        area->Dragged.Add(this, &GameCamera::OnCameraDragged);
        area->Ended.Add(this, &GameCamera::OnCameraDragEnded);
    }
    if (auto* minimap = Scenes::FindFirst<MinimapCameraControl>()) {
        minimap->Dragged.Add(this, &GameCamera::OnMinimapDragged);
        // positionOverride stays set, so the view rests where the minimap put it until, for
        // instance, an attack or the joystick calls ReturnToHero.
        minimap->Ended.Add(this, [this] { minimapControl = false; });
    }
    startingCamera = true;

    constexpr int TeamSize = BaseGameMode::PlayerCount / 2;
    const bool isTeamB = playerIndex >= TeamSize;
    const GameModeId mode = gameManager->GetGameMode()->GetId();
    // Team B's places are team A's mirrored through the origin. With teams of 5, index 7 would
    // take place 7 % 5 = 2 with both coordinates negated.
    const Vec2 start = GameModeData::GetKsariyaPosition(mode, playerIndex % TeamSize) * (isTeamB ? -1.0f : 1.0f);
    LookFrom(isTeamB);
    ForcePosition(FromGround(start));
}

// ---- Whom it follows ----

void GameCamera::SetTarget(IView* view) {
    if (target != view) {
        // Drops the former hero's respawn subscription. SetOffset calls this again with the same
        // view, and the check above keeps that from renewing it.
        hero.Clear();
        auto* ksatriya = As<KsatriyaView>(view);
        if (ksatriya) ksatriya->KsatriyaRespawnedEvent.Add(&hero, [this] { OnRespawned(); });
    }
    target = view;
    if (!view) return;
    const UserRole role = ClientGameManager::Current()->GetUserRole();
    const bool hasSide = role == UserRole::Player || role == UserRole::Spectator;
    // Roles without a side look from team A's. For the others a Neutral view leaves the camera
    // turned as it was.
    if (!hasSide || view->GetFaction() != Faction::Neutral) LookFrom(hasSide && view->GetFaction() == Faction::TeamB);
    if (!hasSide) ForcePosition(view->GetTransform().GetPosition());
    Forget(BeginToFollow());
}

Task<> GameCamera::BeginToFollow() {
    co_await GameSeconds(1);
    startingCamera = false;
}

void GameCamera::OnRespawned() {
    constexpr double Jump = 0.1;
    if (minimapControl) return;
    // Follows the hero again unless the battle is over. For 0.1 seconds OnLateFrame then jumps to
    // its goal instead of gliding there from the place of death.
    positionOverride = battleFinish;
    jumpsUntil = Clock::Game() + Jump;
}

void GameCamera::OnDeath(IDeath& unit, IObject*, int) {
    const ObjectType type = unit.GetObjectType();
    if (type != ObjectType::Ancient && type != ObjectType::MegaAncient) return;
    const IView* view = Application::Current()->GetView(unit.GetObjectId());
    if (!view) return;
    battleFinish = positionOverride = true;
    targetPosition = view->GetTransform().GetPosition();
}

// ---- Where it stands ----

void GameCamera::SetOffset(const Vec3& newOffset) {
    offset = newOffset;
    if (target) SetTarget(target.Get());
}

void GameCamera::LookFrom(bool isTeamB) {
    constexpr float Pitch = 45;
    isTurned = isTeamB;
    GetTransform().SetEuler({Pitch, isTeamB ? 180.0f : 0.0f, 0});
}

// Team B's camera is turned by 180 degrees, so its offset flips along z: {0, 12, -12} becomes {0,
// 12, 12}.
Vec3 GameCamera::GetOffset() const { return offset * Vec3{1, 1, isTurned ? -1.0f : 1.0f}; }

Vec3 GameCamera::Clamp(const Vec3& point) const {
    // The limits are two-dimensional: their y bounds z on the ground.
    return {std::clamp(point.x, lowest.x, highest.x), 0, std::clamp(point.z, lowest.y, highest.y)};
}

void GameCamera::ForcePosition(const Vec3& point) { GetTransform().SetPosition(Clamp(point) + GetOffset() + zoom); }

Vec3 GameCamera::See(const Vec3& point) const {
    constexpr float Distance = 17;
    const Transform& eye = GetTransform();
    const Vec3 way = point - eye.GetPosition();
    // The size shrinks with depth along the view: 1 at 17 units, 0.5 at 34. A depth below 1 counts
    // as 1, which avoids division by zero and negative sizes behind the camera.
    const float size = Distance / std::max(Dot(way, eye.GetRotation() * Vec3{0, 0, 1}), 1.0f);
    return {Dot(way, eye.GetRight()) * size, Dot(way, eye.GetUp()) * size, size};
}

void GameCamera::ZoomOut(float distance) {
    zoomOffset = Normalize(GetTransform().GetPosition() - targetPosition) * distance;
}

void GameCamera::StartShaking() {
    constexpr double Duration = 0.4;
    shakesUntil = Clock::Game() + Duration;
}

void GameCamera::OnLateFrame() {
    if (target && !positionOverride && !battleFinish) targetPosition = target->GetTransform().GetPosition();
    if (startingCamera) return;
    // These are fractions and steps per frame, whatever its length.
    zoom = Lerp(zoom, zoomOffset, 0.08f);
    // Closes 6% of the gap each frame: from 0 towards 8 it reaches 0.48, then about 0.93.
    forward = Lerp(forward, forwardOffset, 0.06f);
    // Clamped before the offsets are added, so the limits hold for the point looked at and not for
    // the camera itself.
    const Vec3 goal = Clamp(targetPosition + FromGround(controlOffset)) + GetOffset() + zoom + forward;
    Vec3 place = Clock::Game() < jumpsUntil ? goal : MoveTowards(GetTransform().GetPosition(), goal, 4.5f);
    if (const double left = shakesUntil - Clock::Game(); left > 0) {
        // The swing fades with the time left: at most 0.4 * 0.5 = 0.2 units at first, and nothing
        // at the end.
        place.x += static_cast<float>(std::sin(left * 90) * left * 0.5);
    }
    GetTransform().SetPosition(place);
    // The listener is where the camera looks at.
    if (listener) {
        // At a pitch of 45 degrees the way along the view is sqrt(2) times the way along z: 10
        // gives about 14.1.
        listener->SetLocalPosition({0, 0, std::abs(GetOffset().z + zoom.z) * std::numbers::sqrt2_v<float>});
    }
}

// ---- The player looks around ----

void GameCamera::OnCameraDragged(Vec2 way) {
    if (target) controlOffset = way * (isTurned ? -sensitivity : sensitivity);
}

void GameCamera::OnCameraDragEnded() {
    controlOffset = {0, 0};
    positionOverride = false;
    // battleFinish still keeps OnLateFrame off the target, so the camera returns to the kept
    // targetPosition and not to the hero.
    if (battleFinish) {
        ForcePosition(targetPosition);
    } else if (target) {
        ForcePosition(target->GetTransform().GetPosition());
    }
}

void GameCamera::OnMinimapDragged(Vec2 place) {
    positionOverride = minimapControl = true;
    targetPosition = FromGround(place);
    ForcePosition(targetPosition);
}

void GameCamera::ReturnToHero() {
    // While the minimap is being dragged, attacking or moving doesn't pull the view away from it.
    if (!target || !positionOverride || minimapControl || battleFinish) return;
    positionOverride = false;
    ForcePosition(target->GetTransform().GetPosition());
}

}  // namespace Game

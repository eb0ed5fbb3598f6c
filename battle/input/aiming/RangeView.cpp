/*
 * Keeps the state of one aim, from Begin to Hide, and draws it in each frame. For a skill that
 * charges, Begin also zooms the camera out and announces the charging, and Hide undoes both. Here
 * chargingId tells whether there is anything to undo.
 */
#include "battle/input/aiming/RangeView.h"

#include "battle/ClientGameManager.h"
#include "battle/views/KsatriyaView.h"
#include "battle/views/world/GameCamera.h"
#include "engine/core/Clock.h"

namespace Game {

using namespace Engine;

void RangeView::OnCreated() {
    const auto battle = ClientGameManager::Current();
    battle->PlayerKsatriyaChanged.Add(this, [this](KsatriyaView* view) {
        // Comes before the change of owner, so that an aim of the former hero doesn't go on around
        // the new one.
        Hide();
        owner = view;
    });
    battle->GameFinished.Add(this, &RangeView::Hide);
}

void RangeView::Begin(std::optional<AimReach> newReach) {
    // Ends a charge that still runs, so that zooming out and back stay in pairs.
    Hide();
    reach = std::move(newReach);
    aim = {0, 0};
    beganAt = Clock::Game();
    if (!reach || reach->chargeTime <= 0 || !owner) return;
    constexpr float Back = 4;
    if (const auto camera = GameCamera::Current()) camera->ZoomOut(Back);
    chargingId = owner->GetObjectId();
    GameApplication::Current()->GetGlobalEventSystem().ClientBeginCharging(chargingId, reach->chargeTime);
}

void RangeView::Hide() {
    reach.reset();
    isCancelled = false;
    // Set to 0 at once, so that a second Hide neither zooms back nor raises the event again.
    const int charged = std::exchange(chargingId, 0);
    if (charged == 0) return;
    if (const auto camera = GameCamera::Current()) camera->ZoomBack();
    GameApplication::Current()->GetGlobalEventSystem().ClientStopCharging(charged);
}

void RangeView::Draw(Brush& brush) const {
    if (!reach || !owner) return;
    // Read here, so that the picture is where the hero is drawn in this frame.
    const Vec3 place = owner->GetTransform().GetPosition();
    const auto seconds = static_cast<float>(Clock::Game() - beganAt);
    Client::Sketch sketch(brush, place);
    reach->GetCharged(seconds).Draw(sketch, ToGround(place), aim, seconds, isCancelled);
}

}  // namespace Game

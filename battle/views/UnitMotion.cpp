/*
 * Brings a drawn body closer to the server's place and rotation, a limited step per frame, or in
 * one jump when it is too far off.
 */
#include "battle/views/UnitMotion.h"

namespace Game {

using namespace Engine;

void UnitMotion::Move(Transform& body, Vec2 place, Speeds speeds, float timeStep) const {
    // The goal keeps the body's own height, so only the distance along the ground counts.
    const Vec3 now = body.GetPosition(), goal = FromGround(place, now.y);
    const float distance = Length(goal - now);
    if (distance >= jumpDistance && (!speeds.pushed || jumpsWhenPushed)) {
        body.SetPosition(goal);
    } else {
        const float behind = distance - slack;
        // At speed 3, `KsatriyaMotion` 1 unit away goes at 3 + 0.9 = 3.9; `CreepMotion` 0.1 away
        // goes at 3 - 0.3 = 2.7.
        const float own = speeds.speed + (hurries ? std::max(behind, 0.0f) : std::min(behind, 0.0f));
        body.SetPosition(MoveTowards(now, goal, std::max(speeds.pushed.value_or(own), 0.0f) * timeStep));
    }
}

void UnitMotion::Follow(Transform& body, Vec2 place, float rotation, Speeds speeds, float timeStep) const {
    Move(body, place, speeds, timeStep);
    const float yaw = MoveTowardsAngle(body.GetEuler().y, rotation, turnPerSecond * timeStep + turnPerFrame);
    body.SetRotation(FromYaw(yaw));
}

}  // namespace Game

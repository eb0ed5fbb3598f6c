/*
 * Checks how far a unit moves and turns in one step towards the place and angle that the server
 * gives. The motions of heroes, minions and creeps differ in when they hurry, jump or slow down.
 */
#include "battle/views/UnitMotion.h"

#include <gtest/gtest.h>

#include "engine/core/App.h"
#include "engine/scene/Scene.h"

namespace Game {
namespace {

using namespace Engine;

TEST(UnitMotionTest, GoesWhereTheServerHasItsUnit) {
    const App app;
    constexpr struct {
        const char* what;
        UnitMotion motion;
        float behind;
        UnitMotion::Speeds speeds;
        // Speed 3 alone would give 0.3. So 0.5 is hurrying, 0.29 is slowing down, and 1 comes from
        // being pushed at 10. A step as long as the way behind is a jump, or in the last case an
        // arrival.
        float step;  // in a tenth of a second
    } Cases[] = {
        {"a hero hurries after its place", KsatriyaMotion, 2.1f, {.speed = 3}, 0.5f},
        {"and jumps to one far off", KsatriyaMotion, 3.5f, {.speed = 3}, 3.5f},
        {"unless it is pushed there", KsatriyaMotion, 3.5f, {.speed = 3, .pushed = 10.0f}, 1},
        {"a minion jumps even then", MinionMotion, 2.5f, {.speed = 3, .pushed = 10.0f}, 2.5f},
        {"a creep slows down before it arrives", CreepMotion, 0.3f, {.speed = 3}, 0.29f},
        {"one that is held never goes back", CreepMotion, 0.1f, {.speed = 0}, 0},
        {"nobody goes beyond", MinionMotion, 0.1f, {.speed = 3}, 0.1f},
    };
    for (const auto& [what, motion, behind, speeds, step] : Cases) {
        Transform& body = SceneObject::Create("unit").GetTransform();
        body.SetPosition({0, 1.5f, 0});
        // The place has no height, so the body must keep its own 1.5.
        motion.Follow(body, {behind, 0}, 0, speeds, 0.1f);
        EXPECT_NEAR(body.GetPosition().x, step, 1e-4f) << what;
        EXPECT_EQ(body.GetPosition().y, 1.5f) << what;
    }
}

TEST(UnitMotionTest, TurnsTheShorterWay) {
    const App app;
    Transform& body = SceneObject::Create("unit").GetTransform();
    body.SetRotation(FromYaw(10));
    // From 10 down through 0 to 300 is 70 degrees, the other way 290. One step turns 36 of them,
    // to -26, which is 334.
    CreepMotion.Follow(body, {0, 0}, 300, {.speed = 3}, 0.1f);
    EXPECT_NEAR(WrapAngle(body.GetEuler().y), 334, 1e-2f);
}

}  // namespace
}  // namespace Game

/*
 * Holds turns, steps, colors and curves to worked values. Angles are in degrees, y points up and z
 * forward, and a positive yaw turns z towards x. Turns are compared by what they do to vectors,
 * within a tolerance; exact comparisons are kept for results that must land on their target or
 * come out without residue.
 */
#include "engine/core/Maths.h"

#include <gtest/gtest.h>

namespace Engine {
namespace {

void ExpectNear(Vec3 actual, Vec3 expected, float tolerance = 1e-5f) {
    EXPECT_LT(Distance(actual, expected), tolerance) << actual.x << " " << actual.y << " " << actual.z << " instead of "
                                                     << expected.x << " " << expected.y << " " << expected.z;
}

TEST(Maths, TurnsLookWhereTheirAnglesSay) {
    // The roll about z comes first, then the pitch about x, then the yaw about y. For (-90, 90, 0)
    // the pitch takes up to (0, 0, -1), and the yaw takes that to (-1, 0, 0).
    const struct {
        Vec3 angles, forward, up;
    } cases[] = {
        {{0, 0, 0}, {0, 0, 1}, {0, 1, 0}},   {{0, 90, 0}, {1, 0, 0}, {0, 1, 0}},  {{0, 180, 0}, {0, 0, -1}, {0, 1, 0}},
        {{90, 0, 0}, {0, -1, 0}, {0, 0, 1}}, {{0, 0, 90}, {0, 0, 1}, {-1, 0, 0}}, {{-90, 90, 0}, {0, 1, 0}, {-1, 0, 0}},
        {{0, 90, 90}, {1, 0, 0}, {0, 0, 1}},
    };
    for (const auto& [angles, forward, up] : cases) {
        ExpectNear(FromEuler(angles) * Vec3{0, 0, 1}, forward);
        ExpectNear(FromEuler(angles) * Vec3{0, 1, 0}, up);
    }
}

TEST(Maths, AnglesAreReadBackFromTurns) {
    // Angles read back lie from 0 up to 360, so -90 becomes 270. At a pitch of 90, yaw and roll
    // turn about the same axis and only their difference counts: 50 and 20 read as 30 and 0.
    const struct {
        Vec3 set, read;
    } cases[] = {
        {{0, 90, 0}, {0, 90, 0}},     {{0, -90, 0}, {0, 270, 0}},       {{0, 0, 360}, {0, 0, 0}},
        {{30, 200, 0}, {30, 200, 0}}, {{-30, 45, 120}, {330, 45, 120}}, {{0, 0, 180}, {0, 0, 180}},
        {{90, 30, 0}, {90, 30, 0}},   {{-90, 30, 0}, {270, 30, 0}},     {{90, 50, 20}, {90, 30, 0}},
    };
    for (const auto& [set, read] : cases) ExpectNear(ToEuler(FromEuler(set)), read, 1e-3f);
    EXPECT_EQ(ToEuler(FromEuler({0, 0, 360})), Vec3{});
    EXPECT_EQ(ToEuler(FromYaw(90)).y, 90);
}

TEST(Maths, LookingAlongADirectionKeepsUpright) {
    for (const Vec3 direction : {Vec3{3, 0, 0}, Vec3{1, -2, -3}, Vec3{0, 5, 0}, Vec3{-1, 1, 0}}) {
        const Quat turn = LookRotation(direction);
        ExpectNear(turn * Vec3{0, 0, 1}, Normalize(direction));
        // The right-hand axis stays level, even when looking straight up.
        EXPECT_NEAR((turn * Vec3{1, 0, 0}).y, 0, 1e-5f);
    }
    EXPECT_EQ(LookRotation({}), Quat::Identity());
    EXPECT_FLOAT_EQ(YawOf({1, 0}), 90);
    EXPECT_NEAR(Distance(DirectionOf(YawOf({-3, -4})), {-0.6f, -0.8f}), 0, 1e-6f);
}

TEST(Maths, StepsEndOnTheirTarget) {
    // Arriving must give the target itself, since adding the difference to the start could miss it
    // by a last digit.
    EXPECT_EQ(MoveTowards(Vec3{0.1f, 0, 0}, {0.7f, 0, 0}, 5), (Vec3{0.7f, 0, 0}));
    EXPECT_EQ(MoveTowards(Vec2{0, 0}, {3, 4}, 2.5f), (Vec2{1.5f, 2}));
    // No distance and no step: dividing by the length would give NaN.
    EXPECT_EQ(MoveTowards(Vec2{1, 1}, {1, 1}, 0), (Vec2{1, 1}));
    EXPECT_EQ(MoveTowards(5.0f, 1.0f, 3), 2);
    // The short way from 350 to 20 leads up through 360, and the result isn't wrapped to 0.
    EXPECT_EQ(MoveTowardsAngle(350, 20, 10), 360);
    // Only 20 degrees away, so the step of 30 arrives, and gives 350 as it was passed, not -10.
    EXPECT_EQ(MoveTowardsAngle(10, 350, 30), 350);
    EXPECT_EQ(DeltaAngle(10, 350), -20);
    EXPECT_EQ(DeltaAngle(-170, 170), -20);
    EXPECT_EQ(Lerp(0.1f, 0.7f, 1.5f), 0.7f);
    EXPECT_FLOAT_EQ(SignedAngle(Vec2{1, 0}, {0, 1}), 90);
    EXPECT_FLOAT_EQ(SignedAngle({0, 0, 1}, {1, 0, 0}, {0, 1, 0}), 90);
}

TEST(Maths, ReadsHtmlColors) {
    // Short forms double each digit: f80 means ff, 88, 00, or 255, 136, 0. A fourth part is the
    // alpha.
    const struct {
        const char* text;
        std::optional<Color> color;
    } cases[] = {
        {"#f80", Color::FromBytes(255, 136, 0)},
        {"#F808", Color::FromBytes(255, 136, 0, 136)},
        {"#503B30", Color::FromBytes(0x50, 0x3B, 0x30)},
        {"#556cfa80", Color::FromBytes(0x55, 0x6C, 0xFA, 0x80)},
        {"Yellow", Color::FromBytes(255, 255, 0)},
        {"#50", {}},
        {"#50503g", {}},
        {"503B30", {}},
        {"", {}},
        {"#", {}},
    };
    for (const auto& [text, color] : cases) EXPECT_EQ(ParseColor(text), color) << text;
    EXPECT_EQ(Color::FromBytes(1, 128, 254, 0).ToBytes(), (std::array<std::uint8_t, 4>{1, 128, 254, 0}));
}

TEST(Maths, CurvesFollowTheirSlopes) {
    // Keys hold time, value, slope before and slope after. From 0 to 2 both slopes are 2, a
    // straight line, so 0.5 gives 2. Outside the keys the end values hold.
    const Curve curve{{0, 1, 0, 2}, {2, 5, 2, 0}, {3, 4, 0, 0}};
    const std::pair<float, float> cases[] = {{-1, 1}, {0, 1}, {0.5f, 2}, {2, 5}, {2.5f, 4.5f}, {9, 4}};
    for (const auto& [time, value] : cases) EXPECT_FLOAT_EQ(curve.Evaluate(time), value) << time;
}

}  // namespace
}  // namespace Engine

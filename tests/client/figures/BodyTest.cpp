// Bodies as they are listed, and the pictures that are drawn of them.
#include <gmock/gmock.h>

#include "client/figures/Design.h"

namespace Client {
namespace {

TEST(Body, PartsComeInPairs) {
    const struct {
        const char* list;
        std::size_t parts;
    } Cases[] = {
        {"stone = 0 .2 0 1 .2 1 30", 1}, {"gold ±.7 3 ±.7 .1, ±.7 3.4 ±.7 .03", 4}, {"boot F 0 .1 0 .15", 2},
        {"wood L 0 ±.5 0 .05", 2},       {"cloth- ±.4 1.4 0 .15, H 0 0 0 .1", 2},   {"metal o N 0 2 0 .6 .1", 10}};
    // Each number with a ± doubles the part: the gold one has it in its first and third, so 2 * 2
    // = 4. The same signs after the comma belong to the part's other end and double nothing
    // further. The boot has no ± and still counts 2.
    for (const auto& [list, parts] : Cases) EXPECT_EQ(ReadBody(list).size(), parts) << list;

    // The comma leads to the other end of the same part, the semicolon to a new part. A twin
    // follows its original and is mirrored at both ends: x goes from 0.4 to -0.4, the right hand
    // becomes the left.
    const Body arms = ReadBody("cloth- B ±.4 1.4 0 .15, H 0 0 .2 .1; skin 0 0 0 .13");
    EXPECT_EQ(arms[0].first.place.x, 0.4f);
    EXPECT_EQ(arms[0].second.joint, Joint::RightHand);
    EXPECT_EQ(arms[1].first.place.x, -0.4f);
    EXPECT_EQ(arms[1].second.joint, Joint::LeftHand);
    EXPECT_EQ(arms[2].first.joint, Joint::RightHand) << "a joint holds until another is named";
    EXPECT_EQ(arms[2].light, 1) << "the darker colour ended with its part";
}

TEST(Body, SaysWhereAListIsWrong) {
    // One fault in each: an unknown colour, a number too few at the first end, too few at the
    // second, numbers that don't fit after the slash, a stray word.
    for (const char* list :
         {"mauve 0 0 0 1", "gold 0 0 1", "gold 0 0 0 1, 0 1", "gold 0 0 0 1 / 1 2", "gold 0 0 0 1 x"}) {
        EXPECT_THROW(ReadBody(list), std::invalid_argument) << list;
    }
    EXPECT_THROW(GetLooks({.body = "nobody"}, Side::Own), std::invalid_argument);
}

/// The colour of the pixel above a body's foot.
Engine::Color LookAt(const Engine::Cutout& cutout, int right, int up) {
    // Rows are counted from the top, so going up makes y smaller. Both offsets must stay within
    // the picture.
    const auto x = static_cast<int>(cutout.foot.x) + right, y = static_cast<int>(cutout.foot.y) - up;
    const std::uint8_t* pixel = &cutout.picture->pixels[static_cast<std::size_t>(y * cutout.picture->width + x) * 4];
    return Engine::Color::FromBytes(pixel[0], pixel[1], pixel[2], pixel[3]);
}

TEST(BodyPainter, DrawsWhatTheOnlookerSees) {
    // A red ball to the right of a body that is seen from behind, a blue one above it.
    const Body body = ReadBody("side 1 0 0 .3; water 0 1 0 .3");
    Looks looks{.body = &body, .shadow = 0};
    looks.palette[static_cast<std::size_t>(Paint::Side)] = {1, 0, 0, 1};
    looks.palette[static_cast<std::size_t>(Paint::Water)] = {0, 0, 1, 1};
    const Joints joints = GetJoints(Bearing::Tank, Movement::Stand, 0);
    // At 20 pixels to the unit, the ball at x = 1 lies 20 to the right, and 20 to the left after a
    // turn by 180 degrees. Its radius is .3 * 20 = 6, so the foot itself stays clear.
    const Engine::Cutout back = PaintBody(looks, joints, 0, 20), face = PaintBody(looks, joints, 180, 20);
    EXPECT_GT(LookAt(back, 20, 0).r, 0.5f);
    EXPECT_GT(LookAt(face, -20, 0).r, 0.5f);
    EXPECT_GT(LookAt(back, 0, 16).b, 0.5f) << "as high as it looks from above";
    EXPECT_EQ(LookAt(back, 0, 0).a, 0);
}

TEST(BodyPainter, DrawsOutlinesAndShadowsOnlyForWhoWantsThem) {
    const Body body = ReadBody("side 0 0 0 .3");
    Looks looks{.body = &body, .shadow = 0.9f};
    looks.palette[static_cast<std::size_t>(Paint::Side)] = {1, 0, 0, 1};
    constexpr struct {
        Finish finish;
        bool isBlackAround, isDarkBelow;
    } Cases[] = {{Finish::None, false, false}, {Finish::Outlined, true, false}, {Finish::Shadowed, false, true}};
    for (const auto& [finish, isBlackAround, isDarkBelow] : Cases) {
        looks.finish = finish;
        // At 45 pixels to the unit the ball's radius is 13.5, so the pixel at 13 lies just inside
        // the rim, where an outline shows. The ball is 27 pixels wide; a picture wider than 60 has
        // to come from its shadow.
        const Engine::Cutout ball = PaintBody(looks, GetJoints(Bearing::Tank, Movement::Stand, 0), 0, 45, 1);
        EXPECT_EQ(LookAt(ball, 13, 0).r < 0.1f, isBlackAround) << TextOf(finish);
        EXPECT_EQ(ball.picture->width > 60, isDarkBelow) << TextOf(finish);
    }
}

}  // namespace
}  // namespace Client

/*
 * Drives the movement stick with one or two fingers and compares the events it raises with the
 * places of its base and knob. The first test follows one stick from touch to touch, so the later
 * steps build on where the earlier ones left it. The second one repeats a single drag on several
 * screens and for both factions.
 */
#include "battle/input/MovementJoystick.h"

#include <gmock/gmock.h>

#include "tests/battle/input/Hands.h"

namespace Game {
namespace {

TEST(MovementJoystickTest, FollowsTheFingerAndSaysWhereTo) {
    Hands player;
    auto& stick = Hands::Get<MovementJoystick>();
    const Engine::RectTransform& base = *stick.GetObject().Find("joystickParent")->GetRect();
    const Engine::RectTransform& knob = *base.GetObject().Find("joystickFront")->GetRect();
    const Engine::Vec2 rest = base.GetAnchoredPosition();
    player.Hear(stick.JoystickMoved, "moved");
    player.Hear(stick.JoystickBeginUse, "used");
    player.Hear(stick.JoystickBeginDrag, "dragged");

    player.touch.Press({300, 200});
    EXPECT_EQ(player.Heard(), "dragged");
    EXPECT_EQ(base.GetAnchoredPosition(), Engine::Vec2(300, 200));
    // 18 units are not enough to start walking, 20 are. Once the hero walks, 5 units count too, so
    // the threshold holds for the beginning alone.
    player.touch.Move({318, 200});
    EXPECT_EQ(player.Heard(), "") << "too little";
    player.touch.Move({320, 200});
    player.touch.Move({305, 200});
    player.touch.Move({500, 200});
    EXPECT_EQ(player.Heard(), "moved 20 0, moved 5 0, moved 200 0");
    // The knob stops at 124.8 units from the middle, while the event tells the finger's whole 200.
    EXPECT_NEAR(knob.GetAnchoredPosition().x, 124.8, 0.01);
    player.touch.Press({200, 300}, 1);
    player.touch.Release(1);
    EXPECT_EQ(player.Heard(), "") << "a second finger doesn't let go for the first one";
    player.touch.Release();
    EXPECT_EQ(player.Heard(), "moved 0 0");
    EXPECT_EQ(base.GetAnchoredPosition(), rest);

    // This press is too far from the resting stick to bring the base under the finger. The walk
    // starts at once, measured from the resting place, and the base comes to 124.8 units short of
    // the finger.
    player.touch.Press({600, rest.y});
    EXPECT_EQ(player.Heard(), fmt::format("moved {} 0, used, dragged", 600 - rest.x));
    EXPECT_NEAR(base.GetAnchoredPosition().x, 600 - 124.8, 0.01);
    player.touch.Release();
    // Empties the notes, so the last check isn't mixed with this release.
    player.Heard();

    stick.DeactivateInput();
    player.touch.Press({600, 200});
    player.touch.Release();
    EXPECT_EQ(player.Heard(), "moved 0 0");
}

TEST(MovementJoystickTest, IsTheSameOnEveryScreenAndForBothSides) {
    constexpr struct {
        int width, height, faction;
        const char* moved;
    } cases[] = {{2400, 1080, 1, "moved 100 0"}, {1280, 720, 1, "moved 100 0"}, {2048, 1536, 2, "moved -100 0"}};
    for (const auto& [width, height, faction, moved] : cases) {
        Hands player(faction);
        player.app.SetScreenSize(width, height);
        player.app.RunFrames(1);
        // Canvas units per pixel, from the tighter side of a 1920 by 1080 layout. 1280 by 720
        // gives 1.5, so 300 units are pixel 200; 2048 by 1536 gives max(0.94, 0.70) = 0.94.
        // Dividing by it makes the drag 100 units long on every screen listed.
        const float unit = std::max(1920.0f / float(width), 1080.0f / float(height));
        player.Hear(Hands::Get<MovementJoystick>().JoystickMoved, "moved");
        player.touch.Press(Engine::Vec2{300, 200} / unit);
        player.touch.Move(Engine::Vec2{400, 200} / unit);
        EXPECT_EQ(player.Heard(), moved) << width;
    }
}

}  // namespace
}  // namespace Game

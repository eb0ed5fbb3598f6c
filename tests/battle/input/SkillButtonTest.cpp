// The skill buttons, through the hub that the rest of the battle listens to.
#include "battle/input/buttons/SkillButton.h"

#include <gmock/gmock.h>

#include "battle/input/SkillInput.h"
#include "battle/input/buttons/SkillButtonManager.h"
#include "client/settings/PersistentLocalData.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Input.h"
#include "foundation/Button.h"
#include "tests/battle/input/Hands.h"

namespace Game {
namespace {

using Engine::RectToScreen;
using Engine::Vec2;

constexpr int Line = 302, SingleTargetCone = 401, Charging = 602;

// The base class has shown the battle before the two references below are bound, and the
// constructor's body then uses one of them. Looking them up earlier would find no battle.
struct Caster : Hands {
    explicit Caster(std::vector<int> skills, int faction = 1) : Hands(faction, skills) {
        Hear(input.SkillInputDirected, "directed");
        Hear(input.SkillInputDirectedTarget, "at");
        Hear(input.SkillLevelUp, "learned");
    }
    // Buttons are taken by their order below the manager. The slot isn't checked and must be less
    // than their number.
    SkillButton& Button(int slot) const { return *buttons.FindAllBelow<SkillButton>()[std::size_t(slot)]; }
    const Engine::SceneObject& Widget(const char* name, int slot = 0) const {
        return *Button(slot).GetObject().Find(name);
    }
    /// Where a finger is so many units right of and above the button's middle.
    Vec2 Beside(int slot, Vec2 way) const {
        // The offset is added in the button's own units and then turned into pixels, so tests can
        // give the same numbers whatever the screen's scale.
        const Engine::RectTransform& rect = *Button(slot).GetObject().GetRect();
        return RectToScreen(rect, rect.GetRect().Center() + way);
    }

    SkillInput& input = Get<SkillInput>();
    SkillButtonManager& buttons = Get<SkillButtonManager>();
};

// Three ways to cast: a short drag, one far beyond the reach, and a tap that leaves the aim to the
// game. Faction 2 sees the ground turned round, so a drag gives the opposite sign.
TEST(SkillButtonTest, CastsWhereTheFingerPoints) {
    for (const int faction : {1, 2}) {
        Caster player({Line}, faction);
        const char* side = faction == 1 ? "" : "-";
        player.touch.Press(player.Button(0));
        EXPECT_TRUE(player.Widget("joystickParent").IsActive());
        player.touch.Move(player.Beside(0, {62, 0}));
        player.touch.Release();
        EXPECT_EQ(player.Heard(), fmt::format("directed 0 {}0.5 0", side));
        EXPECT_FALSE(player.Widget("joystickParent").IsActive());

        player.touch.Press(player.Button(0));
        // 400 units are far more than a full aim, so the direction is cut to 1.
        player.touch.Move(player.Beside(0, {0, 400}));
        player.touch.Release();
        EXPECT_EQ(player.Heard(), fmt::format("directed 0 0 {}1", side)) << "no farther than it reaches";

        // The minion is of the other side, 3 - 1 = 2 or 3 - 2 = 1, and both sides see it.
        player.Tell(
            "object_created { object_id: 2 object_type: 2 minion_id: 1 current_hp: 9 position { position_x: 2 }"
            "                 faction: " +
            std::to_string(3 - faction) + " seen_by { key: 1 value: true } seen_by { key: 2 value: true } }");
        player.touch.Tap(player.Button(0));
        // The minion stands at x 2 on the ground for both factions, so the direction found is
        // positive for either. Just its beginning is compared, as the exact part isn't the point
        // here.
        EXPECT_THAT(player.Heard(), testing::StartsWith("directed 0 0.")) << "a tap takes who is there";
    }
}

TEST(SkillButtonTest, AFingerOnTheCrossCastsNothing) {
    Caster player({Line, Charging});
    player.Hear(player.input.SkillInputCanceled, "canceled");
    const auto& cross = *player.buttons.GetObject().Find("cancelButton");
    EXPECT_FALSE(cross.IsActive());
    player.touch.Press(player.Button(0));
    // Drops whatever the press itself told, so the next check begins with the cross.
    player.Heard();
    player.touch.Move(RectToScreen(*cross.GetRect(), cross.GetRect()->GetRect().Center()));
    player.touch.Release();
    EXPECT_EQ(player.Heard(), "canceled 0 false");
    EXPECT_FALSE(cross.IsActive());

    // Slot 1 holds the skill that charges. Pressing slot 0 tells that slot 1 is canceled, with
    // true, whereas the cross gave false. Other events may stand beside it, hence the search
    // within the text.
    player.touch.Press(player.Button(0));
    EXPECT_THAT(player.Heard(), testing::HasSubstr("canceled 1 true")) << "one that charges is let go for another";
}

// The mana runs out while the finger is on the cross, so the release is told as refused. If the
// cross were still remembered after that, the next tap would be dropped instead of cast.
TEST(SkillButtonTest, ARefusedCastOnTheCrossDoesntKeepTheNextOneFromItsAim) {
    Caster player({Line});
    const Engine::RectTransform& cross = *player.buttons.GetObject().Find("cancelButton")->GetRect();
    player.Hear(player.input.SkillInputReleasedWithAbnormalities, "refused");
    player.touch.Press(player.Button(0));
    player.touch.Move(RectToScreen(cross, cross.GetRect().Center()));
    player.Tell("mana_changed { object_id: 1 current_mana: 0 }");
    player.touch.Release();
    EXPECT_EQ(player.Heard(), "refused 0");
    // With the mana back, nothing but a leftover of the last touch could stop the tap.
    player.Tell("mana_changed { object_id: 1 current_mana: 500 }");
    player.touch.Tap(player.Button(0));
    EXPECT_THAT(player.Heard(), testing::StartsWith("directed 0"));
}

// The server's full state arrives in the middle of an aim. The stick must stay open, and the
// release must still cast with the 0.5 aimed before it.
TEST(SkillButtonTest, ASnapshotLeavesTheAimToThePlayer) {
    Caster player({Line});
    player.touch.Press(player.Button(0));
    player.touch.Move(player.Beside(0, {62, 0}));
    player.Snapshot();
    EXPECT_TRUE(player.Widget("joystickParent").IsActive());
    player.touch.Release();
    EXPECT_EQ(player.Heard(), "directed 0 0.5 0");
}

TEST(SkillButtonTest, ACallCastsNothing) {
    Caster player({Line});
    player.touch.Press(player.Button(0));
    // The system takes the touch away, which is no release: the skill must not be cast. The frame
    // after it lets the event be handled.
    Engine::Input::Post({.kind = Engine::InputEvent::Kind::Cancel});
    player.app.RunFrames(1);
    EXPECT_EQ(player.Heard(), "");
}

// The last number of "at" is the target's object id, and 0 means nobody.
TEST(SkillButtonTest, OneThatHitsASingleHeroTakesWhomItIsAimedAt) {
    Caster player({SingleTargetCone});
    player.touch.Tap(player.Button(0));
    EXPECT_EQ(player.Heard(), "at 0 0 0 0") << "nobody is there";
    // Hero 2 stands to the right and hero 3 above, so the direction of the finger decides between
    // them.
    for (const auto& [id, place] : {std::pair(2, Vec2{2, 0}), std::pair(3, Vec2{0, 2})}) {
        player.Tell(
            fmt::format("object_created {{ object_id: {} object_type: 1 original_id: 8 ksatriya_id: 8 faction: 2 "
                        "current_hp: 9 position {{ position_x: {} position_y: {} }} seen_by {{ key: 1 value: true "
                        "}} }}",
                        id, place.x, place.y));
    }
    player.touch.Press(player.Button(0));
    // Listening starts after the press, so the target that the press may choose isn't among the
    // notes.
    player.Hear(player.input.SkillTargetChanged, "target");
    // Almost up finds hero 3 and almost right hero 2, though both are some 5 degrees off. To the
    // left there is nobody, which is told as 0, and straight up finds hero 3 again.
    for (const Vec2 way : {Vec2{10, 124}, Vec2{124, 10}, Vec2{-124, -10}, Vec2{0, 124}}) {
        player.touch.Move(player.Beside(0, way));
    }
    EXPECT_EQ(player.Heard(), "target 3, target 2, target 0, target 3");
    player.touch.Release();
    // The cast names the target, and after it the target is cleared with 0.
    EXPECT_EQ(player.Heard(), "at 0 0 1 3, target 0");
}

// The description is still hidden at 0.9 s and open at 1.1 s. Letting go then just closes it and
// casts nothing.
TEST(SkillButtonTest, HeldForASecondItTellsOfTheSkill) {
    Caster player({Line, Charging});
    const auto& info = player.Widget("skillInfo");
    player.touch.Press(player.Button(0));
    player.app.Run(0.9);
    EXPECT_FALSE(info.IsActive());
    player.app.Run(0.2);
    EXPECT_TRUE(info.IsActive());
    player.touch.Release();
    EXPECT_FALSE(info.IsActive());
    EXPECT_EQ(player.Heard(), "");

    // For a skill that charges, holding is the cast itself, so no description opens even after 1.2
    // s.
    player.touch.Press(player.Button(1));
    player.app.Run(1.2);
    EXPECT_FALSE(player.Widget("skillInfo", 1).IsActive()) << "it charges";
}

TEST(SkillButtonTest, SkillsAreLearnedWhenTheHeroIsReady) {
    Caster player({Line, 301, 303});
    // Writes down the slots whose button for learning is shown: "01" means the first two and not
    // the third.
    const auto offered = [&] {
        std::string slots;
        for (int i = 0; i < 3; ++i) slots += player.Widget("levelUpButton", i).IsActive() ? std::to_string(i) : "";
        return slots;
    };
    EXPECT_EQ(offered(), "") << "level 1 was the first hero level's";
    // One point is offered to two skills. The third stays closed at hero level 3.
    player.Tell("lvlChanged { object_id: 1 new_level: 3 skill_point: 1 }");
    EXPECT_EQ(offered(), "01");
    player.touch.Tap(player.Widget("levelUpButton", 1));
    EXPECT_EQ(player.Heard(), "learned 1");

    // With automatic learning the game waits about two seconds: nothing after 1.9 s, and slot 0 by
    // 2.2 s. No message has answered the tap on slot 1, so there is still a point to spend.
    Client::PersistentLocalData::Settings().autoLevelUpSkill = true;
    player.app.Run(1.9);
    EXPECT_EQ(player.Heard(), "");
    player.app.Run(0.3);
    EXPECT_EQ(player.Heard(), "learned 0");
}

// The icon turns dark with state 4 and must come back to exactly the default color with state 0,
// not just to a lighter one. A tenth of a second is played before either look.
TEST(SkillButtonTest, ADeadHerosSkillsAreDark) {
    Caster player({Line});
    const auto& icon = *player.Widget("Face/skillIcon").Get<Engine::Image>();
    player.Tell("stateChanged { object_id: 1 new_state: 4 }");
    player.app.Run(0.1);
    EXPECT_LT(icon.GetColor().g, 0.5f);
    player.Tell("stateChanged { object_id: 1 new_state: 0 }");
    player.app.Run(0.1);
    EXPECT_EQ(icon.GetColor(), Engine::Color{});
}

}  // namespace
}  // namespace Game

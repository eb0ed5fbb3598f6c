// What a player does with two fingers, as the server hears it.
#include <gmock/gmock.h>

#include "battle/hud/minimap/Minimap.h"
#include "battle/input/ArtifactInput.h"
#include "battle/input/AttackInput.h"
#include "battle/input/buttons/ArtifactButton.h"
#include "battle/input/buttons/MantraButtonManager.h"
#include "battle/input/buttons/SkillButtonManager.h"
#include "engine/ui/Canvas.h"
#include "tests/battle/input/Hands.h"
#include "tests/battle/net/Commands.h"

namespace Game {
namespace {

/// The new commands of the last frame, without those that are sent again until the server has answered.
std::string Sent(ScriptedBattle& battle, std::set<std::string>& known) {
    // Builds one line of text out of every new input command, in the order they were sent, such as
    // "InputAttack input_id: 2 button_state: true, InputAttack input_id: 3".
    std::string lines;
    // The exchange leaves the line's list empty, so each call reports only what was sent since the
    // call before it.
    for (const std::string& packet : std::exchange(battle.line->sent, {})) {
        // The first byte of a packet is its type, so a packet must not be empty here.
        const auto type = PacketType(packet[0]);
        // The range is tested before the insert, so only input commands enter the set. Packets are
        // compared whole: the same command with a higher input_id counts as new, an exact repeat
        // does not.
        if (type < PacketType::InputPosition || type > PacketType::InputArtifact || !known.insert(packet).second)
            continue;
        const auto message = Command(packet).message;
        // Fields at their default value are missing from this text. A released attack button shows
        // no button_state, and a hero that stops shows no direction.
        lines += (lines.empty() ? "" : ", ") + message->GetDescriptor()->name() + " " + message->ShortDebugString();
    }
    return lines;
}

TEST(TwoFingers, WalkFightLearnAndCast) {
    constexpr int Line = 302;
    Hands player(1, {Line});
    player.Tell("lvlChanged { object_id: 1 new_level: 3 skill_point: 1 }");
    // Has to last as long as the test, or a command that is sent again would be reported twice.
    std::set<std::string> known;
    const auto sent = [&] { return Sent(player, known); };
    const auto& skill = *Hands::Get<SkillButtonManager>().FindBelow<SkillButton>();
    const auto& attack = *Hands::Get<AttackInput>().GetObject().Find("attackTowerButton");
    // Throws away what the setup has sent, and remembers it in case it is repeated.
    sent();

    player.touch.Press({300, 200});
    player.touch.Move({300, 250});
    // The finger went up by 50, hence dir_y: 50; dir_x is zero and so isn't printed.
    EXPECT_EQ(sent(), "InputMovement input_id: 2 dir_y: 50") << "in the same frame";
    // The 1 is the second finger. The first one stays down until the last Release, so the hero
    // walks through all of this.
    player.touch.Press(attack, 1);
    player.touch.Release(1);
    // Each kind of command counts its own input_id, which is why this starts at 2 again after a
    // movement with the same number.
    EXPECT_EQ(sent(),
              "InputAttack input_id: 2 button_state: true prioritize: 2, InputAttack input_id: 3 prioritize: 2, "
              "InputAttack input_id: 4 prioritize: 2");
    player.touch.Press(*skill.GetObject().Find("levelUpButton"), 1);
    player.touch.Release(1);
    EXPECT_EQ(sent(), "InputLevelUpSkill input_id: 1");
    player.touch.Press(skill, 1);
    // 124 to the side of the button is a full deflection: -124 gives dir_x: -1, and the 62 of the
    // next test gives 0.5.
    player.touch.Move(RectToScreen(*skill.GetObject().GetRect(), {-124, 0}), 1);
    EXPECT_EQ(sent(), "") << "aiming is nobody else's business";
    player.touch.Release(1);
    EXPECT_EQ(sent(), "InputSkill input_id: 1 dir_x: -1");
    // Lifting the walking finger is a command too: a movement without a direction.
    player.touch.Release();
    EXPECT_EQ(sent(), "InputMovement input_id: 3");
}

/// One finger walks all the while, the other one does the rest.
TEST(TwoFingers, EachKindOfSkillIsAimedAndCast) {
    constexpr int Enemy = 2;
    const struct {
        const char* kind;
        int skill;
        // What is sent when the finger comes down on the button, and what follows once it has
        // aimed and let go.
        const char *pressed, *cast;
    } skills[] = {
        {"line", 302, "", "InputSkill input_id: 1 dir_x: 0.5"},
        {"circle", 1102, "", "InputSkill input_id: 1 dir_x: 0.5"},
        {"cone", 1101, "", "InputSkill input_id: 1 dir_x: 0.5"},
        {"around", 701, "", "InputSkill input_id: 1 dir_x: 0.5"},
        {"at one", 401, "", "InputSkill input_id: 1 dir_x: 0.5 target_id: 2"},
        {"charging", 602, "InputSkillPress input_id: 1", "InputSkill input_id: 1 dir_x: 0.5"},
    };
    for (const auto& [kind, id, pressed, cast] : skills) {
        SCOPED_TRACE(kind);
        // A new battle for each skill, so every row can expect input_id: 1.
        Hands player(1, {id});
        // The enemy stands at x 3, on the side that is aimed at, and is seen by faction 1. Only
        // the "at one" row names it as its target.
        player.Tell(
            fmt::format("object_created {{ object_id: {} object_type: 1 original_id: 8 ksatriya_id: 8 faction: "
                        "2 current_hp: 9 position {{ position_x: 3 }} seen_by {{ key: 1 value: true }} }}",
                        Enemy));
        // Must be new for each skill as well: several rows expect the very same command, and a
        // shared set would take the later ones for repeats.
        std::set<std::string> known;
        const auto& skill = *Hands::Get<SkillButtonManager>().FindBelow<SkillButton>();
        player.touch.Press({300, 200});
        player.touch.Move({300, 250});
        // Drops the walking command, so that the next check sees the skill alone.
        Sent(player, known);
        player.touch.Press(skill, 1);
        EXPECT_EQ(Sent(player, known), pressed);
        player.touch.Move(RectToScreen(*skill.GetObject().GetRect(), {62, 0}), 1);
        player.touch.Release(1);
        EXPECT_EQ(Sent(player, known), cast);
    }
}

TEST(TwoFingers, CancelCallTheTeamAndUseAMantra) {
    constexpr int Charging = 602, Journey = 1;
    Hands player(1, {Charging}, {Journey});
    player.Tell(
        "object_created { object_id: 5 object_type: 2 minion_id: 1 faction: 1 current_hp: 9 "
        "position { position_x: 20 } }");
    std::set<std::string> known;
    const auto sent = [&] { return Sent(player, known); };
    const auto middleOf = [](const Engine::SceneObject& object) {
        return RectToScreen(*object.GetRect(), object.GetRect()->GetRect().Center());
    };
    const auto& buttons = Hands::Get<SkillButtonManager>();
    auto& map = Hands::Get<Minimap>();
    // Goes from the ground to the map and from there to the screen. The rectangle is read at each
    // call, so the point fits the map at its present size.
    const auto onMap = [&](Engine::Vec2 ground) {
        return RectToScreen(*map.GetObject().Find("mapObject/minimapRect")->GetRect(), map.ToMap(ground));
    };
    sent();

    player.touch.Press(*buttons.FindBelow<SkillButton>(), 1);
    // A charging skill already reports the press; that is not what this test is about.
    sent();
    player.touch.Move(middleOf(*buttons.GetObject().Find("cancelButton")), 1);
    // Where the finger is lifted decides: over the cancel button the skill is called off instead
    // of cast.
    player.touch.Release(1);
    EXPECT_EQ(sent(), "InputSkillCancel input_id: 1");

    player.touch.Tap(*map.GetObject().Find("mapObject/settingObject/zoomMapButton"));
    player.touch.Tap(onMap({0, 0}));
    // Only the kind and the state are compared; the position between them is left open.
    EXPECT_THAT(sent(), testing::AllOf(testing::StartsWith("InputMapPing"), testing::EndsWith("ping_state: 2")));
    player.Tell("map_pinged { object_id: 1 ping_state: 2 }");

    player.touch.Tap(*Hands::Get<MantraButtonManager>().FindBelow<MantraButton>());
    EXPECT_TRUE(map.IsZoomInMap()) << "this one reaches all of the map";
    // The minion stands at x 20 and the tap is at 19, so a near miss still finds it.
    player.touch.Tap(onMap({19, 0}));
    EXPECT_EQ(sent(), "InputMantra input_id: 1 target_id: 5");
    EXPECT_FALSE(map.IsZoomInMap());
}

TEST(TwoFingers, AnArtifactWorksAtOnceOrTakesTheHeroToAFriend) {
    constexpr int Healing = 1, Teleportation = 3;
    Hands player;
    player.Tell(
        "object_created { object_id: 5 object_type: 2 minion_id: 1 faction: 1 current_hp: 9 "
        "position { position_x: 20 } }");
    const auto& button = *Hands::Get<ArtifactInput>().FindBelow<ArtifactButton>();
    // Tells the hero which artifact it holds now; 0 takes it away again.
    const auto take = [&](int id) {
        player.Tell(fmt::format("artifact_obtained {{ object_id: 1 artifact_id: {} }}", id));
    };
    std::set<std::string> known;
    EXPECT_THROW(player.touch.Tap(button), Engine::Untouchable) << "there is none";
    take(Healing);
    Sent(player, known);
    player.touch.Tap(button);
    // Healing needs no target, so one tap on the button is enough.
    EXPECT_EQ(Sent(player, known), "InputArtifact input_id: 1");

    take(Teleportation);
    player.touch.Tap(button);
    auto& map = Hands::Get<Minimap>();
    // Teleportation waits for a second tap, on the map, which picks the friend at x 20 from one
    // unit away.
    player.touch.Tap(RectToScreen(*map.GetObject().Find("mapObject/minimapRect")->GetRect(), map.ToMap({19, 0})));
    EXPECT_EQ(Sent(player, known), "InputArtifact input_id: 2 target_id: 5");
    take(0);
    EXPECT_THROW(player.touch.Tap(button), Engine::Untouchable) << "used";
    take(Healing);
    // The hero still holds an artifact here, so the tap doesn't throw as it does with an empty
    // slot; it just sends nothing.
    player.Tell("stateChanged { object_id: 1 new_state: 4 }");
    player.touch.Tap(button);
    EXPECT_EQ(Sent(player, known), "") << "dead";
}

}  // namespace
}  // namespace Game

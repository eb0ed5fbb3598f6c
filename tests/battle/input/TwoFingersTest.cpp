// What a player does with two fingers, as the server hears it.
#include <gmock/gmock.h>

#include "battle/input/AttackInput.h"
#include "battle/input/SkillButtonManager.h"
#include "engine/ui/Canvas.h"
#include "tests/battle/input/Hands.h"
#include "tests/battle/net/Commands.h"

namespace Game {
namespace {

/// The new commands of the last frame, without those that are sent again until the server has answered.
std::string Sent(ScriptedBattle& battle, std::set<std::string>& known) {
    std::string lines;
    for (const std::string& packet : std::exchange(battle.line->sent, {})) {
        const auto type = PacketType(packet[0]);
        if (type < PacketType::InputPosition || type > PacketType::InputMantra || !known.insert(packet).second)
            continue;
        const auto message = Command(packet).message;
        lines += (lines.empty() ? "" : ", ") + message->GetDescriptor()->name() + " " + message->ShortDebugString();
    }
    return lines;
}

TEST(TwoFingers, WalkFightLearnAndCast) {
    constexpr int Line = 302;
    Hands player(1, {Line});
    player.Tell("lvlChanged { object_id: 1 new_level: 3 skill_point: 1 }");
    std::set<std::string> known;
    const auto sent = [&] { return Sent(player, known); };
    const auto& skill = *Hands::Get<SkillButtonManager>().FindBelow<SkillButton>();
    const auto& attack = *Hands::Get<AttackInput>().GetObject().Find("attackTowerButton");
    sent();

    player.touch.Press({300, 200});
    player.touch.Move({300, 250});
    EXPECT_EQ(sent(), "InputMovement input_id: 1 dir_y: 50") << "in the same frame";
    player.touch.Press(attack, 1);
    player.touch.Release(1);
    EXPECT_EQ(sent(),
              "InputAttack input_id: 1 button_state: true prioritize: 2, InputAttack input_id: 2 prioritize: 2, "
              "InputAttack input_id: 3 prioritize: 2");
    player.touch.Press(*skill.GetObject().Find("levelUpButton"), 1);
    player.touch.Release(1);
    EXPECT_EQ(sent(), "InputLevelUpSkill input_id: 1");
    player.touch.Press(skill, 1);
    player.touch.Move(RectToScreen(*skill.GetObject().GetRect(), {-124, 0}), 1);
    EXPECT_EQ(sent(), "") << "aiming is nobody else's business";
    player.touch.Release(1);
    EXPECT_EQ(sent(), "InputSkill input_id: 1 dir_x: -1");
    player.touch.Release();
    EXPECT_EQ(sent(), "InputMovement input_id: 2");
}

}  // namespace
}  // namespace Game

/*
 * Posts keyboard and mouse input to a scripted battle and reads the commands that reach the
 * server. Walking, attacking and casting are tried in turn for both factions, with a new battle
 * for each. Commands are compared as protobuf's short text, which leaves out plain fields at their
 * default.
 */
#include <gmock/gmock.h>

#include "engine/render/Camera.h"
#include "engine/ui/Input.h"
#include "tests/battle/ScriptedBattle.h"
#include "tests/battle/net/Commands.h"

namespace Game {
namespace {

using Engine::InputEvent;
using Engine::Key;
using testing::EndsWith, testing::StartsWith;

/// Posts an input, and answers with the last command of that kind that the server got.
std::string Do(ScriptedBattle& battle, PacketType type, InputEvent event) {
    // The event waits in the queue until the next frame, which turns it into a command.
    Engine::Input::Post(std::move(event));
    battle.app.RunFrames(1);
    const auto isWanted = [type](const std::string& packet) { return PacketType(packet[0]) == type; };
    // The search runs from the newest packet back. Nothing clears the list, so an input that sends
    // nothing is answered with an older command of its kind, and with "" if there was none.
    const auto latest = std::ranges::find_if(battle.line->sent.rbegin(), battle.line->sent.rend(), isWanted);
    return latest == battle.line->sent.rend() ? "" : Command(*latest).message->ShortDebugString();
}

TEST(DesktopControlsTest, MouseAndKeysLeadTheHero) {
    using enum PacketType;
    using enum InputEvent::Kind;
    for (const int faction : {1, 2}) {
        ScriptedBattle battle;
        battle.Show(fmt::format(R"(
            synchronized_data {{ game_state: 10 players {{ ksatriya_object_id: 1 faction: {0} }} }}
            object_network_data {{ object_id: 1 object_type: 1 original_id: 7 ksatriya_id: 7 faction: {0} position {{}}
                                   skill_slot: 2 }}
            object_network_data {{ object_id: 2 object_type: 5 skill_id: 701 owner_id: 1 faction: {0} }})",
                                faction));
        battle.Play(3);  // until the camera has come to the hero
        // The mouse speaks in pixels, so a place on the ground is sent through the camera. The
        // same ground direction is therefore expected for both factions, unlike with the keys.
        const auto at = [](Engine::Vec2 place) {
            const Engine::Vec3 pixel = Engine::Camera::GetMain()->WorldToScreen(Engine::FromGround(place));
            return Engine::Vec2{pixel.x, pixel.y};
        };
        // Up on the screen is the way to the enemy's base.
        EXPECT_THAT(Do(battle, InputPosition, {.kind = KeyDown, .key = Key::W}),
                    EndsWith(faction == 1 ? "dir_y: 1" : "dir_y: -1"));
        // Standing still is a command without a direction: both parts are zero and don't appear in
        // the text.
        EXPECT_EQ(Do(battle, InputPosition, {.kind = KeyUp, .key = Key::W}), "input_id: 3");
        EXPECT_THAT(Do(battle, InputPosition, {.kind = Press, .position = at({3, 0})}),
                    StartsWith("input_id: 4 dir_x: 1"));
        EXPECT_EQ(Do(battle, InputPosition, {.kind = InputEvent::Kind::Release, .position = at({3, 0})}),
                  "input_id: 5");

        // Attacks have a count of their own: walking has come to 5, and this one is 2.
        EXPECT_EQ(Do(battle, InputAttack, {.kind = KeyDown, .key = Key::G}),
                  "input_id: 2 button_state: true prioritize: 2");
        // The released button is false, the default, and so isn't printed.
        EXPECT_EQ(Do(battle, InputAttack, {.kind = KeyUp, .key = Key::G}), "input_id: 3 prioritize: 2");

        // Holding the key aims, the mouse moves the aim, and letting go casts. The two first
        // answers aren't needed. The pointer is 9 units away, but the direction sent has a length
        // of no more than 1.
        Do(battle, InputSkill, {.kind = KeyDown, .key = Key::Digit1});
        Do(battle, InputSkill, {.kind = Move, .position = at({0, 9})});
        EXPECT_THAT(Do(battle, InputSkill, {.kind = KeyUp, .key = Key::Digit1}), EndsWith("dir_y: 1"))
            << "no farther than it reaches";
    }
}

}  // namespace
}  // namespace Game

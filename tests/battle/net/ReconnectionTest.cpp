// After a lost connection the screen shows the same as that of a client that stayed: events that nobody heard leave
// nothing behind.
#include <gmock/gmock.h>

#include <set>

#include "battle/input/buttons/SkillButton.h"
#include "battle/input/buttons/SkillButtonManager.h"
#include "engine/animation/Animator.h"
#include "engine/render/Renderer.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "tests/battle/input/Hands.h"
#include "tests/battle/net/Commands.h"

namespace Game {
namespace {

using namespace Engine;

/// A line for each picture, text and body that is seen, wherever it stands.
std::set<std::string> DescribeScreen() {
    // A set, so the order in which scenes and children are visited doesn't count, and two equal
    // lines become one.
    std::set<std::string> lines;
    // A lambda can't name itself, so it is handed to itself as self. The early return also skips
    // the children: nothing below a dead or inactive object, or below a disabled canvas, gets a
    // line.
    const auto describe = [&](auto& self, const SceneObject& object) -> void {
        const auto* canvas = object.Get<Canvas>();
        if (!object.IsAlive() || !object.IsActive() || (canvas && !canvas->IsEnabled())) return;
        const auto* image = object.Get<Image>();
        if (image && image->IsEnabled() && image->GetSprite()) {
            // The fill amount is cut to one decimal, so 0.52 and 0.54 both read 0.5 and don't make
            // two screens differ.
            lines.insert(
                fmt::format("{}: {} {:.1f}", object.GetPath(), image->GetSprite()->name, image->GetFillAmount()));
        }
        if (const auto* text = object.Get<Engine::Text>(); text && text->IsEnabled()) {
            lines.insert(fmt::format("{}: '{}'", object.GetPath(), text->GetText()));
        }
        const auto* body = object.Get<Animator>();
        // The first Renderer found below the Animator decides whether the body is seen. Of its
        // place only the height is written, so two clients may differ in x and z but not in y.
        const auto* part = body ? object.FindBelow<Renderer>() : nullptr;
        if (part && part->IsEnabled()) {
            lines.insert(fmt::format("{}: {}, {:.1f} high", object.GetPath(), body->GetStateName(),
                                     object.GetTransform().GetPosition().y));
        }
        for (const SceneObject* child : object.GetChildren()) self(self, *child);
    };
    for (const auto* scene : Scenes::GetOpen()) {
        for (const auto* root : scene->GetRoots()) describe(describe, *root);
    }
    return lines;
}

/// The player is hero 1; two others stand beside him.
struct Match : ScriptedBattle {
    Match() {
        std::string slots, objects;
        for (int id = 10; id < 17; ++id) {
            const bool isMantra = id == 16;
            slots += isMantra ? " mantra_slot: 16 mantra_list: 16" : fmt::format(" skill_list: {}", id);
            // Ids 10 to 15 are skills, whose skill_id runs through 301, 302, 303 twice: 14 gives
            // 301 + 4 % 3 = 302. Id 16 is the mantra.
            objects += fmt::format(
                "object_network_data {{ object_id: {} object_type: {} {} owner_id: 1 faction: 1 "
                "level: 1 }}",
                id, int(isMantra ? ObjectType::Mantra : ObjectType::Skill),
                isMantra ? "mantra_id: 7" : fmt::format("skill_id: {}", 301 + id % 10 % 3));
        }
        // The id is the x position too, so the three heroes stand at 1, 2 and 3. Doubled braces
        // come out of fmt::format as single ones.
        const auto hero = [](int id, int ksatriya, int faction) {
            return fmt::format(
                "object_id: {0} object_type: 1 original_id: {1} ksatriya_id: {1} faction: {2} level: 3 "
                "current_hp: 900 current_mana: 500 vision: 20 position {{ position_x: {0} }} "
                "seen_by {{ key: 1 value: true }} seen_by {{ key: 2 value: true }}",
                id, ksatriya, faction);
        };
        // Hero 1 gets the slots and lists, and the objects they refer to come in the same message.
        // The first three of the six skills fill the slots.
        Show(fmt::format(R"(
            synchronized_data {{ game_state: 10 players {{ ksatriya_object_id: 1 faction: 1 }} }}
            object_network_data {{ {} skill_slot: [10, 11, 12] {} }}
            object_network_data {{ {} }} object_network_data {{ {} }} {})",
                         hero(1, 7, 1), slots, hero(2, 3, 1), hero(3, 22, 2), objects));
    }

    /// Only the server's battle goes on: what it sends next is a snapshot of what the events made.
    static trivanta::game::GameState TakeSnapshot(const ClientGameManager& from) {
        // Each model writes its own state, so the snapshot holds what the events have led to, not
        // the events. Only the object data is filled in.
        trivanta::game::GameState state;
        for (const auto& model : from.GetModels()) {
            *state.add_object_network_data() = model->GenerateObjectNetworkData();
        }
        return state;
    }
    /// The latest command of its kind.
    std::string Latest(PacketType type) const {
        // The packets are searched from first to last and the last match wins. The text stays
        // empty if no such command was sent.
        std::string latest;
        for (const std::string& packet : line->sent) {
            if (PacketType(packet[0]) == type) latest = Command(packet).Text();
        }
        return latest;
    }

    TouchDriver touch;
};

TEST(ReconnectionTest, ShowsWhatAClientShowsThatStayed) {
    constexpr int Mount = int(BuffId::MAN101_Mount), Raksatriya = int(KsatriyaId::RAKSATRIYA);
    const std::string mount = fmt::format("buff {{ buff_id: {} target_id: 2 }}", Mount);
    // The second phase takes back what the first has done: the hero's change, the skill slot, the
    // buff and the form.
    const std::vector<std::string> phases[] = {
        {fmt::format("ksatriyaIdChanged {{ object_id: 1 ksatriya_id: {} }}", Raksatriya),
         "raksatriya_transformed { object_id: 1 raksatriya_level: 3 }",
         "changedSkillSlot { object_id: 1 slot_index: 0 new_skill_index: 3 }",
         "buff_applied { buffable: 2 " + mount + " }", "form_changed { object_id: 3 form_id: 1 }",
         "stateChanged { object_id: 3 new_state: 1 }"},
        {"ksatriyaIdChanged { object_id: 1 ksatriya_id: 7 }", "raksatriya_reverted { object_id: 1 }",
         "changedSkillSlot { object_id: 1 slot_index: 0 new_skill_index: 0 }",
         "buff_removed { buffable: 2 " + mount + " }", "form_changed { object_id: 3 form_id: 0 }",
         "stateChanged { object_id: 3 new_state: 4 }"},
    };
    std::vector<std::set<std::string>> screens;
    std::vector<trivanta::game::GameState> snapshots;
    {
        // This match ends with the block, before the other one begins: DescribeScreen walks
        // through all open scenes and would mix the two.
        Match stayed;
        // On, off and on again, so a snapshot has to remove things as well as add them. Screen and
        // snapshot of a round share an index.
        for (const auto& events : {phases[0], phases[1], phases[0]}) {
            for (const std::string& event : events) stayed.Tell(event);
            stayed.Play(7);
            screens.push_back(DescribeScreen());
            snapshots.push_back(Match::TakeSnapshot(*stayed.manager));
        }
    }

    Match left;
    // The reference is used again after the last round, so the button must outlive all the
    // snapshots.
    const auto& skill = *Scenes::FindFirst<SkillButtonManager>()->FindAllBelow<SkillButton>()[1];
    // The tap leaves a cast behind, and the finger that moves from x 300 to 400 is still down when
    // the connection goes.
    left.touch.Tap(skill);
    left.touch.Press({300, 200});
    left.touch.Move({400, 200});
    EXPECT_THAT(left.Latest(PacketType::InputPosition), testing::HasSubstr("dirX"));
    for (std::size_t i = 0; i < snapshots.size(); ++i) {
        // Rounds 0 and 1 reconnect first; round 2 lays its snapshot over a running session.
        const bool isCutOff = i < 2;  // a server also sends a snapshot to somebody who has only missed too much
        if (isCutOff) {
            left.manager->server.Reconnect();
            left.app.Run(1);
        }
        // In the first round the finger is lifted after the cut and before the snapshot, so the
        // end of the movement falls into the gap.
        left.touch.Release();
        left.Show(snapshots[i].DebugString());
        // As long as the first match played after its events, so both screens are compared at the
        // same age.
        left.Play(7);
        EXPECT_THAT(DescribeScreen(), testing::ContainerEq(screens[i]));
    }
    EXPECT_THAT(left.Latest(PacketType::InputPosition), testing::Not(testing::HasSubstr("dir"))) << "he let go";
    // The joystick shows only if the button takes a new press, which it wouldn't while the tap
    // from before the cut was still pending.
    left.touch.Press(skill);
    EXPECT_TRUE(skill.GetObject().Find("joystickParent")->IsActive()) << "nobody waits for the cast of before";
}

}  // namespace
}  // namespace Game

// What the jungle shows: its bosses, its camps, temples and runes.
#include <gmock/gmock.h>

#include "battle/views/ViewCapabilities.h"
#include "client/figures/RangeCircle.h"
#include "engine/animation/Animator.h"
#include "engine/audio/Sound.h"
#include "engine/core/Random.h"
#include "engine/scene/Transform.h"
#include "tests/battle/ScriptedBattle.h"
#include "tests/battle/views/Shown.h"

namespace Game {
namespace {

using testing::Contains, testing::ElementsAre, testing::IsEmpty, testing::SizeIs;

// The hero stands at x = 30 and leads faction 1, so whatever the tests add is seen or heard from
// that side.
constexpr const char* heroes = R"(
    synchronized_data { game_state: 10 players { ksatriya_object_id: 1 faction: 1 } }
    object_network_data { object_id: 1 object_type: 1 original_id: 7 ksatriya_id: 7 faction: 1 vision: 6
                          position { position_x: 30 } })";

// The position is written even without a place, so an object stands at the origin unless told
// otherwise.
std::string Object(const std::string& fields, const char* place = "") {
    return fmt::format("object_network_data {{ {} position {{ {} }} }} ", fields, place);
}
std::string State(int id, int state) {
    return fmt::format("stateChanged {{ object_id: {} new_state: {} }}", id, state);
}

// Goes through attack, skill, death and return with each boss. The first two happen in sight, the
// last two after sight is lost, and the list of sounds must match in number and order.
TEST(BossViewTest, EachBossSoundsAndActsInItsOwnWay) {
    const struct {
        std::string object, sound, skill;
    } Bosses[] = {{"object_type: 16 raksasa_id: 1", "Play_Raksasha_", "Skill02"},
                  {"object_type: 17 yaksa_id: 1", "Play_Yaksha_", "Atk02"}};  // the yaksa has only one skill
    for (const auto& [object, sound, skill] : Bosses) {
        // With 0.99 for each random draw, a choice between variants falls on the last one. That is
        // why the attack is Atk02 and the sounds end in _2. The source has to live as long as the
        // battle plays.
        const Engine::Random::Source second([] { return 0.99; });
        ScriptedBattle battle;
        battle.Show(heroes + Object(object + " object_id: 5 vision: 6"));
        auto& view = *battle.manager->GetView(5);
        const auto* animator = view.GetTransform().GetObject().FindBelow<Engine::Animator>();
        battle.Tell("vision_changed { object_id: 5 faction: 1 seen: 1 }");
        // Listening starts only after the boss has come into sight, so sounds from its appearance
        // can't disturb the exact list below.
        const Engine::Sound::Capture sounds;
        battle.Tell(State(5, 3));
        EXPECT_EQ(animator->GetState(), "Atk02");
        // The slot has to be told before state 5, which only says that a skill is cast, not which
        // one. Index 1 gives Skill02 for the raksasa.
        battle.Tell("casting_skillslot_changed { object_id: 5 slot_index: 1 }");
        battle.Tell(State(5, 5));
        EXPECT_EQ(animator->GetState(), Engine::NameHash(skill));
        battle.Tell("vision_changed { object_id: 5 faction: 1 seen: -1 }");
        battle.Tell(State(5, 4));
        // Sight hasn't come back, and still the return is heard, while the death just before is
        // not.
        battle.Tell(State(5, 0));
        EXPECT_THAT(sounds.Events(), ElementsAre(sound + "Attack_2", sound + "Skill_2", sound + "Respawn"))
            << "nobody hears it die unseen";
    }
}

// A camp knows its monsters only by their ids, and takes from their events when to show its ground
// and when to report a birth or a death.
TEST(CampViewTest, FollowsItsMonstersAndShowsTheirGround) {
    const std::string camp = Object("object_id: 4 object_type: 11 creep_camp_id: 1 creep_ids: 5 creep_ids: 6"),
                      creeps = Object("object_id: 5 object_type: 12 creep_id: 1 vision: 6") +
                               Object("object_id: 6 object_type: 12 creep_id: 1 vision: 6");
    ScriptedBattle battle;
    battle.Show(heroes + camp + creeps);
    auto& view = *Engine::As<ICampView>(battle.manager->GetView(4));
    int deaths = 0, births = 0;
    // The listeners are bound to this owner. It is declared after the counters that they capture
    // by reference, so it is gone before them.
    const Engine::Owner listener;
    view.DeathEvent.Add(&listener, [&] { ++deaths; });
    view.SpawnedEvent.Add(&listener, [&] { ++births; });
    // The argument true lets the search reach inactive objects, as the circle is hidden until the
    // player fights here.
    const auto& range = *view.GetTransform().GetObject().FindBelow<Client::RangeCircle>(true);
    EXPECT_EQ(range.GetRadius(), 7);

    // Tells one hit and returns whether the circle is shown afterwards.
    const auto hit = [&](int id, int source) {
        battle.Tell(fmt::format("damaged {{ object_id: {} source_id: {} value: 1 }}", id, source));
        return range.GetObject().IsActive();
    };
    // A hit by the other monster of the camp is no fight of the player's.
    EXPECT_FALSE(hit(5, 6));
    EXPECT_TRUE(hit(5, 1)) << "the player fights here";
    battle.Tell("creepStateChanged { object_id: 5 new_creep_state: 3 }");
    EXPECT_FALSE(range.GetObject().IsActive()) << "it goes home";
    // While it is in state 3, even the player's hit doesn't show the circle. After state 4 a hit
    // counts again.
    EXPECT_FALSE(hit(5, 1));
    battle.Tell("creepStateChanged { object_id: 5 new_creep_state: 4 }");
    EXPECT_TRUE(hit(5, 1));
    battle.Tell("creepStateChanged { object_id: 5 new_creep_state: 1 }");
    EXPECT_FALSE(range.GetObject().IsActive()) << "it never left its place";

    // The snapshot has brought object 6 already. If the camp listened to it twice now, its end
    // would count double and there would be 3 deaths. The birth counter joined after the snapshot,
    // so it sees only this message.
    battle.Tell("creepSpawned { object_id: 6 camp_id: 4 }");  // told twice
    battle.Tell("creepStateChanged { object_id: 5 new_creep_state: 5 }");
    battle.Tell("creepStateChanged { object_id: 6 new_creep_state: 5 }");
    EXPECT_EQ(births, 1);
    EXPECT_EQ(deaths, 2) << "once for each";
}

TEST(CampViewTest, ABossCampKnowsWhenTheNextOneComes) {
    // Both are in the unit of GetGameTime, with which the last check adds the interval.
    constexpr int Start = 180'000, Interval = 240'000;  // of the raksasa
    ScriptedBattle battle;
    battle.Show(heroes + Object("object_id: 4 object_type: 14 raksasa_camp_id: 1 state: 2"));
    const auto& camp = *Engine::As<IBossCampView>(battle.manager->GetView(4));
    const auto now = [&] { return battle.manager->GetGameMode()->GetGameTime(); };
    EXPECT_EQ(camp.GetNextSpawnTime(), Start);
    battle.Play(5);
    // Five seconds have passed, but the first spawn stays at its fixed time and isn't counted from
    // this change.
    battle.Tell("raksasaCampStateChanged { object_id: 4 new_raksasa_camp_state: 1 }");
    EXPECT_EQ(camp.GetNextSpawnTime(), Start);
    battle.Tell("raksasaCampStateChanged { object_id: 4 new_raksasa_camp_state: 3 }");
    // From state 3 on, the interval counts from the moment of the change. The tolerance of 100
    // covers what passes between the message and the check.
    EXPECT_NEAR(camp.GetNextSpawnTime(), now() + Interval, 100);
}

TEST(TempleViewTest, ShowsWhatCanBeTakenAndWhatArtifactsDo) {
    // The same fields serve the snapshot and the later changes, so both speak of the same temple
    // at the same place.
    const auto temple = [](const std::string& more) {
        return "object_id: 4 object_type: 22 temple_id: 11 position { position_x: 10 } " + more;
    };
    // Each entity stands at an x equal to its id, so its position tells which one is left: 22 at x
    // = 22.
    const auto entities = [](std::initializer_list<int> ids) {
        std::string text;
        for (const int id : ids) {
            text +=
                fmt::format("temple_entities {{ type: 0 id: {} spawn_time_stamp: 1 position {{ x: {} }} }} ", id, id);
        }
        return text;
    };
    ScriptedBattle battle;
    // Object() isn't used here, as it would add a second position to the one in the temple's
    // fields.
    battle.Show(heroes + fmt::format("object_network_data {{ {} }}", temple("combo_index: 1")));
    EXPECT_THAT(FindShown("ArtifactContent1"), SizeIs(1)) << "it was there before the player";
    const auto change = [&](const std::string& more) {
        battle.Tell("temple_model_changed { " + temple(more) + " }");
        // A change is looked at after one frame, so the old content has had time to go.
        battle.app.RunFrames(1);
    };
    change("combo_index: 2");
    EXPECT_THAT(FindShown("ArtifactContent2"), SizeIs(1));
    change("combo_index: 3");
    EXPECT_THAT(FindShown("ArtifactContent2"), IsEmpty());
    EXPECT_THAT(FindShown("ArtifactContent3"), SizeIs(1));
    // An unknown index must still clear away the content of the one before.
    change("combo_index: 9");
    EXPECT_THAT(FindShown("ArtifactContent3"), IsEmpty()) << "this client doesn't know what there is";

    change(entities({21, 22}));
    EXPECT_THAT(FindShown("healingPoolEffect"), SizeIs(2));
    // A message brings the whole list: whoever is missing from it goes, and 21 is not named as
    // removed anywhere.
    change(entities({22}));
    ASSERT_THAT(FindShown("healingPoolEffect"), SizeIs(1));
    EXPECT_EQ(FindShown("healingPoolEffect")[0]->GetTransform().GetPosition().x, 22);
}

TEST(WardViewTest, ShowsItsOwnSideHowFarItSees) {
    ScriptedBattle battle;
    battle.Show(heroes + Object("object_id: 4 object_type: 13 faction: 1 vision: 6") +
                Object("object_id: 5 object_type: 13 faction: 2 vision: 6"));
    // The return type auto& matters: a plain auto would try to copy the object.
    const auto bodyOf = [&](int id) -> auto& { return battle.manager->GetView(id)->GetTransform().GetObject(); };
    const auto& circle = *bodyOf(4).FindBelow<Client::RangeCircle>(true);
    EXPECT_TRUE(circle.GetObject().IsActive());
    EXPECT_EQ(circle.GetRadius(), 7);
    // The enemy's ward has the same vision, so it is the faction that keeps its circle hidden.
    EXPECT_FALSE(bodyOf(5).FindBelow<Client::RangeCircle>(true)->GetObject().IsActive());

    battle.Tell(State(4, 4));
    battle.app.Run(0.3);
    // The view is still there after its end and is looked up again; only its scale has gone to 0.
    EXPECT_EQ(bodyOf(4).GetTransform().GetLocalScale().x, 0) << "it shrinks away";
}

TEST(SummonedUnitViewTest, SomeAreHeardWhileTheyLiveAndAreOnTheMinimap) {
    ScriptedBattle battle;
    // Listening starts before the snapshot, because the sound is posted when the unit appears.
    const Engine::Sound::Capture sounds;
    battle.Show(heroes + Object("object_id: 4 object_type: 23 summoned_unit_id: 29021 faction: 1 vision: 6"));
    EXPECT_THAT(sounds.Events(), Contains("Play_KSA029_Skill_02_Projectile"));
    EXPECT_TRUE(Engine::As<IMapIcon>(battle.manager->GetView(4)));
}

TEST(WhiteRuneViewTest, IsGoneWhenSomebodyHasTakenIt) {
    ScriptedBattle battle;
    const Engine::Sound::Capture sounds;
    battle.Show(heroes + Object("object_id: 4 object_type: 19"));
    EXPECT_THAT(sounds.Events(), Contains("Play_Rune_Appear"));
    const auto& body = *battle.manager->GetView(4)->GetTransform().GetObject().FindBelow<Engine::Renderer>();
    EXPECT_TRUE(body.IsEnabled());
    // Only the renderer goes off at once. The body itself has to remain, as the reference to it is
    // still used.
    battle.Tell(State(4, 4));
    EXPECT_FALSE(body.IsEnabled());
}

}  // namespace
}  // namespace Game

/*
 * Feeds a Classic mode with synchronized data written as protobuf text and checks what it keeps,
 * what it resets and which events it raises in which order. Messages are partial, so most tests
 * send several and look at what an absent field does. Apply parses and hands over one message;
 * handlers write to heard, which Take empties. Heroes are found through the battle's registry,
 * where MakeUnit puts them.
 */
#include <gmock/gmock.h>
#include <google/protobuf/text_format.h>

#include "content/Packer.h"
#include "engine/animation/Animator.h"
#include "game/mode/Classic.h"
#include "game/protocol/SynchronizedData.pb.h"
#include "tests/game/TestBattle.h"

namespace Game::GameModeTest {

using testing::ElementsAre;

class Hero : public TestUnit<> {};

// Counts the spawn sounds instead of playing them.
class HeroView : public View<TestModel>, public virtual IKsatriyaView {
public:
    int spawnSounds = 0;
    KsatriyaId GetKsatriyaId() const override { return {}; }
    KsatriyaId GetOriginalId() const override { return {}; }
    KsatriyaSkinId GetKsatriyaSkinId() const override { return {}; }
    void ClientPlaySpawnSFX() override { ++spawnSounds; }
};

class GameModeTest : public testing::Test {
protected:
    static void SetUpTestSuite() { Content::Prepare(); }

    // Text that doesn't parse fails the test and leaves the mode untouched. Exceptions from the
    // mode pass through, so callers can expect them.
    void Apply(const std::string& text) {
        trivanta::game::SynchronizedData data;
        ASSERT_TRUE(google::protobuf::TextFormat::ParseFromString(text, &data));
        mode.SetSynchronizationData(data);
    }
    std::vector<std::string> Take() { return std::exchange(heard, {}); }

    std::vector<std::string> heard;
    Engine::App app;
    TestBattle& battle = TestBattle::Make();
    // Declared after the app, so the mode is released before the app ends.
    const std::shared_ptr<Classic> shared = Engine::Make<Classic>();
    Classic& mode = *shared;
};

// Flags travel as 1 for yes and 2 for no, and an absent flag changes nothing: the game stays
// paused through a message without the field and goes on at the 2.
TEST_F(GameModeTest, FollowsPhasePauseAndClock) {
    mode.DataChanged.Add(&battle, [&](const auto& data) { heard.push_back("data " + data.ShortDebugString()); });
    mode.GameStateChanged.Add(&battle, [&](GameState state) { heard.push_back(TextOf(state)); });
    mode.PausedChanged.Add(&battle, [&](bool paused) { heard.push_back(paused ? "paused" : "on"); });
    battle.now = 5000;
    Apply("start_time: 3000 game_state: 1");
    // The clock stands at 0 until the main phase, though 2000 have passed since the start. Then it
    // shows 5000 - 3000 = 2000, with the start time kept from the first message.
    EXPECT_EQ(mode.GetGameTime(), 0);
    Take();
    Apply("game_state: 10 paused: 1");
    // A change of phase is announced with data that holds only the phase, and the whole message
    // follows at the end. The next message repeats phase 10, so its data is told once.
    EXPECT_THAT(Take(), ElementsAre("data game_state: 10", "Main", "paused", "data game_state: 10 paused: 1"));
    EXPECT_EQ(mode.GetGameTime(), 2000);
    Apply("game_state: 10 isFirstMinionSpawn: 2");
    EXPECT_THAT(Take(), ElementsAre("data game_state: 10 isFirstMinionSpawn: 2"));
    EXPECT_TRUE(mode.IsPaused());
    EXPECT_FALSE(mode.isFirstMinionSpawn);
    Apply("paused: 2 team_a_super_minion: [1, 3]");
    // Lanes add up over messages and come out in lane order, not in order of arrival.
    Apply("team_a_super_minion: 2");
    EXPECT_FALSE(mode.IsPaused());
    EXPECT_THAT(mode.teamASuperMinion, ElementsAre(LaneType::Top, LaneType::Middle, LaneType::Bottom));
}

// Kills and user ids travel one higher than they are, so kill 3 means 2 and user 1001 means 1000;
// gold is sent as it is.
TEST_F(GameModeTest, CountsPlayersAndTeams) {
    Apply(
        "players { player_index: 3 user_id: 1001 username: 'Ana' kill: 3 gold: 250 afk: 1 faction: 1 win_match: 1 }"
        "players { player_index: 7 kill: 1 faction: 2 }");
    Player& ana = *mode.GetPlayer(3);
    Team& teamA = mode.GetTeams().at(Faction::TeamA);
    EXPECT_EQ(ana.GetUserId(), 1000);
    EXPECT_EQ(ana.killCount, 2);
    EXPECT_EQ(teamA.GetTotalKill(), 2);
    EXPECT_EQ(ana.matchWin, MatchResultType::Win);

    teamA.TotalKillChanged.Add(&battle, [&](int total) { heard.push_back("total " + std::to_string(total)); });
    ana.killCount.Changed.Add(&battle, [&](int kills) { heard.push_back("kills " + std::to_string(kills)); });
    Apply("players { player_index: 3 kill: 6 }");
    // The team's total is told both before and after the player's own kills, and is already right
    // the first time.
    EXPECT_THAT(Take(), ElementsAre("total 5", "kills 5", "total 5"));
    EXPECT_EQ(mode.GetPlayer(3), &ana);
    // Gold and the afk flag outlast a message without them, but the match result falls back to
    // None.
    EXPECT_EQ(ana.goldCount, 250);
    EXPECT_TRUE(ana.afk);
    EXPECT_EQ(ana.matchWin, MatchResultType::None);
    EXPECT_EQ(ana.GetUsername(), "");

    Apply("players { player_index: 3 afk: 2 faction: 2 }");  // changed sides: counts for both
    EXPECT_FALSE(ana.afk);
    EXPECT_EQ(teamA.GetTotalKill(), 5);
    EXPECT_EQ(mode.GetTeams().at(Faction::TeamB).GetTotalKill(), 5);

    Take();
    // Entries are applied in turn and not rolled back: player 3 already has 9 - 1 = 8 kills when
    // index 10 throws. Reading a player at a bad index gives null instead.
    EXPECT_THROW(Apply("players { player_index: 3 kill: 9 } players { player_index: 10 }"), std::out_of_range);
    EXPECT_THROW(Apply("players { player_index: -1 }"), std::out_of_range);
    EXPECT_EQ(ana.killCount, 8);
    EXPECT_EQ(mode.GetPlayer(10), nullptr);
    EXPECT_EQ(mode.GetPlayer(-1), nullptr);
    Apply("players { player_index: 4 kill: 2147483647 faction: 1 }");  // more than a total can hold
}

// A player is tied to a hero by object id, whichever of the two comes first. Until a hero with
// that id is registered, the search by object id finds no player.
TEST_F(GameModeTest, FindsThePlayersHeroes) {
    Apply("players { player_index: 0 ksatriya_object_id: 21 }");
    EXPECT_EQ(mode.FindPlayerByObjectId(21), nullptr);
    const auto model = MakeTestModel(21);
    HeroView& view = MakeUnit<HeroView>(model);
    Hero& hero = MakeUnit<Hero>(model);
    MakeUnit<Hero>(MakeTestModel(22));
    EXPECT_EQ(mode.GetPlayer(0)->GetKsatriya<Hero>(), &hero);
    EXPECT_EQ(mode.FindPlayerByObjectId(21), mode.GetPlayer(0));

    Apply("players { player_index: 1 ksatriya_object_id: 22 }");  // this one was there first
    EXPECT_EQ(mode.FindPlayerByObjectId(22), mode.GetPlayer(1));
    EXPECT_EQ(view.spawnSounds, 0);
    // Neither entry names the hero again, so the player must have kept id 21. Two entries for one
    // player in the same message play the sound once.
    Apply("players { player_index: 0 } players { player_index: 0 }");
    EXPECT_EQ(view.spawnSounds, 1);
}

TEST_F(GameModeTest, FollowsTheVoteToSurrender) {
    mode.SurrenderEvent.Add(&battle, [&](bool voting, Faction side, int yes, int no, const std::vector<int>& users,
                                         int since) {
        heard.push_back(fmt::format("{} {} {}:{} of {} since {}", voting, TextOf(side), yes, no, users.size(), since));
    });
    mode.SurrenderSuccessfulEvent.Add(&battle, [&] { heard.push_back("over"); });
    mode.EnableSurrenderEvent.Add(&battle, [&](bool on) { heard.push_back(on ? "may" : "may not"); });
    Apply(
        "can_vote_surrender: 2 vote_surrender: 1 surrender_faction: 2 surrender_yes_vote: 3 voted_id: [5, 6, 7] "
        "start_surrender_time: 900");
    // A successful vote only raises its event and leaves the voting state as it is. Stopping with
    // false ends the vote and tells it with side, counts, voters and time all reset.
    mode.StopSurrender(true);
    EXPECT_TRUE(mode.IsCurrentlyVoting());
    mode.StopSurrender(false);
    EXPECT_FALSE(mode.IsCurrentlyVoting());
    EXPECT_THAT(Take(),
                ElementsAre("may not", "true TeamB 3:0 of 3 since 900", "over", "false Neutral 0:0 of 0 since 0"));
}

// Naming the same holder again tells nothing; only 21 and then 22 are heard. Start time, level and
// object id each keep their last value through messages without them.
TEST_F(GameModeTest, TellsWhoHoldsTheTransformationStone) {
    RaksatriyaManager& stone = mode.GetRaksatriyaManager();
    stone.transformationStoneHolderId.Changed.Add(&battle, [&](int id) { heard.push_back(std::to_string(id)); });
    Apply("raksasa_killer_id: 21 raksasa_chooser_start_time: 700 raksatriya_level: 3");
    Apply("raksasa_killer_id: 21 raksatriya_obj_id: 21");
    Apply("raksasa_killer_id: 22");
    EXPECT_THAT(Take(), ElementsAre("21", "22"));
    EXPECT_EQ(stone.GetTransformationExpirationTime(), 700);
    EXPECT_EQ(stone.GetRaksatriyaLevel(), 3);
    EXPECT_EQ(stone.GetRaksatriyaObjectId(), 21);
    EXPECT_EQ(stone.GetRakshasaAnimator(), Engine::Scenes::FindFirst<Engine::Animator>());
}

}  // namespace Game::GameModeTest

/*
 * Checks what a finished match leads to: first the rules for stars and for the best player, called
 * directly, then the screens that show the result. For the screens a fixture builds one result
 * with ten players, and a test seats the player in it or leaves him a spectator. Opening stores
 * the result in the session and then loads the scene. Tests about ranks let the back end settle
 * the match first, since the screen tells of a change in the standing that the back end keeps.
 */
#include <gmock/gmock.h>

#include "client/session/Matches.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Image.h"
#include "foundation/MenuManager.h"
#include "game/mode/GameRoomData.h"
#include "game/mode/IBattleClient.h"
#include "game/protocol/BattleResult.pb.h"
#include "menu/match/result/MVPSelector.h"
#include "menu/widgets/players/RankLadder.h"
#include "peers/stage/OpenScene.h"
#include "peers/stage/Stage.h"
#include "peers/world/Matches.h"
#include "peers/world/Me.h"
#include "services/schemas/RoomServiceModel.pb.h"

namespace Menu::Match {
namespace {

using Game::ServerGameMode;
using testing::ElementsAre;
using trivanta::game::BattleResult;
using trivanta::game::PlayerResult;

// ---- Rules ----

TEST(RankLadder, CarriesStarsOverTiersAndRanks) {
    constexpr auto None = RankStep::None, Star = RankStep::Star, Tier = RankStep::Tier, Rank = RankStep::Rank;
    // Places are rank, tier and stars. A star too many opens the next tier with one star, {2, 1,
    // 3} to {2, 2, 1}, or the next rank, {3, 3, 4} to {4, 1, 1}. A star lost at 0 leads back to
    // the last tier below, one short of full: {4, 1, 0} to {3, 3, 3}. Rank 7 has tier 0 and simply
    // counts its stars.
    const struct {
        RankPlace from, up;
        RankStep upStep;
        RankPlace down;
        RankStep downStep;
    } cases[] = {
        {{0, 0, 0}, {1, 1, 1}, Rank, {0, 0, 0}, None},  // the first ranked match
        {{1, 2, 3}, {1, 3, 1}, Tier, {1, 2, 3}, None},  // nobody falls out of the lowest rank
        {{2, 1, 3}, {2, 2, 1}, Tier, {2, 1, 2}, Star}, {{3, 3, 4}, {4, 1, 1}, Rank, {3, 3, 3}, Star},
        {{4, 1, 0}, {4, 1, 1}, Star, {3, 3, 3}, Rank}, {{6, 5, 5}, {7, 1, 1}, Rank, {6, 5, 4}, Star},
        {{7, 0, 0}, {7, 0, 1}, Star, {6, 5, 4}, Rank}, {{7, 0, 40}, {7, 0, 41}, Star, {7, 0, 39}, Star},
    };
    for (const auto& [from, up, upStep, down, downStep] : cases) {
        SCOPED_TRACE(testing::Message() << from.rank << ' ' << from.tier << ' ' << from.stars);
        EXPECT_EQ(GainStar(from).to, up);
        EXPECT_EQ(GainStar(from).step, upStep);
        EXPECT_EQ(LoseStar(from).to, down);
        EXPECT_EQ(LoseStar(from).step, downStep);
        for (const bool hasWon : {true, false}) {  // the back end's own rules
            // Only the standing is set, with no bonus and no protection, so a defeat costs the
            // star here. The simulated back end must agree with the client's table, or the screens
            // would be tested against other rules.
            Peers::Ladder ladder{.standing = {from.rank, from.tier, from.stars}};
            ladder.Play({.hasWon = hasWon});
            const auto& [rank, tier, stars] = ladder.standing;
            // The extra brackets are needed: the macro would otherwise split the argument at the
            // commas within the braces.
            EXPECT_EQ((RankPlace{rank, tier, stars}), hasWon ? up : down);
        }
    }
}

// The score decides first, then more kills, then fewer deaths, then more assists; in a full tie
// the earlier player stays. On the losing side (win is 2) a score of 79.9 is not enough and 80 is.
// A winner with nothing but zeros is not chosen either.
TEST(MVPSelector, ComparesOneFigureAfterTheOther) {
    struct Record {
        float score;
        int kills, deaths, assists;
    };
    const struct {
        Record first, second;
        int win, best;  // the chosen one's user, 0 for none
    } cases[] = {
        {{50, 1, 1, 1}, {50.5f, 0, 9, 0}, 1, 2}, {{50, 1, 1, 1}, {50, 2, 9, 0}, 1, 2},
        {{50, 1, 3, 1}, {50, 1, 2, 0}, 1, 2},    {{50, 1, 1, 1}, {50, 1, 1, 2}, 1, 2},
        {{50, 1, 1, 1}, {50, 1, 1, 1}, 1, 1},    {{79.9f, 9, 0, 9}, {1, 0, 0, 0}, 2, 0},
        {{80, 0, 9, 0}, {1, 0, 0, 0}, 2, 1},     {{0, 0, 0, 0}, {0, 0, 0, 0}, 1, 0},
    };
    for (const auto& [first, second, win, best] : cases) {
        SCOPED_TRACE(testing::Message() << first.score << ' ' << second.score);
        // The selector and the static user id outlive a case. Both are reset, so that an expected
        // 0 can't meet the choice of the case before.
        MVPSelector::Instance().Initialize();
        Game::GameRoomData::teamB_MvpUserId = 0;
        int user = 0;
        for (const Record& record : {first, second}) {
            PlayerResult player;
            player.set_user_id(++user);
            // Gives slots 5 and 6, the first two of the second team, which the false passed to
            // CheckMvpScore stands for.
            player.set_slot_index(4 + user);
            player.set_win(win);
            player.set_mvp_score(record.score);
            player.set_kill(record.kills);
            player.set_death(record.deaths);
            player.set_assist(record.assists);
            MVPSelector::Instance().CheckMvpScore(false, player);
        }
        EXPECT_EQ(Game::GameRoomData::teamB_MvpUserId, best);
        EXPECT_EQ(MVPSelector::Instance().GetMvpSlotIndexTeamB(), best == 0 ? 0 : 4 + best);
    }
}

// ---- The screens ----

struct Result : testing::Test {
    // Places 0 to 4 win and 5 to 9 lose. Kills equal the place, so the sides have 0+1+2+3+4 = 10
    // and 5+6+7+8+9 = 35. Place 9 has user id 0 and is shown as a bot. None of them is the player
    // yet.
    Result() {
        result.set_room_id(1001);
        result.set_match_id(9001);
        // 3725 seconds are 3600 + 120 + 5, shown as 01:02:05.
        result.set_game_duration(3725);
        result.set_game_mode(int(ServerGameMode::CLASSIC_CUSTOM));
        for (int place = 0; place < 10; ++place) {
            PlayerResult& player = *result.add_players();
            player.set_slot_index(place);
            player.set_user_id(place == 9 ? 0 : 100 + place);
            player.set_username(fmt::format("Player{}", place));
            player.set_ksatriya_id(3 + place);
            player.set_win(place < 5 ? 1 : 2);
            player.set_kill(place);
            player.set_mvp_score(12.3f);
        }
    }
    // Gives the seat the player's user id and leaves its name and figures. The reference points
    // into the shared result, so more can be set before it is opened or settled.
    PlayerResult& SitAt(int place) {
        PlayerResult& own = *result.mutable_players(place);
        own.set_user_id(Peers::Stage::UserId);
        return own;
    }
    // The result has to be in the session first, for the scene is opened by its name alone. May be
    // called again after the result was changed.
    void Open() {
        Client::SessionData::PrepareBattleResult(result.room_id(), result, FollowingStatus());
        Peers::OpenScene(Game::SceneNames::BattleResult);
        stage.Run(1);
    }
    using FollowingStatus = Client::SessionData::RoomModel::ResultFollowingStatus;

    BattleResult result;
    Peers::Stage stage;
};

TEST_F(Result, PutsThePlayersSideFirst) {
    SitAt(7);
    Open();
    EXPECT_TRUE(stage.Sees("Defeat"));
    EXPECT_TRUE(stage.Sees("01:02:05"));
    // His side is the second one and has lost, yet its 35 kills stand first, as its names do
    // below.
    EXPECT_EQ(stage.Read("allyKill"), "<color=#FFC0CD>35</color>");
    EXPECT_EQ(stage.Read("enemyKill"), "<color=#AEFCFF>10</color>");
    std::vector<std::string> names;
    for (int i = 0; i < 10; ++i) names.push_back(stage.Read("playerNameText", i));
    EXPECT_THAT(names, ElementsAre("Player5", "Player6", "Player7", "Player8", "Bot", "Player0", "Player1", "Player2",
                                   "Player3", "Player4"));
    EXPECT_EQ(stage.Find("followFriendButton").size(), 8u) << "neither himself nor a bot";
    // The rows now offer reports in place of following.
    stage.Tap("reportButton");
    EXPECT_EQ(stage.Find("followFriendButton").size(), 0u);
}

TEST_F(Result, ShowsWhoOnlyWatchedTheWinnersBanner) {
    const auto getBanner = [this] {
        Open();
        return Engine::As<const Engine::Image>(stage.Find("resultBanner").at(0))->GetSprite();
    };
    const Engine::SpriteRef watched = getBanner();
    // Two missing pictures would be equal as well, so the first one has to exist.
    ASSERT_TRUE(watched);
    SitAt(0);
    EXPECT_EQ(getBanner(), watched) << "his side has won";
}

TEST_F(Result, ReportsWhoPlayedBadly) {
    SitAt(0);
    Open();
    stage.Tap("reportButton");
    stage.Tap("reportButton", 1);  // of the other side's first
    // Four reasons, one more than allowed, to bring up the message about the limit.
    for (const char* reason : {"optAfk", "optThrowing", "optFeeding", "optCheating"}) stage.Tap(reason);
    EXPECT_TRUE(stage.Sees("up to 3 reasons"));
    stage.Tap("optCheating");
    stage.Type("note", "é");
    EXPECT_TRUE(stage.Sees("Use only letters"));
    stage.Type("note", "Slept");
    // Throws away what was sent so far, so that the check below sees the report alone.
    stage.TakeRequests();
    stage.Tap("reportButton");
    EXPECT_THAT(stage.TakeRequests(), testing::Contains(testing::HasSubstr("=11")));
    // The count is the back end's, so the report has arrived there and was charged.
    EXPECT_EQ(stage.backEnd.Know<Peers::Me>().reportsLeft, 9);
}

TEST_F(Result, TellsOfAStarThatWasSavedWhereOneCouldBeLost) {
    // Only the first element names its type; the braced ones take it over. In rank 1 there is no
    // star to lose and nothing to save. In rank 2 the bonus goes first, and protection steps in
    // when the bonus is 0, though there are 3 points of it each time.
    for (const auto& [rank, bonus] : {std::pair(1, 390), {2, 390}, {2, 0}}) {
        auto& ladder = stage.backEnd.Know<Peers::Me>().ladder;
        ladder.standing = {rank, 2, 2};
        ladder.bonus = bonus;
        ladder.protection = 3;
        SitAt(5);
        result.set_room_id(rank + bonus);
        result.set_game_mode(int(ServerGameMode::RANK_DRAFTING));
        // Place 5 has lost, so this settles a defeat. It must come before the screen opens, which
        // tells what became of the star.
        stage.backEnd.Know<Peers::Matches>().Settle(result);
        stage.Open("rankchange", {result});
        stage.Run(2);
        EXPECT_EQ(stage.Sees("bonus points have saved"), rank > 1 && bonus > 0);
        EXPECT_EQ(stage.Sees("protection point has saved"), bonus == 0);
        EXPECT_FALSE(stage.Sees("Star Protection unavailable"));
        stage.Run(10);
        // The three cases share one stage; a message left over from one would be found in the
        // next.
        stage.Clear();
    }
}

TEST_F(Result, LeadsFromTheBestPlayerToTheNewRank) {
    auto& me = stage.backEnd.Know<Peers::Me>();
    // The last star of rank 3. The victory from place 0 makes it {4, 1, 1}, which the screen calls
    // Atirathi I.
    me.ladder.standing = {3, 3, 4};
    PlayerResult& own = SitAt(0);
    own.set_mvp_badge(4);
    result.set_game_mode(int(ServerGameMode::RANK_DRAFTING));
    stage.backEnd.Know<Peers::Matches>().Settle(result);
    Open();
    EXPECT_TRUE(stage.Sees("Most valuable player"));
    EXPECT_FALSE(stage.Sees("Player3")) << "the card has the screen for itself";
    // The screens come one after the other: the best player's card, the new rank, then the table
    // with everybody's names. Each waits for its own button.
    stage.Tap("closeButton");
    stage.Run(2);
    EXPECT_TRUE(stage.Sees("New rank!"));
    EXPECT_TRUE(stage.Sees("Atirathi I"));
    stage.Run(10);
    EXPECT_TRUE(stage.Sees("Win Rank Match"));
    EXPECT_TRUE(stage.Sees("45 / 800"));
    stage.Tap("continueButton");
    EXPECT_TRUE(stage.Sees("Player3"));
    stage.Tap("mainMenuButton");
    stage.Run(1);
    EXPECT_EQ(Engine::Scenes::GetActive().GetPath(), Game::SceneNames::Menu);
}

}  // namespace
}  // namespace Menu::Match

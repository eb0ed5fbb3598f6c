/*
 * Follows the way from a finished draft through the loading screen into the battle, and the ways
 * out when something goes wrong. A test skips the draft to get a room, hands it to
 * BattleLoadingController with its drafting status, and waits until the screen or the battle is as
 * expected. The simulated back end runs the match server in the same process, so a test can end
 * the match, silence the server or remove the room while the client is loading.
 */
#include <gmock/gmock.h>

#include "client/session/Drafting.h"
#include "client/session/Matches.h"
#include "engine/scene/Scene.h"
#include "game/mode/IBattleClient.h"
#include "menu/match/loading/BattleLoadingController.h"
#include "menu/match/loading/LoadingProgress.h"
#include "peers/stage/OpenScene.h"
#include "peers/stage/Stage.h"
#include "peers/world/Draft.h"
#include "peers/world/Matches.h"
#include "peers/world/People.h"
#include "services/schemas/RoomServiceModel.pb.h"

namespace Menu::Match {
namespace {

using Client::SessionData::GetDraftingStatus;
using Game::ServerGameMode;
using testing::HasSubstr;

// The shares add up: 38 at the start, 12 more for the shared values, 40 for the scene and the last
// 10 once the battle is initialized. Until then the bar stops at 90.
TEST(LoadingProgress, EndsOnlyWhenTheBattleStands) {
    LoadingProgress progress;
    EXPECT_EQ(progress.GetPercent(), 38) << "a match without heroes";
    progress.shared.fill(1);
    EXPECT_EQ(progress.GetPercent(), 50);
    progress.scene = 1;
    EXPECT_EQ(progress.GetPercent(), 90);
    progress.isInitialized = true;
    EXPECT_EQ(progress.GetPercent(), 100);
}

// The draft and the matches belong to the stage's back end, so the stage has to be declared before
// them.
struct BattleLoading : testing::Test {
    /// Does the condition become true within half a minute?
    template <class F>
    bool WaitFor(F&& condition) {
        // 300 steps of 0.1 seconds make the half minute. The condition is asked many times, and
        // once more at the end, so it must not change anything.
        for (int i = 0; i < 300 && !condition(); ++i) stage.Run(0.1);
        return condition();
    }
    static bool IsLoading() { return Engine::Scenes::FindFirst<BattleLoadingController>(); }

    Peers::Stage stage;
    Peers::Draft& draft = stage.backEnd.Know<Peers::Draft>();
    Peers::Matches& matches = stage.backEnd.Know<Peers::Matches>();
};

TEST_F(BattleLoading, LeadsAllTenIntoTheirBattle) {
    const int room = draft.Skip(ServerGameMode::RANK_BLIND_PICK, 7).id;
    BattleLoadingController::Load(room, GetDraftingStatus(room));
    // The second call must not start a second loading, which would be seen in more than ten player
    // names below.
    BattleLoadingController::Load(room, GetDraftingStatus(room));  // the polling screen says it again
    ASSERT_TRUE(WaitFor([&] { return stage.Find("playerName").size() == 10; }));
    EXPECT_TRUE(stage.Sees("Match ID: 9001"));
    // Both are needed: the battle has to exist and the loading screen has to be gone.
    ASSERT_TRUE(WaitFor([] { return Game::IBattleClient::Current() && !IsLoading(); }));
    // The place from the draft, 7, is also his place among the heroes of the match.
    EXPECT_EQ(matches.FindServer(room)->match->GetHeroes()[7]->GetUserId(), Peers::Stage::UserId);
    const auto requests = stage.TakeRequests();
    EXPECT_THAT(requests, testing::Contains(HasSubstr("POST api/room/Loading")));
    EXPECT_THAT(stage.TakeErrors(), testing::IsEmpty());
}

TEST_F(BattleLoading, EndsWithTheResultWhenItComesTooLate) {
    const int room = draft.Skip(ServerGameMode::RANK_BLIND_PICK).id;
    // The match is over before the loading begins, so there is no battle to enter, only a result
    // to hand over.
    matches.FindServer(room)->match->End(Game::Faction::TeamB);
    BattleLoadingController::Load(room, GetDraftingStatus(room));
    EXPECT_TRUE(WaitFor([room] { return Client::SessionData::GetHandOver().roomId == room; }));
}

TEST_F(BattleLoading, LeadsFromEachMatchToItsBanner) {
    int gentleBots = 5;
    for (const auto& [winner, banner] :
         {std::pair(Game::Faction::TeamA, "Victory"), {Game::Faction::TeamB, "Defeat"}}) {
        const int room = draft.Skip(ServerGameMode::RANK_BLIND_PICK).id;
        // The first match expects 5 and lowers the number afterwards, so the one after the victory
        // expects 4.
        EXPECT_EQ(matches.FindServer(room)->match->options.gentleBots, gentleBots--) << "a victory makes it harder";
        BattleLoadingController::Load(room, GetDraftingStatus(room));
        // Waits for the screen to appear first. Otherwise the next wait could succeed before the
        // loading has begun.
        ASSERT_TRUE(WaitFor([] { return IsLoading(); }));
        ASSERT_TRUE(WaitFor([] { return !IsLoading(); }));
        stage.Run(10);
        matches.FindServer(room)->match->End(winner);
        EXPECT_TRUE(WaitFor([&] { return stage.Sees(banner); }));
    }
}

TEST_F(BattleLoading, NobodyIsTakenBackIntoTheMatchThatHeLeft) {
    const int room = draft.Skip(ServerGameMode::CLASSIC_CUSTOM).id;
    BattleLoadingController::Load(room, GetDraftingStatus(room));
    ASSERT_TRUE(WaitFor([] { return Game::IBattleClient::Current() && !IsLoading(); }));
    stage.Tap("settingsButton");
    stage.Tap("leaveGameButton");
    // The match itself hasn't ended, so these seconds would show it if something led the player
    // back.
    stage.Run(5);
    EXPECT_FALSE(IsLoading() || Game::IBattleClient::Current());
}

TEST_F(BattleLoading, WhoeverLeavesItTakesNoBattleAlong) {
    const int room = draft.Skip(ServerGameMode::RANK_BLIND_PICK).id;
    BattleLoadingController::Load(room, GetDraftingStatus(room));
    // Waits until the loading is under way, so that the other scene opens in the middle of it.
    ASSERT_TRUE(WaitFor([] { return !Peers::Player::Find("loadingProgress").empty(); }));
    Peers::OpenScene("scene/login");
    stage.Run(5);
    // Only the login may be open. A battle scene that finished loading later would be counted as a
    // second one.
    EXPECT_EQ(Engine::Scenes::GetOpen().size(), 1u);
}

TEST_F(BattleLoading, HasAWayOutWhenTheServerIsSilent) {
    // The match ends, the room disappears, or nothing happens at all. The functions capture
    // nothing, as plain pointers require, and get the test handed in.
    const struct {
        void (*happen)(BattleLoading& test, int room);
        const char* sees;
    } cases[] = {
        {[](BattleLoading& test, int room) { test.matches.FindServer(room)->match->End(Game::Faction::TeamA); },
         "Victory"},
        {[](BattleLoading& test, int) { test.stage.backEnd.Know<Peers::Rooms>().GetAll().clear(); }, "Invalid Room"},
        {[](BattleLoading&, int) {}, "hasn't begun"},
    };
    for (const auto& [happen, sees] : cases) {
        const int room = draft.Skip(ServerGameMode::RANK_BLIND_PICK).id;
        // The server exists but doesn't answer, so the screen has to learn how things stand in
        // another way.
        matches.FindServer(room)->line.isSilent = true;
        BattleLoadingController::Load(room, GetDraftingStatus(room));
        stage.Run(5);
        happen(*this, room);
        EXPECT_TRUE(WaitFor([&] { return stage.Sees(sees); })) << sees;
    }
    // Answers the message of the last row, which still stands after the loop.
    stage.TapText("Confirm");
    EXPECT_TRUE(WaitFor([] { return !IsLoading(); }));
    // The room is still there, so time has to pass to see that the loading doesn't start again.
    stage.Run(5);
    EXPECT_FALSE(IsLoading()) << "nobody is taken back at once";
}

TEST_F(BattleLoading, KnowsWhoIsInTheRoom) {
    // A match between strangers. The room exists, so the message below comes from who is asked
    // for, not from a lost room.
    const int room = matches.ShowMatchOf(stage.backEnd.Know<Peers::People>().PickStrangers(1, 1).front()->id).id;
    BattleLoadingController::Spectate(123456, room, GetDraftingStatus(room));
    ASSERT_TRUE(WaitFor([&] { return stage.Sees("Invalid Room"); }));
    stage.Tap("okButton");
    EXPECT_TRUE(WaitFor([] { return !IsLoading(); }));
    EXPECT_FALSE(Game::IBattleClient::Current());
}

}  // namespace
}  // namespace Menu::Match

// Other players: one profile at a time, lists in pages, and what is a refusal.
#include "client/session/People.h"

#include "client/session/OtherProfiles.h"
#include "engine/net/Outage.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/SocialServiceModel.pb.h"
#include "tests/client/session/SessionFixture.h"

namespace Client::SessionData {
namespace {

using PeopleTest = SessionTest;

TEST_F(PeopleTest, AProfileIsAskedForOnceForAllItsValues) {
    AccountModel::AccountInfo account;
    // This count doesn't fit in 32 bits, so it shows that the value isn't narrowed on its way.
    account.set_follower(5'000'000'000);
    account.mutable_public_info()->set_user_id(42);
    account.mutable_public_info()->set_win(12);
    backEnd.Answer("GET api/account/{}", account);
    TakeRequests();
    EXPECT_EQ(Await(GetOtherWinCount(42)), 12);
    EXPECT_EQ(Await(GetOtherFollowerCount(42)), 5'000'000'000);
    // The profile is there but has no guild, which gives no answer rather than an empty guild. All
    // three values come from one request.
    EXPECT_FALSE(Await(GetOtherGuildInfo(42)));
    EXPECT_EQ(TakeRequests(), "GET api/account/42");
    EXPECT_EQ(GetViewedPlayer(), 42);
}

TEST_F(PeopleTest, ListsHaveRowsAndACountOfAll) {
    SocialModel::SocialInfo info;
    info.add_social_list()->set_user_id(3);
    info.set_social_count(23);
    backEnd.Answer("GET api/social/Random", info);
    const auto [rows, count] = Await(GetRandomPeople());
    ASSERT_TRUE(rows);
    EXPECT_EQ(rows->at(0).user_id(), 3);
    // The count is the one the back end tells, not the number of rows, which is 1 here.
    EXPECT_EQ(count, 23);
}

TEST_F(PeopleTest, ADeedWhoseAnswerIsLostIsLookedUp) {
    using Services::FriendStatus;
    backEnd.Fail("POST api/social/Follow", {.isDropped = true});
    const struct {
        FriendStatus status;
        // Follower tells only that the other one follows the player, so the lost deed wasn't done.
        // Friend means that it was.
        bool isDone;
    } cases[] = {{FriendStatus::Follower, false}, {FriendStatus::Friend, true}};
    for (const auto& [status, isDone] : cases) {
        SocialModel::SocialStatusResult result;
        result.set_friend_status(int(status));
        backEnd.Answer("GET api/social/Status", result);
        EXPECT_EQ(bool(Await(FollowPlayer(5, "Rina"))), isDone);
    }
    // With the lookup failing as well, nothing is known, so the task stays open instead of
    // reporting a failure. It ends once the back end answers again.
    backEnd.Fail("GET api/social/Status", {.status = 500});
    const auto unknown = FollowPlayer(5, "Rina");
    app.Run(60);
    EXPECT_FALSE(unknown.IsDone());
    backEnd.Recover();
    EXPECT_TRUE(Await(unknown));

    backEnd.Fail("POST api/social/Follow", {.isDropped = true});
    backEnd.Fail("GET api/social/Status", {.status = 404});
    const auto refused = FollowPlayer(5, "Rina");
    // Other requests succeed every second, which shows that there is no outage to wait for. The
    // lookup's 404 then has to end the task within the minute.
    for (int second = 0; second < 60; ++second) {
        Await(GetRandomPeople());
        app.Run(1);
    }
    EXPECT_TRUE(refused.IsDone()) << "no outage keeps the back end from telling";
}

// Without a connection the question is sent three times and then comes out as no. A 404 comes out
// as yes, and it doesn't start an outage.
TEST_F(PeopleTest, AnOutageIsAskedThreeTimesWhoMayBeRead) {
    backEnd.Fail("", {.isDropped = true});
    EXPECT_FALSE(Await(IsBlacklisted(5)));
    EXPECT_EQ(backEnd.requests.size(), 3u);
    backEnd.Fail("", {.status = 404});
    EXPECT_TRUE(Await(IsBlacklisted(5)));
    EXPECT_EQ(Engine::Outage::GetStart(), 0) << "that is an answer like any other";
}

TEST_F(PeopleTest, RefusalsNameThePlayer) {
    // Codes 0 and 1 are both good. Code 5 is a refusal and has to leave an error for the player.
    const struct {
        int code;
        bool isGood;
    } cases[] = {{0, true}, {1, true}, {5, false}};
    for (const auto& [code, isGood] : cases) {
        SocialModel::SocialUpdateResult result;
        result.set_response_code(code);
        backEnd.Answer("POST api/social/Follow", result);
        EXPECT_EQ(bool(Await(FollowPlayer(5, "Rina"))), isGood) << code;
        EXPECT_EQ(TakeErrors().empty(), isGood) << code;
    }
}

}  // namespace
}  // namespace Client::SessionData

// Guilds: which reads ask anew after a change, who hears of it, and the treasury.
#include <gmock/gmock.h>

#include "client/session/Account.h"
#include "client/session/Currencies.h"
#include "client/session/GuildBlessing.h"
#include "client/session/GuildMembers.h"
#include "client/session/GuildMissions.h"
#include "client/session/GuildSearch.h"
#include "client/session/GuildWar.h"
#include "client/session/Items.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/GuildServiceModel.pb.h"
#include "tests/client/session/SessionFixture.h"

namespace Client::SessionData {
namespace {

// Puts player 7 into guild 9 and records which guild events are told. The numbers come back in the
// request paths that the tests expect.
struct GuildTest : SessionTest {
    GuildTest() {
        AccountModel::AccountInfo account;
        auto& guild = *account.mutable_public_info()->mutable_guild();
        guild.set_guild_id(9);
        guild.set_member_rank(1);
        account.mutable_public_info()->set_user_id(7);
        backEnd.Answer("GET api/account/{}", account);
        // The requests expected after a change appear in the order of this list.
        reads = {Asks(GetAccountInfo), Asks(GetCurrentGuildInfo), Asks([] { return GetInventoryItemData(false); }),
                 Asks(GetGuildMission)};
        ManageMemberGuildChanged.Add(&listener, [this] { heard += "members "; });
        InvitationGuildChanged.Add(&listener, [this] { heard += "invitations "; });
        ClaimGuildMissionChanged.Add(&listener, [this] { heard += "missions "; });
    }

    void SetTreasury(int ori, int citrine) {
        GuildModel::GuildOverviewResult overview;
        // The third resource is neither ORI nor citrine; the treasury test expects no word of its
        // 77.
        for (const auto& [type, amount] : {std::pair(1, ori), {2, citrine}, {3, 77}}) {
            auto& entry = *overview.add_resources();
            entry.set_currency_type(type);
            entry.set_amount(amount);
        }
        backEnd.Answer("GET api/Guild/{}", overview);
    }

    // Gets one word for each event, in the order told. Tests clear it before the change they look
    // at.
    std::string heard;
    // Declared after the text that the handlers write to, so it is destroyed before that text.
    Engine::Owner listener;
};

TEST_F(GuildTest, ChangesAreReadAnewAndTold) {
    const std::string account = ", GET api/account/7", guild = ", GET api/Guild/9",
                      items = ", GET api/account/Inventory", missions = ", GET api/Guild/Mission";
    // Each case gives the requests that follow the change's own, and the events told. Who acts
    // matters: cancelling one's own application reads the account anew, while answering another
    // player's application or taking back an invitation only tells that the members changed.
    const struct {
        const char* name;
        std::function<GuildChange()> change;
        std::string anew, heard;
    } cases[] = {
        {"description", [] { return ChangeGuildDescription("Hello"); }, guild, ""},
        {"role", [] { return ChangeRole(3, MemberRank::Officer); }, account + guild, ""},
        {"kick", [] { return KickGuildMember(3); }, guild, ""},
        {"leave", LeaveGuild, account, ""},
        {"invite", [] { return InviteToGuild(3); }, "", "members "},
        {"accept", [] { return RequestResponse(3, Response::Accept); }, "", "members "},
        {"withdraw", [] { return RequestResponse(3, Response::Cancel); }, account, ""},
        {"join", [] { return InviteResponse(3, Response::Accept, true); }, account, "invitations "},
        {"cancel", [] { return InviteResponse(3, Response::Cancel, false); }, "", "members "},
        {"claim", [] { return ClaimMission(GuildMissionId::GMS10101); }, missions, "missions "},
        {"apply", [] { return RequestToGuild(3); }, account, ""},
    };
    for (const auto& [name, change, anew, told] : cases) {
        app.Run(11);
        // Drops what the case before has told, so that only this change is compared.
        heard.clear();
        const std::string requests = After(change);
        // Keeps everything from the first comma on, which leaves out the change's own request.
        // Without a comma the result is empty, as for "invite".
        EXPECT_EQ(requests.substr(std::min(requests.find(','), requests.size())), anew) << name;
        EXPECT_EQ(heard, told) << name;
        EXPECT_EQ(TakeErrors(), "");
    }
}

TEST_F(GuildTest, TreasuryTellsWhatChanged) {
    std::string told;
    ORIGuildChanged.Add(&listener, [&](int amount) { told += fmt::format("ori {} ", amount); });
    CitrineGuildChanged.Add(&listener, [&](int amount) { told += fmt::format("citrine {} ", amount); });
    SetTreasury(500, 0);
    EXPECT_EQ(Await(GetORIGuild()), 500);
    // Citrine is 0 in the first answer, which is no change, so only ORI is told.
    EXPECT_EQ(told, "ori 500 ");
    SetTreasury(500, 20);
    // Levelling up a blessing makes the treasury be read again without another call from the test;
    // the short run lets that answer arrive. ORI is still 500 and isn't told a second time.
    Await(BlessingLevelUp(2));
    app.Run(0.5);
    EXPECT_EQ(told, "ori 500 citrine 20 ");
    // The one read that the wait makes necessary fails, and the amount from the last good answer
    // is returned instead of 0.
    backEnd.Fail("GET api/Guild/{}", {.status = 500, .times = 1});
    app.Run(11);
    EXPECT_EQ(Await(GetCitrineGuild()), 20) << "the last known amount";
}

TEST_F(GuildTest, AnotherGuildIsAnotherAnswer) {
    Await(GetCurrentGuildInfo());
    AccountModel::AccountInfo account;
    account.mutable_public_info()->set_user_id(7);
    // Guild 12 shows that the kept answer for guild 9 isn't reused; 0 stands for a player who has
    // left without joining another.
    for (const int guild : {12, 0}) {
        if (guild != 0) account.mutable_public_info()->mutable_guild()->set_guild_id(guild);
        if (guild == 0) account.mutable_public_info()->clear_guild();
        backEnd.Answer("GET api/account/{}", account);
        // Without this the kept account would still name the guild of the round before.
        accountInfo.Invalidate();
        Await(GetAccountInfo());
        // Throws away the account request, so that the check below sees only what the guild read
        // sends. For a player without a guild that is nothing at all.
        TakeRequests();
        EXPECT_EQ(bool(Await(GetCurrentGuildInfo())), guild != 0);
        EXPECT_EQ(TakeRequests(), guild == 0 ? "" : "GET api/Guild/12");
    }
}

TEST_F(GuildTest, RewardsAreCountedOnceTheyAreRead) {
    GuildModel::GuildMissionResult missions;
    missions.mutable_guild_mission()->set_done(true);
    // Two of the three finished missions are unclaimed, and the finished mission of the whole
    // guild adds one more, which makes 3.
    for (const int claimed : {0, 9, 0}) {
        auto& mission = *missions.add_mission_list();
        mission.set_done(true);
        mission.set_claimed_guild_id(claimed);
    }
    backEnd.Answer("GET api/Guild/Mission", missions);
    // Counting sends no request: until the missions have been read the count is 0.
    EXPECT_EQ(GetUnclaimedGuildMissionCount(), 0);
    Await(GetGuildMission());
    EXPECT_EQ(GetUnclaimedGuildMissionCount(), 3);
    // Starts at -1 to tell a listener that was never called from one that counted 0.
    int counted = -1;
    ClaimGuildMissionChanged.Add(&listener, [&] { counted = GetUnclaimedGuildMissionCount(); });
    Await(ClaimMilestoneReward());
    // The back end would still answer with the same missions, so 0 means that the old answer was
    // dropped before the listeners were told, and that it hasn't been read again yet.
    EXPECT_EQ(counted, 0);
}

TEST_F(GuildTest, GameShowsTheServicesWordsFirst) {
    backEnd.Fail("POST api/Guild/Blessing/Game", {.message = "No game today", .status = 500, .times = 1});
    EXPECT_FALSE(Await(GetMiniGame()));
    EXPECT_THAT(TakeErrors(), testing::HasSubstr("No game today"));
    // A refusal with a code but no words makes the claim fail without showing an error.
    backEnd.Fail("PUT api/Guild/Blessing/Game/{}", {.code = 3, .times = 1});
    EXPECT_FALSE(Await(ClaimMiniGamePrize(1, 2)));
    EXPECT_EQ(TakeErrors(), "");
}

TEST_F(GuildTest, WarFollowsThePlayersTeam) {
    // Team 0 means that the player has no team. Creating and leaving one show at once in the next
    // read, with no time passing in between.
    EXPECT_EQ(Await(GetGuildWarInfo()).teamId, 0);
    Await(CreateTeamGuildWar());
    EXPECT_EQ(Await(GetGuildWarInfo()).teamId, 1);
    EXPECT_EQ(Await(GetGuildWarInfo()).playWarTime.Hour(), 18);
    EXPECT_EQ(Await(GetCurrentTeam(true)), 1);
    Await(LeaveGuildWarTeam());
    EXPECT_EQ(Await(GetCurrentTeam(false)), 0);
}

}  // namespace
}  // namespace Client::SessionData

// Missions, days, events and guilds of the loopback back end: what is done is counted, and claimed once.
#include "client/communication/GlobalChatClient.h"
#include "engine/core/Clock.h"
#include "engine/core/Digest.h"
#include "game/Faction.h"
#include "game/protocol/BattleResult.pb.h"
#include "peers/world/Events.h"
#include "peers/world/Files.h"
#include "peers/world/GuildHall.h"
#include "peers/world/Matches.h"
#include "peers/world/Me.h"
#include "peers/world/Missions.h"
#include "peers/world/Others.h"
#include "peers/world/Party.h"
#include "peers/world/People.h"
#include "services/clients/AccountService.h"
#include "services/clients/DailyService.h"
#include "services/clients/EventService.h"
#include "services/clients/GuildService.h"
#include "services/clients/InboxService.h"
#include "services/clients/MissionService.h"
#include "services/clients/PartnerService.h"
#include "services/clients/ProfilePictureService.h"
#include "services/clients/ServiceConnections.h"
#include "services/clients/SocialService.h"
#include "services/clients/VoucherService.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/DailyServiceModel.pb.h"
#include "services/schemas/EventServiceModel.pb.h"
#include "services/schemas/GuildServiceModel.pb.h"
#include "services/schemas/InboxServiceModel.pb.h"
#include "services/schemas/MissionServiceModel.pb.h"
#include "services/schemas/PartnerServiceModel.pb.h"
#include "services/schemas/ProfilePictureServiceModel.pb.h"
#include "services/schemas/SocialServiceModel.pb.h"
#include "services/schemas/VoucherServiceModel.pb.h"
#include "tests/client/world/WorldFixture.h"

namespace Peers {
namespace {

using namespace Services;

// The tests let things happen in three ways: they settle the result of a match without playing it,
// move the clock over days and hours, or call app.Run to wait for somebody's answer. What came of
// it is then read through the services, or from the back end where no service tells it. Claims are
// mostly made twice, to see that the second one is refused.
struct TogetherTest : WorldTest {
    // Settles a match in which he took part and did nothing: no kills, no hero, no victory. It is
    // enough for whatever counts matches alone.
    void PlayMatch() {
        trivanta::game::BattleResult result;
        result.add_players()->set_user_id(People::MyId);
        backEnd.Know<Matches>().Settle(result);
    }
};

TEST_F(TogetherTest, MissionsFillTheChestsOfTheDay) {
    auto& missions = MissionService::Instance();
    const int mission = Ask(missions.Daily()).mission_list(0).mission_id();
    const auto claim = [&] { return Ask(missions.ClaimDaily(mission)).response_code(); };
    EXPECT_EQ(claim(), 802) << "not done yet";
    // Sets the progress forward without playing. The same request, refused a moment ago, must now
    // succeed exactly once.
    Missions::Advance(backEnd.Know<Missions>().daily, 3);
    EXPECT_EQ(claim(), Done);
    EXPECT_EQ(claim(), 802) << "once";
    // One claimed mission gives 15 energy. That opens the first chest and is too little for the
    // second.
    EXPECT_EQ(Ask(missions.Energy()).energy(), 15);
    EXPECT_EQ(Ask(missions.ClaimEnergy(1)).response_code(), Done);
    EXPECT_EQ(Ask(missions.ClaimEnergy(2)).response_code(), 802);
    EXPECT_EQ(Ask(missions.Energy()).claimed_reward(), 1);
    // A day later the energy of the day starts again at 0, while the week keeps its 15.
    Engine::Clock::Advance(86'400);
    EXPECT_EQ(Ask(missions.Energy()).energy(), 0);
    EXPECT_EQ(Ask(missions.EnergyWeekly()).energy(), 15);
}

TEST_F(TogetherTest, MissionsCountWhatAMatchBrought) {
    auto& missions = backEnd.Know<Missions>();
    // Each entry is an id, a feat and a target. Fixed missions replace those of the day, so that
    // the expected progress doesn't depend on which ones were handed out.
    missions.daily = {{401, Feat::Kill, 5}, {1101, Feat::MatchAsMage, 1}, {1201, Feat::MatchAsMarksman, 1}};
    trivanta::game::BattleResult result;
    auto& mine = *result.add_players();
    mine.set_user_id(People::MyId);
    mine.set_ksatriya_id(3);  // a marksman
    mine.set_kill(2);
    backEnd.Know<Matches>().Settle(result);
    std::vector<int> progress;
    for (const Mission& each : missions.daily) progress.push_back(each.progress);
    // 2 of 5 kills; nothing for a mage, as he played none; and 1 for the marksman, which needs
    // just the match and no victory.
    EXPECT_EQ(progress, (std::vector{2, 0, 1}));
    EXPECT_EQ(Missions::Find(missions.beginner, 3)->progress, 2) << "defeat 5 heroes";
    EXPECT_EQ(Missions::Find(missions.beginner, 4)->progress, 0) << "destroy 10 towers";
    EXPECT_EQ(missions.firstWeek.front().missions.at(1).progress, 2) << "defeat 2 heroes";
}

/// The next lantern asks for minions. Those of earlier matches don't count.
TEST_F(TogetherTest, AMatchLightsOneLantern) {
    trivanta::game::BattleResult result;
    auto& mine = *result.add_players();
    mine.set_user_id(People::MyId);
    mine.set_minion_kill(9);
    const auto countLanterns = [&] {
        return std::ranges::count_if(backEnd.Know<Events>().Find(31)->milestones, &Mission::IsDone);
    };
    // The same result is settled twice. Its 9 minions would do for the second lantern at once, but
    // a match moves only the one that is next, so each settling lights one more.
    for (const int lanterns : {1, 2}) {
        backEnd.Know<Matches>().Settle(result);
        EXPECT_EQ(countLanterns(), lanterns);
    }
}

TEST_F(TogetherTest, RankedMatchesAsTheEventsHeroGiveItsEnergy) {
    using enum Game::ServerGameMode;
    trivanta::game::BattleResult result;
    result.set_match_id(1);
    auto& mine = *result.add_players();
    mine.set_user_id(People::MyId);
    std::vector<int> energy;
    // Mode and hero both have to fit. The event's hero in a custom match gives nothing, nor does
    // another hero in a ranked one; only the third match brings 10. The result is reused, with
    // just these two fields changed.
    for (const auto& [mode, hero] : {std::pair(CLASSIC_CUSTOM, 12), {RANK_DRAFTING, 3}, {RANK_DRAFTING, 12}}) {
        result.set_game_mode(int(mode));
        mine.set_ksatriya_id(hero);
        backEnd.Know<Matches>().Settle(result);
        energy.push_back(backEnd.Know<Events>().Find(29)->energy);
    }
    EXPECT_EQ(energy, (std::vector{0, 0, 10}));
}

TEST_F(TogetherTest, EveryDayHasItsReward) {
    auto& days = DailyService::Instance();
    EXPECT_NE(Ask(days.DailyCheckIn_v2()).response_code(), Done) << "he has been here today";
    Engine::Clock::Advance(86'400);
    EXPECT_EQ(Ask(days.DailyCheckIn_v2()).loginreward_size(), 1);
    // The streak is a set of bits, one for each day he came, so the bits are counted and the
    // number itself isn't compared: today and tomorrow make 2.
    EXPECT_EQ(std::popcount(unsigned(Ask(days.Daily()).login_streak())), 2);
}

// Buys two of an offer with the event's own token. It is refused with 951 until the missions have
// brought the tokens.
TEST_F(TogetherTest, EventsTakeTheirTokensOnly) {
    auto& events = EventService::Instance();
    const int offer = Ask(events.EventShop(33)).shop_list(2).shop_id();
    const auto buy = [&] { return Ask(events.ShopBuy(33, offer, 2033, 2)).response_code(); };
    EXPECT_EQ(buy(), 951);
    Missions::Advance(backEnd.Know<Events>().Find(33)->missions, 1000);
    for (int mission = 1; mission <= 3; ++mission) Ask(events.ClaimEventMission_v2(33, mission));
    EXPECT_EQ(buy(), Done);
    // The rewards of the three missions are just what two pieces cost, so nothing may be left
    // over.
    EXPECT_EQ(purse.Count(ItemType::Item, 2033), 0);
    EXPECT_EQ(Ask(events.EventShop(33)).shop_list(2).bought(), 2);
}

TEST_F(TogetherTest, ADefeatTakesOneStarOrOnePointThatSavesIt) {
    struct Row {
        Standing before;
        int protection, bonus;
        Standing after;
        int protectionLeft, bonusAfter;
    };
    // Standings are rank, tier and stars. With protection at 2 the star is lost; at 3 it is kept
    // and the protection falls to 2. Both of these raise the bonus from 0 to 5. In the last row
    // there is no star to lose, so he falls from rank 3, tier 1 to rank 2, tier 3 with 2 stars,
    // and the bonus goes from 400 to 300.
    for (const auto& [before, protection, bonus, after, protectionLeft, bonusAfter] :
         {Row{{2, 2, 1}, 2, 0, {2, 2, 0}, 2, 5},
          {{2, 2, 1}, 3, 0, {2, 2, 1}, 2, 5},
          {{1, 2, 1}, 3, 0, {1, 2, 1}, 3, 5},  // in the lowest rank no star is lost
          {{7, 1, 9}, 3, 1500, {7, 1, 9}, 3, 1500},
          {{3, 1, 0}, 0, 400, {2, 3, 2}, 0, 300}}) {
        Ladder ladder;
        ladder.standing = before;
        ladder.protection = protection;
        ladder.bonus = bonus;
        int told = bonus;
        // The log that Play returns has to explain the new bonus: starting from the old one, its
        // star points must add up to it. In the last row they come to -100.
        for (const auto& [what, amount, why] : ladder.Play({})) told += what == Game::RankLog::StarPoint ? amount : 0;
        EXPECT_EQ(ladder.standing, after) << before.rank;
        EXPECT_EQ(ladder.protection, protectionLeft) << before.rank;
        EXPECT_EQ(ladder.bonus, bonusAfter) << before.rank;
        EXPECT_EQ(told, bonusAfter) << before.rank;
    }
}

/// In the season's last days he climbs to the third rank.
TEST_F(TogetherTest, TheRanksOfASeasonPayAtItsEnd) {
    Ladder& ladder = backEnd.Know<Me>().ladder;
    ladder.standing = {.rank = 3, .tier = 1, .stars = 0};
    ladder.Play({});  // and falls again
    // Read before the clock moves, because afterwards the service tells about the next season.
    const auto season = Ask(AccountService::Instance().GetSeasonReward());
    Engine::Clock::SetUtcTicks(season.end_time());
    const auto letters = Ask(InboxService::Instance().GetNewMail(1));
    ASSERT_EQ(letters.headers_size(), 1);
    const auto things = Ask(InboxService::Instance().ClaimMail(letters.headers(0).mail_id())).attachment();
    // One payment for each of the ranks 1 to 3, though he fell back to the second.
    EXPECT_EQ(things[0].amount(), 1000 + 2000 + 3000);
    EXPECT_TRUE(purse.Has(ItemType::Skin, season.season_reward(0).item_id()));
    const auto next = Ask(AccountService::Instance().GetSeasonReward());
    EXPECT_EQ(next.season(), season.season() + 1);
    // The new season has another skin to win, one he doesn't own yet.
    EXPECT_FALSE(purse.Has(ItemType::Skin, next.season_reward(0).item_id()));
    EXPECT_EQ(next.season_rank_reward(2).reward_size(), 1) << "he has the frame";
}

TEST_F(TogetherTest, GuestsRewardWhoPlaysMost) {
    auto& events = EventService::Instance();
    EXPECT_FALSE(Ask(events.GetEventLeaderboardDaily(35, 100, 1)).has_user_leaderboard_daily()) << "he hasn't played";
    // Twelve matches in one day put him ahead of everybody else on that day's list.
    for (int i = 0; i < 12; ++i) PlayMatch();
    EXPECT_EQ(Ask(events.GetEventLeaderboardDaily(35, 100, 1)).user_leaderboard_daily().rank(), 1);
    Engine::Clock::Advance(86'400);
    // The prize comes when the day is over, as a voucher and not as money. Only claiming its key
    // adds the 2000.
    const auto vouchers = Ask(PartnerService::Instance().GrabVoucherHistory()).voucher_history();
    ASSERT_EQ(vouchers.size(), 1);
    const int before = purse.GetBalance(CurrencyType::ORI);
    EXPECT_EQ(Ask(VoucherService::Instance().Claim(vouchers[0].secret_key())).response_code(), Done);
    EXPECT_EQ(purse.GetBalance(CurrencyType::ORI), before + 2000);
}

TEST_F(TogetherTest, CodesAndPicturesComeOnce) {
    // The codes tell a used voucher from an unknown one: 101 for the second claim, 100 for a text
    // that is no voucher at all.
    const auto claim = [&](const char* code) { return Ask(VoucherService::Instance().Claim(code)).response_code(); };
    const int before = purse.GetBalance(CurrencyType::ORI);
    EXPECT_EQ(claim("WELCOME"), Done);
    EXPECT_EQ(claim("WELCOME"), 101);
    EXPECT_EQ(claim("welcome?"), 100);
    EXPECT_EQ(purse.GetBalance(CurrencyType::ORI), before + 500);

    auto& pictures = ProfilePictureService::Instance();
    EXPECT_EQ(Ask(pictures.GetProfilePictureData(People::MyId)).response_code(), 0);
    // The length is given because the text ends in a zero byte, which would otherwise be cut off.
    // Line breaks and dashes are what a multipart form uses as marks, so they show whether a
    // picture comes through unchanged.
    const std::string bytes("\xFF\xD8\r\n\r\n--\0", 9);
    const auto taken = Ask(pictures.UploadProfilePicture(People::MyId, bytes, Engine::Md5(bytes)));
    EXPECT_EQ(taken.hash(), Engine::Md5(bytes));
    EXPECT_EQ(backEnd.Know<Files>().Find("ProfilePicture/prod/" + taken.file_name())->bytes, bytes);
}

// Following works at once but in one direction only. The other one needs time to follow back, and
// that makes them friends.
TEST_F(TogetherTest, WhoIsFollowedFollowsBack) {
    auto& social = SocialService::Instance();
    const int other = backEnd.Know<People>().PickStrangers(1).front()->id;
    const auto getStatus = [&] { return FriendStatus(Ask(social.GetStatus(other)).friend_status()); };
    Ask(social.Follow(other));
    EXPECT_EQ(getStatus(), FriendStatus::Following);
    app.Run(60);
    EXPECT_EQ(getStatus(), FriendStatus::Friend);
    EXPECT_EQ(Ask(social.FriendPanel(1, FriendPanelSort::NameAsc)).social_list_size(), 1);
}

TEST_F(TogetherTest, FriendsComeAndGoButStayInThePlayersParty) {
    auto& people = backEnd.Know<People>();
    people.Stir(1);
    const auto friends = people.PickStrangers(10);
    for (const Person* each : friends) people.Befriend(each->id);
    const int guest = friends.front()->id;
    people.LetGo(guest);
    auto& party = backEnd.Know<Party>();
    party.Create(1, People::MyId);
    ASSERT_EQ(party.AskToJoin(guest), 1);
    app.Run(3);
    LetOthersAct(backEnd);
    // For each friend all the states he was seen in during ten minutes. One who comes and goes has
    // more than one.
    std::map<int, std::set<int>> seen;
    for (int minute = 0; minute < 10; ++minute) {
        const auto panel = Ask(SocialService::Instance().FriendPanel(1, FriendPanelSort::NameAsc));
        for (const auto& row : panel.social_list()) seen[row.user_id()].insert(row.status());
        Engine::Clock::Advance(60);
    }
    // The guest in the player's party must show a single state throughout, even while more than
    // three of the others change theirs.
    EXPECT_THAT(seen[guest], testing::ElementsAre(int(PlayerStatus::Lobby)));
    EXPECT_GT(std::ranges::count_if(seen, [](const auto& each) { return each.second.size() > 1; }), 3);
}

TEST_F(TogetherTest, OthersTalk) {
    const auto chat = Engine::Make<Client::GlobalChatClient>();
    ASSERT_TRUE(app.Await(chat->Connect(ServiceConnections::Current().TextChatService)));
    chat->JoinRoom(People::MyId, 0);
    app.Run(0.5);
    // These older lines are taken first, so that the later ones are talk that came while he was
    // there.
    EXPECT_EQ(chat->TakeLines().size(), 8) << "said before";
    app.Run(41);
    const auto lines = chat->TakeLines();
    ASSERT_FALSE(lines.empty());
    EXPECT_TRUE(backEnd.Know<People>().Find(lines[0].userId));
}

// Goes through requests to join, rivalling answers, leaving and founding in one run. Each part
// starts without a guild, which is why Leave stands between them.
TEST_F(TogetherTest, GuildsAnswerInTheirTime) {
    auto& service = GuildService::Instance();
    auto& hall = backEnd.Know<GuildHall>();
    const auto countMembers = [&](int guild) { return Ask(service.GuildMember(guild)).member_list_size(); };
    const int before = countMembers(3);
    EXPECT_EQ(Ask(service.Request(3)).response_code(), Done);
    EXPECT_EQ(countMembers(3), before) << "a private one looks at him first";
    app.Run(5);
    EXPECT_EQ(countMembers(3), before + 1);
    // Nobody throws out the leader, least of all a new member.
    EXPECT_EQ(Ask(service.Kick(hall.Find(3)->GetLeader())).response_code(), 402);
    EXPECT_EQ(Ask(service.CheckIn()).response_code(), Done);
    EXPECT_EQ(Ask(service.CheckIn()).response_code(), 753);
    Ask(service.Leave());
    EXPECT_EQ(countMembers(3), before);
    // Guild 3 takes its time, guild 1 takes him first. When the answer of guild 3 falls due, he
    // already belongs somewhere and has to stay there.
    Ask(service.Request(3));
    Ask(service.Request(1));
    app.Run(5);
    EXPECT_TRUE(hall.Find(1)->Find(People::MyId)) << "an older wish doesn't take him away";
    Ask(service.Leave());
    Ask(service.Request(3));
    // Both are still thinking when he waits. Guild 3 was asked first and answers first; guild 6
    // may then neither take him nor write in its log that he came.
    Ask(service.Request(6));
    app.Run(5);
    LetOthersAct(backEnd);  // whatever page he is on
    EXPECT_TRUE(hall.Find(3)->Find(People::MyId)) << "the first one who answers has him";
    EXPECT_EQ(hall.Find(6)->log.front().parameters.find("\"user_id\": 7}"), std::string::npos);
    Ask(service.Leave());

    EXPECT_EQ(Ask(service.Create("Ours", "OUR")).response_code(), 951) << "it takes a deed";
    purse.Give({ItemType::Item, 10401, 1});
    const int ours = Ask(service.Create("Ours", "OUR")).guild_id();
    EXPECT_EQ(Ask(service.UpdateMotto("Together")).response_code(), Done);
    EXPECT_EQ(Ask(service.GuildOverview(ours)).motto(), "Together");
    std::vector<int> codes;
    for (const char* initial : {"ONE", "TWO", "TWO", "SIX", "TEN"}) {
        codes.push_back(Ask(service.UpdateInitial(initial)).response_code());
    }
    // Three changes are allowed. Setting TWO a second time changes nothing and uses none up, so
    // ONE, TWO and SIX take all three and TEN is refused.
    EXPECT_EQ(codes, (std::vector{1, 1, 1, 1, 753}));
    EXPECT_EQ(Ask(service.UpdateQuota(ours)).quota_list(0).value().remaining(), 0);
}

/// Whoever has founded a guild finds members for it: there are some to invite on every day, and others come by themselves.
TEST_F(TogetherTest, AGuildGrows) {
    auto& service = GuildService::Instance();
    auto& hall = backEnd.Know<GuildHall>();
    purse.Give({ItemType::Item, 10401, 1});
    const int ours = Ask(service.Create("Ours", "OUR")).guild_id();
    for (int day = 0; day < 21; ++day) {
        // New people without a guild have to turn up day after day, although those invited earlier
        // are no longer free.
        const auto players = Ask(service.SearchRandom(20)).member_list();
        ASSERT_EQ(players.size(), 20);
        for (int i = 0; i < 8; ++i) {
            ASSERT_FALSE(players[i].guild()) << "player " << i << " on day " << day;
            EXPECT_EQ(Ask(service.Invite(players[i].user_id())).response_code(), Done);
        }
        app.Run(5);
        // The founder and eight more each day: 9, 17, then 25. From then on 25 are enough, as the
        // guild need not grow without end.
        EXPECT_GE(Ask(service.GuildMember(ours)).member_list_size(), std::min(25, 1 + 8 * (day + 1)));
        Engine::Clock::Advance(86'400);
    }
    const auto readRequests = [&] {
        return Ask(service.GuildRequest("", 10, 1, GuildRequestSort::DateAsc)).request_list();
    };
    // The answer is dropped on purpose: somebody asks to join only some time after the guild has
    // begun to look, and is there at the next reading.
    readRequests();
    app.Run(5);
    ASSERT_EQ(readRequests().size(), 1);

    // Moves on by an hour, in which one more may ask, and returns how many are waiting.
    const auto letOneAsk = [&] {
        Engine::Clock::Advance(3600);
        return readRequests().size();
    };
    hall.Find(ours)->requirement = 7;
    // The one from before is still waiting, and nobody has joined him in the queue.
    EXPECT_EQ(letOneAsk(), 1) << "nobody is good enough";
    hall.Find(ours)->requirement = 0;
    const int members = Ask(service.GuildMember(ours)).member_list_size();
    Ask(service.Public());
    app.Run(5);
    EXPECT_EQ(letOneAsk(), 0) << "anyone may join";
    // Opening the guild lets in the one who was waiting, and the next to come walks in without
    // asking. Together they are 2, and the queue is empty.
    EXPECT_EQ(Ask(service.GuildMember(ours)).member_list_size(), members + 2);
}

TEST_F(TogetherTest, GuildsInviteWhoCanAnswer) {
    // Each call first lets three hours pass, time enough for a guild to invite him.
    const auto countInvitations = [&] {
        Engine::Clock::Advance(3 * 3600);
        return Ask(GuildService::Instance().UserInvite(10, 1, UserInviteSort::DateAsc)).invite_list_size();
    };
    EXPECT_EQ(countInvitations(), 0) << "his first steps haven't opened the guilds to him";
    // The same three hours bring an invitation as soon as the guilds are open to him.
    backEnd.Know<Missions>().OpenEverything();
    EXPECT_EQ(countInvitations(), 1);
}

// Somebody asks to join, and the founder leaves before the answer is due. The answer then finds a
// guild that has ended, and must not put a member into it.
TEST_F(TogetherTest, NobodyComesIntoAGuildThatHasEnded) {
    auto& service = GuildService::Instance();
    auto& hall = backEnd.Know<GuildHall>();
    purse.Give({ItemType::Item, 10401, 1});
    const int ours = Ask(service.Create("Ours", "OUR")).guild_id();
    hall.Request(backEnd.Know<People>().PickStrangers(60).back()->id);
    Ask(service.Leave());
    app.Run(5);
    EXPECT_EQ(Ask(service.GuildMember(ours)).member_list_size(), 0);
}

}  // namespace
}  // namespace Peers

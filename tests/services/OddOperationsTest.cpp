// The operations of the clients that take more than a row: several requests, kept lists, answers of their own kind.
#include <gmock/gmock.h>

#include "services/clients/AchievementService.h"
#include "services/clients/ChatService.h"
#include "services/clients/Credential.h"
#include "services/clients/DailyService.h"
#include "services/clients/EventService.h"
#include "services/clients/GuildService.h"
#include "services/clients/IAPService.h"
#include "services/clients/JudgeService.h"
#include "services/clients/MissionService.h"
#include "services/clients/ProfilePictureService.h"
#include "services/clients/RoomService.h"
#include "services/clients/SocialService.h"
#include "services/clients/TournamentService.h"
#include "services/schemas/AchievementServiceModel.pb.h"
#include "services/schemas/EventServiceModel.pb.h"
#include "services/schemas/GuildServiceModel.pb.h"
#include "services/schemas/IAPServiceModel.pb.h"
#include "services/schemas/JudgeServiceModel.pb.h"
#include "services/schemas/MissionServiceModel.pb.h"
#include "services/schemas/ProfilePictureServiceModel.pb.h"
#include "services/schemas/RoomServiceModel.pb.h"
#include "services/schemas/SocialServiceModel.pb.h"
#include "services/schemas/TournamentServiceModel.pb.h"
#include "tests/services/ServiceFixture.h"

namespace Services {
namespace {

using testing::ElementsAre;
using testing::EndsWith;
using testing::IsEmpty;
using testing::Pair;
using testing::StartsWith;

// Runs the service clients against a back end whose answers the tests set, and compares the
// request lines they send with the results, kept lists and log lines that follow. A test calls
// Answer or Fail, awaits an operation and reads the last request through Line. A failure for the
// empty path meets whatever is asked, and it stays until Recover or another failure replaces it.
// The constructor logs in user 7, the number that opens many of the expected messages.
struct OddOperationsTest : ServiceTest {
    OddOperationsTest() { Credential::New(7, 1); }

    std::string Line() const { return backEnd.requests.back().line; }

    RoomService& rooms = RoomService::Instance();
    SocialService& social = SocialService::Instance();
};

// Making a room takes two requests: the first gives the id and the response code, the second loads
// the room and, when it goes out, gives the status.
TEST_F(OddOperationsTest, RoomIsMadeAndThenLoaded) {
    RoomModel::CreateRoomResult newRoom;
    newRoom.set_room_id(1);
    newRoom.set_response_code(1);
    RoomModel::GetRoomStatusResult data;
    data.mutable_room_data()->mutable_room_info()->set_room_id(1);
    backEnd.Answer("POST api/room/v2", newRoom);
    backEnd.Answer("POST api/room/Tutorial", newRoom);
    backEnd.Answer("GET api/room/{}", data);
    const auto create = [this] { return Await(rooms.CreateRoom2("a b", "", 1, true)); };
    const auto made = create();
    // Form bodies write a space as a plus, and the empty password is sent, too.
    EXPECT_EQ(backEnd.requests.front().line, "POST api/room/v2 roomname=a+b&password=&game_mode=1&test_server=True");
    EXPECT_EQ(Line(), "GET api/room/1");
    EXPECT_EQ(made.room->room_info().room_id(), 1);
    EXPECT_EQ(made.responseCode, 1);
    EXPECT_EQ(rooms.currentRoom, made.room);

    backEnd.Fail("POST api/room/v2", {.status = 500, .text = "boom"});
    const auto refused = create();
    EXPECT_EQ(refused.room->message(), "7 RoomService.CreateRoom boom");
    EXPECT_EQ(refused.status, 500);
    // No response code came back, hence -1. The room object carries the message and doesn't
    // replace the current one.
    EXPECT_EQ(refused.responseCode, -1);
    EXPECT_EQ(rooms.currentRoom, made.room);

    backEnd.Fail("GET api/room/{}", {.isDropped = true});
    // Here the room is made, so the code stays 1, but loading it fails. Unlike after the refusal
    // above, this result does become the current room.
    const auto unloaded = Await(rooms.Tutorial());
    EXPECT_EQ(unloaded.room->message(), "Network Unavailable");
    EXPECT_EQ(unloaded.status, 410);
    EXPECT_EQ(unloaded.responseCode, 1);
    EXPECT_EQ(rooms.currentRoom, unloaded.room);

    backEnd.Recover();
    // A successful answer without room data gives no room at all, not an empty one.
    backEnd.Answer("GET api/room/{}", RoomModel::GetRoomStatusResult());
    const auto unknown = create();
    EXPECT_EQ(unknown.room, nullptr);
    EXPECT_EQ(unknown.status, 200);
}

TEST_F(OddOperationsTest, PollEndsWithItsScreen) {
    Engine::CancelSource screen;
    // The answer would come after 5 seconds. The poll is cancelled at 1 and checked at 1.1, so
    // only the cancelling can have ended it.
    backEnd.Fail("GET api/room/{}", {.delay = 5});
    const auto poll = rooms.GetRoomStatus(3, screen.GetToken());
    app.Run(1);
    screen.Cancel();
    app.Run(0.1);
    ASSERT_TRUE(poll.IsDone());
    EXPECT_EQ(poll.Get().status, 410);
    EXPECT_THAT(log.Lines(), IsEmpty()) << "nothing went wrong";
}

/// Lists that a client keeps are those of the last answer. A refusal leaves them alone.
TEST_F(OddOperationsTest, ListsAreKept) {
    RoomModel::ListRoomResult list;
    list.add_room_list()->set_room_id(4);
    backEnd.Answer("GET api/room/1/10", list);
    SocialModel::FriendSocialInfo friends;
    friends.add_social_list()->set_user_id(5);
    backEnd.Answer("GET api/social/v2/Friend", friends);
    AccountModel::IAPResult products;
    for (const char* product : {"citrine_60", "citrine_300"}) products.add_products()->set_product_id(product);
    backEnd.Answer("GET api/IAP/GooglePlay", products);
    const auto refresh = [this] {
        Await(rooms.Refresh());
        Await(social.RefreshAllFriendList("", 0, Sorting::NameASC));
        Await(IAPService::Instance().GetIAPList(Platform::GooglePlay));
        return std::tuple(rooms.Rooms().size(), social.AllFriendList().size(), IAPService::Instance().ProductIds());
    };
    const auto known = refresh();
    EXPECT_EQ(std::get<0>(known), 1);
    EXPECT_EQ(std::get<1>(known), 1);
    EXPECT_THAT(std::get<2>(known), ElementsAre("citrine_60", "citrine_300"));
    // Index 1 is the second refresh: all friends are asked for as a single page of 10000.
    EXPECT_EQ(backEnd.requests[1].line, "GET api/social/v2/Friend?keyword=&count=10000&page=1&sort=0");
    backEnd.Fail("", {.status = 500});
    EXPECT_EQ(refresh(), known);
    backEnd.Fail("", {.isDropped = true});
    EXPECT_EQ(refresh(), known);
    backEnd.Recover();
    // An empty body with a good status is a readable message without entries, so unlike a failure
    // it empties the lists.
    for (const char* path : {"GET api/room/1/10", "GET api/social/v2/Friend", "GET api/IAP/GooglePlay"}) {
        backEnd.Answer(path, Peers::BackEnd::Reply(""));
    }
    EXPECT_EQ(refresh(), std::tuple(0, 0, std::vector<std::string>()));
}

TEST_F(OddOperationsTest, ChatShowsWhomNobodyBlocked) {
    struct Case {
        Peers::BackEnd::Failure answer;
        std::optional<bool> isShown;
        std::string logged;
    };
    const std::string refusal = "7 SocialService.GetBlacklist ";
    // IsBlacklisted gives true for a player who is shown. Each refusal here counts as not blocked,
    // and only 404 goes unlogged; a broken connection leaves the question open, with no value.
    const Case cases[] = {
        {{.status = 404, .text = "none"}, true, ""},
        {{.status = 500, .text = "boom"}, true, refusal + "boom"},
        {{.status = 204}, true, refusal},
        {{.isDropped = true}, std::nullopt, "The connection broke off"},
    };
    for (const Case& each : cases) {
        log.Clear();
        backEnd.Fail("GET api/social/Blacklist/{}", each.answer);
        EXPECT_EQ(Await(social.IsBlacklisted(5)), each.isShown) << each.logged;
        EXPECT_EQ(fmt::format("{}", fmt::join(log.Lines(), "\n")), each.logged);
    }
    backEnd.Recover();
    // A plain 200 means that the player is on the list, so false: not shown.
    backEnd.Answer("GET api/social/Blacklist/{}", Peers::BackEnd::Reply(200));
    EXPECT_EQ(Await(social.IsBlacklisted(5)), false);
}

TEST_F(OddOperationsTest, TextsHaveTheirOwnFailures) {
    backEnd.Answer("GET api/social/{}/Username", Peers::BackEnd::Reply("Player"));
    EXPECT_EQ(*Await(social.UsernameById(42)).data, "Player");
    backEnd.Fail("", {.status = 404, .text = "none"});
    const auto name = Await(social.UsernameById(42));
    EXPECT_EQ(name.text, "7 SocialService.UsernameById none");
    // A missing name is replaced by one made from the id, and nothing is logged for it.
    EXPECT_EQ(*name.data, "User42");
    EXPECT_THAT(log.Lines(), IsEmpty());
    EXPECT_FALSE(Await(social.ReferralById(42)).data);
    EXPECT_EQ(Await(IAPService::Instance().GetIAPBonus()).message.message(), "IAPService");
    EXPECT_EQ(Await(TournamentService::Instance().CurrentTournament()).message.message(),
              "7 TournamentService.CurrentTournament none NotFound");
    EXPECT_EQ(Await(ProfilePictureService::Instance().GetProfilePictureData(42)).message.message(),
              "7, ProfilePictureService : none");
    EXPECT_THAT(log.Lines(),
                ElementsAre("7 SocialService.ReferralById none", "7, IAPService.GetIAPBonus : none",
                            "7 TournamentService.CurrentTournament none NotFound", "7, ProfilePictureService : none"));
    backEnd.Fail("", {.isDropped = true});
    EXPECT_EQ(Await(social.ReferralById(42)).text, "The connection broke off");
}

TEST_F(OddOperationsTest, RequestsReadAsTheBackEndExpects) {
    // Runs the app until the task ends and ignores its result: only the request counts. The task
    // may be a temporary, since it lives until the call returns.
    const auto line = [this](const auto& task) {
        app.RunUntil([&task] { return task.IsDone(); });
        return Line();
    };
    // In a query a space becomes %20, unlike the plus of a form body, and the one at the end is
    // kept.
    EXPECT_EQ(line(social.FollowerList2("a&b ", 0, Sorting::DateDESC)),
              "GET api/social/v2/Follower?keyword=a%26b%20&count=10&page=1&sort=3");
    EXPECT_EQ(line(social.SearchPeople("a", 7, 2)), "GET api/social/v2/Search?keyword=a&count=10&page=2&seed=7");
    EXPECT_EQ(line(social.FriendPanel(0, FriendPanelSort::RankDesc)), "GET api/social/Panel?count=10&page=1&sort=4");

    GuildService& guilds = GuildService::Instance();
    EXPECT_EQ(line(guilds.GuildList(77, 2, 10, "red & blue", GuildListSort::RequirementDesc)),
              "GET api/Guild?keyword=red%20%26%20blue&count=10&page=2&sort=2");
    EXPECT_EQ(line(guilds.RequestResponseAll(Response::Decline)), "PUT api/Guild/Request/ response=2");
    EventService& events = EventService::Instance();
    EXPECT_EQ(line(events.Get()), "GET api/event");
    // A page below 1, here -3, is asked for as page 1.
    EXPECT_EQ(line(events.GetEventLeaderboardDaily(7, 100, -3)), "GET api/event/7/Leaderboard/Daily?count=100&page=1");

    ChatService& chat = ChatService::Instance();
    EXPECT_EQ(line(chat.GetChatJoinToken("sip:issuer.room5@chat")),
              "GET api/chat/JoinLive?channel=sip:issuer.room5@chat");
    // An ampersand would start a second parameter, so such a channel is turned down with 410
    // before anything is sent; the count of requests shows it.
    const std::size_t count = backEnd.requests.size();
    EXPECT_EQ(Await(chat.GetChatJoinToken("room&admin=1")).status, 410);
    EXPECT_EQ(backEnd.requests.size(), count);

    // The upload turns a 201 into the 200 that its caller sees, as the last check shows.
    backEnd.Fail("", {.status = 201});
    const auto upload = ProfilePictureService::Instance().UploadProfilePicture(7, "JPEG", "0af");
    EXPECT_THAT(line(upload),
                StartsWith("POST api/profilepicture/Upload ------part\r\n"
                           "Content-Disposition: form-data; name=\"file\"; filename=\"randomFileName\"\r\n"
                           "Content-Type: image/jpg\r\n\r\nJPEG\r\n"));
    EXPECT_THAT(Line(), EndsWith("\r\n\r\n0af\r\n------part--\r\n"));
    EXPECT_EQ(Header("user_id"), "7");
    EXPECT_EQ(upload.Get().status, 200);
}

TEST_F(OddOperationsTest, GuildIsFoundedAndThenFurnished) {
    // Founds a guild and returns status, response code and request lines as one text, so that one
    // comparison covers what was sent and in which order.
    const auto found = [this](bool isPrivate) {
        backEnd.requests.clear();
        const GuildService::Badge badge = {{{101, 0}, {201, 15}, {301, 2}}};
        // The numbers go out in another order than they stand here: 3 is the requirement, 30 the
        // playing time and 9 the tag.
        const auto guild =
            Await(GuildService::Instance().Create("The Five", "T5", {"All for one", badge, 3, 30, 9, isPrivate}));
        std::string lines = fmt::format("{} {}", guild.status, guild.message.response_code());
        for (const auto& request : backEnd.requests) lines += "\n" + request.line;
        return lines;
    };
    const std::string furnished =
        "200 1\n"
        "POST api/Guild name=The+Five&initial=T5\n"
        "PUT api/Guild/Description description=All+for+one\n"
        "PUT api/Guild/Badge badge_1=101&color_1=0&badge_2=201&color_2=15&badge_3=301&color_3=2\n"
        "PUT api/Guild/Tag tag=9\n"
        "PUT api/Guild/PlayingTime playing_time=30\n"
        "PUT api/Guild/Requirement requirement=3";
    EXPECT_EQ(found(true), furnished);
    // A broken connection halfway doesn't stop the rest, and the result still tells of the
    // founding alone. The request to Private goes out for false and not for true.
    backEnd.Fail("PUT api/Guild/Tag", {.isDropped = true});
    EXPECT_EQ(found(false), furnished + "\nPUT api/Guild/Private");
    // A refused founding has status 200 but code 3, and there is no guild to furnish, so no
    // further request follows.
    backEnd.Fail("POST api/Guild", {.code = 3});
    EXPECT_EQ(found(false), "200 3\nPOST api/Guild name=The+Five&initial=T5");
}

TEST_F(OddOperationsTest, GuildNamesAreFreeOrTaken) {
    const auto check = [this] { return Await(GuildService::Instance().CheckGuildName("The Five")); };
    // No holder in the answer means that the name is free; a guild id, such as 31 below, means
    // that it is taken.
    EXPECT_EQ(check().data, true);
    GuildModel::CreateGuildResult holder;
    holder.set_guild_id(31);
    backEnd.Answer("POST api/Guild/GuildName", holder);
    EXPECT_EQ(check().data, false);
    backEnd.Fail("", {.status = 409, .text = "taken"});
    EXPECT_EQ(check().text, "7, GuildService.CheckGuildName : taken");
    EXPECT_FALSE(check().data);
}

TEST_F(OddOperationsTest, RefusalsMayBeAnswers) {
    const auto remaining = [this] { return Await(MissionService::Instance().TimeRemaining()); };
    // The text is a serialized message whose daily is 5: a refusal with a readable body counts as
    // an answer and keeps its status.
    backEnd.Fail("", {.status = 503, .text = "\x08\x05"});
    EXPECT_EQ(remaining().message.daily(), 5);
    EXPECT_EQ(remaining().status, 503);
    backEnd.Fail("", {.status = 404, .text = "none"});
    EXPECT_EQ(Await(AchievementService::Instance().Get()).message.message(), "none");
    EXPECT_THAT(log.Lines(), IsEmpty());
    EXPECT_EQ(remaining().message.message(), "The answer of the back end can't be read");
    EXPECT_EQ(remaining().status, 404) << "refused like the others, so that the player reads of it once";
}

TEST(DailyServiceTest, WeekBeginsOnMonday) {
    using Engine::DateTime;
    // Days count from 1 December, so 35 is 4 January: the Monday, a day in the middle and the
    // Sunday of one week that spans two years.
    for (const int day : {29, 31, 35}) {
        const DateTime moment = DateTime(2025, 12, 1, 14, 30) + Engine::TimeSpan::FromDays(day - 1);
        // Both ends keep the time of day, while the weekly list below has its dates at midnight.
        EXPECT_EQ(DailyService::FirstDayOfWeek(moment), DateTime(2025, 12, 29, 14, 30));
        EXPECT_EQ(DailyService::LastDayOfWeek(moment), DateTime(2026, 1, 4, 14, 30));
        // Bit 0 is Monday: 5 sets Monday and Wednesday, 64 sets Sunday, and 128 lies past the
        // seven days and is ignored.
        EXPECT_THAT(DailyService::WeeklyLogin(moment, 128 + 64 + 5),
                    ElementsAre(Pair(DateTime(2025, 12, 29), true), Pair(DateTime(2025, 12, 30), false),
                                Pair(DateTime(2025, 12, 31), true), Pair(DateTime(2026, 1, 1), false),
                                Pair(DateTime(2026, 1, 2), false), Pair(DateTime(2026, 1, 3), false),
                                Pair(DateTime(2026, 1, 4), true)));
    }
}

/// The referee's requests tell the device's public address, which an outside service has to find first.
TEST_F(OddOperationsTest, RefereeIsKnownByItsAddress) {
    std::string found = "<html>";
    const auto echo = network.Serve("http://echo", [&](const Engine::HttpCall&) {
        return Engine::HttpResponse{200, found};
    });
    ServiceConnections::Configure(R"({"server": "http://back.end", "publicAddressService": "http://echo/ip"})");
    JudgeService& judge = JudgeService::Instance();
    judge.roomId = 5;

    // Without a login there is no address to tell, so nothing may be sent.
    EXPECT_THROW(Await(judge.StartGame()), std::logic_error);
    EXPECT_THAT(backEnd.requests, IsEmpty());
    EXPECT_THROW(Await(judge.Login("me", "secret")), std::runtime_error);
    // The 16 bytes hold an address, a zero and more text. Given the length, the string keeps what
    // follows the zero, and the login must refuse it whole instead of taking the front. The
    // address goes out as a header later.
    found = std::string("203.0.113.9\0X: y", 16);
    EXPECT_THROW(Await(judge.Login("me", "secret")), std::runtime_error);
    EXPECT_EQ(judge.ip, "");
    found = "203.0.113.9\n";
    Await(judge.Login("me", "secret"));
    EXPECT_EQ(judge.ip, "203.0.113.9");
    Await(judge.StartGame());
    EXPECT_EQ(Line(), "POST api/judge/Room/5/Start");
    EXPECT_EQ(Header("ip"), "203.0.113.9");

    backEnd.Fail("", {.status = 403, .text = "\x08\x06"});
    // A refusal with a readable body is returned like an answer. The room is the 3 given here, not
    // the judge's roomId.
    EXPECT_EQ(Await(judge.DeleteRoom(3, true)).response_code(), 6);
    EXPECT_EQ(Line(), "POST api/judge/Room/3/Delete/v2 force=True");
    backEnd.Fail("", {.isDropped = true});
    EXPECT_THROW(Await(judge.RoomDetail()), Engine::NetError);
}

}  // namespace
}  // namespace Services

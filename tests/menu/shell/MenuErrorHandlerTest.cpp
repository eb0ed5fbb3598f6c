/*
 * Checks when the player is told of an error, and when that message goes away by itself. Each test
 * installs one handler, then raises errors directly through ErrorHandler::Handle or lets requests
 * fail in the stage's back end, and looks at the popups. For lost connections three things matter:
 * whether a question was polled or asked for the player, whether it read or changed something, and
 * how long the failures last. A message about a mere reading may close once the connection is
 * back, while one about a change stays until the player closes it. Time passes only as the tests
 * run the stage, so the lengths of their waits matter.
 */
#include <gmock/gmock.h>

#include "client/session/Account.h"
#include "client/session/Matches.h"
#include "client/session/OtherProfiles.h"
#include "client/session/ProfilePictures.h"
#include "client/session/SessionData.h"
#include "client/session/Shop.h"
#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "engine/core/PlayersErrand.h"
#include "engine/scene/Scene.h"
#include "foundation/MenuManager.h"
#include "menu/shell/LoginController.h"
#include "menu/shell/PopupErrorHandler.h"
#include "peers/stage/Stage.h"
#include "peers/world/Purse.h"
#include "peers/world/Shop.h"
#include "services/clients/Credential.h"
#include "services/clients/LobbyService.h"
#include "services/clients/RoomService.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/LobbyServiceModel.pb.h"
#include "services/schemas/RoomServiceModel.pb.h"
#include "services/schemas/ShopServiceModel.pb.h"

namespace Menu::Shell {
namespace {

namespace SessionData = Client::SessionData;

struct Errors : testing::Test {
    // Puts a handler of the given kind in place of those that exist, so that a test may also
    // switch from one kind to another halfway.
    template <class Handler>
    void Use() {
        for (auto* other : Engine::Scenes::FindAll<Client::ErrorHandler>()) Engine::DestroyComponent(other);
        Engine::SceneObject::Create("errors").Add<Handler>();
    }
    /// Asks two services so often. Does the player read of a lost connection then?
    bool Poll(int times) {
        // Each round asks the lobby and the room once and runs 0.2 seconds, so Poll(5) is one
        // second. The answer tells what the screen shows after the last round, not whether the
        // message appeared in between.
        for (; times > 0; --times) {
            Forget(SessionData::Ask(Services::LobbyService::Instance().Current(), {.isPolled = true}));
            Forget(SessionData::Ask(Services::RoomService::Instance().GetCurrentRoomStatus(), {.isPolled = true}));
            stage.Run(0.2);
        }
        return stage.Sees("Your connection is unstable");
    }
    /// So often it asks until a connection that works counts as back.
    static constexpr int UntilBack = 45;
    Peers::Stage stage;
};

TEST_F(Errors, AreToldOnceAtATime) {
    Use<MenuErrorHandler>();
    const auto first = Client::ErrorHandler::Handle("No room");
    const auto other = Client::ErrorHandler::Handle("No friends");
    // The same message is on the screen already, so this call is done at once and opens no third
    // popup.
    EXPECT_TRUE(Client::ErrorHandler::Handle("No room").IsDone());
    EXPECT_EQ(Foundation::MenuManager::GetPopupCount(), 2);
    // The later popup lies on top and is closed first. Each call is done when its own popup
    // closes, and not before.
    stage.Tap("okButton");
    EXPECT_TRUE(other.IsDone());
    EXPECT_FALSE(first.IsDone());
    stage.Back();
    EXPECT_TRUE(first.IsDone());
    // Once closed, a message counts as new and is shown again.
    Forget(Client::ErrorHandler::Handle("No room"));
    EXPECT_EQ(Foundation::MenuManager::GetPopupCount(), 1);
}

TEST_F(Errors, OfALostConnectionCloseWhenItIsBack) {
    const auto lose = [this] { stage.backEnd.Fail("", {.isDropped = true}); };
    Use<MenuErrorHandler>();
    lose();
    // Five failed rounds are borne in silence, and the sixth brings the message.
    EXPECT_FALSE(Poll(5));
    EXPECT_TRUE(Poll(1));
    stage.Run(61);  // the phone shows another program
    stage.backEnd.Recover();
    EXPECT_FALSE(Poll(UntilBack));
    stage.Run(61);
    lose();
    EXPECT_FALSE(Poll(5)) << "it counts anew";
    EXPECT_TRUE(Poll(1));
    // Accepting a match is the player's own doing, unlike the polling. Its failure adds no second
    // popup, but it changes the one that is there: this one no longer closes by itself when the
    // connection is back.
    Forget(SessionData::Ask(Services::LobbyService::Instance().AcceptMatch(), SessionData::Accepted));
    stage.Run(0.5);
    EXPECT_EQ(Foundation::MenuManager::GetPopupCount(), 1) << "of the outage he reads once";
    stage.backEnd.Recover();
    EXPECT_TRUE(Poll(UntilBack)) << "it tells of what the player did";
    stage.Tap("okButton");
    stage.Run(61);
    lose();
    // From here on, requests count as made for the player. The first failure is told at once,
    // without waiting for six rounds.
    const Engine::PlayersErrand errand;
    Forget(SessionData::GetKarmaHistory());
    stage.Run(0.2);
    stage.backEnd.Recover();
    EXPECT_TRUE(Poll(1));
    // Fetching the history changes nothing, so its message may go when the connection is back,
    // even though the player asked for it.
    EXPECT_FALSE(Poll(UntilBack)) << "whoever asked";
}

TEST_F(Errors, OfWhatAnOutageHasSwallowedArentToldAfterIt) {
    Use<MenuErrorHandler>();
    stage.backEnd.Fail("", {.delay = 1e6});
    Poll(1);
    stage.Run(15);  // by then it's clear that nothing works
    // A request that hangs hasn't failed yet: these six rounds take 1.2 seconds, and nothing is
    // told so far.
    EXPECT_FALSE(Poll(6));
    stage.backEnd.Recover();
    // An answered round shows that the connection works. Whatever becomes of the requests still
    // open from the outage must not bring up the message after that.
    Poll(1);
    stage.Run(6);
    EXPECT_FALSE(Poll(1));
}

TEST_F(Errors, OfALostConnectionCloseWhereNothingIsPolled) {
    Use<MenuErrorHandler>();
    stage.backEnd.Fail("", {.isDropped = true});
    // A single question and no polling, so no later round would show that the connection is back.
    // The message has to find that out for itself.
    Forget(SessionData::GetQuotaReport());
    stage.Run(45);
    EXPECT_TRUE(stage.Sees("Your connection is unstable"));
    for (int i = 0; i < 5; ++i) {  // it comes and goes
        stage.backEnd.Fail("", {.isDropped = true});
        Forget(SessionData::GetQuotaReport());
        stage.Run(1);
        stage.backEnd.Recover();
        stage.Run(5);
    }
    stage.Run(10);
    EXPECT_FALSE(stage.Sees("Your connection is unstable"));
}

TEST_F(Errors, OfOneServiceStayWhileOthersWork) {
    Use<MenuErrorHandler>();
    stage.backEnd.Fail("GET api/lobby", {.status = 502});
    // With one of the two services failing it takes longer: ten rounds pass in silence, and the
    // message is there by the fifteenth. When both fail, six are enough.
    EXPECT_FALSE(Poll(10));
    EXPECT_TRUE(Poll(5));
    stage.backEnd.Recover();
    EXPECT_FALSE(Poll(UntilBack));
    stage.Run(61);
    stage.backEnd.Fail("GET", {.status = 502});
    EXPECT_TRUE(Poll(6));
    stage.backEnd.Recover();
    // Recover lifts every failure, so the one for the room has to be set after it. The message
    // must then stay, however well the lobby answers.
    stage.backEnd.Fail("GET api/room/CurrentRoom", {.status = 502});
    EXPECT_TRUE(Poll(UntilBack)) << "the lobby alone is back";
    stage.backEnd.Recover();
    EXPECT_FALSE(Poll(UntilBack));
}

TEST_F(Errors, ThatGoByThemselvesTakeTheTouchThatWasMeantForThem) {
    Use<MenuErrorHandler>();
    for (const char* message : {"No room", "No friends"}) Forget(Client::ErrorHandler::Handle(message));
    stage.Run(0.1);
    const auto* button = Engine::As<const Engine::Component>(stage.Find("okButton").front());
    const Engine::RectTransform& rect = *button->GetObject().GetRect();
    // The place is worked out before the message is withdrawn, because the test then taps this
    // point of the screen, as a finger already on its way would, and doesn't look for a button.
    const Engine::Vec2 place = Engine::RectToScreen(rect, rect.GetRect().Center());
    Client::ErrorHandler::Withdraw("No friends");
    // The popup on top is just closing. If it let the touch through, "No room" beneath it would be
    // closed unread.
    stage.touch.Tap(place);
    stage.Run(1);
    EXPECT_TRUE(stage.Sees("No room"));
    EXPECT_FALSE(stage.Sees("No friends"));
}

TEST_F(Errors, CanComeAgainWhileTheyGo) {
    Use<MenuErrorHandler>();
    // Withdraws the message and raises it again without any time between, so that the old popup is
    // still closing when the new call comes.
    const auto comeAgain = [] {
        Client::ErrorHandler::Withdraw("No room");
        Forget(Client::ErrorHandler::Handle("No room"));
    };
    comeAgain();
    Forget(Client::ErrorHandler::Handle("No friends"));  // above it
    comeAgain();
    comeAgain();
    stage.Run(1);
    // Neither lost nor doubled: the two quick repetitions leave one popup per message. A single
    // Withdraw is then enough to remove "No room" for good.
    EXPECT_EQ(Foundation::MenuManager::GetPopupCount(), 2);
    EXPECT_TRUE(stage.Sees("No room"));
    Client::ErrorHandler::Withdraw("No room");
    stage.Run(1);
    EXPECT_EQ(Foundation::MenuManager::GetPopupCount(), 1);
    EXPECT_TRUE(stage.Sees("No friends"));
}

TEST_F(Errors, OfAnOutageDontLieOverWhatWasBoughtInIt) {
    Use<MenuErrorHandler>();
    stage.backEnd.Know<Peers::Purse>().Give({Peers::ItemType::Currency, int(Services::CurrencyType::ORI), 50'000});
    // The same outage twice, once with a reading and once with a change after the purchase. Each
    // round buys another hero, since the first one is owned by then.
    for (const bool isRead : {true, false}) {
        const int offer = stage.backEnd.Know<Peers::Shop>().Find(Peers::ItemType::Ksatriya, isRead ? 9 : 6)->id;
        Forget(SessionData::GetShopData());
        stage.Run(1);
        stage.backEnd.Fail("", {.isDropped = true});
        // Kept, not forgotten: the purchase begins in the outage, and its result is checked after
        // it.
        const auto buying = SessionData::BuyItem(offer, Services::CurrencyType::ORI, "");
        stage.Run(1);
        // Closes the message about the purchase, so that the next one can come only from the
        // request below.
        stage.Tap("okButton");
        const Engine::PlayersErrand errand;
        isRead ? Forget(SessionData::GetAccountHighestRank()) : Forget(SessionData::UpdateGender(1));
        stage.Run(1);
        EXPECT_TRUE(stage.Sees("OK"));
        stage.backEnd.Recover();
        stage.Run(10);
        EXPECT_TRUE(buying.IsDone() && buying.Get());
        // After a reading nothing may cover what was bought. After the change of gender the
        // message stays, because the player can't know whether it took effect.
        EXPECT_EQ(stage.Sees("OK"), !isRead) << "what he has changed meanwhile is in doubt";
    }
}

TEST_F(Errors, AnExpiredSessionLeadsToTheLogin) {
    const char* const message = "GuildService: Invalid Credential";
    // On the login screen the message is shown word for word, and closing it leaves the credential
    // alone.
    Use<LoginMenuErrorHandler>();
    Forget(Client::ErrorHandler::Handle(message));
    EXPECT_TRUE(stage.Sees(message));
    stage.Tap("okButton");
    EXPECT_TRUE(Services::Credential::Current());

    Use<MenuErrorHandler>();
    Forget(Client::ErrorHandler::Handle(message));
    // Lies above the expired session, so the first Back closes this one and uncovers the other,
    // which the second Back closes.
    Forget(Client::ErrorHandler::Handle("Another one"));
    stage.Back();
    EXPECT_FALSE(stage.Sees("Invalid Credential"));  // in the player's words
    stage.Back();
    stage.Run(1);
    // Closing with Back has the same effect as OK would: the credential is dropped and the login
    // scene opens.
    EXPECT_FALSE(Services::Credential::Current());
    EXPECT_TRUE(Engine::Scenes::FindFirst<LoginController>());
}

}  // namespace
}  // namespace Menu::Shell

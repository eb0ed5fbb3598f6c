/*
 * Plays the anniversary, event 33, through its screens against a staged back end. Missions yield
 * tokens, the shop takes them, and the purse in the back end is compared with what the screens
 * show. The later tests replace the server's list of events to see what is left after the end, and
 * call the two confirmations directly. State is set in the world before a screen opens, or the
 * client is given time to forget what it knew.
 */
#include <gmock/gmock.h>

#include "engine/core/App.h"
#include "engine/core/DateTime.h"
#include "menu/events/combination/EventType5Confirmations.h"
#include "peers/stage/Stage.h"
#include "peers/world/Events.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Events {
namespace {

using namespace Peers;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::SizeIs;

struct Anniversary : testing::Test {
    Stage stage;
    // Both references point into the stage and so come after it. Find must know event 33, as its
    // result is used unchecked.
    LiveEvent& event = *stage.backEnd.Know<Peers::Events>().Find(33);
    Purse& purse = stage.backEnd.Know<Purse>();
    int CountTokens() { return purse.Count(ItemType::Item, event.token); }
};

TEST_F(Anniversary, MissionsGiveTokensForTheShop) {
    // Finishes a single mission before the screen opens, so that exactly one reward can be
    // claimed.
    event.missions.at(0).progress = event.missions.at(0).target;
    stage.Open("eventanniversarymission");
    EXPECT_THAT(stage.Find("claimButton"), SizeIs(1));
    const int before = CountTokens();
    stage.Tap("claimButton");
    EXPECT_EQ(stage.Read("quantity"), "8");
    stage.Tap("okButton");
    EXPECT_EQ(CountTokens(), before + 8);
    EXPECT_THAT(stage.Find("claimButton"), IsEmpty());

    // Tops the purse up to exactly 60, whatever the mission and the start have left in it.
    purse.Give({ItemType::Item, event.token, 60 - CountTokens()});
    stage.Run(11);  // the client forgets the balances
    stage.Tap("shopButton");
    EXPECT_THAT(stage.Read("resourceAmount"), HasSubstr("60"));
    stage.Tap("chooseButton", 1);  // a chest for 25
    // The quantity starts at 1. Two more make 3 chests for 75, above the 60 he has. One fewer
    // costs 50 and leaves 10.
    stage.Tap("addButton");
    stage.Tap("addButton");
    EXPECT_THROW(stage.Tap("tradeButton"), std::exception) << "75 are too many";
    stage.Tap("substractButton");
    stage.Tap("tradeButton");
    EXPECT_EQ(stage.Read("quantity"), "2");
    stage.Tap("okButton");
    EXPECT_EQ(CountTokens(), 10);
    EXPECT_THAT(stage.Read("resourceAmount"), HasSubstr("10"));
    EXPECT_TRUE(stage.Sees("(2/5)"));
}

TEST_F(Anniversary, TheShopStaysOpenThreeDaysLonger) {
    // One day on either side of the three that the shop stays open: after 2 days its button is
    // there, after 4 it isn't. The missions are gone in both cases.
    for (const int daysAgo : {2, 4}) {
        SCOPED_TRACE(daysAgo);
        trivanta::services::event::model::EventResult events;
        auto& anniversary = *events.add_events();
        anniversary.set_event_id(33);
        anniversary.set_end_date((Engine::DateTime::UtcNow() - Engine::TimeSpan::FromDays(daysAgo)).Ticks());
        stage.backEnd.Answer("GET api/event/All", events);
        stage.Open("eventanniversarymission");
        EXPECT_TRUE(stage.Sees("Thank you for celebrating"));
        EXPECT_THAT(stage.Find("missionScrollRect"), IsEmpty());
        EXPECT_THAT(stage.Find("shopButton"), SizeIs(daysAgo < 3 ? 1 : 0));
        stage.Back();
        stage.Run(31);  // for so long the client believes that it knows
    }
}

TEST_F(Anniversary, WhoCantPayCanOnlySayNo) {
    using Services::CurrencyType;
    const int owned = purse.GetBalance(CurrencyType::Citrine);
    // One more than he owns is the smallest price he can't pay. The second question asks for
    // exactly what he owns, which must still be enough.
    auto answer = AskMissionReset(CurrencyType::Citrine, owned + 1);
    stage.Run(0.5);
    EXPECT_THROW(stage.Tap("priceButton"), std::exception);
    stage.Tap("cancelButton");
    // The answer is there once a button was tapped, so the wait comes after the tap. Declining
    // gives -1, and paying for the single piece gives 1.
    EXPECT_EQ(Engine::App::Current().Await(answer), -1);
    answer = AskPieceTrade({ItemType::Item, 10101, 1}, owned, CurrencyType::Citrine);
    stage.Tap("priceButton");
    EXPECT_EQ(Engine::App::Current().Await(answer), 1);
}

}  // namespace
}  // namespace Menu::Events

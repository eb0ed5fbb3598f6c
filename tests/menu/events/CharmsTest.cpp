// The event in which charms are put together until a hero comes: draws, combining, trading.
#include <gmock/gmock.h>

#include "client/texts/LocalizedData.h"
#include "game/ids/KsatriyaId.h"
#include "menu/events/combination/Charms.h"
#include "peers/stage/Stage.h"
#include "peers/world/Events.h"
#include "peers/world/Purse.h"
#include "services/clients/ids/CurrencyType.h"

namespace Menu::Events {
namespace {

using Client::ItemType;
using Services::CurrencyType;
using testing::EndsWith, testing::SizeIs;

struct Charms : testing::Test {
    // A negative count takes away, which the first test may need to get down to one ticket.
    void Give(ItemId item, int count) { purse.Give({ItemType::Item, int(item), count}); }
    int Count(ItemId item) { return purse.Count(ItemType::Item, int(item)); }
    // Waits out the story, so the tests that use it find the buttons of the draw ready.
    void OpenEvent() {
        stage.Open("eventtype5gacha");
        stage.Run(7);  // its story comes first
    }

    Peers::Stage stage;
    Peers::Purse& purse = stage.backEnd.Know<Peers::Purse>();
    // Refers to the world's own event, so a change made here before a screen opens is what the
    // client gets to read.
    Peers::LiveEvent& event = *stage.backEnd.Know<Peers::Events>().Find(39);
};

TEST_F(Charms, AreDrawnInShardsForTickets) {
    // With a single prize on the list the draw has no other outcome: two shards of the first part.
    event.prizes = {{1, {ItemType::Item, int(FirstPart), 2}, 100}};
    // Brings the tickets to exactly one, however many the purse began with. The draw then uses up
    // the last.
    Give(DrawTicket, 1 - Count(DrawTicket));
    OpenEvent();
    EXPECT_TRUE(stage.Sees("You haven't drawn anything yet."));
    stage.Tap("gachaButton");
    stage.Run(4);
    stage.Tap("okButton");
    EXPECT_EQ(Count(FirstPart), 2);
    EXPECT_EQ(Count(DrawTicket), 0);
    // The two shards drawn count towards the five that one charm needs.
    EXPECT_THAT(stage.Read("countText", 0), EndsWith("2</color>/5"));
    EXPECT_TRUE(stage.Sees("You drew"));
    EXPECT_EQ(stage.Read("ticketText"), "0");
    EXPECT_THROW(stage.Tap("gachaButton"), std::exception) << "that was the last ticket";
}

TEST_F(Charms, BringTheHeroOnceAllFiveAreThere) {
    // A reference and not a copy: the change of itemId below alters the prize in the world, and
    // the counts after it ask for the new hero.
    auto& hero = event.combinations.front().thing;
    // Six of each where five are needed. The one left over afterwards shows that combining takes
    // five and not the whole pile.
    for (int part = int(FirstPart); part <= int(LastPart); ++part) Give(ItemId(part), 6);
    purse.Give(Peers::Money(CurrencyType::ORI, 300));
    // Read after the 300 were given, so buying the missing charm must bring it down by exactly
    // that price.
    const int coins = purse.GetBalance(CurrencyType::ORI);
    OpenEvent();
    stage.Tap("combineButton");
    for (int open = 4; open > 0; --open) {
        // Stops the test when the number is off, because the taps that follow would land on the
        // wrong charm. The count goes 4, 3, 2, 1.
        ASSERT_THAT(stage.Find("combineButton"), SizeIs(open));
        stage.Tap("combineButton");
        stage.Tap("okButton");
    }
    EXPECT_EQ(Count(LastPart), 1);
    EXPECT_THROW(stage.Tap("claimButton"), std::exception) << "the fifth is missing";
    stage.Tap("shopButton");
    stage.Tap("priceButton");
    stage.Tap("okButton");
    EXPECT_EQ(purse.GetBalance(CurrencyType::ORI), coins - 300);
    EXPECT_EQ(purse.Count(hero.itemType, hero.itemId), 0);
    // The client was told of another hero when the screen opened. It has to present the one that
    // the claim really brought, not the one it had promised.
    hero.itemId = int(Game::KsatriyaId::KSA013);  // he has got the promised one elsewhere meanwhile
    stage.Tap("claimButton");
    EXPECT_EQ(purse.Count(hero.itemType, hero.itemId), 1);
    stage.Run(15);  // its story comes first
    EXPECT_TRUE(stage.Sees(
        Client::LocalizedData::GetKsatriyaString(Game::KsatriyaId::KSA013, Client::LocalizedParameter::Name)));
    // Neither count can make up for the other, so a sum of 0 means that the charms looked at here
    // were used up by the claim.
    EXPECT_EQ(Count(FirstThing) + Count(BoughtThing), 0);
}

TEST_F(Charms, OfferNothingWhileNobodyKnowsTheEvent) {
    // A failed request says nothing about the event. The buttons must be dead, but the screen may
    // not claim that the event is over or that there is nothing in it.
    stage.backEnd.Fail("GET api/event/All", {.status = 500});
    stage.Open("eventtype5gacha");
    for (const char* button : {"gachaButton", "resetButton"}) {
        EXPECT_THROW(stage.Tap(button), std::exception) << button;
    }
    for (const char* claim : {"The event is over.", "No missions right now.", "You haven't drawn anything yet."}) {
        EXPECT_FALSE(stage.Sees(claim)) << claim;
    }
}

TEST_F(Charms, LeaveShardsToTrade) {
    // A trade takes 2 shards. Four trades would need 8 of his 7, while three take 6, leave 1 and
    // bring 3 times 300 coins.
    Give(FirstPart, 7);
    const int coins = purse.GetBalance(CurrencyType::ORI);
    stage.Open("eventtype5exchange");
    stage.Tap("claimButton");  // 300 coins for two
    stage.Type("quantityText", "4");
    EXPECT_THROW(stage.Tap("tradeButton"), std::exception) << "he has 7";
    stage.Tap("substractButton");
    stage.Tap("tradeButton");
    stage.Tap("okButton");
    EXPECT_EQ(Count(FirstPart), 1);
    EXPECT_EQ(purse.GetBalance(CurrencyType::ORI), coins + 900);
    EXPECT_EQ(stage.Read("maxExchange"), "( 3 / 10 )");
    // The limit of 10 would allow more trades, but the single shard left is less than the two that
    // one needs.
    stage.Tap("claimButton");
    EXPECT_THROW(stage.Tap("tradeButton"), std::exception) << "one is left";
}

}  // namespace
}  // namespace Menu::Events

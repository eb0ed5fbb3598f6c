// What the player changes when the answer is lost, and the next reads with it: once the connection is back, the open
// page shows what has become of it, and nothing was done twice.
#include <gmock/gmock.h>

#include "client/session/Cell.h"
#include "foundation/MenuManager.h"
#include "game/ids/KsatriyaId.h"
#include "game/ids/VahanaSkinId.h"
#include "peers/stage/Stage.h"
#include "peers/world/GuildHall.h"
#include "peers/world/Me.h"
#include "peers/world/Missions.h"
#include "peers/world/Runes.h"

namespace Menu {
namespace {

using Game::KsatriyaId;
using Peers::ItemType, Peers::Money, Peers::People;
using Services::CurrencyType;

// A test opens a page, loses the answers to its change, and then compares two things: what the
// back end has in the end, and what the page shows without being opened again.
struct LostChanges : testing::Test {
    LostChanges() {
        for (const CurrencyType currency : {CurrencyType::ORI, CurrencyType::Citrine})
            purse.Give(Money(currency, 50'000));
    }
    void Open(const std::string& route, const Foundation::ScreenData& data = {}) {
        stage.Open(route, data);
        stage.Run(2);
    }
    /// The last of these taps changes something. From then on the first answer of each kind is lost.
    void LoseAfter(std::initializer_list<const char*> taps) {
        for (const char* field : taps) {
            // Set just before the last tap: for "buyButton", "oriButton" the first tap is still
            // answered, and what is lost are the answers to the purchase and to the reads that
            // follow it.
            if (field == *std::prev(taps.end()))
                stage.backEnd.Fail("", {.isDropped = true, .times = 1, .isForEach = true});
            stage.Tap(field);
        }
        // One loss of each kind is all, so what the client asks again in these 12 seconds gets its
        // answer.
        stage.Run(12);
        stage.backEnd.Recover();
    }
    bool Shows(const char* field) { return !stage.Find(field).empty(); }
    int CountRequests(const std::string& start) {
        const auto sent = stage.TakeRequests();
        return int(std::ranges::count_if(sent, [&](const std::string& line) { return line.starts_with(start); }));
    }

    // Declared before `purse`, which is a reference into it and is initialized from it.
    Peers::Stage stage;
    Peers::Purse& purse = stage.backEnd.Know<Peers::Purse>();
};

TEST_F(LostChanges, AHeroIsPaidOnceAndNotForSaleAnyMore) {
    Open("ksatriyadetail", {KsatriyaId::KSA009});
    LoseAfter({"buyButton", "oriButton"});
    EXPECT_TRUE(purse.Has(ItemType::Ksatriya, 9));
    EXPECT_FALSE(Shows("priceText"));
    EXPECT_FALSE(Shows("ksatriyaNotOwnedText"));
    // The purchase was done and only its answer is missing, so a second request could pay twice.
    EXPECT_EQ(CountRequests("POST api/shop/Buy"), 1);
}

TEST_F(LostChanges, WhoHasTheHeroIsToldSo) {
    Open("ksatriyadetail", {KsatriyaId::KSA009});
    stage.Tap("buyButton");
    // Without a count the answers to this request stay lost, and Recover isn't called. Other
    // requests work, so the page can learn of the hero by reading.
    stage.backEnd.Fail("POST api/shop/Buy", {.isDropped = true});
    stage.Tap("oriButton");
    stage.Run(2);
    EXPECT_TRUE(Shows("shareFacebookButton")) << "of the new hero";
}

TEST_F(LostChanges, ASkinAndAMountAreThePlayers) {
    Open("ksatriyadetail", {KsatriyaId::KSA003});
    LoseAfter({"buyButton", "citrineButton"});
    EXPECT_TRUE(purse.Has(ItemType::Skin, 301));
    EXPECT_TRUE(Shows("shareFacebookButton")) << "of the new skin";
    stage.Back();
    stage.Run(2);
    EXPECT_EQ(stage.Find("equipButton").size(), 1u);
    stage.Clear();
    Open("vahanadetail", {false, Game::VahanaSkinId::VHN002});
    LoseAfter({"purchaseButton", "citrineButton"});
    EXPECT_TRUE(purse.Has(ItemType::Vahana, 2));
    EXPECT_FALSE(Shows("purchaseButton"));
}

TEST_F(LostChanges, TheShopTellsWhatWasPaidFor) {
    constexpr int LottoTicket = 90101, Price = 50;
    const int citrine = purse.GetBalance(CurrencyType::Citrine);
    Open("generalshop/item");
    stage.TapText("Lotto Ticket");
    // Two taps make the quantity higher than one, yet after the lost answer only one ticket has
    // come and one price is paid.
    stage.Tap("addQtyButton");
    LoseAfter({"addQtyButton", "citrineButton"});
    EXPECT_EQ(purse.Count(ItemType::Item, LottoTicket), 1) << "without an answer it ends";
    EXPECT_EQ(citrine - purse.GetBalance(CurrencyType::Citrine), Price);
    EXPECT_EQ(stage.Read("quantity"), "1");
    stage.Tap("acceptButton");
    stage.TapText("Travel Chest");
    // Drops what the tickets have reported, so that the chest's message is the one error below.
    stage.TakeErrors();
    stage.backEnd.Fail("POST api/shop/Buy", {.isDropped = true});
    stage.Tap("oriButton");
    stage.Run(2);
    EXPECT_THAT(stage.TakeErrors(), testing::ElementsAre(testing::HasSubstr("but it is paid. What was in the boxes")));
    // One for the ticket and one for the chest: neither was sent again.
    EXPECT_EQ(CountRequests("POST api/shop/Buy"), 2);
}

TEST_F(LostChanges, ARunePageIsEmpty) {
    stage.backEnd.Know<Peers::Missions>().OpenEverything();
    purse.Give({ItemType::Yantra, 103, 1});
    // A reference to the back end's own page, so the check at the end sees what the request did
    // there.
    auto& page = stage.backEnd.Know<Peers::Runes>().pages.front();
    page.slots[1] = purse.GetRunes().back().itemId;
    Open("yantra");
    // Makes sure that it is the tap that empties the page.
    EXPECT_FALSE(stage.Sees("This page is empty"));
    LoseAfter({"unsocketAllButton"});
    EXPECT_EQ(page.slots[1], 0);
    EXPECT_TRUE(stage.Sees("This page is empty"));
}

TEST_F(LostChanges, AGuildKnowsWhoHasCheckedInAndGiven) {
    auto& hall = stage.backEnd.Know<Peers::GuildHall>();
    hall.Join(hall.guilds.front(), People::MyId);
    hall.guilds.front().Find(People::MyId)->since = 1;  // long ago
    Open("guild");
    const int citrine = purse.GetBalance(CurrencyType::Citrine);
    LoseAfter({"donationButton", "donateButton"});
    EXPECT_EQ(purse.GetBalance(CurrencyType::Citrine), citrine - 1);
    EXPECT_THROW(stage.Tap("donationButton"), Engine::Untouchable);
    // Unlike the lost answers above, this is a refusal: nothing was done. The second tap must
    // therefore still be possible and check him in.
    stage.backEnd.Fail("POST api/Guild/CheckIn", {.status = 500, .times = 1});
    stage.Tap("attendanceButton");
    stage.Run(2);
    stage.Tap("attendanceButton");
    EXPECT_TRUE(hall.hasCheckedIn) << "the first time didn't cost him the day's reward";
}

TEST_F(LostChanges, AGuildsInitialsAreSentOnce) {
    auto& hall = stage.backEnd.Know<Peers::GuildHall>();
    // The first member becomes an officer, so that the player can join as the guild's master.
    hall.guilds.front().members.front().rank = Services::MemberRank::Officer;
    hall.Join(hall.guilds.front(), People::MyId, Services::MemberRank::GuildMaster);
    Open("guild/setting");
    stage.Tap("editInitialButton");
    stage.Type("inputField", "NEW");
    stage.Tap("changeButton");
    LoseAfter({"saveButton"});
    EXPECT_EQ(hall.guilds.front().initial, "NEW");
    EXPECT_THROW(stage.Tap("saveButton"), Engine::Untouchable) << "nothing is left to save";
    EXPECT_EQ(CountRequests("PUT api/Guild/Initial"), 1);
}

TEST_F(LostChanges, AProfileShowsWhatWasChosen) {
    Open("profile");
    stage.Tap("changeRegionButton");
    stage.TapText("Iceland");
    LoseAfter({"changeButton"});
    EXPECT_EQ(stage.Read("region"), "Iceland");
}

TEST_F(LostChanges, WhoIsFollowedIsNotOfferedAgain) {
    auto& people = stage.backEnd.Know<People>();
    const int player = people.GetAll()[5].id;
    Open("otherprofile/overview", {player});
    LoseAfter({"followButton"});
    // Counted in the back end: a request that is sent again must not enter him twice.
    EXPECT_EQ(std::ranges::count(people.following, player), 1);
    EXPECT_FALSE(Shows("followButton"));
}

TEST_F(LostChanges, AnOpenPageSaysWhatANewOneSays) {
    // Each row is a route, the text to tap first or "" for none, the taps whose last one loses its
    // answer, and the field that must show the change.
    const struct {
        const char *route, *row;
        std::initializer_list<const char*> taps;
        const char* part;
    } changes[] = {{"generalshop/lotto", "", {"playButton", "confirmButton"}, "availableTicketsText"},
                   {"social/following", "", {"deleteButton", "confirmButton"}, "count"},
                   {"guild/invitation", "", {"declineButton"}, "tabGroup"},
                   {"inbox/system", "week 23", {"claimButton"}, "tabGroup"}};
    // Gives the pages below something to change, such as tickets to play and letters to claim.
    stage.PlayForAYear();
    for (const auto& [route, row, taps, part] : changes) {
        SCOPED_TRACE(route);
        stage.Visit(route);
        if (*row) stage.TapText(row);
        const std::string before = stage.Read(part);
        LoseAfter(taps);
        while (Foundation::MenuManager::GetPopupCount() > 0) stage.Back();
        const std::string now = stage.Read(part);
        // Without this, a page that shows no change at all could pass the comparison below as
        // well.
        EXPECT_NE(now, before);
        stage.Clear();
        // Forgets what the client has read, so that the second visit asks the back end. Its text
        // is the measure for the page that stayed open.
        Client::SessionData::CellBase::ForgetAll();
        stage.Visit(route);
        stage.Run(2);
        EXPECT_EQ(now, stage.Read(part));
        stage.Clear();
    }
}

}  // namespace
}  // namespace Menu

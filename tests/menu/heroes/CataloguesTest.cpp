// Mounts and map skins, as a player chooses them.
#include <gmock/gmock.h>

#include "client/ids/MapSkinId.h"
#include "client/settings/PersistentLocalData.h"
#include "engine/core/App.h"
#include "foundation/MenuManager.h"
#include "game/ids/GameModeId.h"
#include "game/ids/VahanaSkinId.h"
#include "menu/widgets/Questions.h"
#include "peers/stage/Stage.h"
#include "peers/world/Purse.h"

namespace Menu {
namespace {

using Client::MapSkinId;
using Game::GameModeId, Game::KsatriyaId, Game::VahanaSkinId;
using Peers::ItemType;
using testing::ElementsAre;
using testing::HasSubstr;
namespace Stored = Client::PersistentLocalData;

template <class T>
T Await(Engine::Task<T> task) {
    return Engine::App::Current().Await(std::move(task));
}

struct Mounts : testing::Test {
    void Open(VahanaSkinId mount) { stage.Open("vahanadetail", {false, mount}); }
    /// The buttons at the foot of the screen.
    std::vector<std::string> Offers() const {
        // The names are tried in this fixed order, so ElementsAre can compare the result wherever
        // the buttons stand on the screen. A button that isn't found is left out.
        std::vector<std::string> offered;
        for (const char* button : {"equipButton", "goToInventoryButton", "purchaseButton"}) {
            if (!stage.Find(button).empty()) offered.emplace_back(button);
        }
        return offered;
    }
    Peers::Stage stage;
    Peers::Purse& purse = stage.backEnd.Know<Peers::Purse>();
};

TEST_F(Mounts, OfferWhatThePlayerCanDoWithThem) {
    purse.Give({ItemType::Vahana, 1, 1});
    // Mount 2 is lent for 3 days. A moment has passed by the time the screen is read, so 2d 23h is
    // left.
    purse.Lend(Peers::Purse::Loan::Trial, ItemType::Vahana, 2, 3);
    Open(VahanaSkinId::VHN001);
    EXPECT_THAT(Offers(), ElementsAre("equipButton"));
    EXPECT_THAT(stage.Read("mountState"), HasSubstr("Owned"));
    stage.TapText("Cloud Deer");
    EXPECT_THAT(Offers(), ElementsAre("equipButton", "purchaseButton")) << "a trial ends";
    EXPECT_THAT(stage.Read("mountState"), HasSubstr("Trial ends in 2d 23h"));
    stage.TapText("Ash Tiger");
    EXPECT_THAT(Offers(), ElementsAre("purchaseButton"));
    EXPECT_THAT(stage.Read("mountState"), HasSubstr("Not owned"));
}

TEST_F(Mounts, AreRiddenFromTheNextMatchOn) {
    purse.Give({ItemType::Vahana, 1, 1});
    Open(VahanaSkinId::VHN001);
    stage.Tap("equipButton");
    EXPECT_EQ(Stored::GetLastUsedVahana(), VahanaSkinId::VHN001);
    EXPECT_THAT(Offers(), ElementsAre());
    EXPECT_THAT(stage.Read("info"), HasSubstr("In use"));
    // A mount in use offers nothing. These taps go to another mount and back, so the buttons have
    // to be worked out anew and not just left as they were.
    stage.TapText("Pony");
    stage.TapText("River Ox");
    EXPECT_THAT(Offers(), ElementsAre());
}

TEST_F(Mounts, ThatAreSeenInTheShopAreNotRidden) {
    purse.Give({ItemType::Vahana, 1, 1});
    stage.Open("generalshop/vahana");
    stage.Run(1);
    stage.Tap("detailButton", 0);
    stage.Run(1);
    // If looking at a mount in the shop made him ride it, the list would be empty, as it is for a
    // mount in use.
    EXPECT_THAT(Offers(), ElementsAre("equipButton"));
}

TEST_F(Mounts, ThatAreLostGiveWayToTheFirstOne) {
    Stored::SetLastUsedVahana(VahanaSkinId::VHN002);
    stage.backEnd.Fail("GET api/account/Inventory/Vahana", {.status = 500});
    // Mount 2 isn't in the purse, but an inventory that can't be read is no proof of that. The
    // fallback waits until the list has been read, and then goes to VHN000, not to the mount on
    // the screen.
    Open(VahanaSkinId::VHN001);
    EXPECT_EQ(Stored::GetLastUsedVahana(), VahanaSkinId::VHN002) << "nobody knows whose it is";
    stage.Clear();
    stage.backEnd.Recover();
    stage.Run(31);  // so long does an answer count
    Open(VahanaSkinId::VHN001);
    EXPECT_EQ(Stored::GetLastUsedVahana(), VahanaSkinId::VHN000);
}

TEST_F(Mounts, AreKeptWhenTheListOfAllCannotBeRead) {
    purse.Give({ItemType::Vahana, 2, 1});
    Stored::SetLastUsedVahana(VahanaSkinId::VHN002);
    stage.backEnd.Fail("GET api/account/Vahana/Release", {.status = 500});
    Open(VahanaSkinId::VHN001);
    EXPECT_EQ(Stored::GetLastUsedVahana(), VahanaSkinId::VHN002);
}

TEST_F(Mounts, OfferNothingWhileNobodyKnowsWhoseTheyAre) {
    purse.Give({ItemType::Vahana, 1, 1});
    Open(VahanaSkinId::VHN001);
    EXPECT_THAT(Offers(), ElementsAre("equipButton"));
    stage.Run(11);  // for so long the client believes that it knows
    stage.backEnd.Fail("GET api/shop/{}", {.delay = 4});
    // The price comes 4 late, and until then there is no button. Running for 5 outlasts the delay.
    stage.TapText("Ash Tiger");
    EXPECT_THAT(Offers(), ElementsAre()) << "what it costs comes late";
    stage.Run(5);
    EXPECT_THAT(Offers(), ElementsAre("purchaseButton"));
    stage.Clear();

    stage.PlayForAYear();  // all is asked anew
    stage.backEnd.Fail("GET api/account/Inventory/Vahana", {.status = 500});
    Open(VahanaSkinId::VHN002);
    // Here the inventory itself is missing, so neither a button nor a state may be shown: "Not
    // owned" would be a guess.
    EXPECT_THAT(Offers(), ElementsAre());
    EXPECT_EQ(stage.Read("mountState"), "");
}

TEST_F(Mounts, CanBeBought) {
    purse.Give({ItemType::Currency, int(Peers::CurrencyType::Citrine), 5000});
    Open(VahanaSkinId::VHN002);
    stage.Tap("purchaseButton");
    stage.Tap("cancelButton");
    EXPECT_FALSE(purse.Has(ItemType::Vahana, 2));
    // The sale must be asked for again, or the delay below would have nothing to hold up. While
    // the answer is on its way he goes to River Ox, and the question about the mount before
    // mustn't open over it.
    stage.Run(31);
    stage.backEnd.Fail("GET api/shop/v2/Sale", {.delay = 2});
    stage.Tap("purchaseButton");
    stage.TapText("River Ox");
    stage.Run(5);
    EXPECT_TRUE(stage.Find("cancelButton").empty()) << "he looks at another one";
    stage.backEnd.Recover();
    Open(VahanaSkinId::VHN002);
    stage.Tap("purchaseButton");
    stage.Tap("citrineButton");
    EXPECT_TRUE(purse.Has(ItemType::Vahana, 2));
    stage.Tap("acceptButton");
    EXPECT_THAT(Offers(), ElementsAre("equipButton"));
}

TEST_F(Mounts, CarryWhomThePlayerLikes) {
    Open(VahanaSkinId::VHN001);
    const auto chosen = ChooseKsatriya();
    stage.Run(0.5);
    // Cancelling is an answer too: the task ends, with NONE as its result.
    stage.Tap("cancelButton");
    ASSERT_TRUE(chosen.IsDone());
    EXPECT_EQ(Await(chosen), KsatriyaId::NONE);
    stage.Tap("changeKsatriyaButton");
    stage.Run(0.5);
    stage.Tap("ksatriyaIcon", 3);
    EXPECT_EQ(Foundation::MenuManager::GetPopupCount(), 0);
}

TEST(Maps, ShowTheirSkinsAndKeepTheChosenOne) {
    Peers::Stage stage;
    stage.Open("mapdetail", {GameModeId::TUTORIAL002, MapSkinId::NONE});
    EXPECT_TRUE(stage.Sees("Three Rivers by Night"));
    EXPECT_EQ(stage.Find("itemDesc").size(), 2u) << "other modes have their own";
    stage.TapText("Three Rivers by Night");
    stage.Tap("equipButton");
    EXPECT_EQ(Stored::GetUsedMapSkin(1), MapSkinId::MAP001_01);
    stage.Clear();
    // No mode or skin is passed this time, so the name has to come from the skin that was stored.
    stage.Open("mapdetail");
    EXPECT_EQ(stage.Read("mapName"), "Three Rivers by Night");
}

TEST(Builds, AreChosenForTheNextMatch) {
    Peers::Stage stage;
    Stored::SetEquipmentBuildSelectedIndex(KsatriyaId::KSA001, 2);
    const auto kept = ChooseEquipmentBuild(KsatriyaId::KSA001);
    stage.Run(0.5);
    // Index 2 is the build in use and has no button; the two buttons belong to indices 0 and 1. So
    // tapping useButton 1 gives the answer 1 below.
    EXPECT_EQ(stage.Find("useButton").size(), 2u);
    // Confirming without a choice gives back the stored index.
    stage.Tap("confirmButton");
    const auto changed = ChooseEquipmentBuild(KsatriyaId::KSA001);
    stage.Run(0.5);
    stage.Tap("useButton", 1);
    stage.Tap("confirmButton");
    EXPECT_EQ(Await(kept), 2);
    EXPECT_EQ(Await(changed), 1);
    EXPECT_EQ(Stored::GetEquipmentBuildSelectedIndex(KsatriyaId::KSA001), 2) << "whoever asks keeps it";
}

}  // namespace
}  // namespace Menu

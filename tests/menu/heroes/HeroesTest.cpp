/*
 * Drives the hero screens against a simulated back end, and checks both what is shown and what was
 * bought or stored. A test fills the purse or the local data, opens a hero, taps, and reads the
 * result from the screen, the purse or the last used skin. Running the stage for 31 lets the
 * client's knowledge lapse, so that the next look sends new requests; a failure or delay prepared
 * for them has no effect while the old answer still counts. The last test does without the screens
 * and feeds hero, skin and part to the buy button itself.
 */
#include <gmock/gmock.h>

#include "client/settings/PersistentLocalData.h"
#include "engine/core/App.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/scene/Scene.h"
#include "engine/ui/Canvas.h"
#include "game/ids/KsatriyaSkinId.h"
#include "menu/heroes/TransactionManager.h"
#include "peers/stage/Stage.h"
#include "peers/world/Me.h"
#include "peers/world/Shop.h"
#include "tests/support/PutAlone.h"

namespace Menu::Heroes {
namespace {

using namespace Client::PersistentLocalData;
using Client::ItemType;
using Game::KsatriyaId, Game::KsatriyaSkinId;
using Services::CurrencyType;
using testing::HasSubstr, testing::IsEmpty, testing::Not;

/// A player with the heroes 1, 3 and 7, and with enough of every currency.
struct Heroes : testing::Test {
    Heroes() {
        // The stored choices live outside the fixture, so without this those of an earlier test
        // could still be there.
        ClearData();
        for (const CurrencyType currency : {CurrencyType::ORI, CurrencyType::Citrine}) {
            purse.Give({ItemType::Currency, int(currency), 50'000});
        }
    }
    void OpenHero(KsatriyaId hero) {
        stage.Open("ksatriyadetail", {hero});
        stage.Run(1);
    }
    /// A celebration of something new is on top.
    void Return() {
        stage.Run(2);
        stage.Back();
        stage.Run(1);
    }
    Peers::Stage stage;
    Peers::Purse& purse = stage.backEnd.Know<Peers::Purse>();
};

// ---- The list ----

TEST_F(Heroes, AreFoundByTheirRoles) {
    stage.Open("ksatriya");
    const std::size_t all = stage.Find("ksatriyaName").size();
    // The roles are all on at first, and each tap turns one off. Five taps leave one, and the tap
    // after them must change nothing, or the list would be empty.
    for (const char* role : {"Fighter", "Tank", "Mage", "Assassin", "Support"}) stage.TapText(role);
    EXPECT_EQ(stage.Read("ksatriyaName"), "Heron") << "a marksman";
    stage.Tap("tabButtons", 4);  // the last role that is left
    EXPECT_EQ(stage.Read("ksatriyaName"), "Heron") << "one role always stays";
    stage.TapText("Heron");
    stage.Run(1);
    EXPECT_EQ(stage.Read("epithetText"), "Still Water");
    stage.Back();
    stage.Run(1);
    EXPECT_EQ(stage.Read("ksatriyaName"), "Heron") << "the roles stay as they were chosen";
    stage.Tap("tabButtons", 0);
    EXPECT_EQ(stage.Find("ksatriyaName").size(), all);
}

TEST_F(Heroes, ThatWereLentSayForHowLong) {
    purse.Lend(Peers::Purse::Loan::Trial, ItemType::Ksatriya, 4, 3);
    stage.Open("ksatriya");
    EXPECT_TRUE(stage.Sees("(2d 23h)"));
}

TEST_F(Heroes, PassByUnderAFingerThatStays) {
    purse.Give({ItemType::KsaFragment, 6, 5});
    OpenHero(KsatriyaId::KSA003);
    const auto& next = *Engine::Scenes::Find("nextButton");
    const auto place = next.GetTransform().GetPosition();
    for (int i = 0; i < 6; ++i) {
        stage.Tap("nextButton");
        // Looked at twice for each hero: at once, while answers may still be on their way, and
        // after they have had time to come. Neither may shift the button.
        EXPECT_EQ(next.GetTransform().GetPosition(), place);
        stage.Run(1);
        EXPECT_EQ(next.GetTransform().GetPosition(), place);
    }
}

// ---- Buying a hero ----

TEST_F(Heroes, CanBeBought) {
    OpenHero(KsatriyaId::KSA009);
    EXPECT_THAT(stage.Read("priceText"), HasSubstr("<sprite index=0> 3200 / <sprite index=1>"));
    stage.Tap("buyButton");
    stage.Tap("oriButton");
    Return();
    EXPECT_TRUE(purse.Has(ItemType::Ksatriya, 9));
    EXPECT_THAT(stage.Find("priceText"), IsEmpty());
    EXPECT_THAT(stage.Find("fragmentQty"), IsEmpty());
}

TEST_F(Heroes, AreOfferedOnlyToWhomLooksAtThem) {
    // Tells whether the question about the currency opens when the sale is answered 2 late. In
    // between, the player may tap something else. Running for 5 outlasts the delay, and an open
    // question is closed again so that the next call finds the screen.
    const auto isAskedAfter = [this](const char* button, const char* other, int which) {
        stage.Run(31);  // for so long the client believes that it knows
        stage.backEnd.Fail("GET api/shop/v2/Sale", {.delay = 2});
        stage.Tap(button);
        if (other) stage.Tap(other, which);
        stage.Run(5);
        stage.backEnd.Recover();
        const bool isAsked = !stage.Find("oriButton").empty() || !stage.Find("citrineButton").empty();
        if (isAsked) stage.Back();
        return isAsked;
    };
    OpenHero(KsatriyaId::KSA009);
    EXPECT_TRUE(isAskedAfter("buyButton", nullptr, 0));
    EXPECT_FALSE(isAskedAfter("buyButton", "nextButton", 0));
    // The call before moved on to the next hero, so a screen is opened anew. Hero 3 is owned, so
    // here a skin is bought. Touching that same skin keeps the question alive; touching another
    // one drops it.
    OpenHero(KsatriyaId::KSA003);
    EXPECT_TRUE(isAskedAfter("buyButton", nullptr, 0));
    EXPECT_TRUE(isAskedAfter("buyButton", "ksatriyaSkinIcon", 1)) << "the skin that he buys";
    EXPECT_FALSE(isAskedAfter("buyButton", "ksatriyaSkinIcon", 2)) << "another skin";
}

TEST_F(Heroes, AreMadeOfAHundredFragments) {
    purse.Give({ItemType::KsaFragment, 6, 99});
    OpenHero(KsatriyaId::KSA006);
    // One fragment short, the number is red and nothing can be exchanged. With 99 + 1 = 100 the
    // button appears, and the price in currency goes.
    EXPECT_EQ(stage.Read("fragmentQty"), "<color=red>99</color>  / 100");
    EXPECT_THAT(stage.Find("exchangeButton"), IsEmpty());
    stage.Clear();
    purse.Give({ItemType::KsaFragment, 6, 1});
    stage.Run(31);  // for so long the client believes that it knows
    OpenHero(KsatriyaId::KSA006);
    EXPECT_EQ(stage.Read("fragmentQty"), "100  / 100");
    EXPECT_THAT(stage.Find("priceText"), IsEmpty());
    stage.Tap("exchangeButton");
    EXPECT_TRUE(stage.Sees("100"));
}

// ---- Skins ----

TEST_F(Heroes, WearWhatThePlayerChose) {
    // The id is made of hero and skin: 3 * 100 + 1 = 301, which is KSA003_01.
    purse.Give({ItemType::Skin, 301, 1});
    OpenHero(KsatriyaId::KSA003);
    stage.Tap("equipButton");
    stage.Run(0.5);
    EXPECT_EQ(GetLastUsedSkin(KsatriyaId::KSA003), KsatriyaSkinId::KSA003_01);
    stage.Clear();

    // The skin was lent, and went back.
    purse.Take({ItemType::Skin, 301, 1});
    stage.backEnd.Fail("GET api/account/Inventory/Skin", {.status = 500, .times = 100});
    // The failure is in place before the old answer lapses, so opening the hero can't tell that
    // the skin is gone. The choice falls back to KSA003_00 once an inventory without the skin has
    // been read.
    stage.Run(31);
    OpenHero(KsatriyaId::KSA003);
    EXPECT_EQ(GetLastUsedSkin(KsatriyaId::KSA003), KsatriyaSkinId::KSA003_01) << "nobody knows yet whether it is gone";
    stage.Clear();
    stage.backEnd.Recover();
    stage.Run(31);
    OpenHero(KsatriyaId::KSA003);
    EXPECT_EQ(GetLastUsedSkin(KsatriyaId::KSA003), KsatriyaSkinId::KSA003_00);
}

TEST_F(Heroes, KeepTheirSkinWhileThePlayerLooksAtOthers) {
    purse.Give({ItemType::Skin, 301, 1});
    OpenHero(KsatriyaId::KSA003);
    stage.Tap("equipButton");
    stage.Tap("ksatriyaSkinIcon", 2);
    stage.Open("inventory");
    stage.Back();
    stage.Run(1);
    EXPECT_EQ(GetLastUsedSkin(KsatriyaId::KSA003), KsatriyaSkinId::KSA003_01);
}

TEST_F(Heroes, WaitForTheirOwnAnswers) {
    purse.Give({ItemType::Skin, 701, 1});
    SetLastUsedSkin(KsatriyaId::KSA007, KsatriyaSkinId::KSA007_01);
    OpenHero(KsatriyaId::KSA006);
    EXPECT_THAT(stage.Find("priceText"), Not(IsEmpty()));
    // The skins are asked for anew when he turns to hero 7, and the screen is left before they
    // come. Neither an answer for hero 6 nor a missing one may be read as the loss of skin 701,
    // which would reset the choice.
    stage.Run(31);
    stage.backEnd.Fail("GET api/account/Inventory/Skin", {.delay = 4});
    stage.Tap("nextButton");
    EXPECT_THAT(stage.Find("priceText"), IsEmpty()) << "the next one's isn't known yet";
    stage.Open("inventory");
    stage.Back();
    stage.Run(10);
    EXPECT_EQ(GetLastUsedSkin(KsatriyaId::KSA007), KsatriyaSkinId::KSA007_01);
    EXPECT_TRUE(stage.Sees("Worn"));
}

TEST_F(Heroes, ShowOnEachSkinHowToGetIt) {
    purse.Lend(Peers::Purse::Loan::Rental, ItemType::Skin, 301, 2);
    purse.Give({ItemType::SkinFragment, 302, 130});
    OpenHero(KsatriyaId::KSA003);
    EXPECT_TRUE(stage.Sees("Worn"));
    EXPECT_TRUE(stage.Sees("Rented (1d 23h)"));
    EXPECT_EQ(stage.Find("equipButton").size(), 1u);
    EXPECT_EQ(stage.Find("exchangeButton").size(), 1u);
    stage.Clear();
    OpenHero(KsatriyaId::KSA006);
    EXPECT_EQ(stage.Find("ksatriyaNotOwnedText").size(), 3u);
    EXPECT_THAT(stage.Find("equipButton"), IsEmpty());
}

// ---- Parts ----

struct Parts : Heroes {
    Parts() { OpenHero(KsatriyaId::KSA003); }
    void TryOn(int slot, int look) {
        stage.Tap("skinParts", slot);
        stage.Tap("textureIcon", look);
        stage.Tap("skinParts", slot);
    }
};

TEST_F(Parts, AreTriedOnAndBoughtTogether) {
    TryOn(0, 1);
    TryOn(1, 2);
    // Two looks at 60 each. The space and the bracket around the number keep a longer one such as
    // 1120 from matching.
    EXPECT_THAT(stage.Read("totalPrice"), HasSubstr(" 120<"));
    TryOn(1, 0);
    EXPECT_THAT(stage.Read("totalPrice"), HasSubstr(" 60<")) << "the first look is everybody's";
    TryOn(1, 1);
    stage.Tap("buyButton");
    stage.Tap("confirmButton");
    Return();
    // A part's id holds skin, slot and look: 300 * 1000 + 1 * 100 + 1 = 300101. Slots count from 0
    // on the screen and from 1 in the id. The 0 stands for the third slot, where nothing was
    // chosen.
    EXPECT_EQ(purse.wornParts[300], (std::array{300101, 300201, 0}));
    EXPECT_THAT(stage.Find("totalPrice"), IsEmpty());
}

TEST_F(Parts, ThatWereBoughtAreNotBoughtAgain) {
    TryOn(0, 1);
    TryOn(1, 1);
    auto& shop = stage.backEnd.Know<Peers::Shop>();
    const int citrine = purse.GetBalance(CurrencyType::Citrine);
    // The second part now costs the whole balance. Once the first is paid, the rest no longer
    // suffices, so the purchase ends half done. The total must then be the price of the second
    // part alone.
    shop.Find(ItemType::SkinPart, 300201)->price[CurrencyType::Citrine] = citrine;
    stage.Tap("buyButton");
    stage.Tap("confirmButton");
    stage.Run(2);
    EXPECT_THAT(stage.TakeErrors(), Not(IsEmpty()));
    EXPECT_TRUE(purse.Has(ItemType::SkinPart, 300101));
    EXPECT_THAT(stage.Read("totalPrice"), HasSubstr(std::to_string(citrine))) << "the other one";
}

TEST_F(Parts, AreTouchedOnceAllOfThemIsKnown) {
    purse.Give({ItemType::Skin, 301, 1});
    for (const int part : {300101, 300102}) purse.Give({ItemType::SkinPart, part, 1});
    TryOn(1, 1);
    EXPECT_THAT(stage.Find("totalPrice"), Not(IsEmpty()));
    stage.Run(31);
    stage.backEnd.Fail("", {.delay = 4});

    stage.Tap("skinParts", 0);
    EXPECT_THAT(stage.Find("textureIcon"), IsEmpty());
    stage.Run(10);
    stage.Tap("textureIcon", 1);
    // Two looks are tapped right after each other, and the later one must be worn in the end.
    stage.Tap("textureIcon", 2);
    stage.Run(30);
    EXPECT_EQ(purse.wornParts[300][0], 300102);
    EXPECT_THAT(stage.Read("skinParts", 0), HasSubstr("3"));

    stage.Tap("ksatriyaSkinIcon", 1);
    EXPECT_THAT(stage.Find("skinParts"), IsEmpty()) << "those of the skin before";
    EXPECT_THAT(stage.Find("totalPrice"), IsEmpty());
    stage.Run(30);
    EXPECT_EQ(stage.Find("skinParts").size(), 3u);
}

// ---- What a buy button buys ----

TEST_F(Heroes, GoBeforeTheirSkinsAndThoseBeforeTheirParts) {
    const auto button = PutAlone<TransactionManager>();
    const auto await = [](Engine::Task<void> task) { Engine::App::Current().Await(std::move(task)); };
    using enum KsatriyaItemType;
    // The outer thing is bought before the inner one: hero 6 isn't owned, so neither skin 601 nor
    // its part counts yet. With hero 3, skin 301 goes before part 301101, while 300101 can be
    // bought because skin 300 is everybody's.
    const struct {
        int hero, skin, part;
        KsatriyaItemType buys;
    } cases[] = {
        {6, 601, 601101, Ksatriya},                                                      // a skin he doesn't own
        {3, 301, 301101, Skin},     {3, 300, 300101, SkinPart}, {3, 300, 300100, NONE},  // everybody's
        {3, 300, 300001, NONE},                                                          // of no slot
        {90, 0, 0, NONE},                                                                // never heard of
    };
    for (const auto& [hero, skin, part, buys] : cases) {
        await(button->KsatriyaChanged(KsatriyaId(hero)));
        await(button->SkinChanged(KsatriyaSkinId(skin)));
        await(button->SkinPartChanged(part));
        EXPECT_EQ(int(button->GetBuyable()), int(buys)) << hero << " " << skin << " " << part;
    }
    await(button->KsatriyaChanged(KsatriyaId::KSA003));
    await(button->SkinChanged(KsatriyaSkinId::KSA003_01));
    stage.Run(31);
    stage.backEnd.Fail("GET api/shop/v2/Sale", {.delay = 2});
    stage.Tap("buyButton");
    // Not awaited at once, so that GetBuyable is asked while the check is under way. It must be
    // NONE by then, or a tap could act on what was known of the skin before.
    const auto change = button->SkinChanged(KsatriyaSkinId::KSA003_02);
    EXPECT_EQ(button->GetBuyable(), NONE) << "nobody knows yet whether he has it";
    await(change);
    stage.Run(5);
    EXPECT_THAT(stage.Find("citrineButton"), IsEmpty()) << "he looks at another one";
    stage.backEnd.Recover();
    await(button->SkinChanged(KsatriyaSkinId::KSA003_01));
    stage.Tap("buyButton");
    stage.Tap("citrineButton");
    stage.Run(1);
    EXPECT_TRUE(purse.Has(ItemType::Skin, 301));
    // A bought skin is put on at once, without a tap on equipButton.
    EXPECT_EQ(GetLastUsedSkin(KsatriyaId::KSA003), KsatriyaSkinId::KSA003_01);
    EXPECT_EQ(button->GetBuyable(), NONE);
}

}  // namespace
}  // namespace Menu::Heroes

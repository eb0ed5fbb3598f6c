// The player's rune pages, as he fills, empties, names, buys and copies them.
#include <gmock/gmock.h>

#include "client/tables/ItemData.h"
#include "foundation/MenuManager.h"
#include "peers/stage/Stage.h"
#include "peers/world/Missions.h"
#include "peers/world/Runes.h"

namespace Menu::Runes {
namespace {

using Peers::ItemType, Peers::CurrencyType, Peers::Money;
using testing::AllOf;
using testing::ElementsAre;
using testing::HasSubstr;

// The player owns exactly six known runes and has every slot open. The tests change pages through
// the screen and then check the back end's world, or prepare that world before they open the
// screen.
struct RunePages : testing::Test {
    RunePages() {
        stage.backEnd.Know<Peers::Missions>().OpenEverything();
        // The loop runs over a copy, because TakeRune changes the very list that GetRunes hands
        // out.
        for (const auto& [itemId, runeId] : std::vector(purse.GetRunes())) purse.TakeRune(itemId);
        // The order matters: a test picks runes by their place in this list, 0 being the first 103
        // and 4 the 9020. Two runes of 103 and one 107 give the red slot a worse and a better
        // choice.
        for (const int rune : {103, 103, 107, 1101, 9020, 9030}) purse.Give({ItemType::Yantra, rune, 1});
    }
    /// The first coloured slot is red, the second blue.
    std::vector<int> GetPage(int page) {
        // Slot 0 is the white one in the middle and 0 means empty. Pages count from 1, so
        // GetPage(1) reads pages.front(). The screen's "runes" count from 0 without the white one:
        // its rune 0 is slot 1 here.
        std::vector<int> runes;
        for (int slot = 0; slot < 3; ++slot) runes.push_back(world.GetRune(page, slot));
        return runes;
    }
    Peers::Stage stage;
    Peers::Purse& purse = stage.backEnd.Know<Peers::Purse>();
    Peers::Runes& world = stage.backEnd.Know<Peers::Runes>();
};

TEST_F(RunePages, TakeRunesThatFitTheirSlots) {
    stage.Open("yantra");
    stage.Tap("runes", 0);  // an empty one asks at once
    EXPECT_FALSE(stage.Sees("Blue Sun")) << "of another colour";
    // Tap throws if it can't press the button, which here proves that there is nothing to confirm
    // before a rune is chosen.
    EXPECT_THROW(stage.Tap("changeRuneButton"), std::runtime_error) << "none is chosen yet";
    stage.TapText("Lvl. 7");
    stage.Tap("changeRuneButton");
    EXPECT_THAT(GetPage(1), ElementsAre(0, 107, 0));
    EXPECT_THAT(stage.Read("totals"), HasSubstr("Attack damage"));

    // The slot is filled now, so a tap shows its rune first, and the list comes only after
    // changeRuneButton.
    stage.Tap("runes", 0);
    EXPECT_THAT(stage.Read("detail"), AllOf(HasSubstr("Red Sun"), HasSubstr("Lvl. 7")));
    stage.Tap("changeRuneButton");
    stage.TapText("Lvl. 3");
    // No second tap on changeRuneButton is needed: leaving with Back puts the chosen 103 in place
    // of 107.
    stage.Back();
    EXPECT_THAT(GetPage(1), ElementsAre(0, 103, 0)) << "Back takes what was chosen";

    stage.Tap("runes", 0);
    stage.Tap("unsocketRuneButton");
    EXPECT_THAT(GetPage(1), ElementsAre(0, 0, 0));
}

TEST_F(RunePages, WhatIsTappedWhileTheyChangeStaysChosen) {
    // Slots hold the id of the owned item, not of the rune. Place 4 of the purse is the white 9020
    // and place 0 a red 103.
    world.pages.front().slots.at(0) = purse.GetRunes().at(4).itemId;
    world.pages.front().slots.at(1) = purse.GetRunes().at(0).itemId;
    stage.Open("yantra");
    stage.Tap("runes", 0);
    // The reading after the change takes two seconds, so that the tap on the white slot falls into
    // it.
    stage.backEnd.Fail("GET api/account/Yantra", {.delay = 2, .times = 1});
    stage.Tap("unsocketRuneButton");
    stage.Tap("whiteButton");
    stage.Run(3);
    // The red slot was emptied although the player had moved on, and the white one kept its rune.
    EXPECT_THAT(GetPage(1), ElementsAre(9020, 0, 0));
    EXPECT_EQ(stage.Find("changeRuneButton").size(), 1u);
}

TEST_F(RunePages, HaveAWhiteRuneInTheirMiddle) {
    stage.Open("yantra");
    stage.Tap("whiteButton");
    stage.Tap("changeRuneButton");
    stage.TapText("White Tower");
    // Closing with this button drops the choice, unlike Back in the test of the coloured slots.
    stage.Tap("closeButton");
    EXPECT_THAT(GetPage(1), ElementsAre(0, 0, 0));
    stage.Tap("changeRuneButton");
    stage.TapText("White Tower");
    stage.Tap("changeRuneButton");
    EXPECT_THAT(GetPage(1), ElementsAre(9020, 0, 0));
    // Empties the white slot too, not just the coloured ones.
    stage.Tap("unsocketAllButton");
    EXPECT_THAT(GetPage(1), ElementsAre(0, 0, 0));
}

/// All other places open with his first steps.
TEST(RunePage, TakesTheWhiteRuneOfANewPlayer) {
    // A bare stage instead of the fixture, whose constructor would open every slot. Here the
    // coloured ones have to be locked still.
    Peers::Stage stage;
    stage.Open("yantra");
    stage.Tap("whiteButton");
    stage.Tap("changeRuneButton");
    stage.TapText("White Sword");
    stage.Tap("changeRuneButton");
    EXPECT_EQ(stage.backEnd.Know<Peers::Runes>().GetRune(1, 0), 9010);
    stage.Tap("runes", 0);
    EXPECT_TRUE(stage.Sees("This slot is still locked."));
}

TEST_F(RunePages, KeepLockedSlotsClosed) {
    // Three slots are the white one and two coloured ones. The tap on coloured rune 5 means slot
    // 6, which this page doesn't have.
    world.pages.front().slots.resize(3);
    stage.Open("yantra");
    stage.Tap("runes", 5);
    EXPECT_TRUE(stage.Sees("This slot is still locked."));
    EXPECT_EQ(Foundation::MenuManager::GetPopupCount(), 0);
}

TEST_F(RunePages, TakeNamesOfThreeToSixteenLetters) {
    // Types a name, confirms it with Return and gives back what the field shows half a second
    // later: the new name if it was taken, the old one if not.
    const auto rename = [&](const char* name) {
        stage.Type("yantraName", name);
        stage.touch.Press(Engine::Key::Return);
        stage.Run(0.5);
        return stage.Read("yantraName");
    };
    stage.Open("yantra");
    EXPECT_EQ(rename("ab"), "I");
    EXPECT_EQ(rename("seventeen letters"), "I");
    // Sixteen letters, but eighteen bytes in UTF-8, as each umlaut takes two. A limit that counted
    // bytes would refuse this name.
    EXPECT_EQ(rename("Für Anfänger 16."), "Für Anfänger 16.") << "letters count, not bytes";
    // A name that the back end refuses must not stay in the field either, or the player would
    // believe it was saved.
    stage.backEnd.Fail("PUT api/account/Yantra/Changename", {.status = 500, .times = 1});
    EXPECT_EQ(rename("Lost"), "Für Anfänger 16.");
    EXPECT_EQ(world.pages.front().name, "Für Anfänger 16.");
}

TEST_F(RunePages, AreChosenAndBought) {
    purse.Give(Money(CurrencyType::ORI, 5000));
    world.pages[1].name = "Second";
    stage.Open("yantra");
    stage.Tap("yantraListButton");
    EXPECT_EQ(stage.Find("useButton").size(), 1u) << "the one in use has none";
    // The world starts with two pages. The first is in use, so the one button found belongs to the
    // second.
    stage.Tap("useButton");
    stage.Tap("confirmButton");
    EXPECT_EQ(stage.Read("yantraName"), "Second");

    // Measured instead of taken as 5000, since the player may have had ORI before the gift.
    const int before = purse.GetBalance(CurrencyType::ORI);
    stage.Tap("yantraListButton");
    stage.Tap("purchaseButton");
    EXPECT_TRUE(stage.Sees("Buy another rune page for 2000 ORI?"));
    stage.TapText("Confirm");
    EXPECT_TRUE(stage.Sees("You have a new rune page!"));
    EXPECT_EQ(world.pages.size(), 3u);
    EXPECT_EQ(purse.GetBalance(CurrencyType::ORI), before - 2000);
    // Buying a page doesn't switch to it; the second stays in use.
    EXPECT_EQ(stage.Read("yantraName"), "Second");
}

TEST_F(RunePages, AreFilledAsOthersRecommend) {
    stage.Open("yantra/recommendation");
    EXPECT_TRUE(stage.Sees("Bayu"));
    stage.Tap("nextButton");
    EXPECT_FALSE(stage.Sees("Bayu"));
    stage.Tap("prevButton");
    stage.Tap("useButton");
    // None of the six runes is the recommended white one. The player is told before anything
    // changes, and cancelling leaves his page as it was.
    EXPECT_TRUE(stage.Sees("You don't have this white rune yet."));
    stage.Tap("cancelButton");
    EXPECT_THAT(GetPage(1), ElementsAre(0, 0, 0));
    stage.Tap("useButton");
    stage.Tap("confirmButton");
    // The white slot stays empty, the red one gets the 107 rather than one of the two 103s, and
    // the blue one the 1101. The page takes the recommendation's name as well.
    EXPECT_THAT(GetPage(1), ElementsAre(0, 107, 1101)) << "the best ones that he has";
    EXPECT_EQ(world.pages.front().name, "Banyan");
    EXPECT_TRUE(stage.Sees("Banyan"));
    // Without this claimed mission some slots are locked again. The page must then warn of that,
    // once the client has asked anew.
    Peers::Missions::Find(stage.backEnd.Know<Peers::Missions>().beginner, 1)->isClaimed = false;
    stage.Run(11);  // for so long the client believes that it knows
    stage.Tap("useButton");
    EXPECT_TRUE(stage.Sees("Locked slots stay empty."));
}

TEST_F(RunePages, HaveTheirRunesInAnInventory) {
    stage.Open("yantra/runeinventory");
    EXPECT_TRUE(stage.Sees("Blue Sun"));
    // None of the six runes is yellow, so this filter shows the text for an empty list.
    stage.TapText("Yellow");
    EXPECT_TRUE(stage.Sees("You have no runes of this kind."));
    EXPECT_FALSE(stage.Sees("Blue Sun"));
    EXPECT_THAT(stage.Read("detail"), HasSubstr("Choose a rune"));
    stage.TapText("All");
    stage.TapText("Lvl. 7");
    EXPECT_THAT(stage.Read("detail"), AllOf(HasSubstr("Red rune"), HasSubstr("Attack damage")));
    stage.TapText("White runes");
    stage.TapText("White Tower");
    EXPECT_THAT(stage.Read("detail"), HasSubstr("Badly hurt, you get a shield, once a minute."));
}

}  // namespace
}  // namespace Menu::Runes

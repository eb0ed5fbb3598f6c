// Two runes that become a new one.
#include <gmock/gmock.h>

#include "foundation/MenuManager.h"
#include "peers/stage/Stage.h"
#include "peers/world/Missions.h"
#include "peers/world/Runes.h"

namespace Menu::Runes {
namespace {

using Peers::ItemType, Peers::CurrencyType, Peers::Money;
using testing::Contains;
using testing::HasSubstr;
using testing::Not;

// Every test starts with no runes and no ORI, so what it gives is all there is. The members are
// set up before the constructor's body runs, in the order of their declaration, which is why stage
// stands before purse.
struct Forging : testing::Test {
    Forging() {
        // Loops over a copy, because TakeRune changes the very list that is being read.
        for (const auto& [itemId, runeId] : std::vector(purse.GetRunes())) purse.TakeRune(itemId);
        purse.Take(Money(CurrencyType::ORI, purse.GetBalance(CurrencyType::ORI)));
    }
    void Give(std::initializer_list<int> runes) {
        for (const int rune : runes) purse.Give({ItemType::Yantra, rune, 1});
    }
    // Fills one slot the way a player does. The rune is found by its text, so the text has to fit
    // the one meant among those offered.
    void Choose(const char* slot, const char* rune) {
        stage.Tap(slot);
        stage.TapText(rune);
        stage.Tap("confirmButton");
    }
    // Keeps the order of the purse, which the tests rely on: a new rune stands at the end.
    std::vector<int> GetRunes() {
        std::vector<int> runes;
        for (const auto& [itemId, runeId] : purse.GetRunes()) runes.push_back(runeId);
        return runes;
    }
    Peers::Stage stage;
    Peers::Purse& purse = stage.backEnd.Know<Peers::Purse>();
};

TEST_F(Forging, MakesAStrongerRuneOfTwoOfAKind) {
    Give({101, 101, 103, 207, 1101});
    // One less than the price of 900. The single ORI given later makes it enough, and forging
    // leaves exactly 0.
    purse.Give(Money(CurrencyType::ORI, 899));
    stage.Open("yantra/forge");
    stage.Tap("runeButtonRight");
    EXPECT_FALSE(stage.Sees("Lvl. 7")) << "the right one is the weaker one";
    stage.Tap("exitButton");
    Choose("runeButtonLeft", "Lvl. 3");
    stage.Tap("runeButtonRight");
    EXPECT_FALSE(stage.Sees("Blue Sun")) << "of another kind";
    stage.TapText("Lvl. 1");
    stage.Back();  // takes what was chosen
    EXPECT_THAT(stage.Read("resultRuneText"), HasSubstr("Level 4 Red rune"));
    EXPECT_TRUE(stage.Sees("You don't have enough ORI."));

    purse.Give(Money(CurrencyType::ORI, 1));
    stage.Run(11);  // so long does a balance count
    // Puts the weaker rune on the left and then the stronger one back. The pair must still be
    // levels 1 and 3, as the remaining runes show below.
    Choose("runeButtonLeft", "Lvl. 1");
    Choose("runeButtonLeft", "Lvl. 3");
    stage.backEnd.Fail("POST api/account/Inventory/Rune/Forge", {.delay = 5, .times = 1});
    stage.Tap("workButton");
    stage.Run(1);
    stage.Back();
    EXPECT_FALSE(Foundation::MenuManager::IsOpen("yantra/forge")) << "nobody has to wait for the answer";
    stage.Run(6);
    EXPECT_TRUE(stage.Sees("Lvl.4 Red Sun"));
    stage.Tap("okButton");
    // One 101 and the 103 were used up and 104 was added; the second 101 is left.
    EXPECT_THAT(GetRunes(), testing::ElementsAre(101, 207, 1101, 104));
    EXPECT_EQ(purse.GetBalance(CurrencyType::ORI), 0);
    stage.Open("yantra/forge");
    EXPECT_FALSE(stage.Sees("Red Sun")) << "both places are free again";
}

TEST_F(Forging, LeavesWhatWasChosenMeanwhile) {
    Give({101, 207, 1101});
    purse.Give(Money(CurrencyType::ORI, 1000));
    stage.Open("yantra/merge");
    Choose("runeButtonLeft", "Red Sun");
    Choose("runeButtonRight", "Blue Sun");
    // The back end merges the runes but its answer is lost, so the client has to find out by
    // itself what became of them.
    stage.backEnd.Fail("POST api/account/Inventory/Rune/Merge", {.delay = 5, .isDropped = true, .times = 1});
    stage.Tap("workButton");
    stage.Run(1);
    stage.Back();
    stage.Open("yantra/merge");
    // Chosen while the first merge is still open. Its end clears the places of the runes it used,
    // and must not clear this one.
    Choose("runeButtonLeft", "Lvl. 7");
    stage.Run(5);
    stage.Tap("okButton");  // the new rune is there, though the answer was lost
    EXPECT_TRUE(stage.Sees("Lvl. 7"));
}

TEST_F(Forging, AsksBeforeItTakesARuneOffAPage) {
    Give({101, 1101});
    purse.Give(Money(CurrencyType::ORI, 1000));
    stage.backEnd.Know<Peers::Missions>().OpenEverything();
    // The first rune in the purse is the 101 given first, so the red rune lies on a page.
    stage.backEnd.Know<Peers::Runes>().pages.front().slots[1] = purse.GetRunes().front().itemId;
    stage.Open("yantra/merge");
    Choose("runeButtonLeft", "Red Sun");
    EXPECT_TRUE(stage.Sees("On one of your pages"));
    Choose("runeButtonRight", "Blue Sun");
    stage.Tap("workButton");
    EXPECT_TRUE(stage.Sees("will be gone from there"));
    // Empties the record of requests, so that the check below sees just what follows the tap on
    // Cancel.
    stage.TakeRequests();
    stage.TapText("Cancel");
    EXPECT_THAT(stage.TakeRequests(), Not(Contains(HasSubstr("POST"))));
}

TEST_F(Forging, WaitsUntilThePagesAreKnown) {
    Give({101, 1101});
    purse.Give(Money(CurrencyType::ORI, 1000));
    stage.backEnd.Fail("GET api/account/v2/Yantra", {.status = 500});
    stage.Open("yantra/merge");
    Choose("runeButtonLeft", "Red Sun");
    Choose("runeButtonRight", "Blue Sun");
    stage.Tap("workButton");
    stage.Run(3);
    // While the pages can't be read, nobody can tell whether a rune would be taken off one, so the
    // tap must not merge anything. Once they can be read, a second tap does.
    EXPECT_THAT(GetRunes(), testing::ElementsAre(101, 1101));
    stage.backEnd.Recover();
    stage.Tap("workButton");
    stage.Run(3);
    EXPECT_TRUE(stage.Sees("A new rune!"));
}

TEST_F(Forging, TakesACopyThatIsOnNoPage) {
    Give({101, 101, 1101});
    purse.Give(Money(CurrencyType::ORI, 1000));
    // The first of the two equal runes lies on a page and the second is free. Taking the free one
    // needs no question, so the new rune appears right after the tap.
    stage.backEnd.Know<Peers::Runes>().pages.front().slots[1] = purse.GetRunes().front().itemId;
    stage.Open("yantra/merge");
    stage.Tap("toggleAnimation");
    Choose("runeButtonLeft", "Red Sun");
    Choose("runeButtonRight", "Blue Sun");
    stage.Tap("workButton");
    EXPECT_TRUE(stage.Sees("A new rune!")) << "at once, without the show";
    EXPECT_THAT(GetRunes(), Contains(3201)) << "red and blue are yellow";
}

}  // namespace
}  // namespace Menu::Runes

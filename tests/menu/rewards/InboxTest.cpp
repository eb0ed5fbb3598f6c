/*
 * Checks the inbox from the list to the single letter: reading, claiming, deleting, paging and
 * loading. The tests put letters into the Letters of the simulated back end, open a list and
 * compare what the screen shows with what the back end still holds. Failures and delays are set
 * for single requests, to see what the lists say while nothing is known yet. The last test needs
 * no stage, as it calls the function that fills the places in a mail text directly.
 */
#include <gmock/gmock.h>

#include "client/session/Doubted.h"
#include "foundation/MenuManager.h"
#include "menu/rewards/mail/MailText.h"
#include "peers/stage/OpenScene.h"
#include "peers/stage/Stage.h"
#include "peers/world/Letters.h"
#include "services/schemas/DataServiceModel.pb.h"

namespace Menu::Rewards {
namespace {

using namespace Peers;
using Services::MailType;
using testing::IsEmpty;

// Starts without any letters, so that each test sees just those it sends. The reference is taken
// from stage and has to be declared after it.
struct Inbox : testing::Test {
    Stage stage;
    Letters& letters = stage.backEnd.Know<Letters>();
    Inbox() { letters.GetAll().clear(); }
    void Send(int count, const Letter& letter) {
        // The numbers count down: of 23 letters the first sent ends in " 23." and the last in "
        // 1.", which puts " 23." at the far end of a list that begins with the newest. The dot
        // keeps "Letter 1." from matching "Letter 11.".
        for (int i = 0; i < count; ++i) letters.Send(letter).subject += " " + std::to_string(count - i) + ".";
    }
};

TEST_F(Inbox, WhatIsInALetterCanBeClaimedOnce) {
    const Thing coins = Money(CurrencyType::ORI, 100);
    // The same 100 ORI twice; the reward has to show them as one entry of 200.
    letters.Send({.sender = "Rama <b>", .subject = "A gift", .body = "Take these.", .things = {coins, coins}});
    stage.Open("inbox/system");
    stage.TapText("A gift");
    EXPECT_TRUE(stage.Sees("Take these."));
    // A letter that still holds something offers no way to delete it; the button comes once its
    // things are claimed.
    EXPECT_EQ(stage.Find("deleteButton").size(), 0u);
    stage.Tap("claimButton");
    EXPECT_EQ(stage.Read("quantity"), "200");
    stage.Tap("okButton");
    EXPECT_THAT(stage.Find("claimButton"), IsEmpty());
    EXPECT_THAT(stage.Find("quantity"), IsEmpty());
    stage.Tap("deleteButton");
    EXPECT_TRUE(stage.Sees("No letters here."));
    EXPECT_THAT(letters.GetAll(), IsEmpty());
}

TEST_F(Inbox, AHeroInALetterIsShownAfterAMatchThatCameBetween) {
    letters.Send({.sender = "Rama",
                  .subject = "A gift",
                  .body = "",
                  .things = {{ItemType::Box, 1, 1}, {ItemType::Ksatriya, 6, 1}}});
    OpenScene("scene/menu");
    stage.Open("inbox/system");
    stage.TapText("A gift");
    stage.Tap("claimButton");
    // The scene changes while the rewards are still being shown. They have to outlive it, so that
    // after the box is confirmed back in the menu, the hero follows.
    OpenScene("scene/blindpick");
    OpenScene("scene/menu");
    stage.Tap("okButton");
    EXPECT_TRUE(stage.Sees("New hero!"));
}

TEST_F(Inbox, ListsGrowPageByPage) {
    Send(23, {.sender = "Rina", .subject = "Letter", .body = "", .type = MailType::Friend});
    stage.Open("inbox");
    EXPECT_EQ(Foundation::MenuManager::GetCurrentPath(), "inbox/friend");
    EXPECT_FALSE(stage.Sees("Letter 11."));
    // Each drag reaches the end of what is loaded, and the half second after it gives the next
    // page time to arrive.
    for (int i = 0; i < 8; ++i) {
        stage.Drag("scrollRect", {0, 700});
        stage.Run(0.5);
    }
    EXPECT_TRUE(stage.Sees("Letter 23."));
    // Makes the client read its lists again. The pages already loaded must stay, or the player
    // would be thrown back from the letter he had scrolled to.
    Client::SessionData::Doubted.Raise();
    stage.Run(1);
    EXPECT_TRUE(stage.Sees("Letter 23.")) << "also when they were read again";
    stage.Back();
    EXPECT_EQ(Foundation::MenuManager::GetCurrentPath(), "");
}

TEST_F(Inbox, AllOfAKindAreChangedAtOnce) {
    Send(2, {.sender = "Rina", .subject = "Hello", .body = "", .type = MailType::Friend});
    const Thing coins = Money(CurrencyType::ORI, 100);
    Send(1, {.sender = "Team", .subject = "Season", .body = "", .type = MailType::Update, .things = {coins}});
    stage.Open("inbox");
    // The letters from friends hold nothing, so there is nothing to claim at once, though the
    // update has coins.
    EXPECT_THAT(stage.Find("claimAllButton"), IsEmpty());
    stage.Tap("readAllButton");
    EXPECT_THAT(stage.Find("readAllButton"), IsEmpty());
    stage.Tap("deleteAllButton");
    stage.Tap("cancelButton");
    // Two from a friend and one update: cancelling deletes none of them.
    EXPECT_EQ(letters.GetAll().size(), 3u);
    stage.Tap("deleteAllButton");
    stage.Tap("confirmButton");
    EXPECT_TRUE(stage.Sees("No letters from friends."));
    stage.TapText("Updates");
    // Confirming removed the friends' letters and left the other kind alone.
    EXPECT_TRUE(stage.Sees("Season 1."));
    stage.Tap("deleteAllButton");
    EXPECT_TRUE(stage.Sees("haven't claimed would be lost: 1"));
}

TEST_F(Inbox, SubjectsThatCouldNotBeReadComeLater) {
    trivanta::services::data::model::MailData text;
    text.set_subject("A new season");
    stage.backEnd.Answer("GET api/data/MailTemplate/{}", text);
    // The failure holds for one request, so the first try gets status 500 and the next one gets
    // the text prepared above.
    stage.backEnd.Fail("GET api/data/MailTemplate/{}", {.status = 500, .times = 1});
    constexpr int OfTheBackEnd = 999;
    // The letter has no subject of its own, just the number of a text that the client must fetch.
    letters.Send({.type = MailType::Friend, .text = OfTheBackEnd});
    stage.Open("inbox");
    EXPECT_TRUE(stage.Sees("This letter can't be shown"));
    stage.Run(8);
    EXPECT_TRUE(stage.Sees("A new season"));
}

TEST_F(Inbox, NothingIsListedOrDeletedBeforeItHasBeenRead) {
    Send(1, {.sender = "Rina", .subject = "Hello", .body = "", .type = MailType::Friend});
    stage.backEnd.Fail("POST api/inbox/Newest/Fetch", {.status = 500});
    stage.Open("inbox");
    for (const char* button : {"deleteAllButton", "claimAllButton", "readAllButton"}) {
        EXPECT_THAT(stage.Find(button), IsEmpty()) << button;
    }
    EXPECT_TRUE(stage.Sees("couldn't be loaded"));
    stage.backEnd.Recover();
    stage.Run(4);  // the client asks again
    stage.Drag("scrollRect", {0, -700});
    EXPECT_TRUE(stage.Sees("Hello"));

    stage.Run(11);  // the client forgets its answers
    // With the old answers forgotten and the new one 5 seconds away, the list is unknown: it may
    // show neither the other tab's letter nor say that it is empty, and it offers no deleting.
    stage.backEnd.Fail("POST api/inbox/Newest/Fetch", {.delay = 5});
    stage.TapText("Updates");
    EXPECT_FALSE(stage.Sees("Hello"));
    EXPECT_FALSE(stage.Sees("No letters here."));
    EXPECT_THAT(stage.Find("deleteAllButton"), IsEmpty());
    stage.Run(5);
    EXPECT_TRUE(stage.Sees("No letters here."));
}

TEST(MailText, PlacesAreFilledInOrder) {
    EXPECT_EQ(FillMailPlaces("{a} beats {b}!", "Rina#Sita"), "Rina beats Sita!");
    // One value for two places: the second becomes "__" and doesn't stay as a bare "{b}".
    EXPECT_EQ(FillMailPlaces("{a} beats {b}!", "Rina"), "Rina beats __!");
    // A value that looks like a place is put in as it is and not filled again, and a brace without
    // its end stays as text.
    EXPECT_EQ(FillMailPlaces("{a} and {open", "{b}"), "{b} and {open");
}

}  // namespace
}  // namespace Menu::Rewards

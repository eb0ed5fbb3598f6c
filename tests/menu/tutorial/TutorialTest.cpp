// The tutorial: what begins when, what the back end hears, and that nobody is left without a way on.
#include <gmock/gmock.h>

#include "client/ids/TutorialState.h"
#include "client/session/Cell.h"
#include "client/session/Tutorial.h"
#include "engine/scene/Scene.h"
#include "foundation/MenuManager.h"
#include "peers/stage/OpenScene.h"
#include "peers/stage/Stage.h"
#include "peers/world/Days.h"
#include "peers/world/Me.h"
#include "peers/world/Missions.h"
#include "peers/world/Party.h"
#include "peers/world/Purse.h"
#include "peers/world/Rooms.h"

namespace Menu::Tutorial {
namespace {

using enum Client::TutorialState;
using Foundation::MenuManager;
using Peers::ItemType;

// GoogleTest builds a new fixture for each test, so the back end's records start afresh there,
// while the cases looped over inside one test share them. Progress is checked in me.tutorial,
// which is what the back end has heard and not what the client believes.
struct TutorialTest : testing::Test {
    // Progress has to be set before the scene opens, because the client asks the back end for it
    // on the way into the menu. The three seconds leave time for the answer and for the first step
    // to appear.
    void Open(int done) {
        me.tutorial = done;
        Peers::OpenScene("scene/menu");
        stage.Run(3);
    }
    bool Sees(const char* field) { return !stage.Find(field).empty(); }
    /// Does the client look for invitations? It shows one that comes then.
    bool IsSearching() {
        // An invitation from a stranger is the probe: a client that isn't looking never shows it.
        // Each call lets about four seconds pass on the stage, which matters to a test that counts
        // on a delay.
        stage.backEnd.Know<Peers::Rooms>().Invite(stage.backEnd.Know<Peers::People>().PickStrangers(1, 1).front()->id);
        stage.Run(3);
        const bool isTold = Sees("declineButton");
        if (isTold) stage.Tap("declineButton");
        // Taken back even if it was never shown, or a client that begins to look later would still
        // find it and put it over the next step.
        stage.backEnd.Know<Peers::Rooms>().invitation = {};
        stage.Run(1);
        return isTold;
    }
    // Each state is a single bit, so one less sets all the bits below it: a flag of 16 gives 15.
    // This is the order of the values, not of the steps: Shop comes before Yantra in play but
    // isn't contained in AllBefore(Yantra), so tests add it by hand.
    static constexpr int AllBefore(Client::TutorialState state) { return int(state) - 1; }

    // Declared before the two references, which are initialised from its back end and point into
    // it.
    Peers::Stage stage;
    Peers::Me& me = stage.backEnd.Know<Peers::Me>();
    Peers::Purse& purse = stage.backEnd.Know<Peers::Purse>();
};

// Each case reopens the menu with other flags and looks for a button that only the expected step
// shows. With Yantra done but Shop missing, the shop step still comes first, so a gap is filled
// rather than skipped.
TEST_F(TutorialTest, BeginsWithTheFirstThatIsMissing) {
    const int untilShop = int(Basic | BasicReward | Battle | BattleReward);
    const struct {
        int done;
        const char* seen;
    } cases[] = {{0, "expertiseSubmitButton"},
                 {int(Basic), "shareFacebookButton"},  // a new hero
                 {int(Basic | BasicReward), "startButton"},
                 {untilShop, "finishButton"},  // he can't afford the hero
                 {untilShop | int(Yantra), "finishButton"},
                 {untilShop | int(Shop), "yantraButton"},
                 {untilShop | int(Shop | Yantra), "missionButton"}};
    for (const auto& [done, seen] : cases) {
        Open(done);
        EXPECT_TRUE(Sees(seen)) << done;
        stage.Clear();  // a hero that he hasn't seen would come again
    }
}

// The scene is left while the window with the new hero is open and nobody has closed it. On the
// return the window has to come first again, and the battle step may only begin once it is closed.
TEST_F(TutorialTest, WaitsForAHeroThatIsShownAgain) {
    Open(int(Basic));
    ASSERT_TRUE(stage.Sees("New hero!"));
    Peers::OpenScene("scene/login");
    stage.Run(0.2);
    Open(me.tutorial);
    EXPECT_TRUE(stage.Sees("New hero!"));
    EXPECT_FALSE(Sees("startButton"));
    stage.Tap("closeButton");
    stage.Run(1);
    EXPECT_TRUE(Sees("startButton")) << "the next step";
}

TEST_F(TutorialTest, LeavesThoseAloneWhoHaveFinishedIt) {
    // 1023 has the ten lowest bits set and 2047 one more, so a flag beyond those ten doesn't start
    // anything again.
    for (const int done : {1023, 2047}) {
        Open(done);
        EXPECT_FALSE(stage.Sees("Welcome!")) << done;
        EXPECT_TRUE(Sees("nextMode"));
    }
    // With the progress unknown, a player at 0 must not be taken for a beginner: he may have
    // finished long ago.
    stage.backEnd.Fail("GET api/account/Tutorial", {.status = 500});
    Open(0);
    EXPECT_FALSE(stage.Sees("Welcome!")) << "nobody knows how far he is";
}

TEST_F(TutorialTest, LetsWhoKnowsSuchGamesSkip) {
    Open(0);
    stage.TapText("I know them well");
    stage.Tap("expertiseSubmitButton");
    stage.Tap("yesSkipButton");
    stage.Run(1);
    // Skipping reports the battle along with the basics, so three flags are set while the reward's
    // window is still open. Closing it leads straight to the second reward.
    EXPECT_EQ(me.tutorial, int(Basic | Battle | BasicReward));
    stage.Tap("closeButton");
    stage.Run(1);
    EXPECT_EQ(me.tutorial, int(Basic | Battle | BasicReward | BattleReward)) << "no training battle between them";
}

TEST_F(TutorialTest, SellsAHero) {
    // Exactly the price of the hero, as the balance of 0 after the purchase shows. With less, the
    // step would offer finishButton at once instead of leading to the shop.
    purse.Give({ItemType::Currency, int(Peers::CurrencyType::ORI), 5800});
    Open(AllBefore(Yantra));
    for (const char* button : {"shopButton", "subMenuButton", "ksatriyaTabButton", "nishaButton", "buyButton"}) {
        stage.Tap(button);
        stage.Run(2);
    }
    EXPECT_TRUE(purse.Has(ItemType::Ksatriya, 6));
    EXPECT_EQ(purse.GetBalance(Peers::CurrencyType::ORI), 0);
    stage.Tap("closeButton");  // of the new hero
    stage.Run(1);
    stage.Tap("finishButton");
    stage.Run(1);
    // Owning the hero doesn't end the step. Shop is reported after the hero's window is closed and
    // finishButton is tapped.
    EXPECT_EQ(me.tutorial, AllBefore(Yantra) | int(Shop));
}

// Four ways in which a purchase can go wrong, each seen from both sides: isBought is what the back
// end did, isDone whether the step was reported. They differ for silence, where the hero is bought
// but the client never hears of it.
TEST_F(TutorialTest, HoldsWhoBuysOnlyAsLongAsItLeadsHim) {
    using Failure = Peers::BackEnd::Failure;
    const struct {
        const char* what;
        Failure purchase;
        bool isBought, isDone;
    } cases[] = {{"a late answer", {.delay = 4}, true, true},
                 {"a lost answer", {.isDropped = true, .times = 1}, true, true},
                 {"a refusal", {.status = 500}, false, false},
                 {"silence", {.delay = 1e6}, true, false}};
    for (const auto& [what, purchase, isBought, isDone] : cases) {
        SCOPED_TRACE(what);
        // The cases share one purse, so the hero that an earlier case bought is taken back, and
        // the client's stored answers are dropped with him. Otherwise the next case would begin
        // with a player who owns him already.
        purse.Take({ItemType::Ksatriya, 6, 1});
        Client::SessionData::CellBase::ForgetAll();
        purse.Give({ItemType::Currency, int(Peers::CurrencyType::ORI), 8800});
        Open(AllBefore(Yantra));
        for (const char* button : {"shopButton", "subMenuButton", "ksatriyaTabButton", "nishaButton"}) {
            stage.Tap(button);
            stage.Run(2);
        }
        // Set only now, so that the way to the hero's page works and the purchase alone is
        // disturbed.
        stage.backEnd.Fail("POST api/shop/Buy", purchase);
        stage.Tap("buyButton");
        stage.Back();  // while it is under way
        EXPECT_TRUE(MenuManager::IsOpen("generalshop/ksatriya"));
        // Plays a persistent user for up to 30 rounds of a second: he goes back, then taps
        // whichever of the buttons he sees. The loop ends early once the step is reported; the
        // refusal and the silence use up all the rounds.
        for (int i = 0; i < 30 && me.tutorial == AllBefore(Yantra); ++i) {
            stage.Back();  // closes errors, and "New hero!"
            stage.Run(1);
            for (const char* button : {"finishButton", "ksatriyaTabButton", "nishaButton", "buyButton"}) {
                if (Sees(button)) stage.Tap(button);
            }
        }
        stage.backEnd.Recover();
        EXPECT_EQ(purse.Has(ItemType::Ksatriya, 6), isBought);
        EXPECT_EQ(me.tutorial == (AllBefore(Yantra) | int(Shop)), isDone);
        while (!MenuManager::GetCurrentPath().empty()) stage.Back();
        // Whatever became of the purchase, he must end up free, with invitations reaching him, or
        // in the next step. Neither would mean that he is stuck.
        EXPECT_TRUE(IsSearching() || Sees("yantraButton"));
    }
}

// Only a player who can't afford the hero is offered finishButton at the start. A failed request
// for the balance must not count as an empty purse, or the step would be given away for nothing.
TEST_F(TutorialTest, SkipsNothingBecauseThePurseIsUnknown) {
    stage.backEnd.Fail("GET api/account/Currency", {.status = 500});
    Open(AllBefore(Yantra));
    EXPECT_FALSE(Sees("finishButton"));
    EXPECT_EQ(me.tutorial, AllBefore(Yantra));
}

TEST_F(TutorialTest, GoesOnAfterALostConnection) {
    purse.Give({ItemType::Currency, int(Peers::CurrencyType::ORI), 5800});
    Open(AllBefore(Yantra));
    stage.Tap("shopButton");
    stage.Tap("subMenuButton");
    stage.Run(61);  // what the shop sells has to be asked for anew
    stage.backEnd.Fail("", {.isDropped = true});
    stage.Tap("ksatriyaTabButton");
    stage.Run(20);
    stage.backEnd.Recover();
    for (int i = 0; i < 3 && Sees("okButton"); ++i) stage.Tap("okButton");  // an error can be read and closed
    if (Sees("ksatriyaTabButton")) stage.Tap("ksatriyaTabButton");
    stage.Run(3);
    // No expectation follows: reaching the hero's button after the connection is back is what the
    // test is about.
    stage.Tap("nishaButton");
}

TEST_F(TutorialTest, ReportsAgainWhatTheBackEndHasNotHeard) {
    Open(AllBefore(Yantra));
    // Fails one report only, so the one that okButton sends after the error gets through and the
    // next step can begin.
    stage.backEnd.Fail("POST api/account/Tutorial", {.status = 500, .times = 1});
    stage.Tap("finishButton");
    stage.Run(1);
    EXPECT_EQ(me.tutorial, AllBefore(Yantra));
    stage.Tap("okButton");
    stage.Run(1);
    EXPECT_EQ(me.tutorial, AllBefore(Yantra) | int(Shop));
    EXPECT_TRUE(stage.Sees("Open your rune pages"));
}

// The failed report leaves the back end without Battle, yet the client has to remember that it was
// fought. On the next visit it goes on from there, and the back end ends up with Battle and
// BattleReward both.
TEST_F(TutorialTest, SendsNobodyIntoTheSameBattleBecauseItsReportWasLost) {
    me.tutorial = int(Basic | BasicReward);
    stage.backEnd.Fail("POST api/account/Tutorial", {.status = 500, .times = 1});
    Engine::Forget(Client::SessionData::UpdateTutorial(Battle, false));  // as the battle does at its end
    stage.Run(1);
    Open(me.tutorial);
    EXPECT_FALSE(Sees("startButton"));
    EXPECT_EQ(me.tutorial, AllBefore(Yantra));
}

TEST_F(TutorialTest, BeginsNothingAwayFromHome) {
    Open(AllBefore(Yantra));
    stage.backEnd.Fail("POST api/account/Tutorial", {.status = 500, .times = 1});
    stage.Tap("finishButton");
    stage.Run(1);
    // The first report failed, so okButton sends it again, and this time the answer takes two
    // seconds. That is long enough to walk to the heroes' page before it comes: the progress
    // counts there, but the next step waits until he is back.
    stage.backEnd.Fail("POST api/account/Tutorial", {.delay = 2});
    stage.Tap("okButton");
    stage.TapText("Heroes");
    stage.Run(4);
    EXPECT_EQ(me.tutorial, AllBefore(Yantra) | int(Shop));
    EXPECT_FALSE(Sees("yantraButton"));
    EXPECT_TRUE(IsSearching());
    stage.Back();
    stage.Run(1);
    EXPECT_TRUE(Sees("yantraButton"));
}

// Doesn't use Open, since its three seconds would let the late answer arrive and the welcome
// begin. Here the player leaves after 1.5 seconds, and on his return the welcome has to come
// alone, without the daily login that hasCome = false calls for.
TEST_F(TutorialTest, WelcomesWhoComesHomeLateWithNothingBesides) {
    stage.backEnd.Know<Peers::Days>().hasCome = false;
    stage.backEnd.Fail("GET api/account/Tutorial", {.delay = 1});
    me.tutorial = 0;
    Peers::OpenScene("scene/menu");
    stage.Run(1.5);
    MenuManager::Show("ksatriya");
    stage.Run(3);
    stage.Back();
    stage.Run(5);
    EXPECT_TRUE(Sees("expertiseSubmitButton"));
    EXPECT_EQ(MenuManager::GetCurrentPath(), "");
}

// Three requests in turn are left without an answer for a minute, and each time the player has to
// be able to move on long before that. Recover comes between them so that one silence doesn't
// reach into the next part.
TEST_F(TutorialTest, KeepsNobodyForASilentBackEnd) {
    const Peers::BackEnd::Failure silent{.delay = 60};
    Open(AllBefore(Yantra));
    stage.backEnd.Fail("POST api/account/Tutorial", silent);
    stage.Tap("finishButton");
    stage.Run(6);
    EXPECT_TRUE(IsSearching()) << "while a step is reported";
    MenuManager::Show("ksatriya");
    stage.Run(1);
    stage.Back();
    EXPECT_EQ(MenuManager::GetCurrentPath(), "");
    stage.backEnd.Recover();

    stage.Run(11);  // the client forgets the balances
    stage.backEnd.Fail("GET api/account/Currency", silent);
    Open(AllBefore(Yantra));
    stage.TapText("Heroes");
    EXPECT_EQ(MenuManager::GetCurrentPath(), "ksatriya") << "while a step finds out how it begins";
    stage.backEnd.Recover();

    stage.backEnd.Fail("POST api/room/Tutorial", silent);
    Open(int(Basic | BasicReward));
    stage.Tap("startButton");
    // Far less than the 60 seconds of the answer, so the client can only have learned of the match
    // in another way than from this request.
    stage.Run(23);
    EXPECT_EQ(Engine::Scenes::GetActive().GetPath(), "scene/blindpick") << "the match was made, and is found";
}

TEST_F(TutorialTest, TriesAgainToBeginTheTrainingBattle) {
    stage.backEnd.Fail("POST api/room/Tutorial", {.status = 500, .times = 1});
    Open(int(Basic | BasicReward));
    stage.Tap("startButton");
    stage.Run(1);
    // The refusal left no room behind, so a second tap on startButton begins one battle and not
    // two.
    EXPECT_EQ(stage.backEnd.Know<Peers::Rooms>().FindRoomOf(Peers::People::MyId), nullptr);
    stage.Run(3);
    stage.Tap("startButton");
    stage.Run(3);
    EXPECT_EQ(Engine::Scenes::GetActive().GetPath(), "scene/blindpick");
}

TEST_F(TutorialTest, FindsTheTrainingBattleWhoseAnswerWasLost) {
    Open(int(Basic | BasicReward));
    auto& rooms = stage.backEnd.Know<Peers::Rooms>();
    // The room is made after the menu has opened. Had it been there before, the client would have
    // led him into it at once and startButton would never appear, as the next test shows.
    Peers::Rooms::Sit(rooms.Open({.name = "Made"}), Peers::People::MyId);
    stage.backEnd.Fail("POST api/room/Tutorial", {.status = 500});
    stage.Tap("startButton");
    stage.Run(3);
    EXPECT_EQ(MenuManager::GetCurrentPath(), "room");
}

TEST_F(TutorialTest, LeavesAPlayerInAMatchToIt) {
    auto& rooms = stage.backEnd.Know<Peers::Rooms>();
    Peers::Rooms::Sit(rooms.Open({.name = "Earlier"}), Peers::People::MyId);
    Open(int(Basic | BasicReward));
    EXPECT_FALSE(stage.Sees("Time for your first battle"));
    EXPECT_EQ(MenuManager::GetCurrentPath(), "room");
}

// The same progress shows finishButton to a player who is alone; being in a party is enough to
// hold the step back.
TEST_F(TutorialTest, LeadsNobodyAwayFromHisParty) {
    stage.backEnd.Know<Peers::Party>().Create(1, Peers::Stage::UserId);
    Open(AllBefore(Yantra));
    EXPECT_FALSE(Sees("finishButton"));
}

TEST_F(TutorialTest, HidesNoMatchThatWasFound) {
    Open(AllBefore(Mission));
    ASSERT_TRUE(Sees("missionButton"));
    auto& party = stage.backEnd.Know<Peers::Party>();
    // With no time needed to find a match, it comes while the mission step is on the screen. The
    // tap on readyButton needs the match's window to be within reach above that step.
    party.timeToFind = 0;
    party.Create(1, Peers::Stage::UserId);
    party.Queue();
    stage.Run(4);
    stage.Tap("readyButton");
}

TEST_F(TutorialTest, WaitsForTheGuildsToOpen) {
    stage.backEnd.Know<Peers::Days>().hasCome = false;
    stage.backEnd.Know<Peers::Missions>().firstDay -= 1;
    Open(AllBefore(Guild));
    EXPECT_FALSE(stage.Sees("ready for a guild"));
    EXPECT_TRUE(IsSearching());
    EXPECT_EQ(MenuManager::GetCurrentPath(), "dailylogin") << "the day begins as for everybody";
    stage.Back();
    auto& milestones = stage.backEnd.Know<Peers::Missions>().beginner;
    // Claiming every beginner's mission is what lets the guild step begin. The client notices it
    // on the way home, after its earlier answers have expired, hence the wait and the detour
    // through another page below.
    for (Peers::Mission& each : milestones) each.isClaimed = true;
    stage.Run(11);  // the client forgets its answers
    MenuManager::Show("ksatriya");
    stage.Run(1);
    stage.Back();
    stage.Run(1);
    EXPECT_TRUE(stage.Sees("ready for a guild"));
    EXPECT_FALSE(IsSearching());
    for (const char* button : {"guildButton", "readMascotInstructionButton", "highlightCreateContentButton",
                               "highlightSearchContentButton", "highlightInvitationContentButton", "finishedButton"}) {
        stage.Tap(button);
        stage.Run(1);
    }
    stage.Tap("backButton");
    stage.Run(1);
    EXPECT_TRUE(stage.Sees("4000"));
    stage.Tap("okButton");
    stage.Run(1);
    EXPECT_EQ(me.tutorial, 1023);
    EXPECT_TRUE(IsSearching());
}

TEST_F(TutorialTest, CanBeSeenAgain) {
    me.tutorial = AllBefore(Yantra);
    stage.Open("settings/tutorial");
    EXPECT_TRUE(stage.Sees("Basic tutorial"));
    // The second of the buttons with this name. It asks before it starts, and cancelling must
    // leave the slides closed.
    stage.Tap("goButton", 1);
    stage.Tap("cancelButton");
    EXPECT_FALSE(stage.Sees("What runes do"));
    stage.Tap("goButton", 1);
    stage.Tap("confirmButton");
    for (int slide = 0; slide < 8; ++slide) stage.Tap("slideNextButton");
    EXPECT_TRUE(stage.Sees("Yellow + Blue = Red"));
    stage.Tap("closeButton");
    stage.Run(1);
    // Watching the slides from the settings counts as the step itself: Yantra is reported although
    // the player hadn't reached it in the menu.
    EXPECT_EQ(me.tutorial, AllBefore(Yantra) | int(Yantra));
}

}  // namespace
}  // namespace Menu::Tutorial

// What members of a guild do together: missions, the blessing, and its game.
#include <gtest/gtest.h>

#include "engine/core/DateTime.h"
#include "foundation/MenuManager.h"
#include "peers/stage/OpenScene.h"
#include "peers/stage/Stage.h"
#include "peers/world/Answers.h"
#include "peers/world/GuildHall.h"
#include "peers/world/Keeper.h"
#include "peers/world/Letters.h"
#include "peers/world/Party.h"
#include "peers/world/People.h"
#include "services/schemas/GuildServiceModel.pb.h"

namespace Menu::Guilds {
namespace {

using Client::ItemType;
using Peers::GuildHall, Peers::Missions, Peers::Money, Peers::People;
using Services::CurrencyType, Services::MemberRank;

// Tests set up the guild, its missions and the purse directly on the server's side, then call
// Open, which makes the player a member and goes to a tab. After that they act through the stage
// and compare what it shows with what the server holds. What the client should see at once must be
// set before Open.
struct GuildDeedsTest : testing::Test {
    void Open(const char* tab, MemberRank rank = MemberRank::Member) {
        // The first member steps down when the player becomes master, so that the two don't hold
        // the rank together.
        if (rank == MemberRank::GuildMaster) guild.members.front().rank = MemberRank::Officer;
        hall.Join(guild, People::MyId, rank);
        // Possible only after Join, which puts him on the list. A newcomer can't donate for seven
        // days, so he is made a member of a week's standing.
        guild.Find(People::MyId)->since -= 7 * Engine::TimeSpan::TicksPerDay;
        stage.Open("guild");
        stage.Run(2);
        stage.TapText(tab);
        stage.Run(1);
    }
    int GetORI() { return purse.GetBalance(CurrencyType::ORI); }

    // The stage must stay the first member: the references below are taken from its back end, and
    // members are initialized in the order they are declared.
    Peers::Stage stage;
    GuildHall& hall = stage.backEnd.Know<GuildHall>();
    Peers::Guild& guild = hall.guilds.front();
    Peers::Purse& purse = stage.backEnd.Know<Peers::Purse>();
};

// ---- Missions ----

TEST_F(GuildDeedsTest, MissionsAreClaimedOneByOneThenAllAndAtLastTheBonus) {
    // Enough for the first mission, which pays 300. The rest follows with the second Advance.
    Missions::Advance(hall.missions, 3);
    Open("Missions");
    const int before = GetORI();
    stage.Tap("claimButton");
    stage.Tap("okButton");
    EXPECT_EQ(GetORI(), before + 300);
    EXPECT_TRUE(stage.Sees("Claimed"));

    Missions::Advance(hall.missions, 10);
    // The missions moved on while the page was open. The client gets some time, and the tab is
    // left and entered again, before the new state is expected.
    stage.Run(11);
    stage.TapText("Members");
    stage.TapText("Missions");
    stage.Run(1);
    stage.Tap("claimAllButton");
    stage.Tap("okButton");
    stage.Run(1);
    // The whole sum is 2 * 1800 = 3600, with the 300 from the first claim in it. Were that mission
    // paid again by the claim of all, it would be 3900.
    EXPECT_EQ(GetORI(), before + 2 * (300 + 600 + 900));
    stage.Tap("rewardButton");
    stage.Tap("okButton");
    EXPECT_EQ(purse.Count(ItemType::Box, 2), 1);
    EXPECT_TRUE(stage.Find("rewardButton").empty());
}

// Several missions are ready, but the server takes one claim and refuses the next. The player must
// still be told of the 300 he got, and the claiming must stop at the first failure, which is why
// exactly one error is expected.
TEST_F(GuildDeedsTest, WhatWasClaimedBeforeAFailureIsShown) {
    Missions::Advance(hall.missions, 10);
    // guild.id + 1 is merely an id that differs from this guild's, so the mission counts as
    // claimed elsewhere.
    hall.claimedIn[hall.missions.front().id] = guild.id + 1;
    hall.missions.front().isClaimed = true;
    Open("Missions");
    EXPECT_TRUE(stage.Sees("Claimed in another guild"));
    const int before = GetORI();
    // This handler answers in place of the usual one, so it has to pay the 300 itself. The count
    // lives in the lambda and goes on from request to request: the first gets Done, later ones get
    // 500.
    stage.backEnd.Answer("POST api/Guild/Mission", [&, asked = 0](const Peers::BackEnd::Request&) mutable {
        using Result = trivanta::services::guild::model::UpdateGuildResult;
        if (++asked > 1) return Peers::BackEnd::Reply(500);
        purse.Give(Money(CurrencyType::ORI, 300));
        return Peers::BackEnd::Reply(Peers::Code<Result>(Peers::Done));
    });
    stage.Tap("claimAllButton");
    stage.Run(1);
    EXPECT_EQ(stage.TakeErrors().size(), 1u) << "the others aren't tried";
    EXPECT_TRUE(stage.Sees("Congratulations"));
    EXPECT_EQ(GetORI(), before + 300);
}

TEST_F(GuildDeedsTest, NothingIsClaimedThatIsntKnown) {
    Missions::Advance(hall.missions, 10);
    // Without a number of times the failure lasts for the whole test, so the list isn't known at
    // any moment.
    stage.backEnd.Fail("GET api/Guild/Mission", {.status = 500});
    Open("Missions");
    stage.TakeErrors();
    for (const char* button : {"claimButton", "rewardButton"}) EXPECT_TRUE(stage.Find(button).empty()) << button;
    // The countdown would have to come from the same answer, so it mustn't be made up either.
    EXPECT_FALSE(stage.Sees("New missions in"));
}

// ---- The blessing ----

TEST_F(GuildDeedsTest, DonationsRaiseTheBlessing) {
    // Raising the blessing from 2 to 3 costs 400. The treasury has one less, and the player gets
    // Citrine of his own to make up for it.
    guild.treasury = {{CurrencyType::Citrine, 399}};
    purse.Give(Money(CurrencyType::Citrine, 5));
    Open("Blessing", MemberRank::GuildMaster);
    EXPECT_TRUE(stage.Sees("Lv. 2"));
    EXPECT_THROW(stage.Tap("levelUpButton"), Engine::Untouchable) << "one is lacking";
    stage.TapText("Guild");
    stage.Run(1);
    stage.Tap("donationButton");
    // Nothing was added in the dialog, so it gives a single Citrine: 399 + 1 = 400.
    stage.Tap("donateButton");
    stage.Run(3);
    EXPECT_EQ(guild.treasury[CurrencyType::Citrine], 400);
    stage.TapText("Blessing");
    stage.Run(1);
    stage.Tap("levelUpButton");
    // The treasury was filled with Citrine alone, so this way of paying is closed although the
    // other one is open.
    EXPECT_THROW(stage.Tap("oriButton"), Engine::Untouchable) << "there is no ORI";
    stage.Tap("citrineButton");
    stage.Run(1);
    EXPECT_EQ(guild.blessing, 3);
    EXPECT_TRUE(stage.Sees("Lv. 3"));
    EXPECT_TRUE(stage.Sees("+15% guild EXP"));
    EXPECT_EQ(guild.treasury[CurrencyType::Citrine], 0);
}

TEST_F(GuildDeedsTest, TheHighestBlessingCantBeRaised) {
    guild.blessing = GuildHall::HighestBlessing;
    Open("Blessing", MemberRank::GuildMaster);
    EXPECT_TRUE(stage.Sees("can't be any greater"));
    EXPECT_TRUE(stage.Find("levelUpButton").empty());
}

// ---- Its game ----

struct BlessingGameTest : GuildDeedsTest {
    // Both in seconds. Tests run Game after their catches to get past the end of the round, so it
    // must not be shorter than what may be left by then.
    static constexpr double Countdown = 5, Game = 62;
    void Play() {
        Open("Blessing");
        stage.Tap("playButton");
        // Half a second more than the countdown, so that the game is surely running when Play
        // returns.
        stage.Run(Countdown + 0.5);
    }
    /// The rod swings from the middle to the right and back. A coin lies 15 degrees to the right.
    void CatchCoin() {
        // One call takes 0.1 + 2.5 = 2.6 seconds, so twenty of them take 52. These pauses decide
        // where the rod is at the next tap; with others, different things would be caught.
        stage.Run(0.1);
        stage.Tap("fetchButton");
        stage.Run(2.5);
    }
};

TEST_F(BlessingGameTest, GivesWhatWasCaughtOnceADay) {
    Play();
    const int before = GetORI();
    for (int i = 0; i < 20; ++i) CatchCoin();
    // Not each tap has to catch something, so the test asks for more than nothing and not for
    // twenty.
    const std::size_t caught = hall.game.caught.size();
    EXPECT_GT(caught, 0u);
    stage.Run(Game);
    EXPECT_TRUE(stage.Sees("Congratulations"));
    EXPECT_GT(GetORI(), before);
    stage.Tap("okButton");
    stage.Run(1);
    EXPECT_TRUE(stage.Sees("Play again in"));
    EXPECT_THROW(stage.Tap("playButton"), Engine::Untouchable);
}

// Nothing is paid out on the screen here: the game is cut off in the middle, and the server has to
// send the prizes by letter and end the game by itself.
TEST_F(BlessingGameTest, WhatWasCaughtComesByLetterWhenTheProgramEnds) {
    Play();
    for (int i = 0; i < 20; ++i) CatchCoin();
    // Writes the state of the server and reads it back. Without that the checks below would mean
    // nothing, hence ASSERT.
    ASSERT_TRUE(Peers::Keeper::Read(stage.backEnd, Peers::Keeper::Write(stage.backEnd)));  // as with the next start
    stage.Run(0.1);
    EXPECT_FALSE(stage.backEnd.Know<Peers::Letters>().GetAll().front().things.empty());
    EXPECT_FALSE(hall.game.isRunning);
}

TEST_F(BlessingGameTest, LostClaimsAreTriedAgain) {
    Play();
    // A dropped request does reach the server, but its answer doesn't come back. The client can't
    // tell whether a catch was counted and has to send it again.
    stage.backEnd.Fail("PUT api/Guild/Blessing/Game/{}", {.isDropped = true});
    for (int i = 0; i < 20; ++i) CatchCoin();
    // Read after the catches and still right: prizes are paid together at the end, not as they are
    // caught.
    const int before = GetORI();
    stage.Run(Game);
    EXPECT_TRUE(stage.Sees("haven't arrived yet"));
    // The first OK tries again while the connection is still gone and must lead back to the same
    // message. The second one, after Recover, succeeds.
    stage.Tap("okButton");
    stage.Run(1);
    EXPECT_TRUE(stage.Sees("haven't arrived yet")) << "still no connection";
    stage.backEnd.Recover();
    stage.Tap("okButton");
    stage.Run(2);
    EXPECT_TRUE(stage.Sees("Congratulations"));
    int won = 0;  // each prize once, though it was asked for again and again
    // The entries of caught are places in prizes. Those that aren't ORI count as 0, as they don't
    // change this balance.
    for (const int place : hall.game.caught) {
        const auto& prize = hall.game.prizes.at(std::size_t(place)).second;
        const bool isORI = prize.itemType == ItemType::Currency && prize.itemId == int(CurrencyType::ORI);
        won += isORI ? prize.qty : 0;
    }
    EXPECT_EQ(GetORI(), before + won);
}

// After 1 of the 2 seconds the game has been asked for but not granted. Back and the tabs must do
// nothing then, or the day's game would be spent with nobody playing it.
TEST_F(BlessingGameTest, BackDoesntLoseItWhileItBegins) {
    Open("Blessing");
    stage.backEnd.Fail("POST api/Guild/Blessing/Game/{}", {.delay = 2});
    stage.Tap("playButton");
    stage.Run(1);
    stage.Back();
    EXPECT_THROW(stage.TapText("Members"), Engine::Untouchable);
    // The second left of the delay, then the countdown, then one more to be past it.
    stage.Run(1 + Countdown + 1);
    EXPECT_FALSE(stage.Find("fetchButton").empty());
}

// The server has begun the game, but the client doesn't know. Asking again must lead into that
// game and not be refused because today's is already used.
TEST_F(BlessingGameTest, ALostAnswerDoesntCostTheDaysGame) {
    Open("Blessing");
    stage.backEnd.Fail("POST api/Guild/Blessing/Game/{}", {.isDropped = true, .times = 1});
    stage.Tap("playButton");
    stage.Run(Countdown + 1);
    EXPECT_FALSE(stage.Find("fetchButton").empty());
}

// The server has paid and its answer is lost. Asked once more, it must name the prizes again
// without paying for them twice, so the balance is read between the two requests.
TEST_F(BlessingGameTest, ALostAnswerHidesNoPrizes) {
    Play();
    stage.backEnd.Fail("POST api/Guild/Blessing/Game/Reward", {.isDropped = true, .times = 1});
    for (int i = 0; i < 20; ++i) CatchCoin();
    stage.Run(Game);
    EXPECT_TRUE(stage.Sees("haven't arrived yet"));
    const int before = GetORI();
    stage.Tap("okButton");
    stage.Run(2);
    EXPECT_TRUE(stage.Sees("Congratulations"));
    EXPECT_EQ(GetORI(), before) << "he has had them already";
}

TEST_F(BlessingGameTest, AMatchThatWasFoundIsAcceptedAboveIt) {
    hall.Join(guild, People::MyId, MemberRank::Member);
    auto& party = stage.backEnd.Know<Peers::Party>();
    party.Create(1, People::MyId);
    // Long enough that no match turns up during the preparations. It is set to 0 once the game is
    // running, so the match is found just then.
    party.timeToFind = 1000;
    party.Queue();
    Peers::OpenScene("scene/menu");
    stage.Run(12);
    stage.Open("guild/blessing");
    stage.Run(2);
    stage.Tap("playButton");
    stage.Run(Countdown + 0.5);
    party.timeToFind = 0;
    stage.Run(12);
    // This tap is the check itself: it throws if the game covers the button.
    stage.Tap("readyButton");
}

// The catches got no answer and the scene is changed before the game is over. The prizes must
// still be asked for from the draft once the connection is back, but without a popup there.
TEST_F(BlessingGameTest, IsPaidWhenAMatchEndsIt) {
    Play();
    stage.backEnd.Fail("PUT api/Guild/Blessing/Game/{}", {.isDropped = true});
    for (int i = 0; i < 10; ++i) CatchCoin();
    const int before = GetORI();
    Peers::OpenScene("scene/blindpick");
    stage.backEnd.Recover();
    stage.Run(6);
    EXPECT_GT(GetORI(), before);
    EXPECT_FALSE(stage.Sees("Congratulations")) << "not over the draft";
}

// Here the reward is refused with 500 until Recover, whereas a dropped answer would mean that it
// had been paid already.
TEST_F(BlessingGameTest, ALostRewardIsAskedForAgain) {
    Play();
    stage.backEnd.Fail("POST api/Guild/Blessing/Game/Reward", {.status = 500});
    for (int i = 0; i < 10; ++i) CatchCoin();
    stage.Run(Game);
    EXPECT_TRUE(stage.Sees("haven't arrived yet"));
    stage.backEnd.Recover();
    stage.Tap("okButton");
    stage.Run(2);
    EXPECT_TRUE(stage.Sees("Congratulations"));
}

// Back does nothing during the game, but a removal from the guild closes the page and the game
// with it.
TEST_F(BlessingGameTest, EndsWithItsPage) {
    Play();
    stage.Back();
    EXPECT_FALSE(stage.Find("fetchButton").empty()) << "nobody leaves by accident";
    // Done on the server, behind the client's back. The client learns of it when it next asks, for
    // which the 13 seconds leave time.
    hall.Leave(People::MyId);
    stage.Run(13);
    EXPECT_TRUE(stage.Sees("You were removed"));
    EXPECT_TRUE(stage.Find("fetchButton").empty());
    EXPECT_EQ(Foundation::MenuManager::GetCurrentPath(), "guild/create");
}

}  // namespace
}  // namespace Menu::Guilds

// The guild war: its times, the player's team, and whom he invites into it.
#include <gmock/gmock.h>

#include "engine/core/Clock.h"
#include "menu/guild/war/GuildWarSchedule.h"
#include "peers/stage/Stage.h"
#include "peers/world/GuildHall.h"
#include "peers/world/Me.h"
#include "peers/world/People.h"
#include "peers/world/Rooms.h"

namespace Menu::Guilds {
namespace {

using Engine::Clock, Engine::DateTime, Engine::TimeSpan;
using Peers::People;

struct GuildWarTest : testing::Test {
    // Hours count from midnight of the local day, so 18.5 is 18:30. The clock is set in UTC ticks,
    // hence the conversion; without it the war hours would shift with the machine's time zone.
    static void SetTime(double hour) {
        const DateTime local = DateTime::Now().Date() + TimeSpan::FromHours(hour);
        Clock::SetUtcTicks(local.ToUtc().Ticks());
    }
    void Open(bool isTester = true) {
        // Noon lies within registration, which the page gives as 00:00 to 18:00, so createButton
        // can be tapped. The clock is set before the page opens.
        SetTime(12);
        stage.backEnd.Know<Peers::Me>().isTester = isTester;
        hall.Join(guild, People::MyId);
        stage.Open("guild/empty", {"guild/guildwar"});
        stage.Run(2);
    }
    void CreateTeam() {
        stage.Tap("createButton");
        stage.Run(1);
    }
    bool Shows(const char* field) { return !stage.Find(field).empty(); }

    Peers::Stage stage;
    Peers::GuildHall& hall = stage.backEnd.Know<Peers::GuildHall>();
    Peers::Guild& guild = hall.guilds.front();
};

TEST_F(GuildWarTest, TakesTeamsUntilItBegins) {
    const DateTime day = DateTime::Now().Date();
    const WarPeriod registration = GetRegistration({.regisTime = day, .durationRegis = 18});
    constexpr double Second = 1 / 3600.0;
    // Half a second after midnight it is still closed, two seconds after it is open, and half a
    // second before 18:00 it is closed again. So the period is a little narrower than 0 to 18
    // hours at both ends.
    for (const auto& [hour, isOpen] : {std::pair(0.5 * Second, false),
                                       {2 * Second, true},
                                       {12.0, true},
                                       {18 - 0.5 * Second, false},
                                       {18.5, false}}) {
        SetTime(hour);
        EXPECT_EQ(registration.IsNow(), isOpen) << hour;
    }
    Open();
    // The English weekdays end in "day", so the test holds whenever it is run.
    EXPECT_THAT(stage.Read("regisTime"), testing::EndsWith("day, \n00:00 - 18:00"));
    SetTime(18.5);
    stage.Run(2);
    EXPECT_THROW(stage.Tap("createButton"), Engine::Untouchable);
}

TEST_F(GuildWarTest, ItsLeaderRemovesPlayersAndLeaves) {
    Open();
    CreateTeam();
    // The first 22 characters end after "5:5". Moments after noon, 5 hours and 59 minutes are left
    // until 18:00; the rest is cut off because it depends on the moment.
    EXPECT_EQ(stage.Read("warTimeNotif").substr(0, 22), "Guild war start in 5:5");
    EXPECT_TRUE(stage.Sees("Gemintang"));
    stage.Tap("kickButton");
    stage.Run(2);
    EXPECT_FALSE(stage.Sees("Gemintang"));
    stage.Tap("leaveButton");
    stage.Run(2);
    EXPECT_TRUE(Shows("createButton"));
    EXPECT_FALSE(stage.Sees("You were removed"));
}

TEST_F(GuildWarTest, ATeamHasAMinuteToBeginOnceThereIsWar) {
    Open();
    CreateTeam();
    SetTime(18.5);
    stage.Run(2);
    EXPECT_THAT(stage.Read("warTimeNotif"), testing::StartsWith("Must start match in 0:5"));
    stage.Tap("filledAllSlotButton");
    stage.Run(1);
    stage.Tap("matchButton");
    // Longer than the minute that was left. Once the search has begun, that limit must no longer
    // dissolve the team.
    stage.Run(70);
    EXPECT_EQ(stage.Read("warTimeNotif"), "Searching match 0");
    stage.Tap("cancelMatchButton");
    stage.Run(2);
    EXPECT_TRUE(stage.Sees("Your party will be dissolved"));
    stage.Tap("okButton");
    stage.Run(2);
    EXPECT_TRUE(Shows("createButton"));
    EXPECT_FALSE(Shows("okButton")) << "told once";
}

TEST_F(GuildWarTest, TestersSeeTheirTeamAsAMember) {
    Open();
    // Switched before the team is created, so that the player sits in it as a member and can kick
    // nobody.
    stage.Tap("partyMemberToggle");
    CreateTeam();
    EXPECT_EQ(stage.Read("username", 0), "Kesatria");
    EXPECT_FALSE(Shows("kickButton"));
    stage.Tap("forceWarTimeButton");
    stage.Run(1);
    stage.Tap("readyButton");
    stage.Run(1);
    EXPECT_THROW(stage.Tap("readyButton"), Engine::Untouchable);
    stage.touch.Press(Engine::Key::V);
    stage.Run(2);
    EXPECT_TRUE(stage.Sees("Your next opponent is being found.")) << "the second round";
    EXPECT_FALSE(Shows("leaveButton"));
}

TEST_F(GuildWarTest, OthersHaveNoneOfTheirControls) {
    Open(false);
    EXPECT_FALSE(Shows("partyMemberToggle"));
    // The key must do nothing for him, and running for 12 gives an effect time to show.
    stage.touch.Press(Engine::Key::W);
    stage.Run(12);
    ASSERT_TRUE(Shows("createButton"));
    CreateTeam();
    EXPECT_TRUE(Shows("inviteButton"));
    EXPECT_FALSE(Shows("forceWarTimeButton"));
}

TEST_F(GuildWarTest, MembersAreFoundWhereverTheyStandInTheList) {
    auto& people = stage.backEnd.Know<People>();
    for (const Peers::Person* person : people.PickStrangers(60, 40)) {
        if (guild.members.size() < 14) hall.Join(guild, person->id);
    }
    // Picked before Open, which adds the player himself to the guild. This member keeps his id
    // under a new name, and is taken out of his room so that he can be invited.
    Peers::Person& last = *people.Find(guild.members.back().userId);
    last = {.id = last.id, .name = "Zamrud", .status = Services::PlayerStatus::Online};
    stage.backEnd.Know<Peers::Rooms>().Leave(last.id);
    Open();
    CreateTeam();
    stage.Tap("inviteButton");
    stage.Run(1);
    // Ten names are shown, fewer than the guild has, so the search has to reach beyond the list on
    // the screen.
    EXPECT_EQ(stage.Find("memberName").size(), 10u);
    stage.Type("searchInput", "zam");
    stage.touch.Press(Engine::Key::Return);
    stage.Run(1);
    ASSERT_EQ(stage.Find("memberName").size(), 1u);
    stage.Tap("inviteButton");
    EXPECT_TRUE(stage.Sees("You have invited Zamrud"));
    stage.Run(2);
    stage.Type("searchInput", "nobody at all");
    stage.touch.Press(Engine::Key::Return);
    stage.Run(1);
    EXPECT_TRUE(stage.Sees("No player found"));
}

}  // namespace
}  // namespace Menu::Guilds

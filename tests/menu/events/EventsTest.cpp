// What is on for a limited time: when its entries are seen, a hero's event, and the first week of a new player.
#include <gmock/gmock.h>

#include "client/session/Cell.h"
#include "engine/core/Clock.h"
#include "engine/core/DateTime.h"
#include "engine/scene/PlainTemplate.h"
#include "engine/ui/Canvas.h"
#include "foundation/MenuManager.h"
#include "menu/events/EventEntry.h"
#include "peers/stage/OpenScene.h"
#include "peers/stage/Stage.h"
#include "peers/world/Events.h"
#include "peers/world/Me.h"
#include "services/schemas/EventServiceModel.pb.h"
#include "services/schemas/MissionServiceModel.pb.h"
#include "tests/support/PutAlone.h"

namespace Menu::Events {
namespace {

using Engine::Clock, Engine::DateTime, Engine::TimeSpan;
using testing::Contains, testing::Each, testing::HasSubstr, testing::Not;
namespace EventModel = trivanta::services::event::model;

// ---- Entries ----

TEST(EventEntries, AreSeenWhileTheirEventIsOn) {
    // An hour in clock ticks, the unit in which the events' dates are sent.
    const std::int64_t hour = 3600 * Clock::TicksPerSecond;
    // The start belongs to the event and the expiry doesn't: a start of 0 is seen, an expiry of 0
    // isn't. The type has to match in case too, so "Map" fails. A tester sees the entry in spite
    // of the dates or the parameters.
    const struct {
        const char* parameters;
        std::int64_t start, expiry;  // from now
        bool isTester, isSeen;
    } cases[] = {
        {R"({"type": "map"})", 0, hour, false, true},     {R"({"type": "map"})", hour, 2 * hour, false, false},
        {R"({"type": "map"})", -hour, 0, false, false},   {R"({"type": "Map"})", -hour, hour, false, false},
        {R"({"type": "map"})", -hour, -hour, true, true}, {"", -hour, hour, true, true},
    };
    for (const auto& [parameters, start, expiry, isTester, isSeen] : cases) {
        SCOPED_TRACE(testing::Message() << parameters << ' ' << start << ' ' << expiry << ' ' << isTester);
        Peers::Stage stage;
        stage.backEnd.Know<Peers::Me>().isTester = isTester;
        EventModel::EventResult events;
        events.add_events()->set_parameter(parameters);
        // The dates are set when the request comes in and not when the case is prepared. Otherwise
        // time passing in between would shift the cases that lie exactly on a border. The lambda
        // keeps its own copy of events, hence mutable.
        stage.backEnd.Answer("GET api/event/All", [=](const Peers::BackEnd::Request&) mutable {
            events.mutable_events(0)->set_start_date(Clock::UtcTicks() + start);
            events.mutable_events(0)->set_expire_date(Clock::UtcTicks() + expiry);
            return events;
        });
        PutAlone<EventType4Enabler>();
        stage.Run(0.5);
        EXPECT_EQ(stage.Find("picture").size(), isSeen ? 1u : 0u);
    }
}

TEST(EventEntries, HaveADotWhileARewardWaits) {
    // Makes a step that completes the event's first mission. The number is captured by value,
    // since the returned function outlives this call.
    const auto finish = [](int event) {
        return [event](Peers::BackEnd& backEnd) {
            auto& missions = backEnd.Know<Peers::Events>().Find(event)->missions;
            missions.front().progress = missions.front().target;
        };
    };
    // Rewards become due in different ways: by energy, by a milestone, by a finished mission or by
    // the first week's days. Every case gets a stage of its own, so no dot is left from the one
    // before.
    const std::pair<const char*, std::function<void(Peers::BackEnd&)>> cases[] = {
        {"Last fire", [](auto& backEnd) { backEnd.template Know<Peers::Events>().Find(29)->energy = 20; }},
        {"Lanterns",
         [](auto& backEnd) { backEnd.template Know<Peers::Events>().Find(31)->milestones.front().progress = 1; }},
        {"Birthday", finish(33)},
        {"Guests", finish(35)},
        {"Charms", finish(39)},
        {"First week", [](auto& backEnd) {
             Peers::Missions::Advance(backEnd.template Know<Peers::Missions>().firstWeek.front().missions, 10'000);
         }}};
    for (const auto& [name, earn] : cases) {
        SCOPED_TRACE(name);
        Peers::Stage stage;
        const auto countDots = [&stage] {
            // Without forgetting, the menu could be drawn from what the client knew before the
            // reward was earned. The scene is opened anew for the same reason.
            Client::SessionData::CellBase::ForgetAll();
            Peers::OpenScene("scene/menu");
            stage.Run(2);
            return stage.Find("notificationObject").size();
        };
        const std::size_t before = countDots();
        earn(stage.backEnd);
        // Other entries may have dots from the start, so the number is compared with the one
        // before and not with 0.
        EXPECT_GT(countDots(), before);
    }
}

constexpr const char* Entries[] = {"eventmission", "eventtype4landing", "eventcollaboration1landing", "eventtype5gacha",
                                   "eventtype5combine"};

TEST(EventEntries, SayThatTheirEventIsOver) {
    Peers::Stage stage;
    // The server does answer here, with a list that has no events in it. That is what lets the
    // screens say it's over; a failed request wouldn't.
    stage.backEnd.Answer("GET api/event/All", EventModel::EventResult());
    for (const char* route : Entries) {
        stage.Open(route);
        stage.Run(1);
        EXPECT_TRUE(stage.Sees("The event is over.")) << route << testing::PrintToString(stage.GetTexts());
        stage.Back();
    }
}

/// The first week doesn't come again; the others do.
TEST(EventEntries, GoWithTheirEvent) {
    Peers::Stage stage;
    Peers::OpenScene("scene/menu");
    stage.Run(2);
    EXPECT_TRUE(stage.Sees("7 days"));
    // Moves the clock to the moment at which the current events end, while the menu still shows
    // them.
    Clock::SetUtcTicks(stage.backEnd.Know<Peers::Events>().GetTime().end);
    for (const int seconds : {1, 31}) {  // at first the client still knows yesterday's events
        // Going to the inbox and back makes the menu show itself again. After the first second it
        // may still use the old list, and the 31 seconds of the second round are long enough for a
        // new one.
        stage.Open("inbox");
        stage.Run(seconds);
        stage.Back();
        stage.Run(2);
    }
    EXPECT_FALSE(stage.Sees("7 days"));
    EXPECT_TRUE(stage.Sees("Lanterns"));
}

TEST(EventEntries, LeadToTheNextEventOfTheFamily) {
    for (const char* route : Entries) {
        SCOPED_TRACE(route);
        Peers::Stage stage;
        stage.Open(route);
        // The opening has to be over first, because Back doesn't leave a screen while it plays.
        stage.Run(8);  // its opening
        stage.Back();
        Clock::SetUtcTicks(stage.backEnd.Know<Peers::Events>().GetTime().end);
        stage.Run(31);  // the client asks anew
        stage.Open(route);
        stage.Run(1);
        // About half a minute has gone since the old event ended. A timer with 13 whole days left
        // can thus only belong to the one that follows.
        EXPECT_THAT(stage.Read("eventTimer"), HasSubstr("13d"));
    }
}

// ---- The event of a hero ----

TEST(EventMission, GivesARewardForEachStepOfEnergy) {
    Peers::Stage stage;
    auto& event = *stage.backEnd.Know<Peers::Events>().Find(29);
    // Enough for the first two steps but not for the third at 60, so two rewards can be claimed
    // and the third shows 45 in colour.
    event.energy = 45;
    stage.Open("eventmission");
    stage.Run(1);
    stage.Back();
    EXPECT_TRUE(Foundation::MenuManager::IsOpen("eventmission")) << "nobody leaves the opening";
    stage.Run(6);
    EXPECT_EQ(stage.Read("totalEnergy"), "45");
    EXPECT_EQ(stage.Read("energyText", 0), "20 / 20");
    EXPECT_EQ(stage.Read("energyText", 2), "<color=#C04A59>45</color> / 60");
    EXPECT_EQ(stage.Find("claimButton").size(), 2u);

    // Claims the second while the first still waits, which shows that the rewards needn't be taken
    // in order and that the right one is marked.
    stage.Tap("claimButton", 1);
    EXPECT_TRUE(event.energyRewards.at(1).isClaimed);
    stage.Tap("okButton");
    EXPECT_EQ(stage.Find("claimButton").size(), 1u);
    EXPECT_EQ(stage.Find("claimedText").size(), 1u);

    stage.Back();
    // Drops the requests made so far, so the check below concerns the second visit. That one comes
    // soon enough for the client to use the events it already has.
    stage.TakeRequests();
    stage.Open("eventmission");
    stage.Run(0.5);
    EXPECT_TRUE(stage.Sees("20 / 20")) << "the opening plays once";
    EXPECT_THAT(stage.TakeRequests(), Each(Not(HasSubstr("event/All"))));
    stage.Tap("guideButton");
    EXPECT_TRUE(stage.Sees("Ember"));
}

// ---- New players ----

struct FirstWeek : testing::Test {
    // Puts the player's first day six days back, which makes today the seventh and last day and
    // leaves the earlier ones open.
    FirstWeek() { stage.backEnd.Know<Peers::Missions>().firstDay -= 6; }
    // Counts days from 0, while the screen counts from 1: Finish(6) completes the day shown as 7.
    void Finish(std::size_t day) { Peers::Missions::Advance(week.at(day).missions, 10'000); }

    Peers::Stage stage;
    std::vector<Peers::Missions::Day>& week = stage.backEnd.Know<Peers::Missions>().firstWeek;
};

TEST_F(FirstWeek, OpensOnTheLastOfTheFirstDaysThatAreLeft) {
    // Six days back and four forward leave two days gone, so today is the third. The one after it
    // must be locked and offer no way to its missions.
    stage.backEnd.Know<Peers::Missions>().firstDay += 4;
    stage.Open("eventnewplayermission");
    EXPECT_EQ(stage.Read("dateText"), "3");
    stage.Tap("dateAfterButton");
    EXPECT_FALSE(stage.Find("missionLockedIndicator").empty());
    EXPECT_TRUE(stage.Find("goButton").empty());
}

TEST_F(FirstWeek, RewardsADayWhoseMissionsAreDone) {
    Finish(0);
    // A day already claimed must not raise a dot, so the one seen from day 2 comes from day 1
    // alone.
    week.at(1).isClaimed = true;
    stage.Open("eventnewplayermission");
    while (stage.Read("dateText") != "1") stage.Tap("dateBeforeButton");
    EXPECT_EQ(stage.Read("missionProgressText"), "<color=#6BF3FF>1/1</color>");
    // Nothing lies before the first day. The dot appears one day later, when the unclaimed reward
    // is behind the player.
    EXPECT_TRUE(stage.Find("beforeDot").empty());
    stage.Tap("dateAfterButton");
    EXPECT_FALSE(stage.Find("beforeDot").empty());
    stage.Tap("dateBeforeButton");
    stage.Tap("rewardClaimButton");
    stage.Tap("okButton");
    EXPECT_TRUE(week.front().isClaimed);
    EXPECT_FALSE(stage.Find("rewardClaimedText").empty());
    stage.Tap("dateAfterButton");
    stage.Tap("dateAfterButton");
    // Day 3 had no progress, so its reward can be seen but not claimed.
    EXPECT_EQ(stage.Read("missionProgressText"), "<color=#D9485D>0</color>/1");
    EXPECT_THROW(stage.Tap("rewardClaimButton"), std::exception);
}

TEST_F(FirstWeek, EndsWithAHeroOfChoice) {
    Finish(6);
    stage.Open("eventnewplayermission");
    EXPECT_TRUE(stage.Sees("Hero of your choice"));
    stage.Tap("rewardClaimButton");
    // Leaving the choice must cost nothing: the reward is claimed with the confirmed hero and not
    // with the first tap.
    stage.Tap("backButton");
    EXPECT_FALSE(week.back().isClaimed) << "he wanted none of them";
    stage.Tap("rewardClaimButton");
    stage.TapText("Cedar");
    stage.Tap("confirmButton");
    // Cedar is the hero with number 13. He must be in the purse, and the screen for a new hero
    // must be in front.
    EXPECT_TRUE(stage.backEnd.Know<Peers::Purse>().Has(Client::ItemType::Ksatriya, 13));
    EXPECT_EQ(Foundation::MenuManager::GetCurrentPath(), "newksatriya");
}

TEST_F(FirstWeek, LeadsToWhereAMissionIsPlayed) {
    stage.Open("eventnewplayermission");
    while (stage.Read("dateText") != "1") stage.Tap("dateBeforeButton");
    stage.Tap("goButton", 0);
    stage.Run(1);
    // Going to the mission opens a lobby, and the event's screen closes behind it.
    EXPECT_THAT(stage.TakeRequests(), Contains(HasSubstr("POST api/lobby")));
    EXPECT_FALSE(Foundation::MenuManager::IsOpen("eventnewplayermission"));
}

TEST_F(FirstWeek, IsOverOnItsLastDay) {
    stage.Open("eventnewplayermission");
    EXPECT_FALSE(stage.Find("goButton").empty());
    // Nine days from the seventh day are well past the end. The screen stays open meanwhile and
    // has to notice by itself, within half a second.
    Clock::SetUtcTicks(Clock::UtcTicks() + 9 * TimeSpan::TicksPerDay);
    stage.Run(0.5);
    EXPECT_EQ(stage.Read("eventTimer"), "Time is up.");
    EXPECT_TRUE(stage.Find("goButton").empty());
}

}  // namespace
}  // namespace Menu::Events

// The event with a map: how far its road is seen, and a walk along it.
#include <gmock/gmock.h>

#include "client/session/Doubted.h"
#include "engine/core/Clock.h"
#include "menu/events/map/MapWalk.h"
#include "peers/stage/Stage.h"
#include "peers/world/Events.h"
#include "services/schemas/EventServiceModel.pb.h"

namespace Menu::Events {
namespace {

using Engine::DateTime;
using testing::HasSubstr;

// Each chapter has milestones at 10, 20, 30 and 40. A walk shows those that are reached and the
// next one, but three at least. With 29 energy two are reached and the third is next, so 3 are
// seen; with 30 it is 4. A full first chapter gives its 4 and the first of the second, which makes
// 5.
TEST(MapWalk, GoesAsFarAsTheNextMilestone) {
    constexpr std::int64_t Now = 1000;
    const struct {
        std::vector<int> progress;  // of 40, in each chapter
        // The start of the second chapter alone. 0 lies before Now, so the chapter is open; Now +
        // 1 keeps it closed, yet it is already the current one.
        std::int64_t secondStart;
        std::size_t seen;
        int current;
    } cases[] = {
        {{0, 0}, 0, 3, 1},         // the first three always
        {{20, 0}, 0, 3, 1},        // the third is the next
        {{29, 0}, 0, 3, 1},        // still
        {{30, 0}, 0, 4, 1},        // reached: the fourth is the next
        {{40, 0}, 0, 5, 2},        // another chapter begins with one
        {{40, 0}, Now + 1, 4, 2},  // or isn't open yet
        {{40, 40}, 0, 8, 2},       // the end
        {{}, 0, 0, 0},
    };
    for (const auto& [progress, secondStart, seen, current] : cases) {
        SCOPED_TRACE(testing::PrintToString(progress) + " " + std::to_string(secondStart));
        EventMapResult map;
        for (const int energy : progress) {
            EventMapItem& chapter = *map.add_map_list();
            // The size is read after the chapter was added, so ids begin with 1. That leaves 0
            // free to stand for "no current chapter" in the last check.
            chapter.set_map_id(map.map_list_size());
            chapter.set_progress(energy);
            chapter.set_max_energy(40);
            chapter.set_start_date(map.map_list_size() == 2 ? secondStart : 0);
            for (int target = 10; target <= 40; target += 10) chapter.add_milestone()->set_target_energy(target);
        }
        const MapWalk walk = WalkMap(map, DateTime(Now));
        EXPECT_EQ(walk.steps.size(), seen);
        EXPECT_EQ(walk.current ? walk.current->map_id() : 0, current);
    }
}

TEST(MapEvent, LeadsAlongTheRoadIntoTheAlbum) {
    Peers::Stage stage;
    // A reference into the back end of this stage: what is written here later changes what the
    // server answers, and isClaimed shows what the server has taken in. A copy would do neither.
    auto& milestones = stage.backEnd.Know<Peers::Events>().Find(31)->milestones;
    stage.Open("eventtype4landing");
    EXPECT_THAT(stage.Read("eventTimer"), HasSubstr("13d"));
    stage.Tap("missionButton");
    EXPECT_EQ(stage.Read("progress"), "This entry: 0/1");
    EXPECT_EQ(stage.Find("missionImage").size(), 3u);
    EXPECT_THROW(stage.Tap("detailButton", 1), std::exception) << "the one before it isn't done";
    stage.Tap("detailButton", 0);
    // Makes the client read the map anew while the entry is open. The fresh answer must not close
    // the page or put another in its place.
    Client::SessionData::Doubted.Raise();
    stage.Run(1);
    EXPECT_TRUE(stage.Sees("The last wick")) << "also when the map was read again";
    EXPECT_TRUE(stage.Find("claimButton").empty());
    stage.Back();
    EXPECT_FALSE(stage.Sees("The last wick"));
    // The first Back closed the entry, this one leaves the missions, so that missionButton can be
    // tapped again below.
    stage.Back();

    // Done on the server alone. The client still holds the old map until it has asked again.
    milestones.front().progress = milestones.front().target;
    stage.Run(31);  // the client asks anew
    stage.Tap("missionButton");
    EXPECT_EQ(stage.Find("rewardDot").size(), 1u);
    stage.Tap("detailButton", 0);
    stage.Tap("claimButton");
    // The claim has to count before the popup with the reward is confirmed.
    EXPECT_TRUE(milestones.front().isClaimed);
    stage.Tap("okButton");
    EXPECT_EQ(stage.Read("progress"), "This entry: 1/1");
    // There is no long wait here as there was for the progress: the dot and the button must go
    // with the claim itself.
    EXPECT_TRUE(stage.Find("rewardDot").empty());
    EXPECT_TRUE(stage.Find("claimButton").empty());
    stage.Back();

    stage.Tap("albumButton");
    // Entry 1 can be read. Entry 2 has no button but tells what it takes.
    EXPECT_EQ(stage.Find("detailButton").size(), 1u);
    EXPECT_TRUE(stage.Sees("Finish chapter 1, entry 2 to read this."));
    EXPECT_THROW(stage.Tap("nextButton"), std::exception) << "the next chapter hasn't begun for him";
    stage.Tap("detailButton");
    EXPECT_THAT(stage.Read("page1"), HasSubstr("forgotten to put it in the window."));
    EXPECT_THAT(stage.Read("page2Continuation"), HasSubstr("Then it is yours to carry"));
}

// The answer is 2 seconds late and the screen is closed before that. Running 3 seconds lets it
// arrive with nobody there to show it, and the second visit must show it nevertheless.
TEST(MapEvent, ShowsAnAnswerThatCameWhileItWasClosed) {
    Peers::Stage stage;
    auto& first = stage.backEnd.Know<Peers::Events>().Find(31)->milestones.front();
    first.progress = first.target;
    stage.backEnd.Fail("GET api/event/{}/Map", {.delay = 2, .times = 1});
    stage.Open("eventtype4mission");
    stage.Back();
    stage.Run(3);
    stage.Open("eventtype4mission");
    EXPECT_EQ(stage.Find("rewardDot").size(), 1u);
    stage.Tap("detailButton", 0);
    EXPECT_TRUE(stage.Sees("The last wick"));
}

// Checks both edges of the night: it begins with 18 and still lasts at 5, while 17 and 6 have the
// evening's background.
TEST(MapEvent, ShowsTheNightAtNight) {
    for (const auto& [hour, isNight] : {std::pair(17, false), {18, true}, {5, true}, {6, false}}) {
        Peers::Stage stage;
        const auto now = DateTime::Now();
        // Shifts the local time by whole hours from what it is now: at 14:20, an hour of 18 adds 4
        // and one of 5 takes away 9. The difference is measured anew in each round, so a shift
        // left from the round before does no harm.
        Engine::Clock::SetLocalOffset(Engine::Clock::LocalOffset() +
                                      (hour - now.Hour()) * Engine::TimeSpan::TicksPerHour);
        stage.Open("eventtype4landing");
        EXPECT_EQ(stage.Find("backgroundNight").size(), isNight ? 1u : 0u) << hour;
        EXPECT_EQ(stage.Find("backgroundEvening").size(), isNight ? 0u : 1u) << hour;
    }
}

}  // namespace
}  // namespace Menu::Events

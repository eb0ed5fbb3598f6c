// Pictures of what is on for a limited time: the way in from the home screen, a hero's event, the first week of a new
// player, and the night road.
#include "engine/render/Sample.h"
#include "tests/peers/world/Missions.h"
#include "tests/stage/Stage.h"

namespace {

// The order matters: the pictures of the first week come before the year of play, because after it
// the player is no longer new.
void ShowEvents() {
    Peers::Stage& stage = Peers::Stage::Get();
    // A reference, so that the progress made below lands in the back end's own missions. That
    // happens before the page opens, which thus shows it from the start.
    auto& week = stage.backEnd.Know<Peers::Missions>().firstWeek;
    stage.Run(2);
    stage.TakePicture("events, home");
    Peers::Missions::Advance(week.front().missions, 5);
    stage.Open("eventnewplayermission");
    stage.TakePicture("events, first week");
    // Six taps, for day 1 up to 6, lead from the first day to the seventh.
    for (int day = 1; day < 7; ++day) stage.Tap("dateAfterButton");
    stage.TakePicture("events, last day");
    stage.Open("ksatriyaselectionreward");
    stage.TapText("Otter");
    stage.TakePicture("events, a hero of your choice");
    stage.Back();

    stage.PlayForAYear();
    stage.Open("eventmission");
    stage.Run(2);
    stage.TakePicture("events, comic");
    // The comic plays first; these seconds let it end, so that the hero's page is in view.
    stage.Run(5);
    stage.TakePicture("events, hero");
    stage.Tap("guideButton");
    stage.TakePicture("events, hero guide");
    stage.Back();

    stage.Open("eventtype4landing");
    stage.TakePicture("events, night road");
    stage.Tap("guideButton");
    stage.TakePicture("events, guide");
    stage.Back();
    stage.Tap("missionButton");
    stage.TakePicture("events, road");
    stage.Tap("detailButton", 4);
    stage.TakePicture("events, milestone");
    // Dragging the content to the left by 900 brings the later part of the road into view.
    stage.Drag("scrollRect", {-900, 0});
    stage.TakePicture("events, road further on");
    stage.Back();
    stage.Tap("albumButton");
    stage.TakePicture("events, album");
    stage.Tap("detailButton");
    stage.TakePicture("events, album story");
    stage.Clear();
}
ENGINE_PICTURES(52, ShowEvents);

}  // namespace

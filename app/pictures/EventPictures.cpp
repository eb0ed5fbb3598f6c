// Pictures of events: the way in from the home screen, a hero's event, the first week of a new player, and the night
// road.
#include "engine/render/Sample.h"
#include "peers/stage/Stage.h"
#include "peers/world/Missions.h"

namespace {

// The first half has to run before `PlayForAYear`, as it shows a new player's home screen and
// first week. Everything from the hero's event on is seen with a year of play behind it.
void ShowEvents() {
    Peers::Stage& stage = Peers::Stage::Get();
    auto& week = stage.backEnd.Know<Peers::Missions>().firstWeek;
    stage.Run(2);
    stage.TakePicture("events, home");
    // `week` refers to the back end's own missions, not to a copy, so this progress is there when
    // the page is opened on the next line.
    Peers::Missions::Advance(week.front().missions, 5);
    stage.Open("eventnewplayermission");
    stage.TakePicture("events, first week");
    // Six taps lead from the first day to the seventh.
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
    // The same page as in the picture before, 7 seconds after it was opened: by now the comic has
    // given way to the hero.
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
    // Drags the road 900 to the left, which brings its later part into view.
    stage.Drag("scrollRect", {-900, 0});
    stage.TakePicture("events, road further on");
    stage.Back();  // the milestone
    stage.Back();
    stage.Tap("albumButton");
    stage.TakePicture("events, album");
    stage.Tap("detailButton");
    stage.TakePicture("events, album story");
    stage.Clear();
}
ENGINE_PICTURES(52, ShowEvents);

// One walk through the guests' event. The side pages are closed again with `Back` or their own
// button, because the next tap needs a button of the page beneath.
void ShowGuests() {
    Peers::Stage& stage = Peers::Stage::Get();
    stage.PlayForAYear();
    stage.Open("eventcollaboration1landing");
    stage.TakePicture("guests, outside");
    stage.Tap("goToDestinationButton");
    stage.Run(2);
    stage.TakePicture("guests, opening");
    // With the 2 seconds before it, the shop is taken 7 seconds after the tap that leads there,
    // when the opening is over.
    stage.Run(5);
    stage.TakePicture("guests, shop");
    stage.Tap("tokenExchangeButton");
    stage.Run(2);
    stage.TakePicture("guests, exchange");
    stage.Tap("exchangeButton", 1);
    stage.Tap("addButton");
    stage.TakePicture("guests, how many");
    stage.Tap("backButton");
    stage.Tap("hidePanelButton");
    stage.Tap("weeklyLeaderboardButton");
    stage.Run(2);
    stage.TakePicture("guests, best of the week");
    stage.Tap("prizeListButton");
    stage.TakePicture("guests, prizes of the week");
    stage.Back();
    stage.Tap("hidePanelButton");
    stage.Tap("voucherHistoryButton");
    stage.TakePicture("guests, vouchers");
    stage.Back();
    stage.Tap("missionGachaButton");
    stage.TakePicture("guests, machines");
    stage.Tap("prizeListButton");
    stage.TakePicture("guests, prizes of a machine");
    stage.Back();
    stage.Tap("rollMultipleButton");
    stage.TakePicture("guests, a question");
    // The draw begins with this tap. Its three pictures are taken at once, after 2 seconds and
    // after 6, so they follow the length of the animation.
    stage.Tap("confirmButton");
    stage.TakePicture("guests, a draw");
    stage.Run(2);
    stage.TakePicture("guests, a capsule");
    stage.Run(4);
    stage.TakePicture("guests, what came out");
    stage.Clear();
}
ENGINE_PICTURES(52, ShowGuests);

}  // namespace

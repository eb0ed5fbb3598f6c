// Pictures of the anniversary: its missions, its shop, and a trade.
#include "engine/render/Sample.h"
#include "peers/stage/Stage.h"
#include "peers/world/Events.h"

namespace {

using namespace Peers;

void ShowAnniversary() {
    Stage& stage = Stage::Get();
    stage.PlayForAYear();
    LiveEvent& event = *stage.backEnd.Know<Events>().Find(33);
    // Progress, the claimed mission and the tokens are put into the back end before the screen is
    // opened, so that its first picture has them. `at(1)` throws if the event has fewer than two
    // missions.
    Missions::Advance(event.missions, 3);
    event.missions.at(1).isClaimed = true;
    stage.backEnd.Know<Purse>().Give({ItemType::Item, event.token, 64});
    stage.Open("eventanniversarymission");
    stage.TakePicture("missions");
    stage.Tap("shopButton");
    stage.Run(1);
    stage.TakePicture("shop");
    stage.Tap("chooseButton", 1);
    stage.TakePicture("a trade");
    stage.Clear();
}
ENGINE_PICTURES(55, ShowAnniversary);

}  // namespace

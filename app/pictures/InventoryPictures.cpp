// Pictures of the inventory: what there is, one of the things, and a few boxes that are opened at once.
#include "engine/render/Sample.h"
#include "peers/stage/Stage.h"

namespace {

void ShowInventory() {
    Peers::Stage& stage = Peers::Stage::Get();
    stage.PlayForAYear();
    stage.Open("inventory");
    stage.Run(1);
    stage.TakePicture("inventory");
    stage.Tap("itemName", 3);
    stage.TakePicture("inventory, one of the things");
    stage.TapText("Boxes");
    stage.TakePicture("inventory, boxes");
    stage.Tap("itemName", 1);
    stage.Tap("useButtons0");
    stage.TakePicture("inventory, how many boxes");
    stage.Clear();
}
ENGINE_PICTURES(48, ShowInventory);

}  // namespace

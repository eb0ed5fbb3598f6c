// The home screen as a player sees it after sign-in, and a walk from it to a menu and back.
#include "engine/render/Sample.h"
#include "peers/stage/Stage.h"

namespace {

void ShowHome() {
    Peers::Stage& stage = Peers::Stage::Get();
    stage.Run(2);
    stage.TakePicture("home");
    stage.Tap("expandButton");
    stage.TakePicture("home, activities");
    stage.TapText("Heroes");
    stage.TakePicture("home, a menu");
    stage.Tap("backButton");
    stage.TakePicture("home again");
}
ENGINE_PICTURES(20, ShowHome);

}  // namespace

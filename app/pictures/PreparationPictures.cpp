// Pictures of what players prepare for their battles.
#include "engine/render/Sample.h"
#include "peers/stage/Stage.h"

namespace {

// Visits the four tabs of the preparation screen in one go: builds, mantras, quick chat and looks.
// The recipe, the suggestions and the chat line open on top and are closed again before the next
// tab is tapped.
void ShowPreparation() {
    Peers::Stage& stage = Peers::Stage::Get();
    stage.Open("preparation");
    stage.TakePicture("preparation, builds");
    stage.TapText("Whirling Edge");
    stage.TakePicture("preparation, an item for a build");
    // Puts another item in the build first; the recipe is then opened from the same list.
    stage.Tap("swapButton", 4);
    stage.Tap("equipmentList", 1);
    stage.Tap("itemTreeButton");
    stage.Run(0.5);
    stage.TakePicture("preparation, a recipe");
    stage.Tap("closeButton");
    stage.Run(0.5);
    stage.Tap("suggestionButton");
    stage.TakePicture("preparation, suggested builds");
    stage.Tap("exitButton");
    stage.TapText("Mantras");
    stage.TakePicture("preparation, mantras");
    stage.TapText("Quick chat");
    stage.TakePicture("preparation, quick chat");
    stage.Tap("attackList", 2);
    stage.TakePicture("preparation, a line");
    stage.Tap("cancelButton");
    stage.TapText("Looks");
    stage.TakePicture("preparation, looks");
}
ENGINE_PICTURES(43, ShowPreparation);

}  // namespace

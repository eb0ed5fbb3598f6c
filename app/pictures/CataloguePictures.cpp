// Pictures of the screens on which players look at their mounts, maps and new heroes.
#include "client/ids/KsatriyaViewState.h"
#include "engine/render/Sample.h"
#include "game/ids/KsatriyaSkinId.h"
#include "game/ids/VahanaSkinId.h"
#include "peers/stage/Stage.h"

namespace {

// The steps form one chain: a tap acts on what the step before has left open. `Clear` stands
// between the pages so that each is opened without the last one beneath it.
void ShowCatalogues() {
    Peers::Stage& stage = Peers::Stage::Get();
    stage.PlayForAYear();
    stage.Open("vahanadetail", {false, Game::VahanaSkinId::VHN002});
    stage.TakePicture("mounts");
    // The mount is found by the words on the screen, so a new name or another language would break
    // this step.
    stage.TapText("River Ox");
    stage.Run(0.5);
    stage.TakePicture("mounts, one's own");
    stage.Tap("changeKsatriyaButton");
    stage.TakePicture("mounts, choosing a rider");
    stage.Clear();
    stage.Open("mapdetail");
    stage.TakePicture("maps");
    stage.Clear();
    stage.Open("newksatriya");
    stage.Run(2);
    stage.TakePicture("a new skin");
    stage.Clear();
    stage.Open("ksatriyamastery");
    stage.TakePicture("mastery");
    stage.Clear();
    stage.Open("equipmentbuild");
    stage.TakePicture("builds for the next match");
}
ENGINE_PICTURES(42, ShowCatalogues);

}  // namespace

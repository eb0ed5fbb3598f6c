// Pictures of the settings, page by page.
#include "engine/render/Sample.h"
#include "peers/stage/Stage.h"

namespace {

void ShowSettings() {
    Peers::Stage& stage = Peers::Stage::Get();
    stage.Open("settings");
    stage.TakePicture("settings");
    for (const char* page : {"Controls", "Sound", "Network", "Tutorials"}) {
        stage.TapText(page);
        stage.TakePicture(std::string("settings, ") + page);
    }
    // The loop above ends on Tutorials, so goButton is looked for on that page. With another page
    // at the end of the list, this tap and the two pictures below would go wrong.
    stage.Tap("goButton");
    stage.TakePicture("settings, a tutorial again");
    stage.Tap("confirmButton");
    stage.TakePicture("settings, the tutorial");
}
ENGINE_PICTURES(62, ShowSettings);

}  // namespace

// Pictures of the settings, page by page.
#include "engine/render/Sample.h"
#include "tests/stage/Stage.h"

namespace {

void ShowSettings() {
    Peers::Stage& stage = Peers::Stage::Get();
    stage.Open("settings");
    stage.TakePicture("settings");
    // The picture before this loop shows the page that opens by itself; the other pages are
    // reached by tapping their names.
    for (const char* page : {"Controls", "Sound", "Network"}) {
        stage.TapText(page);
        stage.TakePicture(std::string("settings, ") + page);
    }
    stage.Clear();
}
ENGINE_PICTURES(62, ShowSettings);

}  // namespace

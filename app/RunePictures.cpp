// Pictures of the rune screens: a page that changes, choosing a rune for it, and what is recommended.
#include "engine/render/Sample.h"
#include "tests/stage/Stage.h"

namespace {

void ShowRunes() {
    Peers::Stage& stage = Peers::Stage::Get();
    stage.PlayForAYear();
    stage.Open("yantra");
    stage.Run(1);
    stage.TakePicture("runes");
    stage.Tap("runes", 2);
    stage.TakePicture("runes, one of them");
    stage.Tap("changeRuneButton");
    stage.TakePicture("runes, another one");
    stage.TapText("Green Moon");
    stage.TakePicture("runes, another one is chosen");
    stage.Back();
    stage.Tap("whiteButton");
    stage.Tap("changeRuneButton");
    stage.TakePicture("white runes, another one");
    stage.Back();
    // The last tab matters: the loop leaves `My runes` open, and the tap on a rune of the
    // inventory follows there.
    for (const char* tab : {"White runes", "Recommended", "My runes"}) {
        stage.TapText(tab);
        stage.Run(1);
        // A literal and a `const char*` can't be added, so one of them has to become a string
        // first.
        stage.TakePicture("runes, " + std::string(tab));
    }
    stage.TapText("Blue Moon");
    stage.TakePicture("runes, one in the inventory");
    // The loop ended on another tab, so this one is opened again before its `useButton` is tapped.
    stage.TapText("Recommended");
    stage.Tap("useButton");
    stage.TakePicture("runes, a page is taken over");
    stage.Clear();
}
ENGINE_PICTURES(47, ShowRunes);

}  // namespace

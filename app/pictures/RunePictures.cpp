// Pictures of the rune screens: a page that changes, choosing a rune for it, and what is recommended.
#include "engine/render/Sample.h"
#include "peers/stage/Stage.h"

namespace {

// One visit to the rune screens, in which a step starts from the screen that the step before it
// left. A tap that is moved or dropped therefore changes the pictures after it.
void ShowRunes() {
    Peers::Stage& stage = Peers::Stage::Get();
    stage.PlayForAYear();
    stage.Open("yantra");
    stage.Run(1);
    stage.TakePicture("runes");
    stage.Tap("runes", 2);
    // The name mixes Thai with stacked marks, Han characters and an emoji, so one picture shows
    // how the field draws all three.
    stage.Type("yantraName", "สู้ๆ 勝利 🔥");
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
    for (const char* tab : {"White runes", "Recommended", "My runes"}) {
        stage.TapText(tab);
        stage.Run(1);
        stage.TakePicture("runes, " + std::string(tab));
    }
    stage.TapText("Red Bolt");
    stage.TakePicture("runes, one in the inventory");
    stage.TapText("Recommended");
    stage.Tap("useButton");
    stage.TakePicture("runes, a page is taken over");
    stage.Back();
    for (const char* tab : {"Forge", "Merge"}) {
        stage.TapText(tab);
        stage.Run(1);
        for (const char* slot : {"runeButtonLeft", "runeButtonRight"}) {
            stage.Tap(slot);
            stage.TapText("Red Moon");
            // The slot is a plain character pointer, so it is compared through std::string to
            // compare the text and not the addresses. The picture comes in the second round, while
            // the right slot's choice still waits for confirmButton.
            if (slot == std::string("runeButtonRight")) stage.TakePicture("runes, to " + std::string(tab));
            stage.Tap("confirmButton");
        }
        stage.Run(1);
        stage.TakePicture("runes, " + std::string(tab));
    }
    // The loop ends on Merge, so the work begins there.
    stage.Tap("workButton");
    stage.TakePicture("runes, in the fire");
    stage.Run(2);
    stage.TakePicture("runes, a new one");
    stage.Clear();
}
ENGINE_PICTURES(47, ShowRunes);

}  // namespace

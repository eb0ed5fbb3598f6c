// Pictures of the library: the way in, the shelf, and a book from its first page to its last.
#include "engine/render/Sample.h"
#include "peers/stage/Stage.h"
#include "peers/world/Me.h"

namespace {

void ShowLibrary() {
    Peers::Stage& stage = Peers::Stage::Get();
    stage.backEnd.Know<Peers::Me>().isTester = true;
    stage.Run(11);  // until the client reads the player's books again
    stage.Open("bibliotheca");
    stage.Run(1);
    stage.TakePicture("library");
    stage.TapText("Foreword");
    stage.TakePicture("library, foreword");
    stage.Tap("guideButton");
    stage.TakePicture("library, guide");
    stage.Tap("nextButton");
    stage.Tap("exitButton");
    stage.Back();
    stage.TapText("Exam");
    stage.TakePicture("library, exam");
    stage.Back();
    stage.TapText("Contents");
    stage.TakePicture("library, contents");
    stage.Tap("ksatriyaButton");
    stage.TakePicture("library, shelf");
    stage.TapText("Heron");
    stage.Run(1);
    stage.TakePicture("library, a book");
    for (int page = 2; stage.Find("nextPageButton").size() == 1; ++page) {
        stage.Tap("nextPageButton");
        stage.TakePicture("library, page " + std::to_string(page));
    }
    stage.Tap("selectChapterButton");
    stage.TakePicture("library, chapters");
    stage.TapText("A Bet on the Moon");
    stage.Back();
    stage.TakePicture("library, shelf after reading");
}
ENGINE_PICTURES(59, ShowLibrary);

}  // namespace

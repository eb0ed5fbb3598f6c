// Pictures of the pages about competitions, and of the players' rooms.
#include "engine/render/Sample.h"
#include "peers/stage/Stage.h"

namespace {

void ShowEsport() {
    Peers::Stage& stage = Peers::Stage::Get();
    stage.PlayForAYear();
    stage.Open("esport");
    stage.Run(1);
    // The words are both what is tapped and the name of the picture. "My data" has to stay last,
    // because the editing below starts from that tab. `std::string` is needed since two plain
    // character pointers can't be added.
    for (const char* tab : {"Tournaments", "Overview", "Schedule", "Ranking", "My data"}) {
        stage.TapText(tab);
        stage.Run(0.5);
        stage.TakePicture("esport, " + std::string(tab));
    }
    stage.Tap("editToggle");
    stage.Type("nameInput", "A");
    stage.TakePicture("esport, my data, editing");
    stage.Tap("faveRole01Button");
    stage.TakePicture("esport, which role");
    stage.Back();
    stage.Open("myroom");
    stage.Run(1);
    stage.TakePicture("room");
    stage.Tap("receptionRoomButton");
    stage.Run(0.5);
    stage.TakePicture("room, reception");
    stage.TapText("Trophy");
    stage.TakePicture("room, trophy");
    // Opened on top of the room, with 101 as its argument; the one `Clear` at the end closes both.
    stage.Open("bulletinboard", {101});
    stage.TakePicture("room, somebody's board");
    stage.Tap("postButton");
    stage.TakePicture("room, a message");
    stage.Clear();
}
ENGINE_PICTURES(49, ShowEsport);

}  // namespace

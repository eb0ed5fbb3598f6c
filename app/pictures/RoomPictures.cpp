// Pictures of custom rooms: the list, a new one, and how it fills.
#include "engine/render/Sample.h"
#include "peers/stage/Stage.h"
#include "peers/world/People.h"
#include "peers/world/Rooms.h"

namespace {

// Pictures the custom rooms and the modes on the home screen. ShowRooms founds a room through the
// menus, then seats strangers in it through the back end, and leaves by the room's own button.
// ShowModes only steps through the modes.
void ShowRooms() {
    Peers::Stage& stage = Peers::Stage::Get();
    auto& rooms = stage.backEnd.Know<Peers::Rooms>();
    stage.Open("roomlist");
    stage.Run(1);
    stage.TakePicture("rooms");
    stage.Tap("joinWithLockButton");
    stage.TakePicture("rooms, password");
    stage.Tap("closeButton");
    stage.Tap("createButton");
    stage.Type("roomNameInput", "Teman-teman");
    stage.TakePicture("rooms, new");
    // The first createButton opened the form; this one founds the room, which the seating below
    // relies on.
    stage.Tap("createButton");
    stage.Run(1);
    const auto people = stage.backEnd.Know<Peers::People>().PickStrangers(4, 7);
    for (std::size_t i = 0; i < people.size(); ++i) {
        // Halving the index fills the teams in pairs: 0 and 1 sit in team 1, 2 and 3 in team 2.
        Peers::Rooms::Sit(*rooms.FindRoomOf(Peers::Stage::UserId), people[i]->id, 1 + int(i) / 2);
    }
    stage.Tap("addBotRightButton");
    stage.Run(1);
    stage.TakePicture("room");
    stage.Tap("minimizeButton");
    stage.Run(2);
    stage.TakePicture("home, in a room");
    stage.Tap("leaveButton");
    stage.Run(2);
}
ENGINE_PICTURES(46, ShowRooms);

void ShowModes() {
    Peers::Stage& stage = Peers::Stage::Get();
    stage.Run(2);
    stage.TakePicture("home, classic");
    stage.Tap("nextMode");
    stage.Run(1);
    stage.TakePicture("home, ranked");
    stage.Tap("nextMode");
    stage.Run(1);
    stage.TapText("Custom rooms");
    stage.TakePicture("home, custom");
    stage.Clear();
}
ENGINE_PICTURES(44, ShowModes);

}  // namespace

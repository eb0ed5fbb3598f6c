// Pictures of the other players: friends and followers, and finding new ones.
#include "engine/render/Sample.h"
#include "tests/peers/world/Party.h"
#include "tests/stage/Stage.h"

namespace {

// Goes through the tabs of one page after a year of play has filled them, then shows the friend
// panel in two places, the home screen and the lobby.
void ShowCommunity() {
    Peers::Stage& stage = Peers::Stage::Get();
    stage.PlayForAYear();
    stage.Open("social");
    stage.Run(1);
    stage.TakePicture("friends");
    stage.Tap("dropDownMenu");
    stage.TakePicture("friends, sorting");
    stage.TapText("Highest win rate");
    // This only asks. The picture has to be taken before the tap on the confirm button carries it
    // out.
    stage.Tap("deleteButton");
    stage.TakePicture("friends, unfollow");
    stage.Tap("confirmButton");
    stage.TapText("Followers");
    stage.TakePicture("followers");
    stage.TapText("Blocked");
    stage.TakePicture("blocked");
    stage.TapText("Find");
    stage.TakePicture("finding players");
    // Closes the page, since the panel photographed next belongs to the home screen.
    stage.Clear();
    stage.Run(2);
    stage.TakePicture("home, friend panel closed");
    stage.Tap("showButton");
    stage.Run(1);
    stage.TakePicture("home, friend panel");
    auto& party = stage.backEnd.Know<Peers::Party>();
    stage.Tap("hideButton");
    stage.TapText("Play classic");
    stage.Run(4);
    stage.Tap("showButton");
    stage.Run(1.5);
    stage.TakePicture("lobby, friend panel");
    // Leaves at the back end itself, without a tap in the lobby.
    party.Leave();
    stage.Clear();
}
ENGINE_PICTURES(52, ShowCommunity);

}  // namespace

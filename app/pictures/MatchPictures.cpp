// Pictures of the way into a match: the party, the search, and the question whether all are there.
#include "client/communication/TextChat.h"
#include "engine/render/Sample.h"
#include "engine/scene/Scene.h"
#include "peers/stage/Stage.h"
#include "peers/world/Party.h"

namespace {

void ShowWayToMatch() {
    Peers::Stage& stage = Peers::Stage::Get();
    auto& party = stage.backEnd.Know<Peers::Party>();
    party.Create(2, Peers::Stage::UserId);
    party.Gather(3);
    stage.Run(2.5);  // until the client asks for the party again
    stage.Open("lobbyranked", {0, party.id});
    stage.Run(2);
    stage.TakePicture("lobby, party");
    Engine::Scenes::FindFirst<Client::TextChat>()->SendText("Who takes the middle?");
    stage.Tap("maximizeButton");
    stage.TakePicture("lobby, chat");
    stage.Tap("minimizeButton", 1);
    stage.Tap("startButton");
    stage.Run(2);
    stage.TakePicture("lobby, search");
    stage.Run(party.timeToFind + 2);
    stage.TakePicture("lobby, match found");
    stage.Clear();
    party.Leave();
}
ENGINE_PICTURES(45, ShowWayToMatch);

}  // namespace

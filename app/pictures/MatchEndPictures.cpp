// Pictures of what comes before and after a match: loading, victory and defeat, the result, the best player, and the
// new rank.
#include "client/session/Drafting.h"
#include "client/session/Matches.h"
#include "engine/core/App.h"
#include "engine/render/Sample.h"
#include "engine/scene/Scene.h"
#include "foundation/ResourceManager.h"
#include "game/mode/IBattleClient.h"
#include "game/protocol/BattleResult.pb.h"
#include "menu/match/loading/BattleLoadingController.h"
#include "peers/stage/Stage.h"
#include "peers/world/Draft.h"
#include "peers/world/Matches.h"
#include "peers/world/Me.h"
#include "peers/world/PastMatch.h"
#include "services/schemas/RoomServiceModel.pb.h"

namespace {

using Game::ServerGameMode;
using Menu::Match::BattleLoadingController;
using Peers::Stage;

// Plays two ranked matches, a victory and a defeat, and pictures what follows each. PlayMatch
// skips the draft, waits for loading to end and forces the winner; ShowMatchEnd sets the player's
// standing before each match and then taps through banner, rank and result. Both share the back
// end's ladder and matches.
bool IsLoading() { return Engine::Scenes::FindFirst<BattleLoadingController>(); }

/// From the end of the draft to the banner.
void PlayMatch(Stage& stage, Game::Faction winner, const std::string& name) {
    auto& matches = stage.backEnd.Know<Peers::Matches>();
    matches.options.pace = 20;
    // The id ties the steps together: the loading screen opens with it, and the match's server is
    // found by it afterwards.
    const int room = stage.backEnd.Know<Peers::Draft>().Skip(ServerGameMode::RANK_DRAFTING).id;
    BattleLoadingController::Load(room, Client::SessionData::GetDraftingStatus(room));
    stage.Run(0.3);
    stage.TakePicture("loading, " + name);
    while (IsLoading()) stage.Run(0.2);
    // Looked up only once loading is over, and used without a check, so the room must have a
    // server by then.
    Peers::Match& match = *matches.FindServer(room)->match;
    match.GetHeroes()[0]->SetUser(0);  // a bot plays on for the player
    stage.Run(8);
    // The player gets his hero back before the match is played out, so that its end finds him in
    // it.
    match.GetHeroes()[0]->SetUser(Stage::UserId, "Rimba");
    Peers::PlayOut(match, winner);
    stage.Run(8);
    stage.TakePicture("banner, " + name);
}

void ShowMatchEnd() {
    Stage& stage = Stage::Get();
    auto& ladder = stage.backEnd.Know<Peers::Me>().ladder;
    // The standing before the match decides what the rank screen can show. From this one a victory
    // brings the promotion pictured below.
    ladder.standing = {3, 3, 4};
    PlayMatch(stage, Game::Faction::TeamA, "a victory");
    stage.Tap("tapToContinueButton");
    stage.Run(1.5);
    // The best player isn't shown after every match. The panel is closed only if it is there, as
    // the rank comes after it.
    if (stage.Sees("Most valuable")) {
        stage.TakePicture("result, the best player");
        stage.Tap("closeButton");
    }
    stage.Run(1);
    stage.TakePicture("rank, promoted");
    stage.Run(9);
    stage.TakePicture("rank, the points");
    stage.Tap("continueButton");
    stage.TakePicture("result, a victory");
    stage.TapText("Statistics");
    stage.TakePicture("result, figures");
    stage.Tap("reportButton");
    // The first tap opened the report; this one takes the second button of that name.
    stage.Tap("reportButton", 1);
    stage.Tap("optAfk");
    stage.TakePicture("result, a report");
    stage.Tap("cancelButton");
    stage.Tap("shareButton");
    stage.TakePicture("result, shared");
    stage.Tap("closeButton");
    stage.Tap("mainMenuButton");
    stage.Run(2);
    stage.TakePicture("rewards");
    stage.Clear();

    // ladder is a reference, so this replaces what the victory made of the standing.
    ladder.standing = {4, 1, 0};
    PlayMatch(stage, Game::Faction::TeamB, "a defeat");
    stage.Tap("tapToContinueButton");
    stage.Run(1.5);
    if (stage.Sees("Most valuable")) stage.Tap("closeButton");
    stage.Run(2);
    stage.TakePicture("rank, lost");
    stage.Tap("continueButton");
    stage.TakePicture("result, a defeat");
}
ENGINE_PICTURES(70, ShowMatchEnd);

}  // namespace

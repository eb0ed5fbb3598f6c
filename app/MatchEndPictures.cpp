// Pictures of a match's frame: loading it, victory and defeat, the result, the best player, and what becomes of a rank.
#include "client/session/Drafting.h"
#include "client/session/Matches.h"
#include "engine/core/App.h"
#include "engine/render/Sample.h"
#include "engine/scene/Scene.h"
#include "foundation/ResourceManager.h"
#include "game/mode/IBattleClient.h"
#include "game/protocol/BattleResult.pb.h"
#include "menu/match/loading/BattleLoadingController.h"
#include "services/schemas/RoomServiceModel.pb.h"
#include "tests/peers/world/Draft.h"
#include "tests/peers/world/Matches.h"
#include "tests/peers/world/Me.h"
#include "tests/stage/Stage.h"

namespace {

using Game::ServerGameMode;
using Menu::Match::BattleLoadingController;
using Peers::Stage;

bool IsLoading() { return Engine::Scenes::FindFirst<BattleLoadingController>(); }

/// From the end of the draft to the banner.
void PlayMatch(Stage& stage, Game::Faction winner, const std::string& name) {
    auto& matches = stage.backEnd.Know<Peers::Matches>();
    matches.options.pace = 20;
    const int room = stage.backEnd.Know<Peers::Draft>().Skip(ServerGameMode::RANK_DRAFTING).id;
    BattleLoadingController::Load(room, Client::SessionData::GetDraftingStatus(room));
    stage.Run(0.6);
    stage.TakePicture("loading, " + name);
    while (IsLoading()) stage.Run(0.2);
    matches.FindServer(room)->match->GetHeroes()[0]->SetUser(0);  // a bot plays on for the player
    stage.Run(25);
    matches.FindServer(room)->match->End(winner);
    stage.Run(8);
    stage.TakePicture("banner, " + name);
}

void ShowMatchEnd() {
    Stage& stage = Stage::Get();
    PlayMatch(stage, Game::Faction::TeamA, "a victory");
    PlayMatch(stage, Game::Faction::TeamB, "a defeat");
}
ENGINE_PICTURES(70, ShowMatchEnd);

}  // namespace

// A match as players in Indonesia read it: the draft, the loading, the battle and its panels. It fails with what is still
// English.
#include "client/ids/LanguageId.h"
#include "client/settings/PersistentLocalData.h"
#include "engine/core/Log.h"
#include "engine/render/Sample.h"
#include "engine/scene/Scene.h"
#include "menu/match/drafting/BlindPickDraftingController.h"
#include "menu/match/loading/BattleLoadingController.h"
#include "peers/stage/LookCheck.h"
#include "peers/stage/Stage.h"
#include "peers/world/Draft.h"

namespace {

using namespace Menu::Match;

// Takes the player through a whole match in Indonesian, from the draft to the panels of the
// battle. At each stop look takes a picture and logs a warning if English is left. Between stops
// the code waits for the loading screen and then for the map's button, as neither comes after a
// fixed time.
void ShowIndonesianMatch() {
    // Clearing comes first, or it would wipe the language set on the next line. Both happen before
    // the stage is first asked for here.
    Client::PersistentLocalData::ClearData();
    Client::PersistentLocalData::SetLanguage(static_cast<int>(Client::LanguageId::Indonesia));
    Peers::Stage& stage = Peers::Stage::Get();
    stage.PlayForAYear();
    const auto look = [&stage](const std::string& place) {
        stage.TakePicture("match, " + place);
        // The check is given what the back end has answered. With two finds in the shop, the
        // warning names the place once and joins both with a comma.
        const auto english = Peers::FindEnglishTexts(stage.backEnd.answered);
        if (!english.empty()) Engine::Log::Warning("{} says in English {}", place, fmt::join(english, ", "));
    };

    BlindPickDraftingController::Draft(
        stage.backEnd.Know<Peers::Draft>().Gather(Game::ServerGameMode::CLASSIC_CUSTOM).id);
    stage.Run(1.5);  // before another one takes him
    stage.TapText("Basalt");
    look("choosing a hero");
    stage.Tap("lockButton");
    stage.Run(2);
    look("locked");
    while (!Engine::Scenes::FindFirst<BattleLoadingController>()) stage.Run(0.5);
    look("loading");
    while (Peers::Player::Find("zoomMapButton").empty()) stage.Run(0.5);
    stage.Run(4);
    look("battle");
    stage.Tap("shopButton");
    look("shop");
    stage.Tap("closeButton");
    stage.Tap("rankingButton");
    look("scoreboard");
    stage.Tap("closeButton");
    stage.Tap("infoButton");
    look("skills");
    stage.Tap("hideButtonRight");
    stage.Tap("settingsButton");
    look("settings");
}
ENGINE_PICTURES(71, ShowIndonesianMatch);

}  // namespace

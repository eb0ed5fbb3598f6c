// Samples of drafts: all players choose at once, or in turns with bans.
#include "client/communication/TextChat.h"
#include "engine/render/Sample.h"
#include "engine/scene/Scene.h"
#include "menu/match/drafting/BanPickDraftingController.h"
#include "menu/match/drafting/BlindPickDraftingController.h"
#include "peers/stage/Stage.h"
#include "peers/world/Draft.h"

namespace Content {

namespace {

using Game::ServerGameMode;
using namespace Menu::Match;

/// A back end whose player owns many heroes.
Peers::Stage& EnterStage() {
    Peers::Stage& stage = Peers::Stage::Get();
    // This comes before a draft is gathered, so the heroes are already owned when the choosing
    // begins.
    stage.PlayForAYear();
    return stage;
}

// Plays one blind pick from the empty draft through chat and lock to looks, mantra, runes and
// items, with a picture at each stop. Every tap needs the screen that the steps before it have
// opened, so the steps can't be freely moved.
void ShowBlindPick() {
    Peers::Stage& stage = EnterStage();
    // Gather comes first, because the controller is given the id of the draft it returns.
    BlindPickDraftingController::Draft(stage.backEnd.Know<Peers::Draft>().Gather(ServerGameMode::CLASSIC_CUSTOM).id);
    stage.Run(1.5);
    stage.TakePicture("blind pick, nobody yet");
    stage.TapText("Basalt");
    stage.Run(4);
    stage.TakePicture("blind pick, a hero");
    Engine::Scenes::FindFirst<Client::TextChat>()->SendText("I play the tank.");
    stage.Type("chatInput", "Who takes the middle?");
    stage.TakePicture("blind pick, chat");
    stage.Tap("minimizeButton");
    stage.Tap("extendedPartyButton");
    stage.Tap("lockButton");
    stage.Run(2);
    stage.TakePicture("blind pick, locked");
    // TapText goes by what a player reads, so this step hangs on the English label Looks, while
    // Tap goes by an object's name.
    stage.TapText("Looks");
    stage.Run(1);
    stage.Tap("skinParts", 1);
    stage.TakePicture("blind pick, looks");
    stage.Tap("mantraButton");
    stage.TakePicture("blind pick, mantra");
    stage.Tap("confirmButton");
    stage.Tap("yantraButton");
    stage.TakePicture("blind pick, rune page");
    stage.Tap("confirmButton");
    stage.Tap("equipmentButton");
    stage.TakePicture("blind pick, items");
}
ENGINE_PICTURES(46, ShowBlindPick);

void ShowBanPick() {
    Peers::Stage& stage = EnterStage();
    BanPickDraftingController::Draft(stage.backEnd.Know<Peers::Draft>().Gather(ServerGameMode::RANK_DRAFTING).id);
    stage.Run(3);
    stage.Tap("ksatriyaImage", 9);
    stage.Run(1);
    stage.TakePicture("ban pick, my ban");
    stage.Tap("banButton");
    // Time moves on a second at a time until the lock button appears. In each round a hero is
    // tapped if heroes are on the screen, so that one is chosen before the button is pressed; the
    // test keeps the tap from looking for images that aren't there.
    while (stage.Find("lockButton").empty()) {
        stage.Run(1);
        if (!stage.Find("ksatriyaImage").empty()) stage.Tap("ksatriyaImage", 3);
    }
    stage.TakePicture("ban pick, my pick");
    stage.Tap("lockButton");
    stage.Run(12);
    stage.TakePicture("ban pick, the others");
    while (!stage.Sees("Strategy")) stage.Run(1);
    stage.TakePicture("ban pick, strategy");
}
ENGINE_PICTURES(47, ShowBanPick);

}  // namespace
}  // namespace Content

/*
 * Links the general settings to their buttons by walking the Client tables in step with the arrays
 * of references, and passes the leave and surrender buttons on as events for others to act on. The
 * surrender button starts hidden. Once the game manager is initialized, a game mode that supports
 * surrender decides when it appears.
 */
#include "battle/hud/settings/GeneralSettingsController.h"

#include "battle/ClientGameManager.h"
#include "engine/ui/Sheet.h"
#include "game/mode/Classic.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(GeneralSettingsController);
ENGINE_SHEET(GeneralSettingsController,
             "([('@setting_graphic':1 graphicRadioButton) / ('@setting_camera':1 cameraDistanceRadioButton) / "
             "('@setting_outline':1 outlineSwitchToggleButton) / ('@setting_shadow':1 shadowSwitchToggleButton) / "
             "('@setting_framerate':1 highFrameRateSwitchToggleButton) / _]:1 "
             "[('@setting_damagetext':1 damageTextSwitchToggleButton) / ('@setting_target':1 "
             "targetInfoSwitchToggleButton) / _]:1) / _ / "
             "surrenderGameButton'@setting_surrender' _ leaveGameButton'@setting_leave'");

void GeneralSettingsController::Fields(FieldList& f) {
    for (std::size_t i = 0; i < choices.size(); ++i) f(Client::GeneralChoices[i].field, choices[i]);
    for (std::size_t i = 0; i < switches.size(); ++i) f(Client::GeneralSwitches[i].field, switches[i]);
    // These are optional, so their references can stay empty and OnCreated must test each before
    // binding it.
    for (std::size_t i = 0; i < unheeded.size(); ++i) f.Optional(Client::UnheededSwitches[i].field, unheeded[i]);
    f("leaveGameButton", leaveGameButton)("surrenderGameButton", surrenderGameButton);
    f.Optional("surrenderCanvas", surrenderCanvas);
}

void GeneralSettingsController::CompletePlainly() {
    for (std::size_t i = 0; i < choices.size(); ++i) choices[i]->AddPlainChoices(Client::GeneralChoiceWords[i]);
}

void GeneralSettingsController::OnCreated() {
    for (std::size_t i = 0; i < switches.size(); ++i) Client::GeneralSwitches[i].Bind(*switches[i]);
    for (std::size_t i = 0; i < unheeded.size(); ++i) {
        if (unheeded[i]) Client::UnheededSwitches[i].Bind(*unheeded[i]);
    }
    for (std::size_t i = 0; i < choices.size(); ++i) Client::GeneralChoices[i].Bind(*choices[i]);
    leaveGameButton->ButtonUp.Add(this, [this] { LeaveGameEvent.Raise(); });
    // Pressing this button is a vote in favour, hence the fixed true.
    surrenderGameButton->ButtonUp.Add(this, [this] { SurrenderGameEvent.Raise(true); });
    ShowSurrender(false);
    // The game mode is asked for surrender in the handler, not here, as it is looked up only after
    // Initialized.
    ClientGameManager::Current()->Initialized.Add(this, &GeneralSettingsController::OnClientGameManagerInitialized);
}

void GeneralSettingsController::OnClientGameManagerInitialized() {
    auto* surrender = As<ISurrender>(ClientGameManager::Current()->GetGameMode());
    // A mode without ISurrender never enables the button, which stays hidden from OnCreated.
    if (!surrender) return;
    surrender->EnableSurrenderEvent.Add(this, &GeneralSettingsController::ShowSurrender);
    // Only the first argument matters; the rest are accepted and dropped. While a vote runs the
    // button is taken away, and the vote's end doesn't bring it back: that takes
    // EnableSurrenderEvent.
    surrender->SurrenderEvent.Add(this, [this](bool isVoting, auto&&...) {
        if (isVoting) ShowSurrender(false);
    });
}

// Switches the whole surrender canvas if the template has one, otherwise the button alone.
void GeneralSettingsController::ShowSurrender(bool on) {
    surrenderCanvas ? surrenderCanvas->SetActive(on) : surrenderGameButton->GetObject().SetActive(on);
}

}  // namespace Game

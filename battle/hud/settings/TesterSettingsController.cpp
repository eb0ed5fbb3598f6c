/*
 * Offers testers switches and two number fields for settings kept in the local data. As with the
 * other panels, tables tie each field's name to a setting and its store function. For other
 * accounts OnCreated stops at once, so the controls are found but not connected.
 */
#include "battle/hud/settings/TesterSettingsController.h"

#include "client/session/Login.h"
#include "engine/core/ParseNumber.h"
#include "engine/ui/Sheet.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(TesterSettingsController);
ENGINE_SHEET(
    TesterSettingsController,
    "[('@setting_extrapolate':1 extrapolateToggleButton) / ('@setting_averageping':1 avgPingInputField:400) / "
    "('@setting_pingspike':1 spikeThresholdInputField:400) / ('@setting_lanedecals':1 laneDecalToggleButton) / "
    "('@setting_jungledecals':1 jungleDecalToggleButton) / ('@setting_details':1 allMeshToggleButton)] / _");

const SettingRow<bool> TesterSettingsController::switchRows[4] = {
    SETTING_ROW(extrapolateToggleButton, extrapolation, SetExtrapolation),
    SETTING_ROW(laneDecalToggleButton, laneDecal, SetLaneDecal),
    SETTING_ROW(jungleDecalToggleButton, jungleDecal, SetJungleDecal),
    SETTING_ROW(allMeshToggleButton, allMesh, SetAllMesh),
};
// Kept apart from the switches because these are typed as text: OnCreated fills and reads them
// itself instead of calling Bind. Entry i belongs to numbers[i].
const SettingRow<int> TesterSettingsController::numberRows[2] = {
    SETTING_ROW(avgPingInputField, avgThresholdExtrapolation, SetExtrapolationAvgPingThreshold),
    SETTING_ROW(spikeThresholdInputField, spikeThresholdExtrapolation, SetExtrapolationSpikeThreshold),
};

void TesterSettingsController::Fields(FieldList& f) {
    for (std::size_t i = 0; i < switches.size(); ++i) f(switchRows[i].field, switches[i]);
    for (std::size_t i = 0; i < numbers.size(); ++i) f(numberRows[i].field, numbers[i]);
}

void TesterSettingsController::OnCreated() {
    if (!Client::SessionData::TesterAccount) return;
    for (std::size_t i = 0; i < switches.size(); ++i) switchRows[i].Bind(*switches[i]);
    for (std::size_t i = 0; i < numbers.size(); ++i) {
        const SettingRow<int>& row = numberRows[i];
        // The row's setting is a pointer to a member, applied to the current settings to read the
        // number.
        numbers[i]->SetText(std::to_string(Client::PersistentLocalData::Settings().*row.setting));
        numbers[i]->EditEnded.Add(this, [store = row.store](const std::string& text) {
            // Text that isn't a whole number, such as "abc", stores nothing and the setting keeps
            // its value; "120" stores 120.
            if (const auto value = Engine::ParseNumber<int>(text)) store(*value);
        });
    }
}

}  // namespace Game

/*
 * Connects the battle's control settings to their buttons through tables of rows, each of which
 * names a template field, a stored setting and the function that stores it. Fields uses the names
 * to find the buttons, and OnCreated binds each button to its row, so the references must be
 * filled by then.
 */
#include "battle/hud/settings/ControlSettingsController.h"

#include "engine/audio/Sound.h"
#include "engine/ui/Sheet.h"

namespace Game {

using namespace Engine;

ENGINE_COMPONENT(ControlSettingsController);
ENGINE_SHEET(ControlSettingsController,
             "[('@setting_priority':1 targetPriorityButton) / ('@setting_autoattack':1 autoAttackButton) / "
             "('@setting_autolevelup':1 skillAutoLevelUpButton) / ('@setting_autobuy':1 autoBuyEquipmentButton)] / _");

// Entry i belongs to switches[i], in Fields and in OnCreated alike. The order here is free, since
// the layout goes by field names.
const SettingRow<bool> ControlSettingsController::switchRows[3] = {
    SETTING_ROW(skillAutoLevelUpButton, autoLevelUpSkill, SetAutoLevelUpSkill),
    SETTING_ROW(autoBuyEquipmentButton, autoBuyEquipment, SetAutoBuyEquipment),
    SETTING_ROW(autoAttackButton, autoAttack, SetAutoAttack),
};
static constexpr SettingRow<int> priorityRow = SETTING_ROW(targetPriorityButton, targetPriority, SetTargetPriority);

void ControlSettingsController::Fields(FieldList& f) {
    f(priorityRow.field, targetPriorityButton);
    for (std::size_t i = 0; i < switches.size(); ++i) f(switchRows[i].field, switches[i]);
    f.Optional("scrollViewContent", scrollViewContent);
}

void ControlSettingsController::CompletePlainly() {
    targetPriorityButton->AddPlainChoices({"setting_weakest", "setting_lowest", "setting_nearest"});
}

void ControlSettingsController::OnCreated() {
    for (std::size_t i = 0; i < switches.size(); ++i) switchRows[i].Bind(*switches[i]);
    priorityRow.Bind(*targetPriorityButton);
    targetPriorityButton->ValueChanged.Add(this, [this] { Sound::Post("Play_Click_Item", GetObject()); });
    // Puts the content at its anchor when the template has a scroll view.
    if (scrollViewContent) scrollViewContent->SetAnchoredPosition({0, 0});
}

}  // namespace Game

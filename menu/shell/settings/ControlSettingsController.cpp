/*
 * Ties the control settings to their buttons through tables of rows, each joining a field name, a
 * stored value and its setter. Fields and CompletePlainly find the buttons, OnAwake makes the rows
 * follow them, and Fill shows the stored values. The sensitivity slider goes its own way: a change
 * only marks the value and sets a time, and StoreSensitivity writes it later, from OnFrame or when
 * the page is left.
 */
#include "menu/shell/settings/ControlSettingsController.h"

#include "engine/core/Clock.h"
#include "engine/ui/Sheet.h"

namespace Menu::Shell {

FOUNDATION_PAGE("settings/control", ControlSettingsController);
ENGINE_SHEET(ControlSettingsController,
             "[_ / ('@setting_priority':1 targetPriorityButton:640) / _ / ('@setting_autoattack':1 autoAttackButton) / "
             "_ / ('@setting_autolevelup':1 skillAutoLevelUpButton) / _ / "
             "('@setting_autobuy':1 autoBuyEquipmentButton) / _]:1");

// Row i belongs to switches[i], whose array takes its size from this one. Reordering the rows is
// harmless; the pairing by index is not to be broken.
const SettingRow<bool> ControlSettingsController::switchRows[3] = {
    SETTING_ROW(autoAttackButton, autoAttack, SetAutoAttack),
    SETTING_ROW(skillAutoLevelUpButton, autoLevelUpSkill, SetAutoLevelUpSkill),
    SETTING_ROW(autoBuyEquipmentButton, autoBuyEquipment, SetAutoBuyEquipment),
};
// Row i belongs to choices[i]. Only the first is required in a template, so the others may be null
// and are tested before use. CompletePlainly also relies on targetPriorityButton being at 0.
const SettingRow<int> ControlSettingsController::choiceRows[4] = {
    SETTING_ROW(targetPriorityButton, targetPriority, SetTargetPriority),
    SETTING_ROW(aimingMethodButton, aimingMethod, SetAimingMethod),
    SETTING_ROW(skillCancelationButton, skillCancelation, SetSkillCancelation),
    SETTING_ROW(movementWheelSetupButton, movementWheelType, SetMovementWheelType),
};
static constexpr SettingRow<bool> heroLockRow = SETTING_ROW(heroLockButton, heroLock, SetHeroLock);

void ControlSettingsController::Fields(Engine::FieldList& f) {
    SettingsPage::Fields(f);
    f(choiceRows[0].field, choices[0]);
    for (std::size_t i = 0; i < switches.size(); ++i) ListSwitch(f, switchRows[i], switches[i]);
    // Battles don't heed these: they are there for templates that have them.
    for (std::size_t i = 1; i < choices.size(); ++i) f.Optional(choiceRows[i].field, choices[i]);
    f.Optional(heroLockRow.field, heroLockButton).Optional("skillWheelSensivitySlider", skillWheelSensivitySlider);
}

void ControlSettingsController::CompletePlainly() {
    for (std::size_t i = 0; i < switches.size(); ++i) FindSwitch(switchRows[i], switches[i]);
    choices[0]->AddPlainChoices({"setting_weakest", "setting_lowest", "setting_nearest"});
}

void ControlSettingsController::OnAwake() {
    for (std::size_t i = 0; i < switches.size(); ++i) switchRows[i].Follow(*switches[i]);
    for (std::size_t i = 0; i < choices.size(); ++i) {
        if (choices[i]) choiceRows[i].Follow(*choices[i]);
    }
    if (heroLockButton) heroLockRow.Follow(*heroLockButton);
    // Only the slider's set-up may follow this return; anything for other controls has to go above
    // it.
    if (!skillWheelSensivitySlider) return;
    skillWheelSensivitySlider->SetRange(0, 100);
    skillWheelSensivitySlider->ValueChanged.Add(this, &ControlSettingsController::SkillWheelSensivityOnValueChanged);
}

void ControlSettingsController::Fill() {
    for (std::size_t i = 0; i < switches.size(); ++i) switchRows[i].Show(*switches[i]);
    for (std::size_t i = 0; i < choices.size(); ++i) {
        if (choices[i]) choiceRows[i].Show(*choices[i]);
    }
    if (heroLockButton) heroLockRow.Show(*heroLockButton);
    if (!skillWheelSensivitySlider) return;
    // Set silently, so that filling the page does not count as a change by the player and start a
    // write.
    skillWheelSensivitySlider->SetValueSilently(Client::PersistentLocalData::Settings().skillWheelSensitivity);
}

void ControlSettingsController::SkillWheelSensivityOnValueChanged() {
    constexpr double Rest = 0.2;
    skillWheelSensivityChanged = true;
    // Each change pushes the time on. Changes at 10.0 and 10.1 set it to 10.2 and then 10.3, so a
    // frame at 10.25 stores nothing and the first one from 10.3 on does.
    skillWheelSensivityChangeTime = Engine::Clock::Game() + Rest;
}

void ControlSettingsController::OnFrame(float) {
    if (Engine::Clock::Game() >= skillWheelSensivityChangeTime) StoreSensitivity();
}

void ControlSettingsController::StoreSensitivity() {
    // The flag is cleared as it is read, so one change is written once, however many frames or
    // closing calls follow. It is set only by the slider's own handler, so without a slider the
    // next line is not reached.
    if (!std::exchange(skillWheelSensivityChanged, false)) return;
    Client::PersistentLocalData::SetSkillWheelSensitivity(skillWheelSensivitySlider->GetValue());
}

}  // namespace Menu::Shell

#include "menu/shell/settings/ControlSettingsController.h"

#include "engine/core/Clock.h"
#include "engine/ui/Sheet.h"

namespace Menu::Shell {

FOUNDATION_PAGE("settings/control", ControlSettingsController);
ENGINE_SHEET(ControlSettingsController,
             "[_ / ('@setting_priority':1 targetPriorityButton:560) / _ / "
             "('@settings_aiming':1 aimingMethodButton:560) / _ / ('@settings_herolock':1 heroLockButton:560) / _ / "
             "('@settings_cancel':1 skillCancelationButton:560) / _ / "
             "('@settings_wheel':1 movementWheelSetupButton:560) / _]:1 "
             "[_ / ('@setting_autoattack':1 autoAttackButton) / _ / "
             "('@setting_autolevelup':1 skillAutoLevelUpButton) / _ / "
             "('@setting_autobuy':1 autoBuyEquipmentButton) / _ / "
             "('@settings_sensitivity':1 skillWheelSensivitySlider:400 _:20) / _]:1");

const SettingRow<bool> ControlSettingsController::switchRows[3] = {
    SETTING_ROW(autoAttackButton, autoAttack, SetAutoAttack),
    SETTING_ROW(skillAutoLevelUpButton, autoLevelUpSkill, SetAutoLevelUpSkill),
    SETTING_ROW(autoBuyEquipmentButton, autoBuyEquipment, SetAutoBuyEquipment),
};
const SettingRow<int> ControlSettingsController::choiceRows[4] = {
    SETTING_ROW(targetPriorityButton, targetPriority, SetTargetPriority),
    SETTING_ROW(aimingMethodButton, aimingMethod, SetAimingMethod),
    SETTING_ROW(skillCancelationButton, skillCancelation, SetSkillCancelation),
    SETTING_ROW(movementWheelSetupButton, movementWheelType, SetMovementWheelType),
};
static constexpr SettingRow<bool> heroLockRow = SETTING_ROW(heroLockButton, heroLock, SetHeroLock);

void ControlSettingsController::Fields(Engine::FieldList& f) {
    SettingsPage::Fields(f);
    for (std::size_t i = 0; i < choices.size(); ++i) f(choiceRows[i].field, choices[i]);
    for (std::size_t i = 0; i < switches.size(); ++i) ListSwitch(f, switchRows[i], switches[i]);
    f(heroLockRow.field, heroLockButton)("skillWheelSensivitySlider", skillWheelSensivitySlider);
}

void ControlSettingsController::CompletePlainly() {
    for (std::size_t i = 0; i < switches.size(); ++i) FindSwitch(switchRows[i], switches[i]);
    choices[0]->AddPlainChoices({"setting_weakest", "setting_lowest", "setting_nearest"});
    choices[1]->AddPlainChoices({"settings_aimself", "settings_aimhelped"});
    choices[2]->AddPlainChoices({"settings_cancelsign", "settings_cancelback"});
    choices[3]->AddPlainChoices({"settings_wheelfixed", "settings_wheelfree"});
    heroLockButton->AddPlainChoices({"settings_off", "settings_on"});
}

void ControlSettingsController::OnAwake() {
    for (std::size_t i = 0; i < switches.size(); ++i) switchRows[i].Follow(*switches[i]);
    for (std::size_t i = 0; i < choices.size(); ++i) choiceRows[i].Follow(*choices[i]);
    heroLockRow.Follow(*heroLockButton);
    skillWheelSensivitySlider->SetRange(0, 100);
    skillWheelSensivitySlider->ValueChanged.Add(this, &ControlSettingsController::SkillWheelSensivityOnValueChanged);
}

void ControlSettingsController::Fill() {
    for (std::size_t i = 0; i < switches.size(); ++i) switchRows[i].Show(*switches[i]);
    for (std::size_t i = 0; i < choices.size(); ++i) choiceRows[i].Show(*choices[i]);
    heroLockRow.Show(*heroLockButton);
    skillWheelSensivitySlider->SetValueSilently(Client::PersistentLocalData::Settings().skillWheelSensitivity);
}

void ControlSettingsController::SkillWheelSensivityOnValueChanged() {
    constexpr double Rest = 0.2;
    skillWheelSensivityChanged = true;
    skillWheelSensivityChangeTime = Engine::Clock::Game() + Rest;
}

void ControlSettingsController::OnFrame(float) {
    if (Engine::Clock::Game() >= skillWheelSensivityChangeTime) StoreSensitivity();
}

void ControlSettingsController::StoreSensitivity() {
    if (!std::exchange(skillWheelSensivityChanged, false)) return;
    Client::PersistentLocalData::SetSkillWheelSensitivity(skillWheelSensivitySlider->GetValue());
}

}  // namespace Menu::Shell

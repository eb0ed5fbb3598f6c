// A control that shows one of the player's settings and stores what is chosen. The pages of settings, in the menus and
// in a battle, are tables of these:
//
//     const SettingRow<bool> Rows[] = {SETTING_ROW(shadowSwitchToggleButton, shadow, SetShadow), ...};
//     f(Rows[i].field, switches[i]);                            // in Fields
//     Rows[i].Bind(*switches[i]);                               // in OnCreated
//
// Whoever follows the setting applies it at once.
#pragma once

#include "client/settings/PersistentLocalData.h"

namespace Client {

template <class T>
struct SettingRow {
    const char* field;
    Game::ObservableValue<T> SettingsData::*setting;
    void (*store)(T value);

    template <class Control>
    void Follow(Control& control) const {
        control.ValueChanged.Add(&control, [store = store](T value) { store(value); });
    }
    template <class Control>
    void Show(Control& control) const {
        control.SetValue(PersistentLocalData::Settings().*setting);
    }
    template <class Control>
    void Bind(Control& control) const {
        Follow(control);
        Show(control);
    }
};
#define SETTING_ROW(control, name, Setter) \
    { #control, &Client::SettingsData::name, Client::PersistentLocalData::Setter }

// The general settings, which menus and battles have alike.
inline constexpr SettingRow<bool> GeneralSwitches[] = {
    SETTING_ROW(outlineSwitchToggleButton, outline, SetOutline),
    SETTING_ROW(shadowSwitchToggleButton, shadow, SetShadow),
    SETTING_ROW(damageTextSwitchToggleButton, damageText, SetDamageText),
    SETTING_ROW(highFrameRateSwitchToggleButton, highFrameRate, SetHighFrameRate),
    SETTING_ROW(targetInfoSwitchToggleButton, targetInfo, SetTargetInfo),
};
/// Battles don't heed these: they are there for templates that have them.
inline constexpr SettingRow<bool> UnheededSwitches[] = {
    SETTING_ROW(networkSpeedModeSwitchToggleButton, networkSpeedMode, SetNetworkSpeedMode),
    SETTING_ROW(equipInfoSwitchToggleButton, equipInfo, SetEquipInfo),
};
inline constexpr SettingRow<int> GeneralChoices[] = {
    SETTING_ROW(graphicRadioButton, graphic, SetGraphic),
    SETTING_ROW(cameraDistanceRadioButton, cameraDistance, SetCameraDistance),
};
/// The keys of the choices, for each row.
inline const std::vector<std::string> GeneralChoiceWords[] = {{"setting_low", "setting_medium", "setting_high"},
                                                              {"setting_near", "setting_far"}};

}  // namespace Client

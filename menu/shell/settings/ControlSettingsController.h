// `ControlSettingsController`: the settings for the controls in battles.
#pragma once

#include <array>

#include "engine/ui/Slider.h"
#include "menu/shell/settings/SettingsPage.h"

namespace Menu::Shell {

class ControlSettingsController : public SettingsPage {
public:
    void OnFrame(float dt) override;
    void OnDestroyed() override { StoreSensitivity(); }
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnHiding(const std::string&) override { StoreSensitivity(); }
    void OnClosing(const std::string&) override { StoreSensitivity(); }
    void Fill() override;

private:
    void SkillWheelSensivityOnValueChanged();
    void StoreSensitivity();

    static const SettingRow<bool> switchRows[3];
    static const SettingRow<int> choiceRows[4];

    std::array<Switch, std::size(switchRows)> switches;
    std::array<Engine::Ref<Foundation::RadioButton>, std::size(choiceRows)> choices;
    Engine::Ref<Foundation::RadioButton> heroLockButton;
    Engine::Ref<Engine::Slider> skillWheelSensivitySlider;

    /// The value changes often while a finger moves, and each one that is stored is written to the disk. So it is
    /// stored only when the finger rests.
    bool skillWheelSensivityChanged = false;
    double skillWheelSensivityChangeTime = 0;
};

}  // namespace Menu::Shell

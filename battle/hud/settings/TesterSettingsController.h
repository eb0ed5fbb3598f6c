// `TesterSettingsController`: what only testers try out: how the client bridges a bad connection, and parts of the map.
#pragma once

#include <array>

#include "battle/hud/settings/ISettingPanel.h"
#include "engine/ui/InputField.h"

namespace Game {

class TesterSettingsController : public SettingPanel<SettingsTabMenu::Tester> {
public:
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    static const SettingRow<bool> switchRows[4];
    static const SettingRow<int> numberRows[2];

    std::array<Engine::Ref<Foundation::ToggleButton>, std::size(switchRows)> switches;
    std::array<Engine::Ref<Engine::InputField>, std::size(numberRows)> numbers;
};

}  // namespace Game

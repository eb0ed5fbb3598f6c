// `ControlSettingsController`: the settings for what the hero does by himself, and which targets he prefers. Those in
// the menus are in menu/shell/settings.
#pragma once

#include <array>

#include "battle/hud/settings/ISettingPanel.h"
#include "engine/scene/PlainTemplate.h"

namespace Game {

class ControlSettingsController : public SettingPanel<SettingsTabMenu::Control>, public Engine::IPlainTemplate {
public:
    void OnCreated() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    static const SettingRow<bool> switchRows[3];

    std::array<Engine::Ref<Foundation::ToggleButton>, std::size(switchRows)> switches;
    Engine::Ref<Foundation::RadioButton> targetPriorityButton;
    Engine::Ref<Engine::RectTransform> scrollViewContent;
};

}  // namespace Game

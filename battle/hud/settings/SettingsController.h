// `SettingsController`: the settings, as they are opened during a battle. `SettingButton` opens them. What the player
// changes holds at once.
#pragma once

#include <map>

#include "battle/hud/settings/ISettingPanel.h"
#include "engine/scene/PlainTemplate.h"
#include "foundation/Button.h"
#include "foundation/TabGroup.h"

namespace Game {

class SettingsController : public Engine::Component, public Engine::IPlainTemplate {
public:
    void Show();
    void Hide();

    void OnCreated() override;
    void OnStarted() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    void OnTabSet(const std::string& tab);
    void ChangeSettingsMenu(SettingsTabMenu tab);

    Engine::Ref<Foundation::TabGroup> settingsTabbing;
    Engine::Ref<Foundation::Button> closeButton;
    /// The way to the testers' page.
    Engine::Ref<Engine::SceneObject> testerCategory;

    std::map<SettingsTabMenu, Engine::Ref<ISettingPanel>> panels;
    SettingsTabMenu currSettingsTabMenu = SettingsTabMenu::General;
};

}  // namespace Game

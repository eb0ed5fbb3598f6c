// `GeneralSettingsController`: the battle's settings for graphics, and the buttons to leave the battle early. Those in
// the menus are in menu/shell/settings.
#pragma once

#include <array>

#include "battle/hud/settings/ISettingPanel.h"
#include "engine/scene/PlainTemplate.h"
#include "foundation/Button.h"

namespace Game {

class GeneralSettingsController : public SettingPanel<SettingsTabMenu::General>, public Engine::IPlainTemplate {
public:
    Engine::Event<> LeaveGameEvent;
    /// The player's vote: whether to surrender.
    Engine::Event<bool> SurrenderGameEvent;

    void OnCreated() override;
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

private:
    void OnClientGameManagerInitialized();
    void ShowSurrender(bool on);

    std::array<Engine::Ref<Foundation::ToggleButton>, std::size(Client::GeneralSwitches)> switches;
    std::array<Engine::Ref<Foundation::ToggleButton>, std::size(Client::UnheededSwitches)> unheeded;
    std::array<Engine::Ref<Foundation::RadioButton>, std::size(Client::GeneralChoices)> choices;
    Engine::Ref<Foundation::Button> leaveGameButton, surrenderGameButton;
    Engine::Ref<Engine::SceneObject> surrenderCanvas;
};

}  // namespace Game

// `SoundSettingsController`: how loud music, effects and voices are in a battle. In the menus:
// menu/shell/settings.
#pragma once

#include "battle/hud/settings/ISettingPanel.h"
#include "client/settings/VolumeSliders.h"

namespace Game {

class SoundSettingsController : public SettingPanel<SettingsTabMenu::Sound> {
public:
    void OnCreated() override;
    void OnFrame(float) override { volumes.Store(); }
    void Fields(Engine::FieldList& f) override;

private:
    Client::VolumeSliders volumes;
    Engine::Ref<Foundation::ToggleButton> musicSwitchToggleButton, soundEffectSwitchToggleButton;
};

}  // namespace Game

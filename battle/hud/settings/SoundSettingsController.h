// `SoundSettingsController`: how loud music, effects and voices are.
#pragma once

#include <array>

#include "battle/hud/settings/ISettingPanel.h"
#include "engine/ui/Slider.h"

namespace Game {

class SoundSettingsController : public SettingPanel<SettingsTabMenu::Sound> {
public:
    void OnCreated() override;
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override;

private:
    struct VolumeRow;
    static const VolumeRow volumeRows[4];
    struct Volume {
        Engine::Ref<Engine::Slider> slider;
        Engine::Ref<Engine::Image> fill;
        float last = 0;
    };

    std::array<Volume, 4> volumes;
    Engine::Ref<Foundation::ToggleButton> musicSwitchToggleButton, soundEffectSwitchToggleButton;
};

}  // namespace Game

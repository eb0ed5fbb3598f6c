#include "battle/hud/settings/SoundSettingsController.h"

#include "engine/ui/Sheet.h"

namespace Game {

using namespace Engine;
using Client::SettingsData;
namespace Data = Client::PersistentLocalData;

ENGINE_COMPONENT(SoundSettingsController);
ENGINE_SHEET(SoundSettingsController,
             "[('@setting_music':1 musicSwitchToggleButton bgmVolumeSlider:700) / "
             "('@setting_effects':1 soundEffectSwitchToggleButton sfxVolumeSlider:700) / "
             "('@setting_microphone':1 micVolumeSlider:700) / ('@setting_voices':1 chatVolumeSlider:700)] / _");

struct SoundSettingsController::VolumeRow {
    const char *slider, *fill;
    ObservableValue<float> SettingsData::*setting;
    void (*store)(float value);
    float minimum, maximum;
};
const SoundSettingsController::VolumeRow SoundSettingsController::volumeRows[4] = {
    {"bgmVolumeSlider", "bgmVolumeFill", &SettingsData::bgmVolume, Data::SetBgmVolume, 0, 100},
    {"sfxVolumeSlider", "sfxVolumeFill", &SettingsData::sfxVolume, Data::SetSfxVolume, 0, 100},
    {"micVolumeSlider", "micVolumeFill", &SettingsData::micVolume, Data::SetMicVolume, -10, 10},
    {"chatVolumeSlider", "chatVolumeFill", &SettingsData::chatVolume, Data::SetChatVolume, -15, 15},
};

void SoundSettingsController::Fields(FieldList& f) {
    f("musicSwitchToggleButton", musicSwitchToggleButton);
    f("soundEffectSwitchToggleButton", soundEffectSwitchToggleButton);
    for (std::size_t i = 0; i < volumes.size(); ++i) {
        f(volumeRows[i].slider, volumes[i].slider).Optional(volumeRows[i].fill, volumes[i].fill);
    }
}

void SoundSettingsController::OnCreated() {
    const SettingsData& settings = Data::Settings();
    musicSwitchToggleButton->SetValue(settings.bgm);
    soundEffectSwitchToggleButton->SetValue(settings.sfx);
    musicSwitchToggleButton->ValueChanged.Add(this, [](bool on) { Data::SetBgm(on); });
    soundEffectSwitchToggleButton->ValueChanged.Add(this, [](bool on) { Data::SetSfx(on); });
    for (std::size_t i = 0; i < volumes.size(); ++i) {
        auto& [slider, fill, last] = volumes[i];
        slider->SetRange(volumeRows[i].minimum, volumeRows[i].maximum);
        slider->SetValueSilently(settings.*volumeRows[i].setting);
        last = slider->GetValue();
        if (fill) fill->SetFillAmount(slider->GetNormalizedValue());
    }
}

/// A finger may move a slider often in a frame, and every value that is stored is written to the disk.
void SoundSettingsController::OnFrame(float) {
    for (std::size_t i = 0; i < volumes.size(); ++i) {
        auto& [slider, fill, last] = volumes[i];
        if (std::exchange(last, slider->GetValue()) == slider->GetValue()) continue;
        volumeRows[i].store(last);
        if (fill) fill->SetFillAmount(slider->GetNormalizedValue());
    }
}

}  // namespace Game

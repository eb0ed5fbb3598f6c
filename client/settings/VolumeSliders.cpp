#include "client/settings/VolumeSliders.h"

#include "client/settings/PersistentLocalData.h"

namespace Client {

namespace {

namespace Data = PersistentLocalData;

struct VolumeRow {
    const char *slider, *fill;
    Game::ObservableValue<float> SettingsData::*setting;
    void (*store)(float value);
    float minimum, maximum;
};
constexpr VolumeRow Rows[4] = {
    {"bgmVolumeSlider", "bgmVolumeFill", &SettingsData::bgmVolume, Data::SetBgmVolume, 0, 100},
    {"sfxVolumeSlider", "sfxVolumeFill", &SettingsData::sfxVolume, Data::SetSfxVolume, 0, 100},
    {"micVolumeSlider", "micVolumeFill", &SettingsData::micVolume, Data::SetMicVolume, -10, 10},
    {"chatVolumeSlider", "chatVolumeFill", &SettingsData::chatVolume, Data::SetChatVolume, -15, 15},
};

}  // namespace

void VolumeSliders::Fields(Engine::FieldList& f) {
    for (std::size_t i = 0; i < volumes.size(); ++i) {
        f(Rows[i].slider, volumes[i].slider).Optional(Rows[i].fill, volumes[i].fill);
    }
}

void VolumeSliders::SetUp() {
    for (std::size_t i = 0; i < volumes.size(); ++i) {
        auto& [slider, fill, last] = volumes[i];
        slider->SetRange(Rows[i].minimum, Rows[i].maximum);
        slider->SetValueSilently(Data::Settings().*Rows[i].setting);
        last = slider->GetValue();
        if (fill) fill->SetFillAmount(slider->GetNormalizedValue());
    }
}

void VolumeSliders::Store() {
    for (std::size_t i = 0; i < volumes.size(); ++i) {
        auto& [slider, fill, last] = volumes[i];
        if (std::exchange(last, slider->GetValue()) == slider->GetValue()) continue;
        Rows[i].store(last);
        if (fill) fill->SetFillAmount(slider->GetNormalizedValue());
    }
}

}  // namespace Client

/*
 * Joins each slider to its setting by position: entry i of `volumes` belongs to row i of the
 * table. `Fields` has to bind the sliders before `SetUp` fills them from the settings. `Store`
 * then compares each slider with the values last heard and last stored, and passes on only what
 * differs.
 */
#include "client/settings/VolumeSliders.h"

#include "client/settings/PersistentLocalData.h"
#include "engine/ui/Input.h"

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
        auto& [slider, fill, heard, stored] = volumes[i];
        slider->SetRange(Rows[i].minimum, Rows[i].maximum);
        slider->SetValueSilently(Data::Settings().*Rows[i].setting);
        // Read back from the slider, so that whatever it made of the setting counts as known and
        // the first `Store` writes nothing.
        heard = stored = slider->GetValue();
        if (fill) fill->SetFillAmount(slider->GetNormalizedValue());
    }
}

void VolumeSliders::Store() {
    const bool isHeld = !Engine::Input::GetTouches().empty();
    for (std::size_t i = 0; i < volumes.size(); ++i) {
        auto& [slider, fill, heard, stored] = volumes[i];
        const float value = slider->GetValue();
        if (std::exchange(heard, value) != value) {
            // Assigned past the setter, which would also write the file at every step of a drag.
            Data::Settings().*Rows[i].setting = value;
            if (fill) fill->SetFillAmount(slider->GetNormalizedValue());
        }
        // While any finger is down, `stored` keeps its old value. A drag from 100 to 40 is thus
        // written once, as 40, in the first frame without touches.
        if (!isHeld && std::exchange(stored, value) != value) Rows[i].store(value);
    }
}

}  // namespace Client

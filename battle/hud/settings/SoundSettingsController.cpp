/*
 * Shows the stored sound settings and writes changes back to the player's local data. The two
 * switches store at once through their events, while the sliders are left to VolumeSliders: it is
 * set up on creation and asked to store on each frame.
 */
#include "battle/hud/settings/SoundSettingsController.h"

#include "engine/ui/Sheet.h"

namespace Game {

using namespace Engine;
namespace Data = Client::PersistentLocalData;

ENGINE_COMPONENT(SoundSettingsController);
ENGINE_SHEET(SoundSettingsController,
             "[('@setting_music':1 musicSwitchToggleButton bgmVolumeSlider:700) / "
             "('@setting_effects':1 soundEffectSwitchToggleButton sfxVolumeSlider:700) / "
             "('@setting_microphone':1 micVolumeSlider:700) / ('@setting_voices':1 chatVolumeSlider:700)] / _");

void SoundSettingsController::Fields(FieldList& f) {
    f("musicSwitchToggleButton", musicSwitchToggleButton);
    f("soundEffectSwitchToggleButton", soundEffectSwitchToggleButton);
    volumes.Fields(f);
}

void SoundSettingsController::OnCreated() {
    const Client::SettingsData& settings = Data::Settings();
    // Both switches get their stored values before the handlers are added, so filling them in
    // can't store anything.
    musicSwitchToggleButton->SetValue(settings.bgm);
    soundEffectSwitchToggleButton->SetValue(settings.sfx);
    musicSwitchToggleButton->ValueChanged.Add(this, [](bool on) { Data::SetBgm(on); });
    soundEffectSwitchToggleButton->ValueChanged.Add(this, [](bool on) { Data::SetSfx(on); });
    volumes.SetUp();
}

}  // namespace Game

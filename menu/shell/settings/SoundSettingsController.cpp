/*
 * Lets the player switch music and effects, set the volumes and hear his own microphone. The
 * switches work through setting rows, which show the stored value and follow changes, while the
 * sliders are left to `volumes`. The microphone test hangs on one flag, `currentlyTesting`, which
 * decides whether a start or stop does something and which of the two buttons is seen.
 */
#include "menu/shell/settings/SoundSettingsController.h"

#include "client/communication/VoiceCommunicator.h"
#include "client/session/Cell.h"
#include "engine/ui/Sheet.h"

namespace Menu::Shell {

using Client::VoiceCommunicator;

FOUNDATION_PAGE("settings/sound", SoundSettingsController);
ENGINE_SHEET(SoundSettingsController,
             "[_ / ('@setting_music':1 musicSwitchToggleButton bgmVolumeSlider:900 _:20) / _ / "
             "('@setting_effects':1 soundEffectSwitchToggleButton sfxVolumeSlider:900 _:20) / _]:2 / "
             "[_ / ('@setting_voices':1 chatVolumeSlider:900 _:20) / _ / "
             "('@setting_microphone':1 micVolumeSlider:900 _:20) / _ / "
             "('@settings_testmic':1 startTestMicButton'@settings_starttest':300 "
             "stopTestMicButton'@settings_stoptest':300 _:20) / _]:3");

// A row names a switch's field along with the setting's reader and writer. Listing, finding,
// showing and following the switch go through the same row, so they can't drift apart.
static constexpr SettingRow<bool> musicRow = SETTING_ROW(musicSwitchToggleButton, bgm, SetBgm),
                                  effectsRow = SETTING_ROW(soundEffectSwitchToggleButton, sfx, SetSfx);

void SoundSettingsController::Fields(Engine::FieldList& f) {
    SettingsPage::Fields(f);
    ListSwitch(f, musicRow, musicSwitchToggleButton);
    ListSwitch(f, effectsRow, soundEffectSwitchToggleButton);
    volumes.Fields(f);
    f("startTestMicButton", startTestMicButton)("stopTestMicButton", stopTestMicButton);
}

void SoundSettingsController::CompletePlainly() {
    FindSwitch(musicRow, musicSwitchToggleButton);
    FindSwitch(effectsRow, soundEffectSwitchToggleButton);
}

void SoundSettingsController::OnAwake() {
    // Gives the switches their stored values right away; the base class fills them again one frame
    // after the page is shown.
    Fill();
    musicRow.Follow(*musicSwitchToggleButton);
    effectsRow.Follow(*soundEffectSwitchToggleButton);
    volumes.SetUp();
    startTestMicButton->ButtonUp.Add(this, &SoundSettingsController::StartTestMic);
    stopTestMicButton->ButtonUp.Add(this, &SoundSettingsController::StopTestMic);
    // No test runs yet, so this leaves the start button visible and hides the other.
    ShowTest();
}

void SoundSettingsController::Fill() {
    musicRow.Show(*musicSwitchToggleButton);
    effectsRow.Show(*soundEffectSwitchToggleButton);
}

// ---- The player hears himself ----

void SoundSettingsController::StartTestMic() {
    // The flag is set before the call, so a second press while the test is still starting does
    // nothing.
    if (std::exchange(currentlyTesting, true)) return;
    // The task isn't awaited, so the buttons change at once.
    Forget(VoiceCommunicator::Instance().StartTestMic(int(Client::SessionData::UserId())));
    ShowTest();
}

void SoundSettingsController::StopTestMic() {
    // Hiding, closing and destroying the page call this too. After the first of them the flag is
    // false, and the rest neither reach the communicator nor touch the buttons.
    if (!std::exchange(currentlyTesting, false)) return;
    VoiceCommunicator::Instance().StopTestMic();
    ShowTest();
}

void SoundSettingsController::ShowTest() {
    startTestMicButton->GetObject().SetActive(!currentlyTesting);
    stopTestMicButton->GetObject().SetActive(currentlyTesting);
}

}  // namespace Menu::Shell

// `SoundSettingsController`: the settings for the volume and the microphone. Those in a battle are in
// battle/hud/settings.
#pragma once

#include "client/settings/VolumeSliders.h"
#include "foundation/Button.h"
#include "menu/shell/settings/SettingsPage.h"

namespace Menu::Shell {

class SoundSettingsController : public SettingsPage {
public:
    // The sliders are stored from here, frame by frame, and not from events of their own.
    void OnFrame(float) override { volumes.Store(); }
    // The test must not outlive the page, so destroying, hiding and closing it each stop the test.
    // More than one may happen in a row, which `StopTestMic` allows.
    void OnDestroyed() override { StopTestMic(); }
    void CompletePlainly() override;
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnHidden(const std::string&) override { StopTestMic(); }
    void OnClosed(const std::string&) override { StopTestMic(); }
    void Fill() override;

private:
    void StartTestMic();
    void StopTestMic();
    void ShowTest();

    Client::VolumeSliders volumes;
    Switch musicSwitchToggleButton, soundEffectSwitchToggleButton;
    Engine::Ref<Foundation::Button> startTestMicButton, stopTestMicButton;
    // True from the start of a test until it is stopped. Change it only together with `ShowTest`.
    bool currentlyTesting = false;
};

}  // namespace Menu::Shell

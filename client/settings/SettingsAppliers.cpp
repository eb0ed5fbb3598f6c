/*
 * Carries the player's settings to shaders, display, sound and voice chat, and to the camera and
 * light of a scene. Each part works the same way: it registers for changes and then applies the
 * current value once, since registering alone reports only later changes. The functions take no
 * arguments and read the settings afresh, so several settings can share one. The listeners rely on
 * the settings object staying the same when the files are read again.
 */
#include "client/settings/SettingsAppliers.h"

#include "client/communication/VoiceCommunicator.h"
#include "client/settings/PersistentLocalData.h"
#include "engine/audio/Sound.h"
#include "engine/core/App.h"
#include "engine/core/Loop.h"
#include "engine/device/Device.h"
#include "engine/device/Display.h"
#include "engine/render/Light.h"
#include "engine/render/Shaders.h"

namespace Client {

using PersistentLocalData::Settings;

namespace {

/// Calls `apply` now, and whenever one of the settings changes.
void Apply(void (*apply)(), std::initializer_list<Game::IObservable<>*> settings) {
    for (Game::IObservable<>* setting : settings) setting->Changed.Add(apply);
    apply();
}

// ---- Graphics ----

void ApplyOutline() {
    Engine::Shaders::SetNumber("Trivanta_Outline", Settings().outline ? 1.5f : 0);
    Engine::Shaders::SetColor("Trivanta_OutlineColor", {0, 0, 0, 1});
}

void ApplyQuality() {
    constexpr int MostLines = 720;
    Engine::Display& display = Engine::Device::Current().display;
    display.SetQuality(Settings().graphic);
    const Engine::AppOptions& screen = Engine::App::Current().GetOptions();
    // Screens of more than 720 lines are drawn at 720 with their proportions kept: 1920 x 1080
    // gives 1920 * 720 / 1080 = 1280. Multiplying first matters, because these are whole numbers.
    if (screen.height > MostLines) display.SetResolution(screen.width * MostLines / screen.height, MostLines, true);
}

void ApplyFrameRate() {
    constexpr int Low = 30, High = 60;
    Engine::Display& display = Engine::Device::Current().display;
    const int shown = display.GetRefreshRate();
    // A 144 Hz screen gets 60 and a 50 Hz screen 50. A negative rate, or the setting turned off,
    // gives 30.
    display.SetTargetFrameRate(!Settings().highFrameRate || shown < 0 ? Low : std::min(shown, High));
}

// ---- Sound ----

void ApplyMusic() {
    const SettingsData& settings = Settings();
    // Switching music off sends 0 but leaves the chosen volume stored, so switching it on brings
    // that volume back.
    Engine::Sound::SetParameter("BGM", settings.bgm ? settings.bgmVolume.GetValue() : 0);
}

void ApplyEffects() {
    const SettingsData& settings = Settings();
    const float volume = settings.sfx ? settings.sfxVolume.GetValue() : 0;
    Engine::Sound::SetParameter("SFX", volume);
    // Voices have no setting of their own here and follow the effects.
    Engine::Sound::SetParameter("VO", volume);
}

void ApplyChatVolumes() { VoiceCommunicator::SetVolume(Settings().micVolume, Settings().chatVolume); }

}  // namespace

void GraphicsSetting::Initialize() {
    SettingsData& settings = Settings();
    // Every start begins without outlines, whatever the player chose last time. It is saved, because the files are read
    // again when another account signs in.
    if (settings.outline) Engine::Loop::Call("Outline", [] { PersistentLocalData::SetOutline(false); });
    // Right whether the call above has run yet or not: the value is applied now, and again when
    // `SetOutline` changes it.
    Apply(ApplyOutline, {&settings.outline});
    Apply(ApplyQuality, {&settings.graphic});
    Apply(ApplyFrameRate, {&settings.highFrameRate});
}

void SoundSetting::Initialize() {
    SettingsData& settings = Settings();
    Apply(ApplyMusic, {&settings.bgm, &settings.bgmVolume});
    Apply(ApplyEffects, {&settings.sfx, &settings.sfxVolume});
    Apply(ApplyChatVolumes, {&settings.micVolume, &settings.chatVolume});
}

// ---- In scenes ----

ENGINE_COMPONENT(CameraHeight);
ENGINE_COMPONENT(Shadow);

void CameraHeight::Fields(Engine::FieldList& f) { f("offsetHigh", offsetHigh)("offsetLow", offsetLow); }

void CameraHeight::OnCreated() {
    Settings().cameraDistance.Changed.Add(this, &CameraHeight::OnCameraDistanceChanged);
    OnCameraDistanceChanged(Settings().cameraDistance);
}

void CameraHeight::OnCameraDistanceChanged(int distance) {
    // Only 1 means the far offset; any other number gives the near one. Without a camera beside it
    // the component does nothing.
    if (auto* camera = Get<IGameCamera>()) camera->SetOffset(distance == 1 ? offsetHigh : offsetLow);
}

void Shadow::OnCreated() {
    Settings().shadow.Changed.Add(this, &Shadow::OnShadowChanged);
    OnShadowChanged(Settings().shadow);
}

void Shadow::OnShadowChanged(bool shadow) {
    // Switches the whole light, not just its shadows.
    if (auto* light = Get<Engine::Light>()) light->SetEnabled(shadow);
}

}  // namespace Client

// The client program: opens the game, or one sample, in a window; or plays all picture scripts without one.
#include <fmt/format.h>

#include <string_view>

#include "client/AudioEvent.h"
#include "client/SettingsAppliers.h"
#include "content/Packer.h"
#include "engine/audio/Sound.h"
#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "engine/device/DesktopDevice.h"
#include "engine/device/Folders.h"
#include "engine/device/StoredValues.h"
#include "engine/render/Sample.h"
#include "engine/render/Window.h"

namespace {

using namespace Engine;

int PlayScripts(std::string_view only) {
    bool failed = false;
    SetPictureFolder("build/pictures");
    for (const Sample& script : GetPictureScripts()) {
        if (!only.empty() && script.name != only) continue;
        App app;
        try {
            app.Await(script.open(), 600);
        } catch (const std::exception& error) {
            Log::Error("{}: {}", script.name, error.what());
            failed = true;
        }
    }
    return failed ? 1 : 0;
}

int Play(const Sample& sample) {
    DesktopDevice device;
    App app({.realTime = true});
    KeepStoredValuesIn(GetFolders().data);
    if (!Window::Open("Trivanta")) return 1;
    Sound::OpenDevice();
    Client::AudioEvent::Load();
    Client::GraphicsSetting::Initialize();
    Client::SoundSetting::Initialize();
    Forget(sample.open());
    app.RunUntilQuit();
    return 0;
}

/// The one that is asked for; the game itself when none is, or the first sample as long as there is no game.
const Sample* Choose(std::string_view name) {
    const auto& samples = GetSamples();
    if (name.empty()) return GetStart() ? GetStart() : samples.empty() ? nullptr : &samples.front();
    const auto found = std::ranges::find(samples, name, &Sample::name);
    return found == samples.end() ? nullptr : &*found;
}

}  // namespace

int main(int argc, char** argv) {
    Content::Prepare();
    const std::string_view wish = argc > 1 ? argv[1] : "";
    if (wish == "--headless") return PlayScripts(argc > 2 ? argv[2] : "");
    if (const Sample* sample = Choose(wish)) return Play(*sample);
    fmt::print(stderr, "There is no sample \"{}\", only:\n", wish);
    for (const Sample& sample : GetSamples()) fmt::print(stderr, "  {}\n", sample.name);
    return 2;
}

// The client program: opens the game, one screen or one sample in a window; or plays picture scripts without one.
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
#include "foundation/ScreenRegistry.h"
#include "tests/stage/Stage.h"

namespace {

using namespace Engine;

/// All of them, or the one of that name.
int PlayScripts(std::string_view name) {
    std::vector<Sample> scripts = GetPictureScripts();
    if (!name.empty()) std::erase_if(scripts, [name](const Sample& script) { return script.name != name; });
    if (scripts.empty()) {
        fmt::print(stderr, "There is no picture script \"{}\", only:\n", name);
        for (const Sample& script : GetPictureScripts()) fmt::print(stderr, "  {}\n", script.name);
        return 2;
    }
    bool failed = false;
    SetPictureFolder("build/pictures");
    for (const Sample& script : scripts) {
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

int Play(const std::function<Task<>()>& open) {
    DesktopDevice device;
    App app({.realTime = true});
    KeepStoredValuesIn(GetFolders().data);
    if (!Window::Open("Trivanta")) return 1;
    Sound::OpenDevice();
    Client::AudioEvent::Load();
    Client::GraphicsSetting::Initialize();
    Client::SoundSetting::Initialize();
    Forget(open());
    app.RunUntilQuit();
    return 0;
}

/// What opens a sample, or a screen with a back end behind it; none when nothing is called so.
std::function<Task<>()> Find(const std::string& name) {
    const auto& samples = GetSamples();
    const auto sample = std::ranges::find(samples, name, &Sample::name);
    if (sample != samples.end()) return sample->open;
    if (!Foundation::ScreenRegistry::Find(name)) return {};
    return [name] {
        Peers::Stage& stage = Peers::Stage::Get();
        stage.PlayForAYear();  // so that there is something to see
        stage.Open(name);
        return Task<>::Of();
    };
}

int ListNames(std::string_view wish) {
    fmt::print(stderr, "There is no screen and no sample \"{}\", only:\n", wish);
    for (const Sample& sample : GetSamples()) fmt::print(stderr, "  {}\n", sample.name);
    for (const Foundation::ScreenEntry& screen : Foundation::ScreenRegistry::All()) {
        fmt::print(stderr, "  {}\n", screen.route);
    }
    return 2;
}

}  // namespace

int main(int argc, char** argv) {
    Content::Prepare();
    const std::string wish = argc > 1 ? argv[1] : "";
    if (wish == "--headless") return PlayScripts(argc > 2 ? argv[2] : "");
    if (wish.empty() && GetStart()) return Play(GetStart()->open);
    GetFolders().data = "build/samples";  // the player's own files are none of their business
    const auto open = Find(wish.empty() ? "battle" : wish);
    return open ? Play(open) : ListNames(wish);
}

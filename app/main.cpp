// The client program: opens the game, one screen or one sample in a window; plays picture scripts without one; or
// stands in for the servers.
#include <fmt/format.h>

#include <filesystem>
#include <string_view>

#include "app/Client.h"
#include "app/Servers.h"
#include "app/again/Again.h"
#include "app/pictures/Gallery.h"
#include "content/Packer.h"
#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "engine/core/ScopeGuard.h"
#include "engine/device/Folders.h"
#include "engine/device/UserFolders.h"
#include "engine/render/Sample.h"
#include "foundation/ScreenRegistry.h"
#include "peers/stage/Stage.h"

namespace {

using namespace Engine;

void ListScripts(std::FILE* out, const char* line) {
    for (const Sample& script : GetPictureScripts()) fmt::print(out, fmt::runtime(line), script.name);
}

/// Runs a script. Any log entry from warnings upwards makes it fail; others aren't shown. A script that expects
/// warnings catches them with a `Log::Capture`.
bool PlayScript(const std::string& name, const std::function<Task<>()>& open) {
    // Scripts are played beside each other: each has files and pictures of its own.
    const Folders before = GetFolders();
    const ScopeGuard restore([&before] { GetFolders() = before; });
    const std::string own = "build/scripts/" + name;
    std::filesystem::remove_all(own);
    GetFolders().data = own + "/data";
    GetFolders().cache = own + "/cache";
    GetFolders().gallery = own + "/gallery";
    SetPictureFolder("build/pictures/" + name);
    bool isGood = true;
    {
        const Log::Sink log([&](Log::Level level, std::string_view text) {
            if (level == Log::Level::Info) return;
            isGood = false;
            fmt::print(stderr, "{}: {}\n", name, text);
        });
        App app;
        try {
            app.Await(open(), 600);
        } catch (const std::exception& error) {
            Log::Exception(error);
        }
    }
    return isGood;
}

/// Runs the script of that name, or takes pictures of the menus whose routes begin with it, or else runs all scripts
/// whose names do. `weatherName` is for menus only.
int PlayScripts(const std::string& name, const std::string& weatherName) {
    const Peers::Weather* weather = Peers::Weather::Find(weatherName);
    const bool readsAgain = weatherName == "again";
    if (!weather && !readsAgain && !weatherName.empty()) {
        fmt::print(stderr, "There is no weather \"{}\", only: late, failed, again\n", weatherName);
        return 2;
    }
    std::vector<Sample> scripts = GetPictureScripts();
    std::vector<Foundation::ScreenEntry> screens = Foundation::ScreenRegistry::All();
    const bool isWhole = std::ranges::find(scripts, name, &Sample::name) != scripts.end();
    std::erase_if(scripts,
                  [&](const Sample& each) { return isWhole ? each.name != name : !each.name.starts_with(name); });
    std::erase_if(screens, [&](const Foundation::ScreenEntry& each) { return !each.route.starts_with(name); });
    if (readsAgain && std::string_view("home").starts_with(name)) screens.push_back(Home);
    if ((weather || readsAgain || scripts.empty()) && !screens.empty()) {
        const auto open = [&] {
            if (readsAgain) {
                ReadAgain(screens);
            } else {
                weather ? ShowScreens(screens, *weather) : ShowScreens(screens);
            }
            return Task<>::Of();
        };
        return PlayScript(name.empty() ? weatherName : name, open) ? 0 : 1;
    }
    if (scripts.empty()) {
        fmt::print(stderr, "There is no picture script and no screen \"{}\", only:\n", name);
        ListScripts(stderr, "  {}\n");
        return 2;
    }
    bool isGood = true;
    for (const Sample& each : scripts) isGood &= PlayScript(fmt::format("{:02} {}", each.order, each.name), each.open);
    return isGood ? 0 : 1;
}

/// The function that opens the sample or the screen of that name; none if there is neither.
std::function<Task<>()> Find(const std::string& name) {
    const auto& samples = GetSamples();
    const auto sample = std::ranges::find(samples, name, &Sample::name);
    if (sample != samples.end()) return sample->open;
    if (!Foundation::ScreenRegistry::Find(name)) return {};
    return [name] {
        Peers::Stage::GetAfterAYear().Visit(name);  // so that there is something to see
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
    const std::string wish = argc > 1 ? argv[1] : "";
    if (wish == "--scripts") {
        ListScripts(stdout, "{}\n");
        return 0;
    }
    try {
        if (wish == "--pack" && argc > 2) {
            Pack(argv[2], argc > 3 && argv[3] == std::string_view("shipped"));
            return 0;
        }
        Content::Prepare();
    } catch (const std::exception& error) {  // the disk is full, or can't be written
        fmt::print(stderr, "The game's content can't be packed: {}\n", error.what());
        return 1;
    }
    if (wish == "--headless") {
        const std::string name = argc > 2 ? argv[2] : "", weather = argc > 3 ? argv[3] : "";
        const bool isForAll = weather.empty() && (Peers::Weather::Find(name) || name == "again");
        return isForAll ? PlayScripts("", name) : PlayScripts(name, weather);
    }
    UseFoldersOfUser("trivanta");
    try {
        if (wish == "--serve" && argc > 2) {
            Serve(argv[2], argc > 3 && argv[3] == std::string_view("battle"));
            return 0;
        }
        if (wish.empty()) return PlayAlone(FindServers() ? &OpenClient : &OpenGame);
    } catch (const std::exception& error) {
        fmt::print(stderr, "{}\n", error.what());
        return 1;
    }
    GetFolders().data = GetFolders().cache + "/samples";  // so that samples don't change the player's own files
    const auto open = Find(wish);
    return open ? Play(open) : ListNames(wish);
}

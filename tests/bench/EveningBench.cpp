// How much memory a player's program holds at home, after menus and a match.
#include <fmt/format.h>

#include <filesystem>
#include <fstream>

#include "client/session/Drafting.h"
#include "engine/core/App.h"
#include "engine/device/Folders.h"
#include "engine/render/Window.h"
#include "engine/scene/Scene.h"
#include "foundation/ScreenRegistry.h"
#include "menu/match/loading/BattleLoadingController.h"
#include "peers/stage/Stage.h"
#include "peers/world/Draft.h"
#include "peers/world/Matches.h"
#include "peers/world/PastMatch.h"
#include "tests/bench/Goal.h"

namespace {

using namespace Engine;
using Menu::Match::BattleLoadingController;

/// From the loading screen to the home screen.
void PlayMatch(Peers::Stage& stage) {
    const int room = stage.backEnd.Know<Peers::Draft>().Skip(Game::ServerGameMode::CLASSIC_CUSTOM).id;
    BattleLoadingController::Load(room, Client::SessionData::GetDraftingStatus(room));
    stage.Run(0.3);
    while (Scenes::FindFirst<BattleLoadingController>()) stage.Run(0.2);
    stage.Run(3);
    Peers::PlayOut(*stage.backEnd.Know<Peers::Matches>().FindServer(room)->match, Game::Faction::TeamA);
    stage.Run(8);
    stage.Tap("tapToContinueButton");
    stage.Run(3);
    if (stage.Sees("Most valuable")) stage.Tap("closeButton");
    stage.Tap("mainMenuButton");
    stage.Run(2);
}

/// In megabytes, without code: the system shares that, and can read it again.
double GetHeldMemory() {
    std::ifstream status("/proc/self/status");
    constexpr std::string_view Name = "RssAnon:";
    for (std::string line; std::getline(status, line);) {
        if (line.starts_with(Name)) return std::stod(line.substr(Name.size())) / 1024;
    }
    throw std::runtime_error("The system doesn't tell how much memory is held");
}

/// In a program of its own: this one holds what other benchmarks have left.
void MenusAndAMatchAreLeft(benchmark::State& state) {
    const std::string program = std::filesystem::read_symlink("/proc/self/exe").string();
    for (auto _ : state) {
        std::FILE* const evening = popen(fmt::format("'{}' --evening", program).c_str(), "r");
        double held = 0;
        if (!evening || std::fscanf(evening, "%lf", &held) != 1) state.SkipWithError("it broke off");
        if (evening) pclose(evening);
        state.counters["MB"] = held;
    }
}
GOAL(MenusAndAMatchAreLeft, 90.0)->Iterations(1);

}  // namespace

/// In a window that nobody sees. Answers with what the program holds in the end.
double PlayEvening() {
    setenv("SDL_VIDEODRIVER", "dummy", 1);
    GetFolders().data = GetFolders().cache + "/evening";
    App app({.frameLength = 0.1});
    if (!Window::Open("evening")) throw std::runtime_error("There is no window");
    Peers::Stage& stage = Peers::Stage::GetAfterAYear();
    constexpr std::size_t Most = 20;
    std::size_t seen = 0;
    for (const Foundation::ScreenEntry& screen : Foundation::ScreenRegistry::All()) {
        if (screen.kind != Foundation::ScreenKind::Menu || ++seen > Most) continue;
        stage.Visit(screen.route);
        stage.Clear();
    }
    PlayMatch(stage);
    return GetHeldMemory();
}

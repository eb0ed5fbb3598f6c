/*
 * Sets up a program with menus and a back end, or joins the one that runs, and drives its screens
 * by route. Visit brings about what a screen needs, opens it and keeps the Situation; Clear closes
 * everything and undoes that, so it belongs between two visits. TakeRequests and TakeErrors hand
 * over what has gathered and leave the lists empty.
 */
#include "peers/stage/Stage.h"

#include <unistd.h>

#include <filesystem>

#include "client/device/ErrorHandler.h"
#include "client/session/Cell.h"
#include "engine/core/App.h"
#include "engine/core/DateTime.h"
#include "engine/device/Folders.h"
#include "engine/device/ScriptedDevice.h"
#include "engine/device/StoredValues.h"
#include "engine/scene/Scene.h"
#include "foundation/Busy.h"
#include "foundation/MenuManager.h"
#include "foundation/ResourceManager.h"
#include "foundation/ScreenRegistry.h"
#include "peers/world/OneYear.h"
#include "services/clients/Credential.h"

namespace Peers {

using namespace Foundation;

namespace {

/// Keeps what went wrong for the test to read.
class ErrorKeeper : public Client::ErrorHandler {
public:
    Engine::Task<> OnHandle(std::string message) override {
        errors.push_back(std::move(message));
        return Engine::Task<>::Of();
    }
    std::vector<std::string> errors;
};
ENGINE_COMPONENT(ErrorKeeper);

/// The stage of a running program, whatever scenes come and go.
class StandingStage : public Engine::Component {
public:
    Stage stage;
};
ENGINE_COMPONENT(StandingStage);

/// Files of its own, for as long as it stands.
struct DataFolder {
    DataFolder() { Engine::GetFolders().data = path; }
    ~DataFolder() {
        Engine::GetFolders() = before;
        std::filesystem::remove_all(path);
    }
    const std::string path = fmt::format("{}/stage-{}", std::filesystem::temp_directory_path().string(), getpid());
    // Members are initialized before the constructor's body runs, so this holds the folders as
    // they were before `data` was replaced.
    const Engine::Folders before = Engine::GetFolders();
};

}  // namespace

// The order matters: the folder is in place before the phone and the app are made, and its files
// are deleted only after both are gone.
struct Stage::Program {
    DataFolder folder;
    Engine::ScriptedDevice phone;
    Engine::App app;
};

Stage::Stage() : program(Engine::App::Exists() ? nullptr : std::make_unique<Program>()) {
    Services::Credential::New(UserId, 11);
    // The player has read today's news: they don't open by themselves.
    Engine::StoredSettings().SetInt("LastOpenNews", Engine::DateTime::Now().Day());
    // In a running program the menus are left to OpenMenus, and no ErrorKeeper is added.
    if (!program) return;
    Engine::SceneObject& menus = Engine::SceneObject::Create("menus");
    menus.Add<MenuManager>();
    menus.Add<ErrorKeeper>();
}

// Defined here because unique_ptr needs the whole of Program to delete it, and the header only
// declares it.
Stage::~Stage() = default;

namespace {

/// The stage that stands already, or else a new one, on which nothing is open yet.
Stage& FindOrRaise() {
    if (auto* standing = Engine::Scenes::FindFirst<StandingStage>()) return standing->stage;
    Engine::SceneObject& object = Engine::SceneObject::Create("stage");
    Engine::Scenes::KeepAcrossScenes(object);
    return object.Add<StandingStage>().stage;
}

/// The menus, with all that stands around them.
void OpenMenus() {
    constexpr const char* Scene = "scene/menu";
    if (!ResourceManager::GetAssetBundlePath(Scene).empty()) {
        Engine::App::Current().Await(ResourceManager::LoadScene(AssetSource::AssetBundle, Scene));
    }
    // Needed where the bundle has no path, or its scene brought no MenuManager.
    if (!MenuManager::GetInstance()) Engine::SceneObject::Create("menus").Add<MenuManager>();
    Engine::App::Current().Run(1);
}

}  // namespace

Stage& Stage::Get() {
    // Asked first, since FindOrRaise would make the answer false. The menus are opened only for a
    // new stage.
    const bool isNew = !Engine::Scenes::FindFirst<StandingStage>();
    Stage& stage = FindOrRaise();
    if (isNew) OpenMenus();
    return stage;
}

// The year is played before the menus open, so that the home screen finds the older account.
// Unlike Get, this opens the menus on each call.
Stage& Stage::GetAfterAYear() {
    Stage& stage = FindOrRaise();
    stage.PlayForAYear();
    OpenMenus();
    return stage;
}

namespace {

void ShowScreen(const std::string& route, const ScreenData& data) {
    const ScreenEntry* screen = ScreenRegistry::Find(route);
    ScreenData shown = data.IsEmpty() && screen ? ScreenRegistry::ExampleOf(*screen->type) : data;
    // A page without data of its own, such as "guild/create", falls back on the example of
    // "guild".
    if (shown.IsEmpty() && screen && screen->kind == ScreenKind::Page) {  // the data with which its host is shown
        const ScreenEntry* host = ScreenRegistry::Find(route.substr(0, route.find('/')));
        if (host) shown = ScreenRegistry::ExampleOf(*host->type);
    }
    if (screen && screen->kind == ScreenKind::Popup) {
        MenuManager::OpenPopup(route, shown);
    } else {
        MenuManager::Show(route, shown);
    }
}

}  // namespace

void Stage::Open(const std::string& route, const ScreenData& data) {
    ShowScreen(route, data);
    Run(1);
}

bool Stage::IsLoading() {
    return std::ranges::any_of(Engine::Scenes::FindAll<Busy>(),
                               [](const Busy* sign) { return sign->IsBusy() && sign->GetObject().IsActive(); });
}

// Waits for the situation's moment, then in steps of 0.2 seconds while something loads, for about
// five seconds at most. After that it goes on without an error.
void Stage::Visit(const std::string& route) {
    constexpr double Patience = 5;
    Visit(
        route, [] {}, 0);
    Run(situation.moment);
    for (double waited = 0; waited < Patience && IsLoading(); waited += 0.2) Run(0.2);
}

void Stage::Visit(const std::string& route, const std::function<void()>& before, double seconds) {
    // Replaces the last situation without calling its `end`. This comes before the page's menu
    // opens, so that the menu too finds everything arranged.
    situation = BringAbout(route, *this);
    const ScreenEntry* screen = ScreenRegistry::Find(route);
    if (screen && screen->kind == ScreenKind::Page) Open(route.substr(0, route.find('/')), situation.data);
    before();
    ShowScreen(route, situation.data);
    Run(seconds);
}

void Stage::Clear() {
    constexpr int Most = 50;  // some screen may open another one whenever it closes
    for (int i = 0; i < Most && MenuManager::Pop(); ++i) Run(0.1);
    // The situation is emptied before its `end` runs. An `end` may call Clear itself, as that of a
    // lobby does, and then meets one that does nothing instead of calling itself without end.
    std::exchange(situation, {}).end();
    Run(1);
}

void Stage::PlayForAYear() {
    Peers::PlayForAYear(backEnd);
    Client::SessionData::CellBase::ForgetAll();
}

std::vector<std::string> Stage::TakeRequests() {
    std::vector<std::string> lines;
    for (const auto& request : std::exchange(backEnd.requests, {})) lines.push_back(request.line);
    return lines;
}

std::vector<std::string> Stage::TakeErrors() {
    auto* keeper = Engine::Scenes::FindFirst<ErrorKeeper>();
    // Where no ErrorKeeper stands, the list is empty, which doesn't mean that nothing went wrong.
    return keeper ? std::exchange(keeper->errors, {}) : std::vector<std::string>();
}

Engine::ScriptedDevice& Stage::GetPhone() {
    // Only a stage that made its own program has a scripted phone.
    if (!program) throw std::logic_error("A running program has a device of its own");
    return program->phone;
}

}  // namespace Peers

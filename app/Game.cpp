// The game as a player starts it. Where it knows no servers, it has a back end of its own in this program.
#include <filesystem>

#include "engine/core/App.h"
#include "engine/core/Files.h"
#include "engine/core/Log.h"
#include "engine/core/Loop.h"
#include "engine/core/Random.h"
#include "engine/device/Folders.h"
#include "engine/device/StoredValues.h"
#include "engine/net/SimulatedNetwork.h"
#include "engine/render/Sample.h"
#include "engine/scene/Scene.h"
#include "foundation/MenuManager.h"
#include "foundation/ResourceManager.h"
#include "services/clients/Credential.h"
#include "services/clients/ServiceConnections.h"
#include "tests/peers/BackEnd.h"
#include "tests/peers/world/Days.h"
#include "tests/peers/world/Keeper.h"
#include "tests/peers/world/Luck.h"
#include "tests/peers/world/Matches.h"
#include "tests/peers/world/Me.h"
#include "tests/stage/Player.h"
#include "tests/stage/Road.h"

namespace {

using namespace Engine;

/// Exists until the program ends, also when scenes change.
class LocalBackEnd : public Component {
public:
    SimulatedNetwork network;
    Peers::BackEnd backEnd{network};
};
ENGINE_COMPONENT(LocalBackEnd);

Peers::BackEnd& StartBackEnd() {
    SceneObject& object = SceneObject::Create("back end");
    Scenes::KeepAcrossScenes(object);
    return object.Add<LocalBackEnd>().backEnd;
}

Task<> OpenStart() {
    co_await Foundation::ResourceManager::LoadScene(Foundation::AssetSource::AssetBundle, "scene/splash");
}

/// Keeps the player's account in a file, and restores it at the next start.
class Account : public Component {
public:
    void Open(Peers::BackEnd& of) {
        backEnd = &of;
        const auto text = Files::Read(path, 64 << 20);
        if (text && Peers::Keeper::Read(of, *text)) return;
        if (text) {
            const std::string aside = path + ".damaged";
            Log::Error("{} can't be read, so the player begins anew. It is now {}", path, aside);
            std::error_code ignored;
            std::filesystem::rename(path, aside, ignored);
        }
        of.Know<Peers::Days>().hasCome = false;  // there is something to claim
        // Older versions kept only the progress in the tutorial.
        constexpr const char* OldKey = "LocalTutorial";
        Peers::Me::BeginTutorial(of, StoredSettings().GetInt(OldKey));
        StoredSettings().Erase(OldKey);
        StoredSettings().Save();
    }
    /// Saves the account after each request: nothing changes at other times.
    void OnFrame(float) override {
        if (std::exchange(backEnd->requests, {}).empty()) return;
        backEnd->answered.clear();
        std::string now = Peers::Keeper::Write(*backEnd);
        if (now == written) return;
        Loop::Call("keeping what the player has", [&] { Files::Keep(path, now); });
        written = std::move(now);
    }

private:
    const std::string path = GetFolders().data + "/account.json";
    Peers::BackEnd* backEnd = nullptr;
    std::string written;
};
ENGINE_COMPONENT(Account);

Task<> OpenGame() {
    const bool hasServers = !Services::ServiceConnections::Current().LoginServiceUrl.empty();
    if (hasServers) co_return co_await OpenStart();
    Peers::BackEnd& backEnd = StartBackEnd();
    const auto seed = std::uint32_t(Random::Whole(1, 1'000'000'000));
    backEnd.Know<Peers::Matches>().options.seed = seed;
    backEnd.Know<Peers::Luck>().Begin(seed);
    SceneObject& account = SceneObject::Create("account");
    Scenes::KeepAcrossScenes(account);
    account.Add<Account>().Open(backEnd);
    co_await OpenStart();
}
ENGINE_START(OpenGame);

void ShowWayIn() {
    Peers::Player player;
    Services::Credential::Clear();
    StartBackEnd().Fail("GET api/version/{}", {.status = 503, .times = 1});
    App::Current().Await(OpenStart());
    player.Run(1);
    player.TakePicture("start, the first logo");
    player.Run(7);
    player.TakePicture("start, without an answer");
    player.TapText("Retry");
    player.Run(1);
    player.TakePicture("login");
    player.Tap("guestLoginButton");
    player.TakePicture("login, the terms");
    player.Tap("termsAndConditionButton");
    player.TakePicture("login, all of the terms");
    player.Tap("closeButton");
    player.Tap("enterButton");
    player.TakePicture("login, as a guest");
    player.Tap("enterButton");
    player.Run(2);
    player.TakePicture("login, welcome");
    player.Tap("startButton");
    player.Run(2);
    player.TakePicture("menus, the news of the day");
    player.Tap("exitButton");
    Forget(Foundation::MenuManager::ShowPopup<int>("rate"));
    player.Run(0.5);
    player.TakePicture("menus, a question after a battle");
    Forget(Foundation::MenuManager::ShowPopup<int>("error", {"The connection was lost. Please try again."}));
    player.Run(0.5);
    player.TakePicture("menus, an error");
}
ENGINE_PICTURES(12, ShowWayIn);

/// With a picture of each place.
void Walk(const char* name, decltype(&Peers::WalkRoad) walk) {
    Peers::Player player;
    Services::Credential::Clear();
    Peers::BackEnd& backEnd = StartBackEnd();
    using namespace Foundation;
    App::Current().Await(ResourceManager::LoadScene(AssetSource::AssetBundle, "scene/login"));
    walk(player, backEnd, [&](const std::string& place) { player.TakePicture(fmt::format("{}, {}", name, place)); });
}

void ShowRoad() { Walk("road", &Peers::WalkRoad); }
ENGINE_PICTURES(13, ShowRoad);

void ShowTutorial() { Walk("tutorial", &Peers::WalkTutorial); }
ENGINE_PICTURES(14, ShowTutorial);

}  // namespace

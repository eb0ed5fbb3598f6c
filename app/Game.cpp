// The game as a player starts it. Where it knows no servers, it has a back end of its own in this program.
#include "app/Account.h"
#include "engine/core/App.h"
#include "engine/device/Folders.h"
#include "engine/device/Payments.h"
#include "engine/net/Http.h"
#include "engine/net/SimulatedNetwork.h"
#include "engine/render/Sample.h"
#include "engine/scene/Scene.h"
#include "foundation/MenuManager.h"
#include "foundation/PollLoop.h"
#include "foundation/ResourceManager.h"
#include "peers/BackEnd.h"
#include "peers/stage/Player.h"
#include "peers/stage/Road.h"
#include "services/clients/Credential.h"
#include "services/clients/ServiceConnections.h"

namespace {

using namespace Engine;

/// Exists until the program ends, also when scenes change.
class LocalBackEnd : public Component {
public:
    // The account is there only after OpenGame has made it. The functions that take pictures start
    // a back end without one, so nothing of theirs is written to the player's file.
    void OnFrame(float) override {
        if (account) account->Save();
    }

    // The order of these three matters. Each is built on the one before it, and they are destroyed
    // in reverse, so the account can still write the state down while its back end exists.
    SimulatedNetwork network;
    Peers::BackEnd backEnd{network};
    std::optional<Account> account;
};
ENGINE_COMPONENT(LocalBackEnd);

/// Stands in for the servers of the device's shop: a computer has none, and a back end that is another program can't
/// know what was paid here.
class ShopServers : public Component {
public:
    void OnCreated() override {
        constexpr double Pause = 2;
        // The loop belongs to this component and calls the method again and again with 2 seconds
        // in between, so a payment made later is found in a later round.
        telling.Start(Pause, [this] { return TellOfPayments(); });
    }

private:
    /// A back end that takes no payments from here, as real ones do, isn't told again.
    Task<> TellOfPayments() {
        const HttpClient backEnd(Services::ServiceConnections::Current().IAPServiceUrl);
        for (const auto& [id, product] : Payments::GetOpen()) {
            const HttpForm payment{{"payment", id}, {"product", product}};
            const HttpResponse answer = co_await backEnd.Send({HttpVerb::Post, "api/IAP/Payment", payment});
            if (!answer.IsSuccess()) co_return telling.Stop();
            Payments::Close(id);
        }
    }

    Foundation::PollLoop telling;
};
ENGINE_COMPONENT(ShopServers);

// Makes an object of its own for a component and keeps it when scenes change. The object owns the
// component; the caller gets a reference to it.
template <class T>
T& Start(const char* name) {
    SceneObject& object = SceneObject::Create(name);
    Scenes::KeepAcrossScenes(object);
    return object.Add<T>();
}
LocalBackEnd& StartBackEnd() { return Start<LocalBackEnd>("back end"); }

Task<> OpenStart() {
    co_await Foundation::ResourceManager::LoadScene(Foundation::AssetSource::AssetBundle, "scene/splash");
}

Task<> OpenGame() {
    const bool hasServers = !Services::ServiceConnections::Current().LoginServiceUrl.empty();
    if (hasServers) {
        Start<ShopServers>("shop servers");
        co_return co_await OpenStart();
    }
    LocalBackEnd& local = StartBackEnd();
    // Built in place: the back end's hook points at this very object, so it must not be moved
    // afterwards.
    local.account.emplace(local.backEnd, GetFolders().data + "/account.json");
    co_await OpenStart();
}
ENGINE_START(OpenGame);

// A first start, from the logo to the menus, with one failure on the way. It uses a back end
// without an account, so it begins as a new player each time.
void ShowWayIn() {
    Peers::Player player;
    // With a credential left from an earlier start, the login might be passed over.
    Services::Credential::Clear();
    // The question for the version fails just once. The first attempt thus leads to the picture
    // without an answer, and the tap on Retry gets through.
    StartBackEnd().backEnd.Fail("GET api/version/{}", {.status = 503, .times = 1});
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
    // The popup's task gives a number once somebody answers it. Nobody does here, so awaiting it
    // would never end.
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
    // Walks one of two roads, which must have the same signature. The road does the playing and
    // calls back with the name of each place it reaches, which becomes the picture's title: "road"
    // and "shop" would give "road, shop".
    Peers::Player player;
    Services::Credential::Clear();
    Peers::BackEnd& backEnd = StartBackEnd().backEnd;
    using namespace Foundation;
    // Begins at the login and skips the splash scene, which has pictures of its own in ShowWayIn.
    App::Current().Await(ResourceManager::LoadScene(AssetSource::AssetBundle, "scene/login"));
    walk(player, backEnd, [&](const std::string& place) { player.TakePicture(fmt::format("{}, {}", name, place)); });
}

void ShowRoad() { Walk("road", &Peers::WalkRoad); }
ENGINE_PICTURES(13, ShowRoad);

void ShowTutorial() { Walk("tutorial", &Peers::WalkTutorial); }
ENGINE_PICTURES(14, ShowTutorial);

}  // namespace

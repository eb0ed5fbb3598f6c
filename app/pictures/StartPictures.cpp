// The way into the game: start, login, the first menus, the tutorial.
#include "app/Client.h"
#include "app/Servers.h"
#include "engine/core/App.h"
#include "engine/render/Sample.h"
#include "foundation/MenuManager.h"
#include "foundation/ResourceManager.h"
#include "peers/BackEnd.h"
#include "peers/stage/Player.h"
#include "peers/stage/Road.h"
#include "services/clients/Credential.h"

namespace {

using namespace Engine;

void ShowWayIn() {
    Peers::Player player;
    // Without a stored credential the start leads to the login, which the steps below need.
    Services::Credential::Clear();
    // Three requests for the version fail with 503. The start has given up by the second picture,
    // and Retry then meets a back end that answers.
    StartBackEnd().Fail("GET api/version/{}", {.status = 503, .times = 3});
    App::Current().Await(OpenStart());
    player.Run(1);
    player.TakePicture("start, the first logo");
    player.Run(11);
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
    // The popup's result comes when somebody answers it, which nobody does here. So it isn't
    // awaited, and time is run by hand until it is drawn.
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
    // Road and tutorial share this beginning. Both walks must keep the same signature, as the
    // parameter takes its type from WalkRoad.
    Peers::Player player;
    Services::Credential::Clear();
    Peers::BackEnd& backEnd = StartBackEnd();
    using namespace Foundation;
    // The walk begins in the login scene, so that has to be loaded before the walk is called.
    App::Current().Await(ResourceManager::LoadScene(AssetSource::AssetBundle, "scene/login"));
    // The walk calls back at its places, and the prefix keeps the names of the two walks apart.
    walk(player, backEnd, [&](const std::string& place) { player.TakePicture(fmt::format("{}, {}", name, place)); });
}

void ShowRoad() { Walk("road", &Peers::WalkRoad); }
ENGINE_PICTURES(13, ShowRoad);

void ShowTutorial() { Walk("tutorial", &Peers::WalkTutorial); }
ENGINE_PICTURES(14, ShowTutorial);

}  // namespace

// The game as a player starts it, with a back end of its own in this program.
#include "engine/net/SimulatedNetwork.h"
#include "engine/render/Sample.h"
#include "engine/scene/Scene.h"
#include "foundation/MenuManager.h"
#include "foundation/ResourceManager.h"
#include "services/clients/Credential.h"
#include "tests/peers/BackEnd.h"
#include "tests/stage/Player.h"

namespace {

using namespace Engine;

/// Stands for as long as the program runs, whatever scenes come and go.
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

Task<> OpenGame() {
    StartBackEnd();
    co_await OpenStart();
}
ENGINE_START(OpenGame);

Task<> ShowWayIn() {
    Services::Credential::Clear();
    StartBackEnd().Fail("GET api/version/{}", {.status = 503, .times = 1});
    co_await OpenStart();
    co_await GameSeconds(1);
    co_await TakePicture("start, the first logo");
    co_await GameSeconds(7);
    co_await TakePicture("start, without an answer");
    Peers::Player player;
    player.TapText("Retry");
    co_await GameSeconds(1);
    co_await TakePicture("login");
    player.Tap("guestLoginButton");
    co_await TakePicture("login, the terms");
    player.Tap("termsAndConditionButton");
    co_await TakePicture("login, all of the terms");
    player.Tap("closeButton");
    player.Tap("enterButton");
    co_await TakePicture("login, as a guest");
    player.Tap("enterButton");
    co_await GameSeconds(2);
    co_await TakePicture("login, welcome");
    player.Tap("startButton");
    co_await GameSeconds(2);
    Forget(Foundation::MenuManager::ShowPopup<int>("rate"));
    co_await GameSeconds(0.5);
    co_await TakePicture("menus, a question after a battle");
    Forget(Foundation::MenuManager::ShowPopup<int>("error", {"The connection was lost. Please try again."}));
    co_await GameSeconds(0.5);
    co_await TakePicture("menus, an error");
}
ENGINE_PICTURES(12, ShowWayIn);

}  // namespace

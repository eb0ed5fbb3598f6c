// A whole match in this program: the battle client, and a server of its own with bots for the other nine heroes.
#include "battle/net/ClientGameManager.h"
#include "engine/net/SimulatedNetwork.h"
#include "engine/render/Sample.h"
#include "engine/scene/Scene.h"
#include "foundation/ResourceManager.h"
#include "tests/peers/battle/BattleServer.h"

namespace {

using namespace Engine;

const NetAddress address{"10.0.0.1", 50000};

/// Plays on for as long as the program runs, whatever scenes come and go.
class LocalMatch : public Component {
public:
    SimulatedNetwork network;
    Peers::BattleServer server{address};
};
ENGINE_COMPONENT(LocalMatch);

Task<> OpenBattle() {
    SceneObject& match = SceneObject::Create("match");
    match.Add<LocalMatch>();
    Scenes::KeepAcrossScenes(match);
    using namespace Foundation;
    co_await ResourceManager::LoadScene(AssetSource::AssetBundle, "scene/game");
    const auto battle = Game::ClientGameManager::Current();
    battle->SetServer(address.host, address.port, 0, Game::GameModeId::MOD001, Game::UserRole::Player);
    battle->SetCredential(1, 1);
}
ENGINE_SAMPLE("battle", OpenBattle);

Task<> ShowBattle() {
    co_await OpenBattle();
    co_await GameSeconds(5);
    co_await TakePicture("battle, the start");
    co_await GameSeconds(60);
    co_await TakePicture("battle, a fight");
}
ENGINE_PICTURES(60, ShowBattle);

}  // namespace

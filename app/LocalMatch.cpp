#include "app/LocalMatch.h"

#include "battle/net/ClientGameManager.h"
#include "engine/scene/Scene.h"
#include "foundation/ResourceManager.h"

using namespace Engine;

ENGINE_COMPONENT(LocalMatch);

Task<Ref<LocalMatch>> BeginBattle(float pace) {
    static const NetAddress address{"10.0.0.1", 50000};
    SceneObject& object = SceneObject::Create("match");
    const Ref<LocalMatch> match = &object.Add<LocalMatch>();
    Scenes::KeepAcrossScenes(object);
    match->server = std::make_unique<Peers::BattleServer>(address, Peers::MatchOptions{.pace = pace});
    match->server->waitsForPlayers = true;

    using namespace Foundation;
    co_await ResourceManager::LoadScene(AssetSource::AssetBundle, "scene/game");
    const auto battle = Game::ClientGameManager::Current();
    battle->SetServer(address.host, address.port, 0, Game::GameModeId::MOD001, Game::UserRole::Player);
    battle->SetCredential(1, 1);
    co_return match;
}

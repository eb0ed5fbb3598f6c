/*
 * Runs a server for a bot match inside this program and points the client at it. The server is
 * made first and its object survives the change to the battle's scene; only then does the client
 * get the address, the place and the credential.
 */
#include "app/LocalMatch.h"

#include "battle/ClientGameManager.h"
#include "engine/scene/Scene.h"
#include "foundation/ResourceManager.h"
#include "game/protocol/BattleSetup.pb.h"

using namespace Engine;

ENGINE_COMPONENT(LocalMatch);

Task<Ref<LocalMatch>> BeginBattle(float pace, int playerIndex, int heroId, Game::UserRole role, Game::GameModeId mode) {
    static const NetAddress address{"10.0.0.1", 50000};
    SceneObject& object = SceneObject::Create("match");
    const Ref<LocalMatch> match = &object.Add<LocalMatch>();
    Scenes::KeepAcrossScenes(object);
    auto setup = Peers::MakeBotSetup();
    // A hero of 0 leaves the one that the setup chose.
    if (heroId != 0) setup.mutable_players(playerIndex)->set_ksatriya_id(heroId);
    match->server = std::make_unique<Peers::BattleServer>(address, setup, Peers::MatchOptions{.pace = pace});
    constexpr int UserId = 1;
    const bool plays = role == Game::UserRole::Player;
    // Only a player is waited for; with a spectator the bots begin by themselves.
    match->server->waitsForPlayers = plays;
    if (plays) match->server->match->GetHeroes()[std::size_t(playerIndex)]->SetUser(UserId);

    using namespace Foundation;
    co_await ResourceManager::LoadScene(AssetSource::AssetBundle, "scene/game");
    // Asked for after the scene has loaded, since the battle belongs to it.
    const auto battle = Game::ClientGameManager::Current();
    battle->SetServer(address.host, address.port, playerIndex, mode, role);
    battle->SetCredential(UserId, 1);
    co_return match;
}

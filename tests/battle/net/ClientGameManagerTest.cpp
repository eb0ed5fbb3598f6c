#include "battle/net/ClientGameManager.h"

#include <gmock/gmock.h>

#include "battle/views/KsatriyaView.h"
#include "content/Packer.h"
#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "foundation/ResourceManager.h"
#include "tests/peers/battle/BattleServer.h"

namespace Game {
namespace {

TEST(ClientGameManager, PlaysAMatch) {
    Content::Prepare();
    Engine::App app({.frameLength = 0.02});
    Engine::SimulatedNetwork network;
    Peers::BattleServer server({"10.0.0.1", 7000});
    using namespace Foundation;
    app.Await(ResourceManager::LoadScene(AssetSource::AssetBundle, "scene/game"));
    const auto battle = ClientGameManager::Current();
    ASSERT_TRUE(battle);
    battle->SetServer("10.0.0.1", 7000, 0, GameModeId::MOD001, UserRole::Player);
    battle->SetCredential(5, 99);
    app.Run(10);
    EXPECT_TRUE(battle->server.IsSynchronized());
    EXPECT_TRUE(battle->GetPlayerKsatriya());
    fmt::print("{} models {} controllers {} views\n", battle->GetModels().size(), battle->GetControllers().size(), battle->GetViews().size());
}

}  // namespace
}  // namespace Game

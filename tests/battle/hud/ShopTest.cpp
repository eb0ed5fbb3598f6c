// The battle's shop, through a player's fingers and a server that plays by its rules.
#include <gmock/gmock.h>

#include "battle/hud/shop/ShopManager.h"
#include "battle/hud/shop/UpgradesPanel.h"
#include "battle/net/ClientGameManager.h"
#include "battle/views/KsatriyaView.h"
#include "client/PersistentLocalData.h"
#include "engine/net/SimulatedNetwork.h"
#include "engine/scene/Scene.h"
#include "tests/battle/input/Hands.h"
#include "tests/peers/battle/BattleServer.h"
#include "tests/stage/Player.h"

namespace Game {
namespace {

using enum EquipmentId;
using testing::Contains;
using testing::IsEmpty;
using testing::SizeIs;

/// A player at the beginning of a match, who follows a build of his own.
struct ShopTest : testing::Test {
    static constexpr const char* Host = "10.0.0.1";

    ShopTest() {
        using namespace Foundation;
        app.Await(ResourceManager::LoadScene(AssetSource::AssetBundle, "scene/game"));
        const auto battle = ClientGameManager::Current();
        battle->SetServer(Host, 7000, 0, GameModeId::MOD001, UserRole::Player);
        battle->SetCredential(1, 1);
        const KsatriyaId id = own.GetModel().originalId;
        Client::PersistentLocalData::SetEquipmentBuild(id, {EQU0101, EQU2101}, 0);
        Client::PersistentLocalData::SetEquipmentBuild(id, {EQU3001}, 1);
        Client::PersistentLocalData::SetEquipmentBuildSelectedIndex(id, 0);
        app.RunUntil([&] { return bool(battle->GetPlayerKsatriya()); });
    }
    /// So much that it has exactly that.
    void GiveGold(int amount) {
        own.EarnGold(amount - ClientShopAssistant::GetGold());
        player.Run(0.5);
    }
    std::vector<EquipmentId> GetItems() const {
        std::vector<EquipmentId> items = own.GetModel().equipmentList.GetItems();
        std::erase(items, NONE);
        return items;
    }

    Engine::App app{{.frameLength = 0.02}};
    Engine::SimulatedNetwork network;
    Peers::BattleServer server{{Host, 7000}};
    Peers::Hero& own = *server.match->GetHeroes()[0];
    Peers::Player player;
};

TEST_F(ShopTest, WhatIsBoughtIsBuiltUpAndSold) {
    GiveGold(2000);
    player.Tap("shopButton");
    player.TapText("Keen Sword");
    EXPECT_EQ(player.Read("price"), "950");
    player.TapText("Keen Knife");
    EXPECT_EQ(player.Read("price"), "300");
    player.Tap("buyButton");
    EXPECT_THAT(GetItems(), testing::ElementsAre(EQU0001));
    player.TapText("Keen Sword");
    EXPECT_EQ(player.Read("price"), "650") << "one knife is there already";
    player.Tap("buyButton");
    EXPECT_THAT(GetItems(), testing::ElementsAre(EQU0101));

    player.Tap("equipmentBoxes0");
    EXPECT_EQ(player.Read("price"), "475");
    player.Tap("sellButton");
    EXPECT_THAT(GetItems(), IsEmpty());
    EXPECT_THAT(Peers::Player::Find("buyButton"), IsEmpty());
    player.Tap("closeButton");
    EXPECT_THAT(Peers::Player::Find("detailPanel"), IsEmpty());
}

}  // namespace
}  // namespace Game

/*
 * Checks that the battle is drawn from the side of the current player. His faction decides which
 * units are visible, which way the camera looks and who counts as an ally, and all of it must
 * follow when the current player changes. For a referee the vision stays neutral and both teams'
 * minions are visible.
 */
#include "battle/views/world/VisionSystem.h"

#include <gtest/gtest.h>

#include "battle/views/UnitLook.h"
#include "battle/views/ViewCapabilities.h"
#include "battle/views/world/GameCamera.h"
#include "engine/scene/Transform.h"
#include "tests/battle/ScriptedBattle.h"

namespace Game {
namespace {

/// The heroes 1 and 2 of the two teams, and two minions that only one of the teams sees.
constexpr const char* twoTeams = R"(
    synchronized_data { game_state: 10 players { ksatriya_object_id: 1 faction: 1 }
                                       players { player_index: 5 ksatriya_object_id: 2 faction: 2 } }
    object_network_data { object_id: 1 object_type: 1 original_id: 7 ksatriya_id: 7 faction: 1 vision: 6 position {} }
    object_network_data { object_id: 2 object_type: 1 original_id: 7 ksatriya_id: 7 faction: 2 vision: 6 position {} }
    object_network_data { object_id: 3 object_type: 2 minion_id: 1 faction: 1 vision: 2 position {} }
    object_network_data { object_id: 4 object_type: 2 minion_id: 1 faction: 2 vision: 4 position {} })";

// A hidden unit keeps its view and only this flag changes. Ask only for objects whose view is an
// IVisionView.
bool IsVisible(int objectId) {
    return Engine::As<IVisionView>(ClientGameManager::Current()->GetView(objectId))->visible;
}

TEST(VisionSystemTest, DrawsTheBattleFromOneSide) {
    ScriptedBattle battle;
    battle.Show(twoTeams);
    EXPECT_EQ(VisionSystem::Current()->GetCurrentVision(), Faction::TeamA);
    // The vision of a unit has a bit for each team: 2 lets faction 1 see it, 4 faction 2, and the
    // heroes' 6 both.
    EXPECT_TRUE(IsVisible(3));
    EXPECT_FALSE(IsVisible(4));
    EXPECT_EQ(GameCamera::Current()->GetTransform().GetEuler().y, 0);
    // The message alone must reveal the minion, without a new picture of the battle.
    battle.Tell("vision_changed { object_id: 4 faction: 1 seen: 1 }");
    EXPECT_TRUE(IsVisible(4));
    battle.Tell("object_created { object_id: 5 object_type: 2 minion_id: 1 faction: 2 vision: 4 position {} }");
    EXPECT_FALSE(IsVisible(5)) << "whoever comes later is hidden at once";

    EXPECT_EQ(GetSide(Faction::TeamA), Client::Side::Ally);
    // Player 5 belongs to faction 2, so minion 3 with vision 2 disappears and minion 5 with vision
    // 4 appears.
    battle.manager->SetCurrentPlayer(*battle.manager->GetGameMode()->GetPlayer(5));
    EXPECT_FALSE(IsVisible(3));
    EXPECT_TRUE(IsVisible(5));
    // Half a turn may be given as 180 or -180, hence the absolute value.
    EXPECT_NEAR(std::abs(GameCamera::Current()->GetTransform().GetEuler().y), 180, 1e-3f);
    EXPECT_EQ(GetSide(Faction::TeamB), Client::Side::Ally) << "whoever sees is among friends";
    EXPECT_EQ(GetSide(Faction::TeamA), Client::Side::Enemy);
}

TEST(VisionSystemTest, RefereesSeeEverything) {
    ScriptedBattle battle(UserRole::Referee);
    battle.Show(twoTeams);
    // For a player this would switch the sight to faction 2, as in the test above.
    battle.manager->SetCurrentPlayer(*battle.manager->GetGameMode()->GetPlayer(5));
    EXPECT_EQ(VisionSystem::Current()->GetCurrentVision(), Faction::Neutral);
    EXPECT_TRUE(IsVisible(3) && IsVisible(4));
}

}  // namespace
}  // namespace Game

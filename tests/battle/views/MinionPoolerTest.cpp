/*
 * Checks that scene objects of minions are reused. Each Show gives the whole set of minions in the
 * battle, and comparing object addresses tells whose view a new minion took over. Views are reused
 * within one faction only.
 */
#include "battle/views/MinionPooler.h"

#include <gtest/gtest.h>

#include "battle/views/MinionView.h"
#include "tests/battle/ScriptedBattle.h"

namespace Game {
namespace {

std::string Minion(int id, int faction) {
    return fmt::format("object_network_data {{ object_id: {} object_type: 2 minion_id: 1 faction: {} position {{}} }}",
                       id, faction);
}
Engine::SceneObject& ObjectOf(int id) { return ClientGameManager::Current()->GetView(id)->GetTransform().GetObject(); }

TEST(MinionPoolerTest, TheNextMinionTakesTheViewOfOneThatHasEnded) {
    ScriptedBattle battle;
    battle.Show(Minion(1, 1) + Minion(2, 1) + Minion(3, 2));
    Engine::SceneObject &first = ObjectOf(1), &second = ObjectOf(2), &other = ObjectOf(3);
    // Minions 1 and 3 are left out and so end; their objects go inactive but live on, waiting.
    battle.Show(Minion(2, 1));
    EXPECT_FALSE(first.IsActive());
    battle.Show(Minion(2, 1) + Minion(4, 1) + Minion(5, 2));
    EXPECT_EQ(&ObjectOf(4), &first);
    EXPECT_EQ(&ObjectOf(5), &other) << "each side has minions of its own";
    EXPECT_TRUE(first.IsActive());
    // Ends 2, 4 and 5 in one go, which frees both objects of faction 1.
    battle.Show("");
    battle.Show(Minion(6, 1));
    EXPECT_EQ(&ObjectOf(6), &second) << "the one that has waited longest";
    EXPECT_EQ(battle.manager->GetViews().size(), 1);
}

}  // namespace
}  // namespace Game

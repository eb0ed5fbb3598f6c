/*
 * Checks how the settings of a game mode are looked up by number and by side. Lists differ in
 * where they start counting and in what they give beyond their ends, so one table of indices is
 * run against four of them. Positions are stored for TeamA and turned half around the middle of
 * the map for the other side.
 */
#include "game/tables/GameModeData.h"

#include "tests/game/tables/TablesFixture.h"

namespace Game {
namespace {

using Engine::Vec2;
using Engine::Vec3;
using testing::ElementsAre;

constexpr auto Mode = GameModeId::MOD001;

TEST_F(TablesTest, GameModesCountInFourWays) {
    Pack({{"data/gamemode", "MOD001", R"({
        "KillStreakBonus": [100, 150, 200], "TowerRemoveBuffTime": [60, 120], "RequiredExperience": [0, 50, 90],
        "Lane": {"Top": {"TowerPositions": [{"x": 10, "y": -20}]}},
        "PassiveGold": {"Gain": 3}, "ChaseLockDuration": 0.0019})"}});
    // Streaks count from 1 and stop at both ends: 2 gives 150, 10 gives 200. Tower times count
    // from 0 and stop as well: 1 and 10 give 120. Experience counts from 0 but is 0 outside, so 3
    // gives 0. Tower positions count from 1 and are zero outside.
    const std::tuple<int, int, int, int> cases[] = {
        // index, streak, wave, experience
        {-1, 100, 60, 0}, {0, 100, 60, 0}, {1, 100, 120, 50}, {2, 150, 120, 90}, {3, 200, 120, 0}, {10, 200, 120, 0}};
    for (const auto& [index, streak, wave, experience] : cases) {
        SCOPED_TRACE(index);
        EXPECT_EQ(GameModeData::GetKillStreakBonus(Mode, index), streak);
        EXPECT_EQ(GameModeData::GetTowerRemoveBuffTime(Mode, index), wave);
        EXPECT_EQ(GameModeData::GetRequiredExperience(Mode, index), experience);
        EXPECT_EQ(GameModeData::GetTowerPosition(Mode, LaneType::Top, index, Faction::TeamA),
                  index == 1 ? Vec2(10, -20) : Vec2());
    }
    EXPECT_EQ(GameModeData::GetPassiveGoldGain(Mode), 3);
    // Multiplied by 1000 and cut, not rounded: 1.9 becomes 1.
    EXPECT_EQ(GameModeData::GetChaseLockDuration(Mode), 1);
    // The length of RequiredExperience doesn't stand in for the missing key.
    EXPECT_EQ(GameModeData::GetMaxLevel(Mode), 0);
}

TEST_F(TablesTest, GameModesMirrorTheMapForTheOtherSide) {
    Pack({{"data/gamemode", "MOD001", R"({
        "AncientPosition": {"x": 10, "y": -20}, "MegaAncientStartRotation": 45,
        "Lane": {"Middle": {"MinionPathway": [{"x": 1, "y": 2}, {"x": 3, "y": 4}]}}})"}});
    // TeamB gets both coordinates negated and 180 added to the turn, 45 + 180 = 225. Neutral is
    // the odd one: it counts as the other side for the ancient and the turn, but walks the path as
    // stored. The y of a path point becomes z, with 0 for the height.
    const struct {
        Faction side;
        Vec2 ancient;
        float turn;
        Vec3 way;
    } cases[] = {{Faction::TeamA, {10, -20}, 45, {3, 0, 4}},
                 {Faction::TeamB, {-10, 20}, 225, {-3, 0, -4}},
                 {Faction::Neutral, {-10, 20}, 225, {3, 0, 4}}};
    for (const auto& [side, ancient, turn, way] : cases) {
        EXPECT_EQ(GameModeData::GetAncientPosition(Mode, side), ancient);
        EXPECT_EQ(GameModeData::GetMegaAncientStartRotation(Mode, side), turn);
        EXPECT_THAT(GameModeData::GetMinionPathways(Mode, LaneType::Middle, side), ElementsAre(testing::_, way));
    }
}

}  // namespace
}  // namespace Game

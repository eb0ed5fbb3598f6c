// The game modes: one map, with the rules of a real match and gentler ones for the tutorials.
//
// The map is 113 units wide, with its centre at (0, 0). Team A's base is in the lower left corner. All places of team B
// are the same, turned by 180 degrees around the centre. Two lanes lead along the edges, and one through the middle,
// where it crosses the river, which flows from the upper left to the lower right.
#include "content/game/Map.h"

#include "content/Packer.h"
#include "content/game/Notation.h"
#include "game/LaneType.h"
#include "game/ids/GameModeId.h"
#include "game/ids/UnitIds.h"

namespace Content {

namespace {

using namespace Game;
using Engine::Json;

struct Place {
    double x, y;
};

Json Points(std::initializer_list<Place> places) {
    Json points;
    for (const Place& place : places) points.Add(Point(place.x, place.y));
    return points;
}

/// `towers` begin at the front.
Json Lane(std::initializer_list<Place> towers, Place minions, std::initializer_list<Place> way) {
    return Json()
        .Set("TowerPositions", Points(towers))
        .Set("MinionSpawnPosition", Point(minions.x, minions.y))
        .Set("MinionPathway", Points(way));
}

}  // namespace

void AddMap(Json& mode) {
    mode.Set("KsatriyaSpawnPositions", Points({{-51, -46}, {-49, -48}, {-48, -50}, {-46, -52}, {-50, -50}}));
    mode.Set("FountainPosition", Point(-52, -52)).Set("AncientPosition", Point(-42, -42));
    mode.Set(
        "Lane",
        Json()
            .Set(NameOf(LaneType::Top), Lane({{-47, 12}, {-47, -9}, {-46, -24}}, {-46, -35},
                                             {{-47, -24}, {-47, 30}, {-43, 43}, {-30, 47}, {24, 47}, {42, 42}}))
            .Set(NameOf(LaneType::Middle),
                 Lane({{-9, -9}, {-19, -19}, {-29, -29}}, {-36, -36}, {{-29, -29}, {0, 0}, {29, 29}, {42, 42}}))
            .Set(NameOf(LaneType::Bottom), Lane({{12, -47}, {-9, -47}, {-24, -46}}, {-35, -46},
                                                {{-24, -47}, {30, -47}, {43, -43}, {47, -30}, {47, 24}, {42, 42}})));

    mode.Set("CreepCampPositions", Json()
                                       .Set(NameOf(CreepCampId::Camp01), Point(-36, -10))
                                       .Set(NameOf(CreepCampId::Camp02), Point(-26, -3))
                                       .Set(NameOf(CreepCampId::Camp03), Point(-36, 9))
                                       .Set(NameOf(CreepCampId::Camp04), Point(-8, -35))
                                       .Set(NameOf(CreepCampId::Camp05), Point(5, -26)));
    const Json raksasa = Point(-25, 25), yaksa = Point(25, -25);
    mode.Set("RakshasaCampPosition",
             Json().Set(NameOf(RaksasaCampId::RAKCamp), raksasa).Set(NameOf(RaksasaCampId::RAKCampTut), raksasa));
    mode.Set("YakshaCampPosition",
             Json().Set(NameOf(YaksaCampId::YAKCamp), yaksa).Set(NameOf(YaksaCampId::YAKCampTut), yaksa));
    mode.Set("TemplePosition", Points({{-15, 15}, {15, -15}, {-36, 33}, {36, -33}}));
    mode.Set("WhiteRunePosition", Points({{-7, 7}, {7, -7}}));
    // Tall grass, in which units of one side hide from the other.
    // clang-format off
    mode.Set("BushPositions", Points({{-2, 8}, {2, -8}, {-19, 13}, {19, -13}, {-40.5, 22}, {40.5, -22},
                                      {-31, 41}, {31, -41}, {-14, -4}, {14, 4}, {10, 41}, {-10, -41}}));
    // clang-format on
    mode.Set("MegaAncientBattlePosition", Point(-4, -4)).Set("MegaAncientStartRotation", 45);
}

namespace {

/// A wave every half minute: three minions that fight hand to hand, two that shoot, and a ram in every third wave.
Json MinionWaves(int first) {
    Json waves;
    for (int wave = 0; wave < 60; ++wave) {
        Json minions = Json::Parse("[1, 1, 1, 2, 2]");
        if (wave % 3 == 2) minions.Add(static_cast<int>(MinionId::MNI003));
        waves.Add(Json().Set("Time", first + wave * 30).Set("Minions", minions));
    }
    return waves;
}

void PackGameModes(Packer& out) {
    // Times are in seconds, ranges in centimetres.
    Json match = Json::Parse(R"({
        "PreparationTime": 20, "StartingGold": 500, "MaxLevel": 15, "EquipmentTotalSlot": 6,
        "PassiveGold": {"StartGainingTime": 20, "Interval": 1, "Gain": 3},
        "PassiveExperience": {"StartGainingTime": 30, "Interval": 1, "Gain": 1.5},
        "WhiteRuneRange": 150, "WhiteRuneSpawnTime": 90, "WhiteRuneRespawnTime": 90,
        "MinionLevelUpInterval": 90, "CreepLevelUpInterval": 120, "RakshasaLevelUpInterval": 180,
        "YakshaLevelUpInterval": 180, "CreepSpawnStart": 45, "CreepSpawnInterval": 70,
        "RakshasaSpawnStart": 180, "RakshasaSpawnInterval": 240, "RakshasaSpawnEnd": 1500,
        "YakshaSpawnStart": 300, "YakshaSpawnInterval": 240, "YakshaSpawnEnd": 1500,
        "ChaseLockDuration": 1.5,
        "MaxAttackSpeedPercentage": 200, "MaxArmorPiercePercentage": 60, "MaxLifeStealPercentage": 50,
        "MaxCooldownReductionPercentage": 40, "MinionBackDoorProtectionDamageReduction": 0.7,
        "BountyRange": 1400, "KillerMinionBountyBonus": 0.5, "MostDamagingCreepMultiplier": 1,
        "AssistCreepMultiplier": 0.4, "ExpShareBountyModifier": [1, 0.65, 0.5, 0.4, 0.35],
        "LosingSideNetWorthThreshold": 0.15, "FirstBloodBonus": 150,
        "KillStreakBonus": [0, 0, 50, 100, 150, 200, 250], "EndKillStreakBonus": [0, 0, 100, 200, 300, 400, 500],
        "MegaAncientSpawnTime": 1200, "MegaAncientSpawningDuration": 5, "MegaAncientMoveDuration": 15,
        "TowerRemoveBuffTime": [300, 360, 420],
        "DeathTimeStart": 4, "DeathTimePerLevel": 2.4})");
    match.Set("SuperMinionWave", Json().Set("Minions", Json::Parse("[4, 4, 5, 5, 6]")));
    match.Set("RequiredExperience", Levels(120, 1770, 16));
    match.Set("KsatriyaLevelKillExpBonus", Levels(80, 850, 15));
    match.Set("KsatriyaLevelAssistExpBonus", Levels(40, 425, 15));
    match.Set("KsatriyaLevelGoldAssistBonus", Levels(60, 130, 15));
    match.Set("KsatriyaKillGoldBonus", Levels(200, 340, 15));
    match.Set("KsatriyaAssistGoldBonus", Levels(80, 150, 15));
    match.Set("KsatriyaKillGoldBonusLosingSide", Levels(260, 440, 15));
    match.Set("KsatriyaKillExpBonusLosingSide", Levels(110, 1100, 15));
    match.Set("MinionWave", MinionWaves(30));
    AddMap(match);
    out.AddJson("data/gamemode", std::string(NameOf(GameModeId::MOD001)), match);

    Json tutorial = match;
    tutorial.Set("PreparationTime", 5).Set("MinionWave", MinionWaves(10)).Set("DeathTimePerLevel", 0.5);
    tutorial.Set("RequiredExperience", Levels(60, 885, 16)).Set("StartingGold", 1000);
    for (GameModeId mode : {GameModeId::TUTORIAL, GameModeId::TUTORIAL002}) {
        out.AddJson("data/gamemode", std::string(NameOf(mode)), tutorial);
    }
}
CONTENT(PackGameModes);

}  // namespace
}  // namespace Content

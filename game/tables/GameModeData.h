// The rules of a game mode: the map, what appears when, what a kill earns, limits.
//
//     GameModeData::GetTowerPosition(mode, LaneType::Top, 1, faction)
//     GameModeData::GetKillStreakBonus(mode, streak)
//
// The document tells places for team A's side of the map, in scene units. Missing values read as 0.
#pragma once

#include <vector>

#include "engine/core/Json.h"
#include "engine/core/Maths.h"
#include "game/Faction.h"
#include "game/LaneType.h"
#include "game/ids/GameModeId.h"
#include "game/ids/UnitIds.h"

namespace Game {

namespace Detail {

/// A number of the rules.
template <class T>
struct GameModeNumber {
    // Only the pointer is kept, so the text must outlive the object, as the literals below do.
    const char* key;
    // Null when the number stands directly under `key`. Otherwise `key` names an object, and this
    // names the number inside it.
    const char* innerKey = nullptr;
    // Defined in the source file for `int` and `float` only.
    T operator()(GameModeId mode) const;
};

/// A list of numbers, counted from 1. Beyond its ends it reads the nearest number.
template <class T>
struct GameModeLevels {
    // Names the list in the mode's document; the text isn't copied here either.
    const char* key;
    T operator()(GameModeId mode, int level) const;
};

/// A place that each side has one of.
struct GameModePlace {
    const char* key;
    // Reads the one place that the document has and mirrors it for `faction`.
    Engine::Vec2 operator()(GameModeId mode, Faction faction) const;
};

}  // namespace Detail

// Rules that need no more than a key are constexpr objects that are called like functions, as in
// `GetMaxLevel(mode)`; the others are real functions. Neither keeps a value: each call looks into
// the mode's document. A key must match the document's spelling, because a wrong one doesn't fail
// but reads as 0.
class GameModeData {
    // `T` also decides how the number is read: `int` goes through `ToInt`, `float` through
    // `ToFloat`.
    template <class T>
    using Number = Detail::GameModeNumber<T>;
    // For lists that are asked with a level, a streak or a number of heroes, each counted from 1.
    template <class T>
    using Levels = Detail::GameModeLevels<T>;
    using Place = Detail::GameModePlace;

public:
    // Gives the caller a `Json` of its own, while `GetGameModeData` returns a reference to the one
    // that the getters read.
    static Engine::Json LoadData(GameModeId mode);
    static const Engine::Json& GetGameModeData(GameModeId mode);

    // ---- Growth ----
    static constexpr Number<int> GetPreparationTime{"PreparationTime"};
    static constexpr Number<int> GetStartingGold{"StartingGold"};
    // Two keys: "StartGainingTime" is looked up inside "PassiveGold". The experience has a member
    // of the same name in its own object.
    static constexpr Number<float> GetStartGainingGoldTime{"PassiveGold", "StartGainingTime"};
    static constexpr Number<float> GetPassiveGoldInterval{"PassiveGold", "Interval"};
    // A whole number, while the gain of experience below may have a fraction.
    static constexpr Number<int> GetPassiveGoldGain{"PassiveGold", "Gain"};
    static constexpr Number<float> GetStartGainingExperienceTime{"PassiveExperience", "StartGainingTime"};
    static constexpr Number<float> GetPassiveExperienceInterval{"PassiveExperience", "Interval"};
    static constexpr Number<float> GetPassiveExperienceGain{"PassiveExperience", "Gain"};
    static constexpr Number<int> GetMaxLevel{"MaxLevel"};
    /// The experience that a hero needs to leave `level`.
    static int GetRequiredExperience(GameModeId mode, int level);

    // ---- The map ----
    static constexpr Place GetAncientPosition{"AncientPosition"};
    static constexpr Place GetFountainPosition{"FountainPosition"};
    /// Where team A's heroes begin; `ksatriyaIndex` begins at 0.
    static Engine::Vec2 GetKsariyaPosition(GameModeId mode, int ksatriyaIndex);
    /// `towerPosition` begins at 1.
    static Engine::Vec2 GetTowerPosition(GameModeId mode, LaneType lane, int towerPosition, Faction faction);
    // Mirrored for the faction, like the tower positions and the pathways, so a wave starts on the
    // same side as the way it follows.
    static Engine::Vec2 GetMinionSpawnPosition(GameModeId mode, LaneType lane, Faction faction);
    // Builds a new list with each call, so whoever walks along it had better keep it. The points
    // are in walking order for either team.
    static std::vector<Engine::Vec3> GetMinionPathways(GameModeId mode, LaneType lane, Faction faction);
    // The camp is found by the name of its id, and is mirrored for the faction.
    static Engine::Vec2 GetCampPosition(GameModeId mode, CreepCampId camp, Faction faction);
    // Has no faction, and neither have the Yaksha camps: each id has one place, the same for both
    // teams.
    static Engine::Vec2 GetRakshasaCampPosition(GameModeId mode, RaksasaCampId camp);
    static Engine::Vec2 GetYakshaCampPosition(GameModeId mode, YaksaCampId camp);
    /// `templePosition` begins at 1.
    static Engine::Vec2 GetTemplePosition(GameModeId mode, int templePosition);
    /// `whiteRuneIndex` begins at 0.
    static Engine::Vec2 GetWhiteRunePosition(GameModeId mode, int whiteRuneIndex);
    // Comes as a scene position with three coordinates, unlike the single places above, which are
    // points on the map.
    static Engine::Vec3 GetMegaAncientBattlePosition(GameModeId mode, Faction faction);
    // In degrees, with 180 added for team B. The result may exceed 360: 270 in the document gives
    // team B 450.
    static float GetMegaAncientStartRotation(GameModeId mode, Faction faction);

    // ---- What appears when ----
    static constexpr Number<int> GetWhiteRuneRange{"WhiteRuneRange"};
    static constexpr Number<float> GetWhiteRuneSpawnTime{"WhiteRuneSpawnTime"};
    static constexpr Number<float> GetWhiteRuneRespawnTime{"WhiteRuneRespawnTime"};
    /// `waveIndex` begins at 0.
    static const Engine::Json& GetMinionWaveTime(GameModeId mode, int waveIndex);
    // Returns the whole entry by reference; the caller picks the fields.
    static const Engine::Json& GetSuperMinionWaveData(GameModeId mode);
    static constexpr Number<int> GetMinionLevelUpInterval{"MinionLevelUpInterval"};
    static constexpr Number<int> GetCreepLevelUpInterval{"CreepLevelUpInterval"};
    static constexpr Number<int> GetRakshasaLevelUpInterval{"RakshasaLevelUpInterval"};
    static constexpr Number<int> GetYakshaLevelUpInterval{"YakshaLevelUpInterval"};
    static constexpr Number<float> GetCreepSpawnStart{"CreepSpawnStart"};
    static constexpr Number<float> GetCreepSpawnInterval{"CreepSpawnInterval"};
    // The getter and its key are spelled differently, here and in the next line. Only the key has
    // to match the document.
    static constexpr Number<float> GetRakhsasaSpawnStart{"RakshasaSpawnStart"};
    static constexpr Number<float> GetRakhsasaSpawnInterval{"RakshasaSpawnInterval"};
    static constexpr Number<float> GetRakshasaSpawnEnd{"RakshasaSpawnEnd"};
    // Here too the names differ: the key says "Yaksha", the getter "Yaksa".
    static constexpr Number<float> GetYaksaSpawnStart{"YakshaSpawnStart"};
    static constexpr Number<float> GetYaksaSpawnInterval{"YakshaSpawnInterval"};
    static constexpr Number<float> GetYakshaSpawnEnd{"YakshaSpawnEnd"};
    static constexpr Number<float> GetMegaAncientSpawnTime{"MegaAncientSpawnTime"};
    static constexpr Number<float> GetMegaAncientSpawningDuration{"MegaAncientSpawningDuration"};
    static constexpr Number<float> GetMegaAncientMoveDuration{"MegaAncientMoveDuration"};
    /// `currentWave` begins at 0; its nearest end stands for all beyond the list.
    static int GetTowerRemoveBuffTime(GameModeId mode, int currentWave);

    // ---- Fights ----
    /// In milliseconds.
    static int GetChaseLockDuration(GameModeId mode);
    static constexpr Number<float> GetMaxAttackSpeedPercentage{"MaxAttackSpeedPercentage"};
    static constexpr Number<float> GetMaxArmorPiercePercentage{"MaxArmorPiercePercentage"};
    static constexpr Number<float> GetMaxLifeStealPercentage{"MaxLifeStealPercentage"};
    static constexpr Number<float> GetMaxCooldownReductionPercentage{"MaxCooldownReductionPercentage"};
    static constexpr Number<float> GetMinionBackDoorProtectionDamageReduction{
        "MinionBackDoorProtectionDamageReduction"};
    // This and `GetDeathTimePerLevel` are handed out as they stand; putting them together with a
    // hero's level is up to the caller.
    static constexpr Number<float> GetDeathTimeStart{"DeathTimeStart"};
    static constexpr Number<float> GetDeathTimePerLevel{"DeathTimePerLevel"};
    static constexpr Number<int> GetEquipmentTotalSlot{"EquipmentTotalSlot"};

    // ---- What kills earn ----
    static constexpr Number<int> GetBountyRange{"BountyRange"};
    static constexpr Number<float> GetKillerMinionBountyBonus{"KillerMinionBountyBonus"};
    static constexpr Number<float> GetMostDamagingCreepMultiplier{"MostDamagingCreepMultiplier"};
    static constexpr Number<float> GetAssistCreepMultiplier{"AssistCreepMultiplier"};
    static constexpr Number<float> GetLosingSideNetWorthThreshold{"LosingSideNetWorthThreshold"};
    static constexpr Number<int> GetFirstBloodBonus{"FirstBloodBonus"};
    /// By the number of heroes that share.
    static constexpr Levels<float> GetExpSharedBountyModifier{"ExpShareBountyModifier"};
    static constexpr Levels<float> GetKsatriyaLevelKillExpBounty{"KsatriyaLevelKillExpBonus"};
    // The word order of this key differs from that of the "KsatriyaLevelAssistExpBonus" below.
    // Making the two alike without changing the document would make the bounty read as 0.
    static constexpr Levels<int> GetKsatriyaLevelAssistGoldBounty{"KsatriyaLevelGoldAssistBonus"};
    static constexpr Levels<float> GetKsatriyaLevelAssistExpBounty{"KsatriyaLevelAssistExpBonus"};
    static constexpr Levels<int> GetKsatriyaKillGoldBounty{"KsatriyaKillGoldBonus"};
    static constexpr Levels<int> GetKsatriyaAssistGoldBounty{"KsatriyaAssistGoldBonus"};
    static constexpr Levels<int> GetKsatriyaKillGoldBountyLosingSide{"KsatriyaKillGoldBonusLosingSide"};
    // An `int`, unlike the two experience bounties by level above, so a fraction in the document
    // doesn't reach the caller.
    static constexpr Levels<int> GetKsatriyaKillExpBountyLosingSide{"KsatriyaKillExpBonusLosingSide"};
    // A streak beyond the list keeps the last bonus: with three numbers, a streak of 5 reads the
    // third. A streak of 0 reads the first one and not 0, so a caller that wants no bonus there
    // must check for it.
    static constexpr Levels<int> GetKillStreakBonus{"KillStreakBonus"};
    static constexpr Levels<int> GetEndKillStreakBonus{"EndKillStreakBonus"};
};

}  // namespace Game

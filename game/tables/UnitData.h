// The units that nobody plays, their camps, the buildings and the temples.
#pragma once

#include "engine/core/Maths.h"
#include "game/Faction.h"
#include "game/ids/UnitIds.h"
#include "game/tables/Table.h"

namespace Game {

// ---- The jungle ----

template <Detail::Literal bundle, Engine::NamedEnum Id, MissingKeys missingKeys>
struct JungleTable : Table<bundle, Id, Status, missingKeys> {
    using Base = Table<bundle, Id, Status, missingKeys>;

    // Goes to the document directly, so a missing key reads as 0 and isn't logged even where the
    // table logs such keys.
    static int GetMaxLevel(Id id) { return Base::Reader().FindDocument(Base::Number(id))["MaxLevel"].ToInt(); }

    // The caller names the key; nothing in the method is tied to one value.
    static float GetOutsideCampTime(Id id, std::string_view key) { return Base::Get(id, key).ToFloat(); }
    // This and the three names below are the same function. The name doesn't choose the value, so
    // the matching key must still be passed.
    static constexpr auto GetHitterRememberTime = GetOutsideCampTime;
    static constexpr auto GetHitterAssistTime = GetOutsideCampTime;
    static constexpr auto GetHealInterval = GetOutsideCampTime;
    static constexpr auto GetHealPercentage = GetOutsideCampTime;
};

// Creep documents may lack keys without a word in the log; the two tables below report them.
struct CreepData : JungleTable<"data/creep", CreepId, MissingKeys::Silent> {
    static constexpr auto GetCreepData = GetData;
};
struct RaksasaData : JungleTable<"data/rakshasa", RaksasaId, MissingKeys::Logged> {
    static constexpr auto GetRaksasaData = GetData;
};
struct YaksaData : JungleTable<"data/yaksha", YaksaId, MissingKeys::Logged> {
    static constexpr auto GetYaksaData = GetData;
};

// Holds what a camp spawns, while the creature's own values are in the creep table. Positions and
// rotations are lists with one entry for each creep.
struct CreepCampData : Table<"data/creepcamp", CreepCampId, Status, MissingKeys::Logged> {
    static constexpr auto GetCreepCampData = GetData;
    static int GetMaxLevel(CreepCampId id) { return Get(id, "MaxLevel").ToInt(); }
    // A plain number, not an id type; callers convert it before asking another table.
    static int GetCreepID(CreepCampId id) { return Get(id, "CreepID").ToInt(); }
    static int GetCreepCount(CreepCampId id) { return Get(id, "CreepCount").ToInt(); }
    /// From the camp's centre. The document tells it for team A's side of the map.
    static Engine::Vec2 GetCreepPositionOffset(CreepCampId id, Faction faction, int creepIndex);
    // The angle about the y axis, in degrees, turned by 180 for factions other than team A.
    static float GetCreepRotation(CreepCampId id, Faction faction, int creepIndex);
};

struct RaksasaCampData : Table<"data/rakshasacamp", RaksasaCampId, Status, MissingKeys::Logged> {
    static constexpr auto GetRaksasaCampData = GetData;
    static int GetMaxLevel(RaksasaCampId id) { return Get(id, "MaxLevel").ToInt(); }
    static int GetRaksasaID(RaksasaCampId id) { return Get(id, "RaksasaID").ToInt(); }
    // Takes no faction and adds no half turn, unlike the rotation of creep camps.
    static float GetRaksasaRotation(RaksasaCampId id) { return Get(id, "RaksasaSpawnRotation")["y"].ToFloat(); }
};

struct YaksaCampData : Table<"data/yakshacamp", YaksaCampId, Status, MissingKeys::Logged> {
    static constexpr auto GetYaksaCampData = GetData;
    static int GetMaxLevel(YaksaCampId id) { return Get(id, "MaxLevel").ToInt(); }
    // The key is spelled differently from the method. It has to match the document, or the value
    // reads as 0.
    static int GetYaksaID(YaksaCampId id) { return Get(id, "YakshaID").ToInt(); }
    static float GetYaksaSpawnRotation(YaksaCampId id) { return Get(id, "YakshaSpawnRotation")["y"].ToFloat(); }
};

// ---- The lanes ----

struct MinionData : Table<"data/minion", MinionId> {
    // Throws for a known minion without a document, whereas single values read as 0 then.
    static constexpr auto GetMinionData = GetData;
    /// The highest level of all minions.
    static int GetMaxLevel();
};

// No extra lookups: values are read by key through the inherited methods.
struct SummonedUnitData : Table<"data/summonedunit", SummonedUnitId> {
    static constexpr auto GetSummonedUnitData = GetData;
};

// ---- Buildings and temples ----

/// The damage rules that towers and ancients share.
struct BuildingDamage {
    // Parses the shared document anew, while the method below returns the stored one.
    static Engine::Json LoadDamageMultiplier();
    static const Engine::Json& GetDamageData();
    /// `count` begins at 0.
    static const Engine::Json& GetDamage(int count);
    // Same clamping as the lookup above: beyond the list's end the last multiplier goes on.
    static int GetDamageMultiplier(int count) { return GetDamage(count).ToInt(); }
};

// A tower's own values come from its id's document. The damage methods take no id, since they read
// the one document common to buildings.
struct TowerData : Table<"data/building/tower", TowerId>, BuildingDamage {
    static constexpr auto GetTowerData = GetData;
};

// Combines its own table with the shared damage rules as towers do, but logs missing keys.
struct AncientData : Table<"data/building/ancient", AncientId, Status, MissingKeys::Logged>, BuildingDamage {
    static constexpr auto GetAncientData = GetData;
};

// Has no part in the shared damage rules, so there is no multiplier to ask for here.
struct MegaAncientData : Table<"data/building/megaancient", MegaAncientId, Status, MissingKeys::Logged> {
    static constexpr auto GetMegaAncientData = GetData;
    // The document calls the attack radius just "Radius".
    static float GetAttackRadius(MegaAncientId id) { return Get(id, "Radius").ToFloat(); }
};

// No id is needed, as a single document serves all fountains; the table behind it stays private to
// the source file.
struct FountainData {
    static int GetInt(Status key, int level = 0);
    static float GetFloat(Status key, int level = 0);
};

// Has its own key enumeration in place of the default one, so general status keys don't fit here.
struct TempleData : Table<"data/temple", TempleType, TempleParameter> {
    static constexpr auto GetTempleData = GetData;
};

}  // namespace Game

/*
 * Answers questions about camps, minions, shared building damage and the fountain that need more
 * than a plain table lookup. Fountain and building rules each live in a single document, so a
 * private enumeration serves as their id, and its enumerators' names are the asset names: renaming
 * one changes what is loaded.
 */
#include "game/tables/UnitData.h"

namespace Game {

using Engine::Json;
using Engine::Vec2;

namespace {

/// Tables of one document.
ENGINE_ENUM(OnlyDocument, std::int32_t, Fountain = 0, BuildingDamageMultiplier = 1);

using Fountains = Table<"data/fountain", OnlyDocument, Status, MissingKeys::Logged>;
using Buildings = Table<"data/building/common", OnlyDocument, Status, MissingKeys::Logged>;

}  // namespace

Vec2 CreepCampData::GetCreepPositionOffset(CreepCampId id, Faction faction, int creepIndex) {
    Vec2 offset;
    ReadField(offset, Reader().Find(Number(id), "CreepSpawnPositionOffset")[static_cast<std::size_t>(creepIndex)]);
    // Turns the offset written for team A into the one for the asking faction.
    return offset * MirrorFor(faction);
}

float CreepCampData::GetCreepRotation(CreepCampId id, Faction faction, int creepIndex) {
    const Json& turns = Reader().Find(Number(id), "CreepSpawnRotation");
    // Any faction but team A gets half a turn more: 30 becomes 210. The sum isn't wrapped, so 270
    // becomes 450.
    return turns[static_cast<std::size_t>(creepIndex)]["y"].ToFloat() + (faction == Faction::TeamA ? 0.0f : 180.0f);
}

int MinionData::GetMaxLevel() {
    // Counts the levels in the health list of this one minion, which speaks for the rest.
    return static_cast<int>(Reader().FindDocument(Number(MinionId::MNI001))["MaxHp"].Items().size());
}

Json BuildingDamage::LoadDamageMultiplier() { return Buildings::LoadData(OnlyDocument::BuildingDamageMultiplier); }

const Json& BuildingDamage::GetDamageData() { return Buildings::GetData(OnlyDocument::BuildingDamageMultiplier); }

const Json& BuildingDamage::GetDamage(int count) {
    // Levels begin at 1, hence the shift: count 0 reads the first element, and counts past the end
    // read the last. Widening before adding keeps the largest int from overflowing.
    return Buildings::Get(OnlyDocument::BuildingDamageMultiplier, "AttackMultiplier", std::int64_t{count} + 1);
}

int FountainData::GetInt(Status key, int level) { return Fountains::GetInt(OnlyDocument::Fountain, key, level); }
float FountainData::GetFloat(Status key, int level) { return Fountains::GetFloat(OnlyDocument::Fountain, key, level); }

}  // namespace Game

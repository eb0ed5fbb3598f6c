/*
 * Looks up the rules of a game mode in its document, anew with each call. The function objects in
 * `Detail` serve plain numbers, lists by level and mirrored places; the named functions handle the
 * rest, such as lanes, camps and waves. Places are read through `ToPlace`, and those that take a
 * faction are then mirrored for it, so the document tells one side only.
 */
#include "game/tables/GameModeData.h"

#include "engine/core/Round.h"
#include "game/tables/Table.h"

namespace Game {

using Engine::Json;
using Engine::Vec2;
using Engine::Vec3;

namespace {

using Modes = Table<"data/gamemode", GameModeId>;

/// (0, 0) for what isn't there.
Vec2 ToPlace(const Json& point) {
    Vec2 place;
    ReadField(place, point);
    return place;
}

// The lane's enum name is the key in the document, so renaming a `LaneType` value loses that
// lane's data.
const Json& LaneOf(GameModeId mode, LaneType lane) { return Modes::GetData(mode)["Lane"][NameOf(lane)]; }

template <class T>
T To(const Json& value) {
    if constexpr (std::is_same_v<T, int>) {
        return value.ToInt();
    } else {
        return value.ToFloat();
    }
}

/// Elements count from 0, and there are none before or behind the list.
const Json& At(const Json& list, int index) { return list[static_cast<std::size_t>(index)]; }

}  // namespace

namespace Detail {

template <class T>
T GameModeNumber<T>::operator()(GameModeId mode) const {
    const Json& value = Modes::GetData(mode)[key];
    // With an inner key the number lies one level deeper: "PassiveGold" and "Gain" read the "Gain"
    // inside the "PassiveGold" object.
    return To<T>(innerKey ? value[innerKey] : value);
}

template <class T>
T GameModeLevels<T>::operator()(GameModeId mode, int level) const {
    return To<T>(AtLevel(Modes::GetData(mode)[key], level));
}

// The templates' bodies are in this file, so the types that the header uses must be instantiated
// here. A getter of another type would compile but not link.
template struct GameModeNumber<int>;
template struct GameModeNumber<float>;
template struct GameModeLevels<int>;
template struct GameModeLevels<float>;

Vec2 GameModePlace::operator()(GameModeId mode, Faction faction) const {
    return ToPlace(Modes::GetData(mode)[key]) * MirrorFor(faction);
}

}  // namespace Detail

Json GameModeData::LoadData(GameModeId mode) { return Modes::LoadData(mode); }
const Json& GameModeData::GetGameModeData(GameModeId mode) { return Modes::GetData(mode); }

int GameModeData::GetRequiredExperience(GameModeId mode, int level) {
    return At(Modes::GetData(mode)["RequiredExperience"], level).ToInt();
}

Vec2 GameModeData::GetKsariyaPosition(GameModeId mode, int ksatriyaIndex) {
    // Takes no faction and mirrors nothing: the place comes back as the document tells it.
    return ToPlace(At(Modes::GetData(mode)["KsatriyaSpawnPositions"], ksatriyaIndex));
}

Vec2 GameModeData::GetTowerPosition(GameModeId mode, LaneType lane, int towerPosition, Faction faction) {
    // Tower 1 is element 0. Tower 0 asks for index -1, which `At` casts to a huge unsigned number,
    // behind any list.
    return ToPlace(At(LaneOf(mode, lane)["TowerPositions"], towerPosition - 1)) * MirrorFor(faction);
}

Vec2 GameModeData::GetMinionSpawnPosition(GameModeId mode, LaneType lane, Faction faction) {
    return ToPlace(LaneOf(mode, lane)["MinionSpawnPosition"]) * MirrorFor(faction);
}

std::vector<Vec3> GameModeData::GetMinionPathways(GameModeId mode, LaneType lane, Faction faction) {
    std::vector<Vec3> way;
    for (const Json& point : LaneOf(mode, lane)["MinionPathway"].Items()) {
        // The order of the points stays the same for both teams. For team B the sign turns, so the
        // ground point (10, -4) becomes (-10, 4).
        way.push_back(FromGround(ToPlace(point)) * (faction == Faction::TeamB ? -1.0f : 1.0f));
    }
    return way;
}

Vec2 GameModeData::GetCampPosition(GameModeId mode, CreepCampId camp, Faction faction) {
    return ToPlace(Modes::GetData(mode)["CreepCampPositions"][NameOf(camp)]) * MirrorFor(faction);
}

Vec2 GameModeData::GetRakshasaCampPosition(GameModeId mode, RaksasaCampId camp) {
    return ToPlace(Modes::GetData(mode)["RakshasaCampPosition"][NameOf(camp)]);
}

Vec2 GameModeData::GetYakshaCampPosition(GameModeId mode, YaksaCampId camp) {
    return ToPlace(Modes::GetData(mode)["YakshaCampPosition"][NameOf(camp)]);
}

Vec2 GameModeData::GetTemplePosition(GameModeId mode, int templePosition) {
    // Temples count from 1, unlike the runes below, whose index is used as it is.
    return ToPlace(At(Modes::GetData(mode)["TemplePosition"], templePosition - 1));
}

Vec2 GameModeData::GetWhiteRunePosition(GameModeId mode, int whiteRuneIndex) {
    return ToPlace(At(Modes::GetData(mode)["WhiteRunePosition"], whiteRuneIndex));
}

Vec3 GameModeData::GetMegaAncientBattlePosition(GameModeId mode, Faction faction) {
    return FromGround(ToPlace(Modes::GetData(mode)["MegaAncientBattlePosition"])) * MirrorFor(faction);
}

float GameModeData::GetMegaAncientStartRotation(GameModeId mode, Faction faction) {
    // Every faction but team A is turned by half a circle: 90 becomes 270. The sum isn't brought
    // back below 360.
    return Modes::GetData(mode)["MegaAncientStartRotation"].ToFloat() + (faction == Faction::TeamA ? 0.0f : 180.0f);
}

const Json& GameModeData::GetMinionWaveTime(GameModeId mode, int waveIndex) {
    return At(Modes::GetData(mode)["MinionWave"], waveIndex);
}

const Json& GameModeData::GetSuperMinionWaveData(GameModeId mode) { return Modes::GetData(mode)["SuperMinionWave"]; }

int GameModeData::GetTowerRemoveBuffTime(GameModeId mode, int currentWave) {
    // `AtLevel` counts from 1, so wave 0 reads the first number. Widening before the addition
    // keeps the largest `int` from overflowing.
    return AtLevel(Modes::GetData(mode)["TowerRemoveBuffTime"], std::int64_t{currentWave} + 1).ToInt();
}

int GameModeData::GetChaseLockDuration(GameModeId mode) {
    // The document tells seconds: 1.5 becomes 1500.
    return Engine::Truncate<int>(Modes::GetData(mode)["ChaseLockDuration"].ToFloat() * 1000);
}

}  // namespace Game

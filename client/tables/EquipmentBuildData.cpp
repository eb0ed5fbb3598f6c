/*
 * Finds the hero's document by number, picks a build by its position and reads a value by the
 * key's name. `GetIntArray` turns the items of such a value into numbers.
 */
#include "client/tables/EquipmentBuildData.h"

#include <stdexcept>

#include "engine/core/AtOrNone.h"
#include "engine/core/Log.h"

namespace Client {

const Engine::Json& EquipmentBuildData::Get(Game::KsatriyaId hero, EquipmentBuildParameter key, int index) {
    const auto builds = Reader().FindDocument(Number(hero))["Builds"].Items();
    const Engine::Json* build = Engine::AtOrNone(builds, index);
    if (!build) throw std::out_of_range(fmt::format("{} has no suggested build {}", TextOf(hero), index));
    const Engine::Json& value = (*build)[NameOf(key)];
    // Unlike a missing build, a missing key doesn't throw: it is logged, and the caller receives
    // the empty value.
    if (value.IsNone()) Engine::Log::Error("JSON Key {} is not found.", NameOf(key));
    return value;
}

std::vector<int> EquipmentBuildData::GetIntArray(Game::KsatriyaId hero, EquipmentBuildParameter key, int index) {
    std::vector<int> values;
    for (const Engine::Json& value : Get(hero, key, index).Items()) values.push_back(value.ToInt());
    return values;
}

}  // namespace Client

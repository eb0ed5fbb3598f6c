// The three builds of items that the game suggests for each hero.
#pragma once

#include "client/ids/Parameters.h"
#include "game/ids/KsatriyaId.h"
#include "game/tables/Table.h"

namespace Client {

struct EquipmentBuildData : Game::Table<"data/equipmentbuild", Game::KsatriyaId, EquipmentBuildParameter> {
    /// The value of a build under a key. Throws when the hero has no such build.
    static const Engine::Json& Get(Game::KsatriyaId hero, EquipmentBuildParameter key, int index);

    static std::vector<int> GetIntArray(Game::KsatriyaId hero, EquipmentBuildParameter key, int index);
    /// In English, as it is stored. It is translated where it is shown.
    static std::string GetName(Game::KsatriyaId hero, int index) {
        return Get(hero, EquipmentBuildParameter::BuildName, index).ToText();
    }
};

}  // namespace Client

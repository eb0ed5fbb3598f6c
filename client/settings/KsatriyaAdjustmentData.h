// What the player chose for one hero: skin, mantra, rune page, and builds of items for the battle's shop.
#pragma once

#include <string>
#include <vector>

#include "engine/core/NearestInt.h"
#include "game/ids/EquipmentId.h"
#include "game/ids/KsatriyaId.h"
#include "game/ids/KsatriyaSkinId.h"
#include "game/ids/MantraId.h"

namespace Trivanta::LocalData {
class ProtoEquipmentBuildCollection;
class ProtoKsatriyaAdjustmentData;
}  // namespace Trivanta::LocalData

namespace Client {

struct EquipmentBuild {
    /// The names of the game's own builds are stored in English, and translated where they are shown.
    std::string name;
    std::vector<Game::EquipmentId> build;
};

/// A build is found by its slot; all that take one throw when there is none.
struct EquipmentBuildCollection {
    EquipmentBuildCollection() = default;
    explicit EquipmentBuildCollection(Game::KsatriyaId hero) { SetDefaultEquipment(hero); }
    explicit EquipmentBuildCollection(const Trivanta::LocalData::ProtoEquipmentBuildCollection& message);
    Trivanta::LocalData::ProtoEquipmentBuildCollection ToProto() const;

    /// Chooses the items that suit every hero.
    void SetDefaultEquipment();
    /// Chooses the items that the game suggests for this hero, or else the ones above.
    void SetDefaultEquipment(Game::KsatriyaId hero);
    EquipmentBuild& At(int slot) { return builds.at(static_cast<std::size_t>(slot)); }

    int selectedIndex = 0;
    std::vector<EquipmentBuild> builds;
};

struct KsatriyaAdjustmentData {
    /// The first choices for a hero.
    explicit KsatriyaAdjustmentData(Game::KsatriyaId hero);
    explicit KsatriyaAdjustmentData(const Trivanta::LocalData::ProtoKsatriyaAdjustmentData& message);
    Trivanta::LocalData::ProtoKsatriyaAdjustmentData ToProto() const;

    /// `NONE` for the hero's own looks.
    Game::KsatriyaSkinId usedSkin;
    Game::MantraId usedMantra;
    /// The index of a rune page.
    int usedYantra;
    EquipmentBuildCollection equipmentBuild;
};

/// The looks that a hero comes with.
inline Game::KsatriyaSkinId GetBaseSkin(Game::KsatriyaId hero) {
    return Game::KsatriyaSkinId(Engine::NearestInt(std::int64_t(hero) * 100));
}

}  // namespace Client

// The items of the battle's shop, what they are made from, and what they do by themselves.
#pragma once

#include "game/ids/EquipmentId.h"
#include "game/ids/EquipmentPassiveId.h"
#include "game/tables/Table.h"

namespace Game {

struct EquipmentData : Table<"data/equipment/status", EquipmentId, EquipmentParameter> {
    static constexpr auto GetEquipmentData = GetData;

    /// Reads all items anew, and their recipes. A battle begins with it; it fails when an item has no document.
    static void Initialize();
    /// The parts of an item, in the recipe's order; a part that it takes twice is listed twice. No item is made from
    /// itself, however far down.
    static const std::vector<EquipmentId>& GetRequirement(EquipmentId item);
    /// The items that are made from this one, ascending; an item that takes it twice is listed twice.
    static const std::vector<EquipmentId>& GetRequiredBy(EquipmentId item);

    /// The parameters that the item adds to a hero, in the document's order.
    static std::vector<EquipmentParameter> GetParameters(EquipmentId item);
    static std::vector<EquipmentPassiveId> GetPassives(EquipmentId item);
    /// `type` is an `EquipmentType`, `tier` 0 to 2.
    static std::vector<EquipmentId> GetEquipmentsOfTypeBasedOnTier(int type, int tier);
};

struct EquipmentPassiveData : Table<"data/equipment/passive", EquipmentPassiveId, EquipmentPassiveParameter> {
    static constexpr auto LoadEquipmentPassiveData = LoadData;
    static constexpr auto GetEquipmentPassiveData = GetData;
};

}  // namespace Game

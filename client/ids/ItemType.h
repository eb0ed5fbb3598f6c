// Whatever can be owned, bought or won.
#pragma once

#include "engine/core/Enum.h"

namespace Client {

ENGINE_ENUM(ItemType, std::int32_t, NONE = 0, Currency = 1, Ksatriya = 2, Skin = 3, Yantra = 4, Item = 5, Box = 6,
            Chest = 7, Energy = 8, SkinPart = 9, Premium = 10, Frame = 11, Avatar = 12, Vahana = 14, KsaFragment = 15,
            SkinFragment = 16, MapSkin = 17);

/// The tabs of the inventory.
ENGINE_ENUM(InventoryItemCategory, std::int32_t, Package = 1, Items = 2, Trial = 3, Event = 4);

ENGINE_ENUM(InventoryItemType, std::int32_t, Consumable = 0, TrialCardKsatriya = 1, TrialCardKsatriyaSkin = 2,
            TrialCardMapSkin = 3, Event = 4);

ENGINE_ENUM(BoxAnimationType, std::int32_t, NONE = 0, Common = 1, Rune = 2);

}  // namespace Client

/*
 * Gives the item place of the spectator's display its size; all else comes from EquipmentPlace.
 */
#include "battle/hud/spectate/EquipmentInfo.h"

#include "engine/ui/Sheet.h"

namespace Game::Spectate {

SHOP_PLACE(EquipmentInfo, "56x56");

}  // namespace Game::Spectate

// `EquipmentInfo`: an item of the hero that is watched, or an empty place for one.
#pragma once

#include "battle/hud/shop/EquipmentBox.h"

namespace Game::Spectate {

class EquipmentInfo : public EquipmentPlace {};

}  // namespace Game::Spectate

/*
 * Makes the shop panel known to the engine, with its sheet.
 */
#include "battle/hud/ShopManager.h"

#include "engine/ui/Sheet.h"

namespace Game {

ENGINE_COMPONENT(ShopManager);
ENGINE_SHEET(ShopManager, "@none");

}  // namespace Game

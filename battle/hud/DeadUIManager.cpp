/*
 * Makes the panel known to the engine, with its sheet.
 */
#include "battle/hud/DeadUIManager.h"

#include "engine/ui/Sheet.h"

namespace Game {

ENGINE_COMPONENT(DeadUIManager);
ENGINE_SHEET(DeadUIManager, "@none");

}  // namespace Game

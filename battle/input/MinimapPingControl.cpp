/*
 * Registers the ping control as a component, with the sheet "@none".
 */
#include "battle/input/MinimapPingControl.h"

#include "engine/ui/Sheet.h"

namespace Game {

ENGINE_COMPONENT(MinimapPingControl);
ENGINE_SHEET(MinimapPingControl, "@none");

}  // namespace Game

#include "battle/input/MovementJoystick.h"

#include "engine/ui/Sheet.h"

namespace Game {

ENGINE_COMPONENT(MovementJoystick);
ENGINE_SHEET(MovementJoystick, "@none");

}  // namespace Game

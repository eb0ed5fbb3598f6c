#include "battle/input/MovementJoystick.h"

namespace Game {

ENGINE_COMPONENT(MovementJoystick);

}  // namespace Game

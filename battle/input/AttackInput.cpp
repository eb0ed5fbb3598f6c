#include "battle/input/AttackInput.h"

namespace Game {

ENGINE_COMPONENT(AttackInput);

}  // namespace Game

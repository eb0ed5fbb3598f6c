#include "battle/input/AttackInput.h"

#include "engine/ui/Sheet.h"

namespace Game {

ENGINE_COMPONENT(AttackInput);
ENGINE_SHEET(AttackInput, "@none");

}  // namespace Game

#include "battle/input/CancelButton.h"

namespace Game {

ENGINE_COMPONENT(CancelButton);

}  // namespace Game

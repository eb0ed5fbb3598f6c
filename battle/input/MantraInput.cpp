#include "battle/input/MantraInput.h"

namespace Game {

ENGINE_COMPONENT(MantraInput);

}  // namespace Game

#include "battle/input/MantraInput.h"

#include "engine/ui/Sheet.h"

namespace Game {

ENGINE_COMPONENT(MantraInput);
ENGINE_SHEET(MantraInput, "@none");

}  // namespace Game

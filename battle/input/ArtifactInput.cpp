#include "battle/input/ArtifactInput.h"

#include "engine/ui/Sheet.h"

namespace Game {

ENGINE_COMPONENT(ArtifactInput);
ENGINE_SHEET(ArtifactInput, "@none");

}  // namespace Game

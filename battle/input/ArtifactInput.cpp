#include "battle/input/ArtifactInput.h"

namespace Game {

ENGINE_COMPONENT(ArtifactInput);

}  // namespace Game

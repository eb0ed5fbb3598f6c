#include "battle/hud/DeadUIManager.h"

namespace Game {

ENGINE_COMPONENT(DeadUIManager);

}  // namespace Game

#include "battle/input/MinimapPingControl.h"

namespace Game {

ENGINE_COMPONENT(MinimapPingControl);

}  // namespace Game

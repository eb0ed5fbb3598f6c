#include "battle/hud/ShopManager.h"

namespace Game {

ENGINE_COMPONENT(ShopManager);

}  // namespace Game

#include "battle/hud/result/EffectObject.h"

namespace Game {

ENGINE_COMPONENT(EffectObject);

}  // namespace Game

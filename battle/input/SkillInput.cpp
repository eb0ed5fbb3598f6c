#include "battle/input/SkillInput.h"

namespace Game {

ENGINE_COMPONENT(SkillInput);

}  // namespace Game

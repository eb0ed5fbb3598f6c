/*
 * Registers the box for skill levels as a component.
 */
#include "battle/input/SkillLevelBox.h"

namespace Game {

ENGINE_COMPONENT(SkillLevelBox);

}  // namespace Game

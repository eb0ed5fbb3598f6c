/*
 * Registers the level bar as a component of the engine.
 */
#include "battle/input/buttons/SkillLevelBox.h"

namespace Game {

ENGINE_COMPONENT(SkillLevelBox);

}  // namespace Game

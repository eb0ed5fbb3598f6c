#include "battle/input/SkillInput.h"

#include "engine/ui/Sheet.h"

namespace Game {

ENGINE_COMPONENT(SkillInput);
ENGINE_SHEET(SkillInput, "@none");

}  // namespace Game

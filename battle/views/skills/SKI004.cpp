// The skills of hero 004.
#include "battle/views/abilities/SkillView.h"

namespace Game {

ABILITY_VIEW(SkillView, SKI00401, Activation("cast").AtTarget());
ABILITY_VIEW(SkillView, SKI00404);

}  // namespace Game

// The skills of hero 004.
#include "battle/views/abilities/SkillView.h"

namespace Game {

ABILITY_VIEW(SKI00401View, SkillView, Activation("cast").AtTarget());
ABILITY_VIEW(SKI00404View, SkillView);

}  // namespace Game

// The skills of hero 030.
#include "battle/views/abilities/SkillView.h"

namespace Game {

ABILITY_VIEW(SkillView, SKI03001);
ABILITY_VIEW(SkillView, SKI03003);
ABILITY_VIEW(SkillView, SKI03004, Damage("hit"));

ABILITY_VIEW(SkillView, SKI03013);

}  // namespace Game

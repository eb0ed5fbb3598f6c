// The skills of hero 030.
#include "battle/views/abilities/SkillView.h"

namespace Game {

ABILITY_VIEW(SKI03001View, SkillView);
ABILITY_VIEW(SKI03003View, SkillView);
ABILITY_VIEW(SKI03004View, SkillView, Damage("hit"));

ABILITY_VIEW(SKI03013View, SkillView);

}  // namespace Game

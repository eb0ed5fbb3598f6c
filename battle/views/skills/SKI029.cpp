// The skills of hero 029.
#include "battle/views/abilities/SkillView.h"

namespace Game {

ABILITY_VIEW(SkillView, SKI02901, Entity(0, "area"));
ABILITY_VIEW(SkillView, SKI02902, Casting("cast"), Damage("hit"));
ABILITY_VIEW(SkillView, SKI02904);

ABILITY_VIEW(SkillView, SKI02912, Casting("cast"), Damage("hit"));
ABILITY_VIEW(SkillView, SKI02913);
ABILITY_VIEW(SkillView, SKI02923);

}  // namespace Game

// The skills of hero 029.
#include "battle/views/abilities/SkillView.h"

namespace Game {

// Describes each view by its cues alone: one shows an area, two a cast and a hit, and three add
// nothing to SkillView.
ABILITY_VIEW(SKI02901View, SkillView, Entity(0, "area"));
ABILITY_VIEW(SKI02902View, SkillView, Casting("cast"), Damage("hit"));
ABILITY_VIEW(SKI02904View, SkillView);

ABILITY_VIEW(SKI02912View, SkillView, Casting("cast"), Damage("hit"));
ABILITY_VIEW(SKI02913View, SkillView);
ABILITY_VIEW(SKI02923View, SkillView);

}  // namespace Game

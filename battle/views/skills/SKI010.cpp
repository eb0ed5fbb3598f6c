// The skills of hero 010.
#include "battle/views/abilities/SkillView.h"

namespace Game {

// SKI01003View also answers its dash event with a sound; the first two views have only activation
// and damage effects, and SKI01004View adds no rows.
ABILITY_VIEW(SKI01001View, SkillView, Activation("cast").WhileDashing(0.1f), Damage("hit"));
ABILITY_VIEW(SKI01002View, SkillView, Activation("cast"), Damage("hit"));
ABILITY_VIEW(SKI01003View, SkillView, Activation("cast"), Damage("hit"),
             Event(SpecialSkillEventId::SKI01003_Dash, "Play_KSA010_Skill_03_Dash"));
ABILITY_VIEW(SKI01004View, SkillView);

}  // namespace Game

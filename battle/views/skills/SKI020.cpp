// The skills of hero 020.
#include "battle/views/abilities/SkillView.h"

namespace Game {

// SKI02002View names a sound for its activation and another for its damage; the other two name
// none.
ABILITY_VIEW(SKI02002View, SkillView, Activation("cast").Sound("Play_KSA020_Skill_02_Shot"),
             Damage("hit").Sound("Play_KSA020_Skill_02_OnHit"));
ABILITY_VIEW(SKI02003View, SkillView, Activation("cast"));
ABILITY_VIEW(SKI02004View, SkillView);

}  // namespace Game

// The skills of hero 020.
#include "battle/views/abilities/SkillView.h"

namespace Game {

ABILITY_VIEW(SkillView, SKI02002, Activation("cast").Sound("Play_KSA020_Skill_02_Shot"),
             Damage("hit").Sound("Play_KSA020_Skill_02_OnHit"));
ABILITY_VIEW(SkillView, SKI02003, Activation("cast"));
ABILITY_VIEW(SkillView, SKI02004);

}  // namespace Game

// The skills of hero 006.
#include "battle/views/abilities/SkillView.h"

namespace Game {

ABILITY_VIEW(SkillView, SKI00601, Damage("hit"), Entity(0, "projectile").Drifts());
ABILITY_VIEW(SkillView, SKI00602, Casting("cast").OnOwner(), Damage("hit"), Entity(0, "projectile").Drifts());
ABILITY_VIEW(SkillView, SKI00603, Activation("cast"),
             Activation("initialHit").AtTarget().Sound("Play_KSA006_Skill_03_B"), Damage("chainHit"));
ABILITY_VIEW(SkillView, SKI00604, Damage("hit"));

}  // namespace Game

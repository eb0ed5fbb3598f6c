// The skills of hero 006.
#include "battle/views/abilities/SkillView.h"

namespace Game {

// SKI00603View has two activation rows, one of them at the target with a sound of its own; the
// other views have no activation row.
ABILITY_VIEW(SKI00601View, SkillView, Damage("hit"), Entity(0, "projectile").Drifts());
ABILITY_VIEW(SKI00602View, SkillView, Casting("cast").OnOwner(), Damage("hit"), Entity(0, "projectile").Drifts());
ABILITY_VIEW(SKI00603View, SkillView, Activation("cast"),
             Activation("initialHit").AtTarget().Sound("Play_KSA006_Skill_03_B"), Damage("chainHit"));
ABILITY_VIEW(SKI00604View, SkillView, Damage("hit"));

}  // namespace Game

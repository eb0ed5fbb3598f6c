// The skills of hero 018.
#include "battle/views/abilities/SkillView.h"

namespace Game {

// The first two skills both have casting, activation and damage effects; in the first the casting
// effect is tied to the owner, in the second the activation effect.
ABILITY_VIEW(SKI01801View, SkillView, Casting("cast").OnOwnerUntilActivated(), Activation("activate"), Damage("hit"));
ABILITY_VIEW(SKI01802View, SkillView, Casting("cast"), Activation("activate").OnOwner(), Damage("hit"));
ABILITY_VIEW(SKI01803View, SkillView, Activation("cast").Sound("Play_KSA018_Skill_03_End", Heard::FromOwner),
             Damage("hit"));
ABILITY_VIEW(SKI01804View, SkillView);

}  // namespace Game

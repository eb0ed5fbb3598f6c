// The skills of hero 018.
#include "battle/views/abilities/SkillView.h"

namespace Game {

ABILITY_VIEW(SkillView, SKI01801, Casting("cast").OnOwnerUntilActivated(), Activation("activate"), Damage("hit"));
ABILITY_VIEW(SkillView, SKI01802, Casting("cast"), Activation("activate").OnOwner(), Damage("hit"));
ABILITY_VIEW(SkillView, SKI01803, Activation("cast").Sound("Play_KSA018_Skill_03_End", Heard::FromOwner),
             Damage("hit"));
ABILITY_VIEW(SkillView, SKI01804);

}  // namespace Game

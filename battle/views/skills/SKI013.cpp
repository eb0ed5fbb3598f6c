// The skills of hero 013.
#include "battle/views/abilities/SkillView.h"

namespace Game {

ABILITY_VIEW(SkillView, SKI01301, Damage("hit"), Entity(0, "projectileEffectL").Follows(),
             Entity(1, "projectileEffectR").Follows());
ABILITY_VIEW(SkillView, SKI01302, Activation("cast").WhileDashing(0.1f), Damage("hit"));
ABILITY_VIEW(SkillView, SKI01303, Casting("cast").OnOwner(), Activation("activate"), Damage("hit"));
ABILITY_VIEW(SkillView, SKI01304);

}  // namespace Game

// The skills of hero 013.
#include "battle/views/abilities/SkillView.h"

namespace Game {

// SKI01301View gives entity types 0 and 1 different effects, each following its entity; the dash
// of SKI01302View governs its activation effect instead.
ABILITY_VIEW(SKI01301View, SkillView, Damage("hit"), Entity(0, "projectileEffectL").Follows(),
             Entity(1, "projectileEffectR").Follows());
ABILITY_VIEW(SKI01302View, SkillView, Activation("cast").WhileDashing(0.1f), Damage("hit"));
ABILITY_VIEW(SKI01303View, SkillView, Casting("cast").OnOwner(), Activation("activate"), Damage("hit"));
ABILITY_VIEW(SKI01304View, SkillView);

}  // namespace Game

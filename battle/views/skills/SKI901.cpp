// The skills of hero 901.
#include "battle/views/abilities/SkillView.h"

namespace Game {

ABILITY_VIEW(SkillView, SKI90101, Activation("cast"), Damage("hit"), Entity(0, "projectile").Drifts());
ABILITY_VIEW(SkillView, SKI90102, Casting("cast"), Damage("hit"));
ABILITY_VIEW(SkillView, SKI90104);

ABILITY_VIEW(SkillView, SKI90113, Activation("dash").WhileDashing(0.1f), Damage("hit"));
ABILITY_VIEW(SkillView, SKI90123, Activation("dash").WhileDashing(0.1f), Damage("hit"));

}  // namespace Game

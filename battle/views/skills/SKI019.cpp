// The skills of hero 019.
#include "battle/views/abilities/SkillView.h"

namespace Game {

ABILITY_VIEW(SkillView, SKI01901, Activation("cast").WhileDashing(), Damage("hit"));
ABILITY_VIEW(SkillView, SKI01902, Activation("cast").WhileDashing(0.1f), Damage("hit"));
ABILITY_VIEW(SkillView, SKI01903, Casting("cast").OnOwner(), Damage("hit"), Entity(0, "start"), Entity(1, "end"));
ABILITY_VIEW(SkillView, SKI01904);

ABILITY_VIEW(SkillView, SKI01911, Activation("cast").WhileDashing(0.1f), Damage("hit"));
ABILITY_VIEW(SkillView, SKI01921, Activation("cast").WhileDashing(0.1f), Damage("hit"), EachEntity("land"));

}  // namespace Game

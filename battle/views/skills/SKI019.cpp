// The skills of hero 019.
#include "battle/views/abilities/SkillView.h"

namespace Game {

// Four views tie their activation effect to a dash, SKI01901View without giving a number.
// SKI01903View has no activation row and shows separate effects for entity types 0 and 1.
ABILITY_VIEW(SKI01901View, SkillView, Activation("cast").WhileDashing(), Damage("hit"));
ABILITY_VIEW(SKI01902View, SkillView, Activation("cast").WhileDashing(0.1f), Damage("hit"));
ABILITY_VIEW(SKI01903View, SkillView, Casting("cast").OnOwner(), Damage("hit"), Entity(0, "start"), Entity(1, "end"));
ABILITY_VIEW(SKI01904View, SkillView);

ABILITY_VIEW(SKI01911View, SkillView, Activation("cast").WhileDashing(0.1f), Damage("hit"));
ABILITY_VIEW(SKI01921View, SkillView, Activation("cast").WhileDashing(0.1f), Damage("hit"), EachEntity("land"));

}  // namespace Game

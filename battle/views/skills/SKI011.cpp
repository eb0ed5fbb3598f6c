// The skills of hero 011.
#include "battle/views/abilities/SkillView.h"

namespace Game {

ABILITY_VIEW(SkillView, SKI01101, Activation("cast"), Damage("hit"));
ABILITY_VIEW(SkillView, SKI01103, Entity(0, "area"));

}  // namespace Game

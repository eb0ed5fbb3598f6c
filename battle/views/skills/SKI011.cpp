// The skills of hero 011.
#include "battle/views/abilities/SkillView.h"

namespace Game {

ABILITY_VIEW(SKI01101View, SkillView, Activation("cast"), Damage("hit"));
ABILITY_VIEW(SKI01103View, SkillView, Entity(0, "area"));

}  // namespace Game

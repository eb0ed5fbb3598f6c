// The skills of hero 023.
#include "battle/views/abilities/SkillView.h"

namespace Game {

ABILITY_VIEW(SkillView, SKI02301, Activation("cast"), Damage("hit"), Entity(0, "projectile").Drifts());
ABILITY_VIEW(SkillView, SKI02304);

ABILITY_VIEW(SkillView, SKI02313, Activation("cast"), Damage("hit"), Entity(0, "projectile").Drifts());

}  // namespace Game

// The skills of hero 027.
#include "battle/views/abilities/SkillView.h"

namespace Game {

ABILITY_VIEW(SkillView, SKI02701, Activation("cast"), Damage("hit"), Entity(0, "projectile").DriftsTurned(),
             Entity(1, "wallBounce"));
ABILITY_VIEW(SkillView, SKI02702, Activation("cast").OnOwner());
ABILITY_VIEW(SkillView, SKI02703, Casting("cast").OnOwnerUntilActivated(true), Damage("hit"));
ABILITY_VIEW(SkillView, SKI02704);

}  // namespace Game

// The skills of hero 027.
#include "battle/views/abilities/SkillView.h"

namespace Game {

// Describes each view by its cues alone; only the first handles entities, a projectile of type 0
// and a wall bounce of type 1.
ABILITY_VIEW(SKI02701View, SkillView, Activation("cast"), Damage("hit"), Entity(0, "projectile").DriftsTurned(),
             Entity(1, "wallBounce"));
ABILITY_VIEW(SKI02702View, SkillView, Activation("cast").OnOwner());
ABILITY_VIEW(SKI02703View, SkillView, Casting("cast").OnOwnerUntilActivated(true), Damage("hit"));
ABILITY_VIEW(SKI02704View, SkillView);

}  // namespace Game

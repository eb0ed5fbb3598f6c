// The skills of hero 901.
#include "battle/views/abilities/SkillView.h"

namespace Game {

// Describes each view by its cues alone: one has a drifting projectile, one a cast, two dash with
// the same cues, and one adds nothing.
ABILITY_VIEW(SKI90101View, SkillView, Activation("cast"), Damage("hit"), Entity(0, "projectile").Drifts());
ABILITY_VIEW(SKI90102View, SkillView, Casting("cast"), Damage("hit"));
ABILITY_VIEW(SKI90104View, SkillView);

ABILITY_VIEW(SKI90113View, SkillView, Activation("dash").WhileDashing(0.1f), Damage("hit"));
ABILITY_VIEW(SKI90123View, SkillView, Activation("dash").WhileDashing(0.1f), Damage("hit"));

}  // namespace Game

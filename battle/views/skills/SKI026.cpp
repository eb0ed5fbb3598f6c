// The skills of hero 026.
#include "battle/views/abilities/SkillView.h"

namespace Game {

// Describes each view by its cues alone: four have an activation named "cast", one of them while
// dashing, and one has none.
ABILITY_VIEW(SKI02601View, SkillView, Activation("cast"), Damage("hit"));
ABILITY_VIEW(SKI02602View, SkillView, Activation("cast").WhileDashing(0.1f), Damage("hit"));
ABILITY_VIEW(SKI02603View, SkillView, Activation("cast").OnOwner());
ABILITY_VIEW(SKI02604View, SkillView);

ABILITY_VIEW(SKI02612View, SkillView, Activation("cast"));

}  // namespace Game

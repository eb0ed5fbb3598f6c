// The skills of hero 025.
#include "battle/views/abilities/SkillView.h"

namespace Game {

// Builds each view from SkillView and a list of cues alone: three share a dashing activation and a
// hit, one is cast and then lasts on its owner, one has no cues.
ABILITY_VIEW(SKI02501View, SkillView, Activation("activate").WhileDashing(0.1f), Damage("hit"), EachEntity("impact"));
ABILITY_VIEW(SKI02502View, SkillView, Activation("activate").WhileDashing(0.1f), Damage("hit"));
ABILITY_VIEW(SKI02503View, SkillView, Casting("cast"), Activation("activate").OnOwner().WhileItLasts(),
             EachEntity("impact"));
ABILITY_VIEW(SKI02504View, SkillView);

ABILITY_VIEW(SKI02511View, SkillView, Activation("activate").WhileDashing(0.1f), Damage("hit"), EachEntity("impact"));

}  // namespace Game

// The skills of hero 025.
#include "battle/views/abilities/SkillView.h"

namespace Game {

ABILITY_VIEW(SkillView, SKI02501, Activation("activate").WhileDashing(0.1f), Damage("hit"), EachEntity("impact"));
ABILITY_VIEW(SkillView, SKI02502, Activation("activate").WhileDashing(0.1f), Damage("hit"));
ABILITY_VIEW(SkillView, SKI02503, Casting("cast"), Activation("activate").OnOwner().WhileItLasts(),
             EachEntity("impact"));
ABILITY_VIEW(SkillView, SKI02504);

ABILITY_VIEW(SkillView, SKI02511, Activation("activate").WhileDashing(0.1f), Damage("hit"), EachEntity("impact"));

}  // namespace Game

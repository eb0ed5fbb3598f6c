// The skills of hero 022, who has others when it has grown up.
#include "battle/views/abilities/SkillView.h"

namespace Game {

ABILITY_VIEW(SKI02201View, SkillView, Activation("cast").WhileDashing(0.1f), Damage("hit"));
ABILITY_VIEW(SKI02203View, SkillView, Activation("cast"));
ABILITY_VIEW(SKI02204View, SkillView);

ABILITY_VIEW(SKI02211View, SkillView, Activation("cast").WhileDashing(), Damage("hit"));

}  // namespace Game

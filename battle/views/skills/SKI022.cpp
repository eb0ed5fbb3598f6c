// The skills of hero 022, who has others when it has grown up.
#include "battle/views/abilities/SkillView.h"

namespace Game {

ABILITY_VIEW(SkillView, SKI02201, Activation("cast").WhileDashing(0.1f), Damage("hit"));
ABILITY_VIEW(SkillView, SKI02203, Activation("cast"));
ABILITY_VIEW(SkillView, SKI02204);

ABILITY_VIEW(SkillView, SKI02211, Activation("cast").WhileDashing(), Damage("hit"));

}  // namespace Game

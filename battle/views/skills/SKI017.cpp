// The skills of hero 017.
#include "battle/views/abilities/SkillView.h"

namespace Game {

ABILITY_VIEW(SkillView, SKI01702, Activation("cast"), Damage("hit"), Entity(0, "cast"));
ABILITY_VIEW(SkillView, SKI01703, Damage("hit"), EachEntity("area"));
ABILITY_VIEW(SkillView, SKI01704);

ABILITY_VIEW(SkillView, SKI01711, Activation("cast"));

}  // namespace Game

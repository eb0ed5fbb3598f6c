// The skills of hero 005, who has others in his second form.
#include "battle/views/abilities/SkillView.h"

namespace Game {

ABILITY_VIEW(SkillView, SKI00501, Entity(0, "area"));
ABILITY_VIEW(SkillView, SKI00502, Activation("cast"), Damage("hit"));
ABILITY_VIEW(SkillView, SKI00503, Casting("activate"), Entity(0, "wait"), Entity(1, "trigger"));
ABILITY_VIEW(SkillView, SKI00504);

ABILITY_VIEW(SkillView, SKI00511, Activation("activate"), Damage("hit"));
ABILITY_VIEW(SkillView, SKI00512, Entity(0, "coilSource"));
ABILITY_VIEW(SkillView, SKI00513, EachEntity("splash"));

}  // namespace Game

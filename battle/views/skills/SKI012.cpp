// The skills of hero 012.
#include "battle/views/abilities/SkillView.h"

namespace Game {

ABILITY_VIEW(SkillView, SKI01201, Casting("cast"), EachEntity("land"));
ABILITY_VIEW(SkillView, SKI01202, Activation("cast"), Damage("hit"));
ABILITY_VIEW(SkillView, SKI01203, Damage("hit"), EachEntity("trigger"),
             Event(SpecialSkillEventId::SKI01203_Counter, "Play_KSA012_Skill_03_B"));

}  // namespace Game

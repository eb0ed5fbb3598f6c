// The skills of hero 012.
#include "battle/views/abilities/SkillView.h"

namespace Game {

// SKI01203View adds a sound for its counter event to its effects for damage and entities; the
// other two have effects alone.
ABILITY_VIEW(SKI01201View, SkillView, Casting("cast"), EachEntity("land"));
ABILITY_VIEW(SKI01202View, SkillView, Activation("cast"), Damage("hit"));
ABILITY_VIEW(SKI01203View, SkillView, Damage("hit"), EachEntity("trigger"),
             Event(SpecialSkillEventId::SKI01203_Counter, "Play_KSA012_Skill_03_B"));

}  // namespace Game

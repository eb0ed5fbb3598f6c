// The skills of hero 014.
#include "battle/views/abilities/SkillView.h"

namespace Game {

ABILITY_VIEW(SkillView, SKI01401, Damage("hit").Sound("Play_KSA014_Skill_01_Stun", Heard::AtOwner));
ABILITY_VIEW(SkillView, SKI01402, Damage("hit"), EachEntity("wallEffect").BySide());
ABILITY_VIEW(SkillView, SKI01403, Casting("cast"), EachEntity("land"));
ABILITY_VIEW(SkillView, SKI01404);

}  // namespace Game

// The skills of hero 014.
#include "battle/views/abilities/SkillView.h"

namespace Game {

// The stun sound of SKI01401View hangs on its damage row and is heard at the owner; SKI01404View
// adds no rows.
ABILITY_VIEW(SKI01401View, SkillView, Damage("hit").Sound("Play_KSA014_Skill_01_Stun", Heard::AtOwner));
ABILITY_VIEW(SKI01402View, SkillView, Damage("hit"), EachEntity("wallEffect").BySide());
ABILITY_VIEW(SKI01403View, SkillView, Casting("cast"), EachEntity("land"));
ABILITY_VIEW(SKI01404View, SkillView);

}  // namespace Game

// The skills of hero 010.
#include "battle/views/abilities/SkillView.h"

namespace Game {

ABILITY_VIEW(SkillView, SKI01001, Activation("cast").WhileDashing(0.1f), Damage("hit"));
ABILITY_VIEW(SkillView, SKI01002, Activation("cast"), Damage("hit"));
ABILITY_VIEW(SkillView, SKI01003, Activation("cast"), Damage("hit"),
             Event(SpecialSkillEventId::SKI01003_Dash, "Play_KSA010_Skill_03_Dash"));
ABILITY_VIEW(SkillView, SKI01004);

}  // namespace Game

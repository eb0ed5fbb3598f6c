// The skills of hero 024.
#include "battle/views/abilities/SkillView.h"

namespace Game {

ABILITY_VIEW(SkillView, SKI02404, GotBuff(BuffId::SKI02404_BurningAura, "Play_KSA024_Passive"));
ABILITY_VIEW(SkillView, SKI02412);

}  // namespace Game

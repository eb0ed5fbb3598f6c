// The skills of hero 024.
#include "battle/views/abilities/SkillView.h"

namespace Game {

ABILITY_VIEW(SKI02404View, SkillView, GotBuff(BuffId::SKI02404_BurningAura, "Play_KSA024_Passive"));
ABILITY_VIEW(SKI02412View, SkillView);

}  // namespace Game

// The skills of hero 009.
#include "battle/views/abilities/SkillView.h"

namespace Game {

ABILITY_VIEW(SkillView, SKI00901, Activation("cast"));
ABILITY_VIEW(SkillView, SKI00903, Entity(1, "area").BySide(), Entity(2, "impact"));
ABILITY_VIEW(SkillView, SKI00904, Damage("hit"));

}  // namespace Game

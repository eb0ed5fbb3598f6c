// The skills of hero 009.
#include "battle/views/abilities/SkillView.h"

namespace Game {

ABILITY_VIEW(SKI00901View, SkillView, Activation("cast"));
ABILITY_VIEW(SKI00903View, SkillView, Entity(1, "area").BySide(), Entity(2, "impact"));
ABILITY_VIEW(SKI00904View, SkillView, Damage("hit"));

}  // namespace Game

// The skills of the raksatriya.
#include "battle/views/abilities/SkillView.h"

namespace Game {

ABILITY_VIEW(SkillView, SKI99901, Activation("cast"), Entity(0, "area"));
ABILITY_VIEW(SkillView, SKI99902, Casting("cast"), Activation("activate"));
ABILITY_VIEW(SkillView, SKI99903);

}  // namespace Game

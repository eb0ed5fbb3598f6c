// The skills of the raksatriya.
#include "battle/views/abilities/SkillView.h"

namespace Game {

ABILITY_VIEW(SKI99901View, SkillView, Activation("cast"), Entity(0, "area"));
ABILITY_VIEW(SKI99902View, SkillView, Casting("cast"), Activation("activate"));
ABILITY_VIEW(SKI99903View, SkillView);

}  // namespace Game

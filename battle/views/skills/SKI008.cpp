// The skills of hero 008.
#include "battle/views/abilities/SkillView.h"

namespace Game {

ABILITY_VIEW(SKI00801View, SkillView, EachEntity("area"));
ABILITY_VIEW(SKI00803View, SkillView, EachEntity("area"));
ABILITY_VIEW(SKI00804View, SkillView);
ABILITY_VIEW(SKI00812View, SkillView);

}  // namespace Game

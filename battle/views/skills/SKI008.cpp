// The skills of hero 008.
#include "battle/views/abilities/SkillView.h"

namespace Game {

ABILITY_VIEW(SkillView, SKI00801, EachEntity("area"));
ABILITY_VIEW(SkillView, SKI00803, EachEntity("area"));
ABILITY_VIEW(SkillView, SKI00804);
ABILITY_VIEW(SkillView, SKI00812);

}  // namespace Game

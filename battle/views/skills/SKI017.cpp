// The skills of hero 017.
#include "battle/views/abilities/SkillView.h"

namespace Game {

// SKI01702View names cast in two rows, one for its activation and one for entities of type 0.
ABILITY_VIEW(SKI01702View, SkillView, Activation("cast"), Damage("hit"), Entity(0, "cast"));
ABILITY_VIEW(SKI01703View, SkillView, Damage("hit"), EachEntity("area"));
ABILITY_VIEW(SKI01704View, SkillView);

ABILITY_VIEW(SKI01711View, SkillView, Activation("cast"));

}  // namespace Game

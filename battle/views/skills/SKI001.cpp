// The skills of hero 001.
#include "battle/views/abilities/SkillView.h"

namespace Game {

ABILITY_VIEW(SkillView, SKI00101, Damage("hit"), EachEntity("land"));
ABILITY_VIEW(SkillView, SKI00102, Casting("cast"), Entity(0, "projectile").Drifts(), Entity(1, "explosion"));
ABILITY_VIEW(SkillView, SKI00103);
ABILITY_VIEW(SkillView, SKI00104, EachEntity("explosion"));

}  // namespace Game

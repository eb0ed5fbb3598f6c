// The skills of hero 001.
#include "battle/views/abilities/SkillView.h"

namespace Game {

// Three of these views name effects for a casting, damage or entities; SKI00103View has no rows
// and adds nothing to SkillView.
ABILITY_VIEW(SKI00101View, SkillView, Damage("hit"), EachEntity("land"));
ABILITY_VIEW(SKI00102View, SkillView, Casting("cast"), Entity(0, "projectile").Drifts(), Entity(1, "explosion"));
ABILITY_VIEW(SKI00103View, SkillView);
ABILITY_VIEW(SKI00104View, SkillView, EachEntity("explosion"));

}  // namespace Game

// The skills of hero 023.
#include "battle/views/abilities/SkillView.h"

namespace Game {

// SKI02301View and SKI02313View have the same three rows, so a change to one may be wanted in
// both.
ABILITY_VIEW(SKI02301View, SkillView, Activation("cast"), Damage("hit"), Entity(0, "projectile").Drifts());
ABILITY_VIEW(SKI02304View, SkillView);

ABILITY_VIEW(SKI02313View, SkillView, Activation("cast"), Damage("hit"), Entity(0, "projectile").Drifts());

}  // namespace Game

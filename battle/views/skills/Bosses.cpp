// The skills of the mega ancient, the raksasa and the yaksa.
#include "battle/views/abilities/SkillView.h"

namespace Game {

namespace {

constexpr float UntilItEnds = 10;  // longer than any effect that ends by itself

}  // namespace

ABILITY_VIEW(MEGA001View, SkillView, Activation("castEffect").ByTeam().For(UntilItEnds),
             Entity(0, "projectileEffect").ByTeam().Drifts());
ABILITY_VIEW(MEGA002View, SkillView, Activation("castEffect").ByTeam().For(UntilItEnds),
             Entity(0, "areaEffect").ByTeam());
ABILITY_VIEW(MEGA003View, SkillView, Activation("cast"), Entity(0, "areaEffect").ByTeam());
ABILITY_VIEW(RAK001View, SkillView, Activation("cast"), Entity(0, "area"));
ABILITY_VIEW(RAK002View, SkillView, Casting("cast"), Activation("activate"));
ABILITY_VIEW(YAK001View, SkillView, Activation("cast"));

}  // namespace Game

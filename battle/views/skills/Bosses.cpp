// The skills of the mega ancient, the raksasa and the yaksa.
#include "battle/views/abilities/SkillView.h"

namespace Game {

namespace {

constexpr float UntilItEnds = 10;  // longer than any effect that ends by itself

}  // namespace

ABILITY_VIEW(SkillView, MEGA001, Activation("castEffect").ByTeam().For(UntilItEnds),
             Entity(0, "projectileEffect").ByTeam().Drifts());
ABILITY_VIEW(SkillView, MEGA002, Activation("castEffect").ByTeam().For(UntilItEnds), Entity(0, "areaEffect").ByTeam());
ABILITY_VIEW(SkillView, MEGA003, Activation("cast"), Entity(0, "areaEffect").ByTeam());
ABILITY_VIEW(SkillView, RAK001, Activation("cast"), Entity(0, "area"));
ABILITY_VIEW(SkillView, RAK002, Casting("cast"), Activation("activate"));
ABILITY_VIEW(SkillView, YAK001, Activation("cast"));

}  // namespace Game

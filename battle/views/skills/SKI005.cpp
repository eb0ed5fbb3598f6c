// The skills of hero 005, who has others in his second form.
#include "battle/views/abilities/SkillView.h"

namespace Game {

ABILITY_VIEW(SKI00501View, SkillView, Entity(0, "area"));
ABILITY_VIEW(SKI00502View, SkillView, Activation("cast"), Damage("hit"));
ABILITY_VIEW(SKI00503View, SkillView, Casting("activate"), Entity(0, "wait"), Entity(1, "trigger"));
ABILITY_VIEW(SKI00504View, SkillView);

ABILITY_VIEW(SKI00511View, SkillView, Activation("activate"), Damage("hit"));
ABILITY_VIEW(SKI00512View, SkillView, Entity(0, "coilSource"));
ABILITY_VIEW(SKI00513View, SkillView, EachEntity("splash"));

}  // namespace Game

// The skills of hero 028.
#include "battle/views/abilities/SkillView.h"

namespace Game {

// Describes each view by its cues alone: three pair an activation on the owner with a second one
// named "ground", one shows only an entity, and two have no cues.
ABILITY_VIEW(SKI02801View, SkillView, Activation("cast").OnOwner(), Activation("ground"), Damage("hit"));
ABILITY_VIEW(SKI02802View, SkillView, Activation("cast").OnOwner(), Activation("ground"));
ABILITY_VIEW(SKI02803View, SkillView, Entity(0, "arrival"));
ABILITY_VIEW(SKI02804View, SkillView);

ABILITY_VIEW(SKI02812View, SkillView, Activation("cast").OnOwner(),
             Activation("ground").Sound("Play_KSA901_Skill_02_Out"));
ABILITY_VIEW(SKI02813View, SkillView);

}  // namespace Game

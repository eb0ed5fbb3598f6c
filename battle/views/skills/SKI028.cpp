// The skills of hero 028.
#include "battle/views/abilities/SkillView.h"

namespace Game {

ABILITY_VIEW(SkillView, SKI02801, Activation("cast").OnOwner(), Activation("ground"), Damage("hit"));
ABILITY_VIEW(SkillView, SKI02802, Activation("cast").OnOwner(), Activation("ground"));
ABILITY_VIEW(SkillView, SKI02803, Entity(0, "arrival"));
ABILITY_VIEW(SkillView, SKI02804);

ABILITY_VIEW(SkillView, SKI02812, Activation("cast").OnOwner(), Activation("ground").Sound("Play_KSA901_Skill_02_Out"));
ABILITY_VIEW(SkillView, SKI02813);

}  // namespace Game

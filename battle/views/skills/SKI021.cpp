// The skills of hero 021.
#include "battle/views/abilities/SkillView.h"

namespace Game {

ABILITY_VIEW(SkillView, SKI02101, Entity(0, "energy").Sound("Play_KSA021_Skill_01_1", Heard::HereAsHero),
             Entity(1, "explosion").For(EffectLifeSpan).Sound("Play_KSA021_Skill_01_2", Heard::HereAsHero));
ABILITY_VIEW(SkillView, SKI02102, EachEntity("delay").For(EffectLifeSpan));
ABILITY_VIEW(SkillView, SKI02103, Casting("cast").OnOwnerUntilActivated(), Activation("activate"), Damage("hit"));
ABILITY_VIEW(SkillView, SKI02104);

}  // namespace Game

// The skills of hero 021.
#include "battle/views/abilities/SkillView.h"

namespace Game {

// SKI02101View has a sound for each of its two entity types. Its explosion and the delay effects
// of SKI02102View are shown for EffectLifeSpan.
ABILITY_VIEW(SKI02101View, SkillView, Entity(0, "energy").Sound("Play_KSA021_Skill_01_1", Heard::HereAsHero),
             Entity(1, "explosion").For(EffectLifeSpan).Sound("Play_KSA021_Skill_01_2", Heard::HereAsHero));
ABILITY_VIEW(SKI02102View, SkillView, EachEntity("delay").For(EffectLifeSpan));
ABILITY_VIEW(SKI02103View, SkillView, Casting("cast").OnOwnerUntilActivated(), Activation("activate"), Damage("hit"));
ABILITY_VIEW(SKI02104View, SkillView);

}  // namespace Game

// The skills of hero 015.
#include "battle/views/abilities/SkillView.h"

namespace Game {

ABILITY_VIEW(SkillView, SKI01501, Damage("hit"), Entity(0, "featherEffectMove").Drifts(),
             Entity(1, "featherEffectStay"));
ABILITY_VIEW(SkillView, SKI01502, Activation("cast").WhileDashing(0.15f), Damage("hit"),
             EachEntity("feather").DriftsAsTold());
ABILITY_VIEW(SkillView, SKI01503, Casting("area").OnOwnerUntilActivated(), Damage("hit"),
             Entity(1, "feather").Follows());
ABILITY_VIEW(SkillView, SKI01504, Damage("hit"), Entity(0, "feather").Follows(), Entity(1, "pierce").Follows());

}  // namespace Game

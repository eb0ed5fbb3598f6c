// The skills of hero 015.
#include "battle/views/abilities/SkillView.h"

namespace Game {

// SKI01501View needs two effects for its feathers, since those of entity type 0 drift while type 1
// has no movement; the feathers of the other skills follow their entities or drift as told.
ABILITY_VIEW(SKI01501View, SkillView, Damage("hit"), Entity(0, "featherEffectMove").Drifts(),
             Entity(1, "featherEffectStay"));
ABILITY_VIEW(SKI01502View, SkillView, Activation("cast").WhileDashing(0.15f), Damage("hit"),
             EachEntity("feather").DriftsAsTold());
ABILITY_VIEW(SKI01503View, SkillView, Casting("area").OnOwnerUntilActivated(), Damage("hit"),
             Entity(1, "feather").Follows());
ABILITY_VIEW(SKI01504View, SkillView, Damage("hit"), Entity(0, "feather").Follows(), Entity(1, "pierce").Follows());

}  // namespace Game

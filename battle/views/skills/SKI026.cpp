// The skills of hero 026.
#include "battle/views/abilities/SkillView.h"

namespace Game {

ABILITY_VIEW(SkillView, SKI02601, Activation("cast"), Damage("hit"));
ABILITY_VIEW(SkillView, SKI02602, Activation("cast").WhileDashing(0.1f), Damage("hit"));
ABILITY_VIEW(SkillView, SKI02603, Activation("cast").OnOwner());
ABILITY_VIEW(SkillView, SKI02604);

ABILITY_VIEW(SkillView, SKI02612, Activation("cast"));

}  // namespace Game

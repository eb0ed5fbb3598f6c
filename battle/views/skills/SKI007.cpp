// The skills of hero 007.
#include "battle/views/abilities/SkillView.h"

namespace Game {

ABILITY_VIEW(SkillView, SKI00701, Activation("cast"));
ABILITY_VIEW(SkillView, SKI00702, Activation("cast"), EachEntity("blast"));
ABILITY_VIEW(SkillView, SKI00703, Casting("cast"), Activation("activate").WhileDashing(0.15f));
ABILITY_VIEW(SkillView, SKI00704);

}  // namespace Game

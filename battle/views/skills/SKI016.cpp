// The skills of hero 016.
#include "battle/views/abilities/SkillView.h"

namespace Game {

// SKI01603View tells two entity types apart: type 0 names just an effect, while type 1 also has a
// sound that is heard at the owner.
ABILITY_VIEW(SKI01601View, SkillView, Activation("cast").WhileDashing(0.1f));
ABILITY_VIEW(SKI01602View, SkillView, EachEntity("area"));
ABILITY_VIEW(SKI01603View, SkillView, Casting("cast"), Entity(0, "wait"),
             Entity(1, "target").Sound("Play_KSA016_Skill_03_B", Heard::AtOwner));
ABILITY_VIEW(SKI01604View, SkillView);

ABILITY_VIEW(SKI01611View, SkillView, EachEntity("area"));

}  // namespace Game

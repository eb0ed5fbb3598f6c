// The skills of hero 016.
#include "battle/views/abilities/SkillView.h"

namespace Game {

ABILITY_VIEW(SkillView, SKI01601, Activation("cast").WhileDashing(0.1f));
ABILITY_VIEW(SkillView, SKI01602, EachEntity("area"));
ABILITY_VIEW(SkillView, SKI01603, Casting("cast"), Entity(0, "wait"),
             Entity(1, "target").Sound("Play_KSA016_Skill_03_B", Heard::AtOwner));
ABILITY_VIEW(SkillView, SKI01604);

ABILITY_VIEW(SkillView, SKI01611, EachEntity("area"));

}  // namespace Game

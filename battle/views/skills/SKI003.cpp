// The skills of hero 003.
#include "battle/views/skills/SKI00303View.h"

namespace Game {

ABILITY_VIEW(SkillView, SKI00301, Casting("cast"), Entity(0, "area"));
ABILITY_VIEW(SkillView, SKI00302, Casting("cast"), Damage("hit"), Entity(0, "projectile").Drifts());
ABILITY_VIEW(SKI00303View, SKI00303, Casting("cast"), Damage("hit").BySide(),
             Entity(0, "projectileEffect").Drifts().BySide());
ABILITY_VIEW(SkillView, SKI00304, Damage("hit"));

}  // namespace Game

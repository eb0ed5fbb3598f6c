// The skills of hero 003.
#include "battle/views/skills/SKI00303View.h"

namespace Game {

// Three views need only rows on the plain SkillView; SKI00303View is registered as a class of its
// own, since it overrides methods in its header.
ABILITY_VIEW(SKI00301View, SkillView, Casting("cast"), Entity(0, "area"));
ABILITY_VIEW(SKI00302View, SkillView, Casting("cast"), Damage("hit"), Entity(0, "projectile").Drifts());
OWN_ABILITY_VIEW(SKI00303View, Casting("cast"), Damage("hit").BySide(),
                 Entity(0, "projectileEffect").Drifts().BySide());
ABILITY_VIEW(SKI00304View, SkillView, Damage("hit"));

}  // namespace Game

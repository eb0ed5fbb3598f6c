// The skills of hero 007.
#include "battle/views/abilities/SkillView.h"

namespace Game {

// SKI00703View has separate rows for casting and activation, the latter tied to a dash;
// SKI00704View adds no rows.
ABILITY_VIEW(SKI00701View, SkillView, Activation("cast"));
ABILITY_VIEW(SKI00702View, SkillView, Activation("cast"), EachEntity("blast"));
ABILITY_VIEW(SKI00703View, SkillView, Casting("cast"), Activation("activate").WhileDashing(0.15f));
ABILITY_VIEW(SKI00704View, SkillView);

}  // namespace Game

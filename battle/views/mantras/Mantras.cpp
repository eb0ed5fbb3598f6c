// The mantras that need only effects.
#include "battle/views/abilities/MantraView.h"

namespace Game {

// Registers mantra views that need no class of their own: each line binds an id to the plain
// MantraView and adds effects for the activation or for entities.
ABILITY_VIEW(MAN002View, MantraView, Activation("cast").AtTarget(), EachEntity("heal").OnlyFirst());
ABILITY_VIEW(MAN003View, MantraView);
ABILITY_VIEW(MAN004View, MantraView, Activation("cast"));
ABILITY_VIEW(MAN005View, MantraView);
ABILITY_VIEW(MAN006View, MantraView, Activation("cast"));
ABILITY_VIEW(MAN007View, MantraView, Activation("cast"), EachEntity("arrive"));
ABILITY_VIEW(MAN008View, MantraView, Activation("cast").AtTarget());
ABILITY_VIEW(MAN009View, MantraView);
ABILITY_VIEW(MAN010View, MantraView);
ABILITY_VIEW(MAN101View, MantraView, Entity(0, "channel"));
ABILITY_VIEW(MAN102View, MantraView, Activation("cast"));
// The same two effects as MAN001View, but on plain MantraView, so that class's later start of the
// sound doesn't apply here.
ABILITY_VIEW(MAN201View, MantraView, Entity(0, "channel"), Entity(1, "arrive"));
ABILITY_VIEW(MAN202View, MantraView, Activation("cast").AtTarget(), EachEntity("heal").OnlyFirst());

}  // namespace Game

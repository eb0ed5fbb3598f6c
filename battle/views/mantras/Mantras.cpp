// The mantras, as far as they are only seen.
#include "battle/views/abilities/MantraView.h"

namespace Game {

ABILITY_VIEW(MantraView, MAN002, Activation("cast").AtTarget(), EachEntity("heal").OnlyFirst());
ABILITY_VIEW(MantraView, MAN003);
ABILITY_VIEW(MantraView, MAN004, Activation("cast"));
ABILITY_VIEW(MantraView, MAN005);
ABILITY_VIEW(MantraView, MAN006, Activation("cast"));
ABILITY_VIEW(MantraView, MAN007, Activation("cast"), EachEntity("arrive"));
ABILITY_VIEW(MantraView, MAN008, Activation("cast").AtTarget());
ABILITY_VIEW(MantraView, MAN009);
ABILITY_VIEW(MantraView, MAN010);
ABILITY_VIEW(MantraView, MAN101, Entity(0, "channel"));
ABILITY_VIEW(MantraView, MAN102, Activation("cast"));
ABILITY_VIEW(MantraView, MAN201, Entity(0, "channel"), Entity(1, "arrive"));
ABILITY_VIEW(MantraView, MAN202, Activation("cast").AtTarget(), EachEntity("heal").OnlyFirst());

}  // namespace Game

// Colours that tell friend from foe: blue for the side that the battle is drawn from, red for the other, ochre for
// those who belong to none.
#pragma once

#include "engine/core/Maths.h"
#include "game/Faction.h"

namespace Game {

/// Without a side of its own, an onlooker sees team A in blue.
Engine::Color GetSideColor(Faction faction);

}  // namespace Game

// The sides of a battle.
#pragma once

#include "engine/core/Enum.h"

namespace Game {

ENGINE_ENUM(Faction, std::uint8_t, Neutral = 0, TeamA = 1, TeamB = 2);

}  // namespace Game

// The sides of a battle.
#pragma once

#include "engine/core/Enum.h"

namespace Game {

ENGINE_ENUM(Faction, std::uint8_t, Neutral = 0, TeamA = 1, TeamB = 2);

/// Rules tell places for team A's side of the map. Multiplied by this, they are right for the side that asks.
constexpr float MirrorFor(Faction faction) { return faction == Faction::TeamA ? 1.0f : -1.0f; }

}  // namespace Game

// As what the client takes part in a battle.
#pragma once

#include "engine/core/Enum.h"

namespace Game {

ENGINE_ENUM(UserRole, std::int32_t, Player = 0, Spectator = 1, Replayer = 2, Referee = 3);

}  // namespace Game

// How far a match has come, and how it ended.
#pragma once

#include "engine/core/Enum.h"

namespace Game {

ENGINE_ENUM(GameState, std::int32_t, Empty = 0, WaitingLoaders = 1, PreparationTime = 2, Main = 10, MegaAncient = 15,
            End = 20);

ENGINE_ENUM(MatchResultType, std::int32_t, None = 0, Win = 1, Lose = 2, Tie = 3);

}  // namespace Game

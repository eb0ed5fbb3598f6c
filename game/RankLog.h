// Why a match changed a player's rank.
#pragma once

#include "engine/core/Enum.h"

namespace Game {

/// The value that changed.
ENGINE_ENUM(RankLog, std::int32_t, Star = 1, StarPoint = 2, StarProtection = 3, WinStreak = 4);

ENGINE_ENUM(RankLogReason, std::int32_t, Win = 1, Lose = 2, WinFirstMatch = 3, FirstMatch = 4, WinStreakBonus = 5,
            Mvp = 6, Friend = 7, Guild = 8, Excess = 9, Afk = 10);

}  // namespace Game

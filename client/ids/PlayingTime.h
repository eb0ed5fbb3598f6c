// When a player or a guild plays: days in the two lowest bits, times of day above them.
#pragma once

#include "engine/core/Enum.h"

namespace Client {

ENGINE_ENUM(PlayingTime, std::int32_t, None = 0, Weekend = 1, Weekday = 2, AllDay = 3, Morning = 4, Noon = 8,
            Evening = 16, AllTime = 28);
ENGINE_ENUM_FLAGS(PlayingTime);

}  // namespace Client

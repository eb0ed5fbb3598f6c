// The lanes of the map.
#pragma once

#include "engine/core/Enum.h"

namespace Game {

ENGINE_ENUM(LaneType, std::int32_t, Top = 1, Middle = 2, Bottom = 3);

}  // namespace Game

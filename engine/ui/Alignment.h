// Where something stands within the room that it has: texts in their rectangle, the children of a layout group.
#pragma once

#include "engine/core/Enum.h"
#include "engine/core/Maths.h"

namespace Engine {

ENGINE_ENUM(Alignment, std::uint8_t, UpperLeft, UpperCenter, UpperRight, MiddleLeft, MiddleCenter, MiddleRight,
            LowerLeft, LowerCenter, LowerRight);

/// The part of the free room that lies to the left and above: 0, a half or 1.
constexpr Vec2 RoomBefore(Alignment alignment) {
    const int place = static_cast<int>(alignment);
    return {static_cast<float>(place % 3) / 2, static_cast<float>(place / 3) / 2};
}

}  // namespace Engine

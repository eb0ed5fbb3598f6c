// `Side`: whose a thing of the battle is, as the player sees it. What is ours is round and blue, what is theirs pointed
// and red.
#pragma once

#include "engine/core/Enum.h"
#include "engine/core/Maths.h"

namespace Client {

ENGINE_ENUM(Side, std::uint8_t, Nobody, Own, Ally, Enemy);

/// Something that shows whose it is: figures, effects. The code that knows the unit tells them.
class IShowsSide {
public:
    virtual ~IShowsSide() = default;
    virtual void SetSide(Side side) = 0;
};

constexpr bool IsTheirs(Side side) { return side == Side::Enemy; }

/// The colour of marks and of the rims of zones. The player's own hero has another one than its allies.
Engine::Color GetMarkColor(Side side);

}  // namespace Client

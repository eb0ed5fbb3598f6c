// `Finish`: what bodies and ground have besides their own looks. In menus they have outlines and shadows, in battles as
// the player wants it, and by night the moon shines on them.
#pragma once

#include "engine/core/Enum.h"
#include "engine/core/Maths.h"

namespace Client {

ENGINE_ENUM(Finish, std::uint8_t, None = 0, Outlined = 1, Shadowed = 2, Moonlit = 4);
ENGINE_ENUM_FLAGS(Finish);

inline constexpr Finish MenuFinish = Finish::Outlined | Finish::Shadowed;
Finish GetBattleFinish();

/// Call it before a map opens: its ground is painted at once, and takes a while.
void SetNight(bool on);

/// What is left of each colour by night.
inline constexpr Engine::Color Moonlight{0.42f, 0.48f, 0.78f, 1};
/// The light on the open map: white by day.
Engine::Color GetMapLight();

}  // namespace Client

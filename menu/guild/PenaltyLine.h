// `ShowPenalty`: tells how long the player can't join a guild after he has left one.
#pragma once

#include "engine/core/Task.h"
#include "engine/ui/Text.h"

namespace Menu::Guilds {

/// Hides the line when he can join. Leaves it as it is when the back end can't tell.
Engine::Task<void> ShowPenalty(Engine::Ref<Engine::Text> line);

}  // namespace Menu::Guilds

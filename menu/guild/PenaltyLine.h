// `ShowPenalty`: a line that says for how long the player may join no guild, after leaving one.
#pragma once

#include "engine/core/Task.h"
#include "engine/ui/Text.h"

namespace Menu::Guilds {

/// Hidden when there is no such time. Stays as it is when nobody knows.
Engine::Task<void> ShowPenalty(Engine::Ref<Engine::Text> line);

}  // namespace Menu::Guilds

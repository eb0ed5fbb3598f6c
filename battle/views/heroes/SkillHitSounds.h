// What heroes' skills sound like on whom they hit.
#pragma once

#include <string_view>

#include "game/ids/SkillId.h"

namespace Game {

/// Empty for a skill that isn't heard there, or not by its name alone.
std::string_view FindSkillHitSound(SkillId skill);

}  // namespace Game

// A player's gender.
#pragma once

#include "engine/core/Enum.h"

namespace Services {

ENGINE_ENUM(Gender, std::int32_t, NONE = 0, Secret = 1, Male = 2, Female = 3);
using GenderIdUtil = Engine::EnumUtil<Gender>;

}  // namespace Services

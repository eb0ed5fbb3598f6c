// The currencies that players own.
#pragma once

#include "engine/core/Enum.h"

namespace Services {

ENGINE_ENUM(CurrencyType, std::int32_t, ORI = 1, Citrine = 2, Lotus = 3);

}  // namespace Services

// The stores that sell for money.
#pragma once

#include "engine/core/Enum.h"

namespace Services {

/// Requests spell the name out.
ENGINE_ENUM(Platform, std::int32_t, GooglePlay = 0, AppleAppStore = 1);

}  // namespace Services

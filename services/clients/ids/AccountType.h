// What an account is signed in with.
#pragma once

#include "engine/core/Enum.h"

namespace Services {

/// Requests spell the name out.
ENGINE_ENUM(AccountType, std::int32_t, Facebook = 1, Google = 2, Apple = 3, Guest = 4);

}  // namespace Services

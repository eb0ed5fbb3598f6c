// What has become of a mission.
#pragma once

#include "engine/core/Enum.h"

namespace Client {

ENGINE_ENUM(MissionStatus, std::int32_t, Locked = 1, OnProgress = 2, CanClaim = 3, Claimed = 4);

}  // namespace Client

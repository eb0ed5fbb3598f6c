// The sets of back-end servers.
#pragma once

#include "engine/core/Enum.h"

namespace Services {

ENGINE_ENUM(Server, std::int32_t, Production = 0, Stage = 1, StageKubernetes = 2, StageSSL = 3);

}  // namespace Services

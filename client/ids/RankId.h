// The ranks of ranked matches, lowest first.
#pragma once

#include "engine/core/Enum.h"

namespace Client {

ENGINE_ENUM(RankId, std::int32_t, None = 0, Ardharathi = 1, Rathi = 2, Ekarathi = 3, Atirathi = 4, Maharathi = 5,
            Atimaharathi = 6, Mahamaharathi = 7);

}  // namespace Client

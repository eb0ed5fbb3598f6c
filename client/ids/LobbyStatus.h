// How far a party has come on its way into a match.
#pragma once

#include "engine/core/Enum.h"

namespace Client {

ENGINE_ENUM(LobbyStatus, std::int32_t, InParty = 0, Searching = 1, Confirming = 2, InMatch = 3, Finished = 4,
            Penalty = 5, CancelingQueue = 6);

}  // namespace Client

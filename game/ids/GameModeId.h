// The modes of a match: as the client builds them, and as the back end names them.
#pragma once

#include "engine/core/Enum.h"

namespace Game {

ENGINE_ENUM(GameModeId, std::int32_t, MOD001 = 1, TUTORIAL = 100, TUTORIAL002 = 101);

ENGINE_ENUM(ServerGameMode, std::int32_t, CLASSIC_CUSTOM = 1, RANK_BLIND_PICK = 2, RANK_DRAFTING = 3,
            TOURNAMENT_DRAFTING = 4, TUTORIAL = 100, TUTORIAL002 = 101);

}  // namespace Game

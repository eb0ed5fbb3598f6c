// The mantras: spells that players pick before a match.
#pragma once

#include "engine/core/Enum.h"

namespace Game {

ENGINE_ENUM(MantraId, std::int32_t, NONE = 0, MAN001 = 1, MAN002 = 2, MAN003 = 3, MAN004 = 4, MAN005 = 5, MAN006 = 6,
            MAN007 = 7, MAN008 = 8, MAN009 = 9, MAN010 = 10, MAN101 = 101, MAN102 = 102, MAN201 = 201, MAN202 = 202);
using MantraIdUtil = Engine::EnumUtil<MantraId>;

}  // namespace Game

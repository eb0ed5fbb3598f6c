// The mounts' skins; those that belong to one hero are numbered hero × 1000 + skin.
#pragma once

#include "engine/core/Enum.h"

namespace Game {

ENGINE_ENUM(VahanaSkinId, std::int32_t, VHN000 = 0, VHN001 = 1, VHN002 = 2, VHNK024_01 = 24001, VHNK029_01 = 29001,
            VHNK901_01 = 901001);
using VahanaSkinIdUtil = Engine::EnumUtil<VahanaSkinId>;

}  // namespace Game

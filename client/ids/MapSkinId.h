// The maps' skins, numbered map × 100 + skin.
#pragma once

#include "engine/core/Enum.h"

namespace Client {

ENGINE_ENUM(MapSkinId, std::int32_t, NONE = 0, MAP001_00 = 100, MAP001_01 = 101, MAP002_00 = 200);
using MapSkinIdUtil = Engine::EnumUtil<MapSkinId>;

}  // namespace Client

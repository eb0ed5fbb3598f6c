// What a screenshot shows. The name of its file tells it.
#pragma once

#include "engine/core/Enum.h"

namespace Client {

ENGINE_ENUM(ScreenshotState, std::int32_t, None = 0, NewKsatriya = 1, NewSkin = 2, NewSkinPart = 3, BattleResult = 4,
            Mvp = 5, Achievement = 6);

}  // namespace Client

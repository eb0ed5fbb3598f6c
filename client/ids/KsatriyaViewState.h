// What the screen for new heroes and skins announces.
#pragma once

#include "engine/core/Enum.h"

namespace Client {

ENGINE_ENUM(KsatriyaViewState, std::int32_t, NewKsatriya = 0, NewSkin = 1, NewSkinPart = 2, TrialKsatriya = 3,
            TrialSkin = 4, TrialSkinPart = 5, RentalSkin = 6);

}  // namespace Client

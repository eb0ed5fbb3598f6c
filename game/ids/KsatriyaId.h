// The heroes.
#pragma once

#include "engine/core/Enum.h"

namespace Game {

/// `RAKSATRIYA` is the transformed form that any hero can take.
ENGINE_ENUM(KsatriyaId, std::int32_t, NONE = 0, KSA001 = 1, KSA003 = 3, KSA004 = 4, KSA005 = 5, KSA006 = 6, KSA007 = 7,
            KSA008 = 8, KSA009 = 9, KSA010 = 10, KSA011 = 11, KSA012 = 12, KSA013 = 13, KSA014 = 14, KSA015 = 15,
            KSA016 = 16, KSA017 = 17, KSA018 = 18, KSA019 = 19, KSA020 = 20, KSA021 = 21, KSA022 = 22, KSA023 = 23,
            KSA024 = 24, KSA025 = 25, KSA026 = 26, KSA027 = 27, KSA028 = 28, KSA029 = 29, KSA030 = 30,
            KSA005Alter = 1005, KSA901 = 901, KSA991 = 991, RAKSATRIYA = 999);
using KsatriyaIdUtil = Engine::EnumUtil<KsatriyaId>;

}  // namespace Game

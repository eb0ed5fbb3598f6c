// The combos: what a hero's chain of normal attacks ends in, one for each hero.
#pragma once

#include "engine/core/Enum.h"

namespace Game {

ENGINE_ENUM(ComboId, std::int32_t, NONE = 0, CMB001 = 1, CMB003 = 3, CMB004 = 4, CMB005 = 5, CMB006 = 6, CMB007 = 7,
            CMB008 = 8, CMB009 = 9, CMB010 = 10, CMB011 = 11, CMB012 = 12, CMB013 = 13, CMB014 = 14, CMB015 = 15,
            CMB016 = 16, CMB017 = 17, CMB018 = 18, CMB019 = 19, CMB020 = 20, CMB021 = 21, CMB022 = 22, CMB023 = 23,
            CMB024 = 24, CMB025 = 25, CMB026 = 26, CMB027 = 27, CMB028 = 28, CMB029 = 29, CMB030 = 30, CMB901 = 901,
            CMB991 = 991);
using ComboIdUtil = Engine::EnumUtil<ComboId>;

}  // namespace Game

// Effects of single skills that the battle server announces apart from the skill itself.
#pragma once

#include "engine/core/Enum.h"

namespace Game {

ENGINE_ENUM(SpecialSkillEventId, std::int32_t, NONE = 0, SKI01003_Dash = 10031, SKI01102_DPS = 11021,
            SKI01102_Impact = 11021, SKI01203_Counter = 12031, SKI01203_Burn = 12032, SKI01502_Dash = 15021,
            SKI01502_Feather = 15022, SKI02402_TrailStop = 24021, CMB024_ForceMove = 24091, SKI02701_Heal = 27011,
            SKI90103_Triangle_Damage = 901031, SKI90103_Triangle_VK = 901032);

ENGINE_ENUM(SpeciallBuffEventId, std::int32_t, NONE = 0, SKI01101_Poison = 1, SKI01802_Shield = 2);

}  // namespace Game

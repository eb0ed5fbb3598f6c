// How skills are described and used.
#pragma once

#include "engine/core/Enum.h"

namespace Game {

ENGINE_ENUM(SkillTrait, std::int32_t, None = 0, Damage = 1, Heal = 2, Physical = 11, Magical = 12, Pure = 13, DoT = 21,
            Burst = 22, Single = 31, AoE = 32, Buff = 41, CC = 42, Shield = 43, Conceal = 44, Debuff = 45, Passive = 51,
            Blink = 61, Summon = 62, Morph = 63);

ENGINE_ENUM(SkillActivationType, std::int32_t, Standard = 0, Charging = 1, MobilityCasting = 2);

/// The resource that a hero's skills cost.
ENGINE_ENUM(SkillResource, std::int32_t, None = 0, Prana = 1, Energy = 2, Rage = 3);

}  // namespace Game

// The kinds of battle object.
#pragma once

#include "engine/core/Enum.h"

namespace Game {

// These are consecutive numbers, not bits like ObjectFilterFlag, so they can't be combined: Minion
// | Projectile is 2 | 3 = 3, which is just Projectile again.
ENGINE_ENUM(ObjectType, std::int32_t, None = 0, Ksatriya = 1, Minion = 2, Projectile = 3, Combo = 4, Skill = 5,
            SkillEntity = 6, Tower = 7, Fountain = 8, Ancient = 9, Mantra = 10, CreepCamp = 11, Creep = 12, Ward = 13,
            RaksasaCamp = 14, YaksaCamp = 15, Raksasa = 16, Yaksa = 17, MegaAncient = 18, Rune = 19,
            EquipmentPassive = 20, VisionEntity = 21, Temple = 22, SummonedUnit = 23);

}  // namespace Game

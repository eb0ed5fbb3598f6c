// What a unit is doing, and which states don't keep it from using a skill.
#pragma once

#include "engine/core/Enum.h"

namespace Game {

ENGINE_ENUM(ObjectState, std::int32_t, Idle = 0, Move = 1, Chase = 2, Attack = 3, Dead = 4, Skill = 5, SkillChase = 6,
            Mantra = 7, MantraChase = 8, Channeling = 9, Charging = 10, ChargingMove = 11, ForceMove = 12,
            SkillCanMove = 13, SkillMove = 14);

ENGINE_ENUM(StateBypassFlag, std::int32_t, None = 0, BypassStun = 1, BypassSilence = 2, BypassForceMove = 4);
ENGINE_ENUM_FLAGS(StateBypassFlag);

}  // namespace Game

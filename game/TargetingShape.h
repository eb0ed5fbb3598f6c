// The shapes in which players aim.
#pragma once

#include "engine/core/Enum.h"

namespace Game {

// The shapes are numbered separately for each kind of ability, so convert by name: Circle is 1
// here, but 1 is SingleTargetCone for mantras.
ENGINE_ENUM(SkillTargetingShape, std::int32_t, None = 0, Circle = 1, Line = 2, Box = 3, Cone = 4, SingleTargetCone = 5,
            LineWithCircle = 6, Donut = 7, GlobalAlly = 8, GlobalEnemy = 9, GlobalUnit = 10, ChargingLine = 11,
            ChargingNone = 12, ChargingCone = 13, Wall = 14);

// Line is 2 here as for skills, but 3 is Circle, not Box.
ENGINE_ENUM(MantraTargetingShape, std::int32_t, None = 0, SingleTargetCone = 1, Line = 2, Circle = 3, GlobalUnit = 4);

ENGINE_ENUM(ArtifactTargetingShape, std::int32_t, None = 0, GlobalUnit = 1);

}  // namespace Game

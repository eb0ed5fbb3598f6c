// Chapters, milestones, log lines and prizes of single events.
#pragma once

#include "engine/core/Enum.h"

namespace Client {

// Nothing has the number 0, so a variable that was only zeroed names no map.
ENGINE_ENUM(EventType4MapId, std::int32_t, E4MA001 = 1, E4MA002 = 2, E4MA003 = 3, E4MA004 = 4);

// Counted straight through from 1 to 16; here, too, 0 is no entry.
ENGINE_ENUM(EventType4MilestoneId, std::int32_t, E4MI001 = 1, E4MI002 = 2, E4MI003 = 3, E4MI004 = 4, E4MI005 = 5,
            E4MI006 = 6, E4MI007 = 7, E4MI008 = 8, E4MI009 = 9, E4MI010 = 10, E4MI011 = 11, E4MI012 = 12, E4MI013 = 13,
            E4MI014 = 14, E4MI015 = 15, E4MI016 = 16);

// Here 0 does have a name: NONE.
ENGINE_ENUM(EventCombinationLogId, std::int32_t, NONE = 0, ECLOG001 = 1, ECLOG002 = 2, ECLOG003 = 3, ECLOG004 = 4,
            ECLOG005 = 5);

/// Players read the descriptions.
ENGINE_ENUM(EventCollab1PrizeId, std::int32_t, Diamond = 1 ENGINE_DESCRIPTION("Diamond Prize"),
            Platinum = 2 ENGINE_DESCRIPTION("Platinum Prize"), Gold = 3 ENGINE_DESCRIPTION("Gold Prize"),
            Silver = 4 ENGINE_DESCRIPTION("Silver Prize"), Bronze = 5 ENGINE_DESCRIPTION("Bronze Prize"));

// Daily is 0, so a zeroed variable already means the daily board and cannot stand for "not
// chosen".
ENGINE_ENUM(LeaderboardType, std::int32_t, Daily = 0, Weekly = 1);

}  // namespace Client

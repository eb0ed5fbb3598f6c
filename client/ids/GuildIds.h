// What guilds show of themselves, their log, and the prizes of their mini-game.
#pragma once

#include "engine/core/Enum.h"

namespace Client {

/// The hundreds are the layer of the emblem.
ENGINE_ENUM(GuildEmblemId, std::int32_t, EMB101 = 101, EMB102 = 102, EMB103 = 103, EMB104 = 104, EMB105 = 105,
            EMB106 = 106, EMB107 = 107, EMB201 = 201, EMB202 = 202, EMB203 = 203, EMB301 = 301, EMB302 = 302,
            EMB303 = 303, EMB304 = 304, EMB305 = 305, EMB306 = 306, EMB307 = 307);

ENGINE_ENUM(GuildTag, std::int32_t, None = 0, Casual = 1, Hardcore = 2, Classic = 4, Ranked = 8, Custom = 16);
ENGINE_ENUM_FLAGS(GuildTag);

ENGINE_ENUM(GuildLogId, std::int32_t, NONE = 0, GLOG001 = 1, GLOG002 = 2, GLOG003 = 3, GLOG004 = 4, GLOG005 = 5,
            GLOG006 = 6, GLOG007 = 7, GLOG008 = 8, GLOG009 = 9, GLOG010 = 10, GLOG011 = 11, GLOG012 = 12, GLOG013 = 13,
            GLOG014 = 14, GLOG015 = 15);

ENGINE_ENUM(PrizeType, std::int32_t, SmallORI = 1, MediumORI = 2, LargeORI = 3, Lotus = 4, Rune = 5, SmallRock = 6,
            MediumRock = 7, LargeRock = 8);

}  // namespace Client

// The steps of the tutorials that a player has completed.
#pragma once

#include "engine/core/Enum.h"

namespace Client {

ENGINE_ENUM(TutorialState, std::int32_t, None = 0, Basic = 1, BasicReward = 2, Battle = 4, BattleReward = 8,
            Yantra = 16, Shop = 32, Mission = 64, MissionReward = 128, Guild = 256, GuildReward = 512,
            Undefined = 1024);
ENGINE_ENUM_FLAGS(TutorialState);

}  // namespace Client

// How far a room has come, and answers to its invitations.
#pragma once

#include "engine/core/Enum.h"

namespace Services {

ENGINE_ENUM(RoomStatus, std::int32_t, Join = 0, BattlePreparation = 1, InGame = 2, Finish = 3, CountdownDrafting = 4);

ENGINE_ENUM(InviteRoomResponse, std::int32_t, Accept = 1, Decline = 2);

ENGINE_ENUM(JudgeRoomStatus, std::int32_t, None = -1, Join = 0, BattlePreparation = 1, InGame = 2, Finish = 3,
            CountdownDrafting = 4);

/// The sides of a tournament's room.
ENGINE_ENUM(Team, std::int32_t, TeamA = 0, TeamB = 1);

}  // namespace Services

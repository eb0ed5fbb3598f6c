// `GameRoomData`: what menus and battle tell each other about the match, across the change of scenes.
#pragma once

namespace Game {

struct GameRoomData {
    inline static int currentRoomId = 0;
    /// 0 when the match has none.
    inline static int currentMatchId = 0;
    /// The users who were chosen as most valuable players, or -1.
    inline static int teamA_MvpUserId = -1, teamB_MvpUserId = -1;
};

}  // namespace Game

/*
 * Asks `Spectate` for the player's room and passes it on; without a result or a set
 * `openBattleToWatch`, nothing opens.
 */
#include "menu/widgets/players/WatchBattle.h"

#include "client/session/Matches.h"
#include "services/schemas/RoomServiceModel.pb.h"

namespace Menu {

Engine::Task<> WatchBattleOf(int userId) {
    const auto found = co_await Client::SessionData::Spectate(userId);
    if (found && openBattleToWatch) openBattleToWatch(userId, found->room_id());
}

}  // namespace Menu

// Opens the profile of a player: another one's, or the player's own when it is he himself.
//
//     row.OnProfileSelected.Add(&OpenProfile);
#pragma once

namespace Menu {

void OpenProfile(int playerId);

}  // namespace Menu

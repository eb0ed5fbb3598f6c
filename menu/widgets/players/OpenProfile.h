// Opens the profile of a player. For the local player it is the one that he can edit.
//
//     row.OnProfileSelected.Add(&OpenProfile);
#pragma once

namespace Menu {

void OpenProfile(int playerId);

}  // namespace Menu

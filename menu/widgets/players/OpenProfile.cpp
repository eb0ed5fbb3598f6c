/*
 * Compares the id with that of the current credential to choose between two screens; only the
 * other player's screen needs the id.
 */
#include "menu/widgets/players/OpenProfile.h"

#include "foundation/MenuManager.h"
#include "services/clients/Credential.h"

namespace Menu {

void OpenProfile(int playerId) {
    if (playerId == Services::Credential::Current().UserId()) {
        Foundation::MenuManager::Show("profile/overview");
    } else {
        Foundation::MenuManager::Show("otherprofile/overview", {playerId});
    }
}

}  // namespace Menu

/*
 * Asks the inherited Load for the matches of the current credential's user at each showing, and
 * leaves the list to BattleHistory.
 */
#include "menu/profile/ProfileHistoryController.h"

#include "engine/ui/Sheet.h"
#include "services/clients/Credential.h"

namespace Menu::Profile {

FOUNDATION_PAGE("profile/history", ProfileHistoryController);
ENGINE_SHEET(ProfileHistoryController, "scrollRect+(_ emptyText'@profile_nomatches' _)");

void ProfileHistoryController::OnShow(const std::string&, const Foundation::ScreenData&) {
    Load(Services::Credential::Current().UserId());
}

}  // namespace Menu::Profile

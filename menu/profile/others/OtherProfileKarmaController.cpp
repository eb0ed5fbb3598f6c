/*
 * Shows the karma of the player whose id comes with the data, using the karma page's own loading.
 */
#include "menu/profile/others/OtherProfileKarmaController.h"

#include "client/session/OtherProfiles.h"
#include "engine/ui/Sheet.h"

namespace Menu::Profile {

FOUNDATION_PAGE("otherprofile/karma", OtherProfileKarmaController);
ENGINE_SHEET(OtherProfileKarmaController,
             "_ / (glow+particle+karmaPoint+_):340 / (_ karmaBar:900 _) / ('@profile_karma'+_) / _");

void OtherProfileKarmaController::OnShow(const std::string& path, const Foundation::ScreenData& data) {
    // Set before the base's `OnShow`, which starts the load that reads it through `LoadAccount`.
    userId = data.Get<int>(0);
    KarmaPage::OnShow(path, data);
}

Engine::Task<KarmaPage::Account> OtherProfileKarmaController::LoadAccount() {
    return Client::SessionData::GetOtherAccountInfo(userId);
}

}  // namespace Menu::Profile

#include "menu/profile/others/OtherProfileKarmaController.h"

#include "client/session/OtherProfiles.h"
#include "engine/ui/Sheet.h"

namespace Menu::Profile {

FOUNDATION_PAGE("otherprofile/karma", OtherProfileKarmaController);
ENGINE_SHEET(OtherProfileKarmaController,
             "_ / (glow+particle+karmaPoint):340 / (_ karmaBar:900 _) / ('@profile_karma'+_) / _");

void OtherProfileKarmaController::OnShow(const std::string&, const Foundation::ScreenData& data) {
    Forget(RefreshKarmaPoint(Client::SessionData::GetOtherAccountInfo(data.Get<int>(0))));
}

}  // namespace Menu::Profile

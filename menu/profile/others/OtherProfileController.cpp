#include "menu/profile/others/OtherProfileController.h"

#include "engine/ui/Sheet.h"
#include "menu/profile/others/OtherProfileHistoryController.h"
#include "menu/profile/others/OtherProfileKarmaController.h"
#include "menu/profile/others/OtherProfileOverviewController.h"

namespace Menu::Profile {

FOUNDATION_MENU("otherprofile", OtherProfileController);
FOUNDATION_EXAMPLE(OtherProfileController, 1001);
ENGINE_SHEET(OtherProfileController, "ambience+((tabGroup _) / (overview+history+karma):1)");

void OtherProfileController::Fields(Engine::FieldList& f) {
    ProfileTabs::Fields(f);
    f.Child<OtherProfileOverviewController>("overview").Child<OtherProfileHistoryController>("history");
    f.Child<OtherProfileKarmaController>("karma");
}

/// A tab opens its page without data.
void OtherProfileController::OnShow(const std::string& path, const Foundation::ScreenData& data) {
    otherPlayerId = data.GetOr(0, otherPlayerId);
    ProfileTabs::OnShow(path, {otherPlayerId});
}

}  // namespace Menu::Profile

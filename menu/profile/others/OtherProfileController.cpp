// `OtherProfileController`: the profile of another player. All its pages show the same player, until it is opened with
// another one.
//
//     MenuManager::Show("otherprofile/overview", {userId});
#include "client/session/OtherProfiles.h"
#include "engine/ui/Sheet.h"
#include "menu/profile/ProfileTabs.h"
#include "menu/profile/others/OtherProfileHistoryController.h"
#include "menu/profile/others/OtherProfileKarmaController.h"
#include "menu/profile/others/OtherProfileOverviewController.h"

namespace Menu::Profile {

class OtherProfileController : public ProfileTabs {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;

private:
    int otherPlayerId = 0;
};

FOUNDATION_MENU("otherprofile", OtherProfileController);
FOUNDATION_EXAMPLE(OtherProfileController, 112);
ENGINE_SHEET(OtherProfileController, "ambience+((tabGroup _) / (overview+history+karma):1)");

void OtherProfileController::Fields(Engine::FieldList& f) {
    ProfileTabs::Fields(f);
    f.Child<OtherProfileOverviewController>("overview").Child<OtherProfileHistoryController>("history");
    f.Child<OtherProfileKarmaController>("karma");
}

/// A tab opens its page without data.
void OtherProfileController::OnShow(const std::string& path, const Foundation::ScreenData& data) {
    otherPlayerId = data.GetOr(0, otherPlayerId);
    Forget(Client::SessionData::GetOtherAccountInfo(otherPlayerId));  // loaded for the header, which shows the name
    ProfileTabs::OnShow(path, {otherPlayerId});
}

}  // namespace Menu::Profile

// `ProfileController`: the player's own profile.
//
//     MenuManager::Show("profile/overview");
#include "engine/ui/Sheet.h"
#include "menu/profile/ProfileHistoryController.h"
#include "menu/profile/ProfileOverviewController.h"
#include "menu/profile/ProfileTabs.h"
#include "menu/profile/codes/ProfileRedeemController.h"
#include "menu/profile/karma/ProfileKarmaController.h"

namespace Menu::Profile {

class ProfileController : public ProfileTabs {
public:
    void Fields(Engine::FieldList& f) override;
};

FOUNDATION_MENU("profile", ProfileController);
ENGINE_SHEET(ProfileController, "ambience+((tabGroup _) / (overview+history+karma+redeem):1)");

void ProfileController::Fields(Engine::FieldList& f) {
    // The base comes first because it registers the ambience, which has to lie behind the pages.
    ProfileTabs::Fields(f);
    // The names of the children are also used in the sheet and as the second part of a menu path.
    // ProfileTabs opens "overview" by default, so that name can't change here alone.
    f.Child<ProfileOverviewController>("overview").Child<ProfileHistoryController>("history");
    f.Child<ProfileKarmaController>("karma").Child<ProfileRedeemController>("redeem");
}

}  // namespace Menu::Profile

#include "menu/profile/others/OtherProfileKarmaController.h"

#include "engine/ui/Sheet.h"
#include "menu/profile/others/OtherAccount.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Profile {

FOUNDATION_PAGE("otherprofile/karma", OtherProfileKarmaController);
FOUNDATION_EXAMPLE(OtherProfileKarmaController, 1001);
ENGINE_SHEET(OtherProfileKarmaController,
             "_ / (glow+particle+karmaPoint):340 / (_ karmaBar:900 _) / (_ '@profile_karma' _) / _");

void OtherProfileKarmaController::OnShow(const std::string&, const Foundation::ScreenData& data) {
    const auto load = [](int userId) -> Engine::Task<int> {
        const auto account = co_await LoadOtherAccount(userId);
        co_return account ? account->public_info().karma() : 0;
    };
    Forget(RefreshKarmaPoint(load(data.Get<int>(0))));
}

}  // namespace Menu::Profile

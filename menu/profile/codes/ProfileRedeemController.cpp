/*
 * Builds a page with a picture and two buttons, each of which opens another screen by its name.
 * The redeeming itself is left to those screens.
 */
#include "menu/profile/codes/ProfileRedeemController.h"

#include "client/ClientResourceManager.h"
#include "engine/ui/Sheet.h"
#include "foundation/MenuManager.h"

namespace Menu::Profile {

using Foundation::MenuManager;

FOUNDATION_PAGE("profile/redeem", ProfileRedeemController);
ENGINE_SHEET(ProfileRedeemController,
             "_ / (_ voucherImage:360 _) / (#'@profile_voucher'+_) / ('@profile_voucherhint'+_) / _:20 / "
             "(_ scanButton'@profile_scan':400 redeemButton'@profile_code'!:400 _) / _");

void ProfileRedeemController::Fields(Engine::FieldList& f) {
    // Lets the base name its fields too, before the page adds its own.
    SubMenuController::Fields(f);
    f("redeemButton", redeemButton)("scanButton", scanButton)("voucherImage", voucherImage);
}

void ProfileRedeemController::OnAwake() {
    // The handler needs nothing from this page, so it captures nothing.
    redeemButton->ButtonUp.Add(this, [] { MenuManager::Show("redeemcode"); });
    // This has to match the name under which `ProfileScanQRController` is registered.
    scanButton->ButtonUp.Add(this, [] { MenuManager::Show("scanqr"); });
    voucherImage->SetSprite(Client::ClientResourceManager::LoadSprite("asset/ui/profile", "voucher"));
}

}  // namespace Menu::Profile

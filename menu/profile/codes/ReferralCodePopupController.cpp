/*
 * Shows a referral code and reports whether the player wants it copied. `OfferReferralCode` opens
 * the popup with the code as its data and waits for a number: the copy button finishes with 0, the
 * close button with -1, and 0 alone becomes true. Copying is left to the caller.
 */
#include "menu/profile/codes/ReferralCodePopupController.h"

#include "engine/ui/Sheet.h"

namespace Menu::Profile {

FOUNDATION_POPUP("referralcode", ReferralCodePopupController);
FOUNDATION_EXAMPLE(ReferralCodePopupController, "AB12-CD34");
ENGINE_SHEET(ReferralCodePopupController,
             "(#'@profile_id' _ closeButton) / '@profile_idhint' / playerId / copyButton'@profile_copy'!");

Engine::Task<bool> OfferReferralCode(std::string id) {
    co_return co_await Foundation::MenuManager::ShowPopup<int>("referralcode", {id}) == 0;
}

std::string CleanReferralCode(std::string id) {
    // Compares with ASCII ranges, so dashes, spaces and the bytes of accented letters go:
    // "AB12-CD34" becomes "AB12CD34".
    std::erase_if(id,
                  [](char c) { return !(c >= '0' && c <= '9') && !(c >= 'a' && c <= 'z') && !(c >= 'A' && c <= 'Z'); });
    return id;
}

void ReferralCodePopupController::Fields(Engine::FieldList& f) {
    Popup::Fields(f);
    f("playerId", playerId)("copyButton", copyButton)("closeButton", closeButton);
}

void ReferralCodePopupController::OnShow(const Foundation::ScreenData& data) {
    playerId->SetText("<size=56>" + CleanReferralCode(data.Get<std::string>(0)));
    copyButton->ButtonUp.Add(this, [this] { Finish(0); });
    closeButton->ButtonUp.Add(this, [this] { Finish(-1); });
}

}  // namespace Menu::Profile

// `ReferralCodePopupController`: shows the player's referral code, which friends enter when they join.
//
//     if (co_await OfferReferralCode(*id)) CopyToClipboard(CleanReferralCode(*id));
#pragma once

#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/Popup.h"

namespace Menu::Profile {

class ReferralCodePopupController : public Foundation::Popup<int> {
public:
    ReferralCodePopupController() : Popup(-1) {}
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    Engine::Ref<Engine::Text> playerId;
    Engine::Ref<Foundation::Button> copyButton, closeButton;
};

/// Whether the player wants a copy of it.
Engine::Task<bool> OfferReferralCode(std::string id);
/// A code's letters and digits, as players type it.
std::string CleanReferralCode(std::string id);

}  // namespace Menu::Profile

// Offers protection points to a player who has just lost a star. They replace the star.
#include "engine/ui/Sheet.h"
#include "foundation/Button.h"
#include "foundation/Popup.h"
#include "foundation/ToggleButton.h"
#include "menu/match/result/RankChangeController.h"

namespace Menu::Match {

using namespace Engine;
using Foundation::Button;

namespace {

class ProtectionPointPurchasePopup : public Foundation::Popup<ProtectionAnswer> {
public:
    // The base class binds its own fields first; the names given here must match those in the
    // sheet below.
    void Fields(FieldList& f) override {
        Popup::Fields(f);
        f("buyButton", buyButton)("cancelButton", cancelButton)("closeButton", closeButton);
        f("dontRemindButton", dontRemindButton);
    }

protected:
    void OnShow(const Foundation::ScreenData&) override {
        dontRemindButton->SetValue(false);
        // The flag follows the toggle as it changes, so Answer has only the choice left to fill
        // in.
        dontRemindButton->ValueChanged.Add(this, [this](bool value) { answer.dontRemind = value; });
        buyButton->ButtonUp.Add(this, [this] { Answer(1); });
        // Cancel and close mean the same to the caller: both give choice 0.
        for (const auto& button : {cancelButton, closeButton}) button->ButtonUp.Add(this, [this] { Answer(0); });
    }

private:
    // Finish takes no argument. The result travels in the inherited answer, so the choice has to
    // be stored before the call.
    void Answer(int choice) {
        answer.choice = choice;
        Finish();
    }

    Ref<Button> buyButton, cancelButton, closeButton;
    Ref<Foundation::ToggleButton> dontRemindButton;
};
FOUNDATION_POPUP("protectionpointpurchase", ProtectionPointPurchasePopup);
ENGINE_SHEET(
    ProtectionPointPurchasePopup,
    "900x0 (#'@protection_title' _ closeButton) / '@protection_offer' / ('@protection_later':1 dontRemindButton) / "
    "cancelButton'@common_cancel' buyButton'@protection_buy'!");

}  // namespace

Task<ProtectionAnswer> AskToBuyProtection() {
    // The name must stay equal to the one registered with FOUNDATION_POPUP above, and the result
    // type equal to the popup's.
    return Foundation::MenuManager::ShowPopup<ProtectionAnswer>("protectionpointpurchase");
}

}  // namespace Menu::Match

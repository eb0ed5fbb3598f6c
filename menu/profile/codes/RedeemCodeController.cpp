#include "menu/profile/codes/RedeemCodeController.h"

#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "foundation/MenuManager.h"
#include "menu/profile/codes/VoucherCodes.h"

namespace Menu::Profile {

FOUNDATION_MENU("redeemcode", RedeemCodeController);
ENGINE_SHEET(RedeemCodeController,
             "900x0 (#'@profile_code' _ closeButton) / codeInputField'@profile_typecode' / errorText / "
             "redeemButton'@profile_redeem'!");

void RedeemCodeController::Fields(Engine::FieldList& f) {
    MenuController::Fields(f);
    f("codeInputField", codeInputField)("errorText", errorText);
    f("closeButton", closeButton)("redeemButton", redeemButton);
}

void RedeemCodeController::OnAwake() {
    codeInputField->ValueChanged.Add(this, &RedeemCodeController::InputValueChanged);
    closeButton->ButtonUp.Add(this, [this] { Leave(); });
    Foundation::ActionSlot::Bind(*this, redeemButton, &RedeemCodeController::OnRedeemPressed);
}

void RedeemCodeController::OnShow(const std::string&, const Foundation::ScreenData&) {
    codeInputField->SetText("");
    errorText->SetText("");
    redeemButton->DisableInput();
}

void RedeemCodeController::InputValueChanged(const std::string& value) {
    errorText->SetText(FindCodeMistake(value));
    if (errorText->GetText().empty()) {
        redeemButton->EnableInput();
    } else {
        redeemButton->DisableInput();
    }
}

void RedeemCodeController::Leave() { Foundation::MenuManager::Pop(GetPath(), true); }

/// A code that was refused stays in the field.
Engine::Task<void> RedeemCodeController::OnRedeemPressed() {
    const auto showing = GetShowing();
    co_await RedeemVoucher(codeInputField->GetText(), [this, showing] {
        if (!showing.IsCanceled()) Leave();
    });
}

}  // namespace Menu::Profile

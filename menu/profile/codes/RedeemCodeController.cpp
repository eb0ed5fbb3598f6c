// `RedeemCodeController`: a voucher's code is typed here.
#include "engine/ui/InputField.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "menu/profile/codes/VoucherCodes.h"

namespace Menu::Profile {

// Checks a voucher's code as it is typed and sends it off when the redeem button is pressed. Each
// change of the field runs `FindCodeMistake`, and the message it returns both fills the error text
// and decides whether the button takes input. A press hands the field's text to `RedeemVoucher`,
// whose callback closes the menu once the voucher is accepted.
class RedeemCodeController : public Foundation::MenuController, public Engine::IPlainWindow {
public:
    bool HidePreviousMenu() const override { return false; }
    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;

private:
    void InputValueChanged(const std::string& value);
    Engine::Task<void> OnRedeemPressed();
    void Leave();

    Engine::Ref<Engine::InputField> codeInputField;
    Engine::Ref<Engine::Text> errorText;
    Engine::Ref<Foundation::Button> closeButton, redeemButton;
};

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
    // With an empty field there is nothing to redeem, so the button starts disabled and the next
    // change of the text decides again.
    redeemButton->DisableInput();
}

void RedeemCodeController::InputValueChanged(const std::string& value) {
    errorText->SetText(FindCodeMistake(value));
    // The error text doubles as the state: a code with a space puts a message there and disables
    // the button, a possible code leaves "" and enables it.
    redeemButton->SetTakesInput(errorText->GetText().empty());
}

void RedeemCodeController::Leave() { Foundation::MenuManager::Close(GetPath()); }

/// A code that was refused stays in the field.
Engine::Task<void> RedeemCodeController::OnRedeemPressed() {
    // Taken before the wait, so it stands for the showing in which the button was pressed, not for
    // a later one.
    const auto showing = GetShowing();
    // The answer can come late, so the callback tests the reference before it uses the controller,
    // and closes nothing once that showing is canceled.
    co_await RedeemVoucher(codeInputField->GetText(), [self = Engine::Ref(this), showing] {
        if (self && !showing.IsCanceled()) self->Leave();
    });
}

}  // namespace Menu::Profile

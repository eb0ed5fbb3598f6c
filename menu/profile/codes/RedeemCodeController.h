// `RedeemCodeController`: a voucher's code is typed here.
#pragma once

#include "engine/ui/InputField.h"
#include "engine/ui/PlainLayout.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"

namespace Menu::Profile {

// A window that leaves the menu before it visible, since `HidePreviousMenu` returns false.
// `OnAwake` connects the field and both buttons, and `OnShow` empties the texts, so a code typed
// in an earlier showing doesn't come back.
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

}  // namespace Menu::Profile

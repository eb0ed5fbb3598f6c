// `ConfirmationPopup`: yes or no. Opened by `AskConfirmation` (Questions.h).
#pragma once

#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/Popup.h"

namespace Menu {

// Ends with 1 when the player confirms and -1 when he cancels. ConfirmationPopup.cpp defines this
// class as well, so a change to the members has to be made in both.
class ConfirmationPopup : public Foundation::Popup<int> {
public:
    ConfirmationPopup() : Popup(-1) {}
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    Engine::Ref<Engine::Text> titleText, confirmationText, warningText;
    Engine::Ref<Foundation::Button> cancelButton, confirmButton;
};

}  // namespace Menu

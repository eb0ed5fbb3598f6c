// `ConfirmationPopup`: yes or no. Opened by `AskConfirmation` (Questions.h).
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/Popup.h"
#include "menu/widgets/Questions.h"

namespace Menu {

// Shows the question and ends with 1 for confirm or -1 for cancel. The -1 given to the base is the
// same answer as cancel, so callers need to test only for 1.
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

// `AskConfirmation` opens the popup by this name, so the two must change together.
FOUNDATION_POPUP("confirmation", ConfirmationPopup);
FOUNDATION_EXAMPLE(ConfirmationPopup, "Leave the party?", "Party", "The search for a match ends.");
ENGINE_SHEET(
    ConfirmationPopup,
    "#titleText / confirmationText / warningText / cancelButton'@common_cancel' confirmButton'@common_confirm'!");

Engine::Task<int> AskConfirmation(std::string text, std::string title, std::string warning) {
    // The order matters: `OnShow` reads the text at 0, the title at 1 and the warning at 2.
    return Foundation::MenuManager::ShowPopup<int>("confirmation", {text, title, warning});
}

void ConfirmationPopup::OnShow(const Foundation::ScreenData& data) {
    confirmationText->SetText(data.Get<std::string>(0));
    // An artist's template may have a title and a warning for all questions without their own.
    const std::string title = data.GetOr<std::string>(1, ""), warning = data.GetOr<std::string>(2, "");
    // An empty title or warning leaves the template's own text standing instead of blanking it.
    if (!title.empty()) titleText->SetText(title);
    if (!warning.empty()) warningText->SetText(warning);
    cancelButton->ButtonUp.Add(this, [this] { Finish(-1); });
    confirmButton->ButtonUp.Add(this, [this] { Finish(1); });
}

void ConfirmationPopup::Fields(Engine::FieldList& f) {
    Popup::Fields(f);
    // These names are also the ones the sheet above uses for its parts, so a renamed part must be
    // changed in both places.
    f("titleText", titleText)("confirmationText", confirmationText)("warningText", warningText);
    f("cancelButton", cancelButton)("confirmButton", confirmButton);
}

}  // namespace Menu

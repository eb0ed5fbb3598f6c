// `NoticePopup`: a message with a title. Opened by `ShowNotice` (Questions.h).
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/Popup.h"
#include "menu/widgets/Questions.h"

namespace Menu {

// Shows a header, a description and one button. It ends with 1 when the button is pressed, and -1
// is the value handed to the base, as in the other popups here.
class NoticePopup : public Foundation::Popup<int> {
public:
    NoticePopup() : Popup(-1) {}
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    Engine::Ref<Engine::Text> headerText, descriptionText;
    Engine::Ref<Foundation::Button> okButton;
};

// `ShowNotice` asks for the popup by this name, so both must stay the same.
FOUNDATION_POPUP("notice", NoticePopup);
FOUNDATION_EXAMPLE(NoticePopup, "A new season", "Your rank has been set anew. Good luck!");
ENGINE_SHEET(NoticePopup, "#headerText / descriptionText / okButton'@common_ok'!");

Engine::Task<int> ShowNotice(std::string header, std::string description) {
    // The header goes first: `OnShow` reads it at 0 and the description at 1, and both have to be
    // given, as neither has a fallback there.
    return Foundation::MenuManager::ShowPopup<int>("notice", {header, description});
}

void NoticePopup::OnShow(const Foundation::ScreenData& data) {
    headerText->SetText(data.Get<std::string>(0));
    descriptionText->SetText(data.Get<std::string>(1));
    okButton->ButtonUp.Add(this, [this] { Finish(1); });
}

void NoticePopup::Fields(Engine::FieldList& f) {
    Popup::Fields(f);
    // The sheet above refers to the parts by these same names.
    f("headerText", headerText)("descriptionText", descriptionText)("okButton", okButton);
}

}  // namespace Menu

#include "menu/widgets/NoticePopup.h"

#include "engine/ui/Sheet.h"
#include "menu/widgets/Questions.h"

namespace Menu {

FOUNDATION_POPUP("notice", NoticePopup);
FOUNDATION_EXAMPLE(NoticePopup, "A new season", "Your rank has been set anew. Good luck!");
ENGINE_SHEET(NoticePopup, "#headerText / descriptionText / okButton'@common_ok'!");

Engine::Task<int> ShowNotice(std::string header, std::string description) {
    return Foundation::MenuManager::ShowPopup<int>("notice", {header, description});
}

void NoticePopup::OnShow(const Foundation::ScreenData& data) {
    headerText->SetText(data.Get<std::string>(0));
    descriptionText->SetText(data.Get<std::string>(1));
    okButton->ButtonUp.Add(this, [this] { Finish(1); });
}

void NoticePopup::Fields(Engine::FieldList& f) {
    Popup::Fields(f);
    f("headerText", headerText)("descriptionText", descriptionText)("okButton", okButton);
}

}  // namespace Menu

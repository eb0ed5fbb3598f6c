#include "foundation/PagedGuide.h"

#include "foundation/MenuManager.h"

namespace Foundation {

void PagedGuide::Fields(Engine::FieldList& f) {
    MenuController::Fields(f);
    f("pages", pages, 2)("previousButton", previousButton)("nextButton", nextButton)("exitButton", exitButton);
}

void PagedGuide::OnAwake() {
    previousButton->ButtonUp.Add(this, [this] { SetPage(current - 1); });
    nextButton->ButtonUp.Add(this, [this] { SetPage(current + 1); });
    exitButton->ButtonUp.Add(this, [this] { MenuManager::Pop(GetPath(), true); });
}

void PagedGuide::SetPage(int page) {
    const int last = static_cast<int>(pages.size()) - 1;
    current = std::clamp(page, 0, std::max(last, 0));
    for (int i = 0; i <= last; ++i) pages[static_cast<std::size_t>(i)]->SetActive(i == current);
    previousButton->GetObject().SetActive(current > 0);
    nextButton->GetObject().SetActive(current < last);
    OnPageChanged(current);
}

}  // namespace Foundation

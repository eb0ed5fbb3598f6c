/*
 * Switches between a few pages. Its buttons and each new showing go through `SetPage`, which sets
 * pages and buttons together and then calls `OnPageChanged`.
 */
#include "foundation/PagedGuide.h"

#include "foundation/MenuManager.h"

namespace Foundation {

void PagedGuide::Fields(Engine::FieldList& f) {
    MenuController::Fields(f);
    f("guidePages", guidePages, plainPages)("prevButton", prevButton)("nextButton", nextButton)("exitButton",
                                                                                                exitButton);
}

void PagedGuide::OnAwake() {
    prevButton->ButtonUp.Add(this, [this] { SetPage(current - 1); });
    nextButton->ButtonUp.Add(this, [this] { SetPage(current + 1); });
    exitButton->ButtonUp.Add(this, [this] { MenuManager::Close(GetPath()); });
}

void PagedGuide::SetPage(int page) {
    // Without pages `last` is 0 rather than -1, which keeps the bounds of the clamp in order; then
    // only the exit button shows. With three pages, a wish for page 3 stays at 2.
    const int last = std::max(0, static_cast<int>(guidePages.size()) - 1);
    current = std::clamp(page, 0, last);
    for (int i = 0; i < static_cast<int>(guidePages.size()); ++i) {
        guidePages[static_cast<std::size_t>(i)]->SetActive(i == current);
    }
    prevButton->GetObject().SetActive(current > 0);
    nextButton->GetObject().SetActive(current < last);
    exitButton->GetObject().SetActive(current == last);
    OnPageChanged(current);
}

}  // namespace Foundation

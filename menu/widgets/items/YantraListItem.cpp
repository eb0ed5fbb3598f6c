/*
 * Shows a page's name with either a button to use it or a text that says it's in use, and turns
 * taps and button presses into events with the page's index. The handlers read index when they
 * run, so UpdateData can give a row to another page without adding them again.
 */
#include "menu/widgets/items/YantraListItem.h"

#include "engine/ui/Sheet.h"

namespace Menu {

ENGINE_COMPONENT(YantraListItem);
ENGINE_SHEET(YantraListItem, "yantraNameText useButton'@yantra_edit':200+inUseText'@yantra_onedit' (_:43 / _:43)");

void YantraListItem::Fields(Engine::FieldList& f) {
    Tappable::Fields(f);
    f("yantraNameText", yantraNameText)("inUseText", inUseText)("useButton", useButton);
    f("selectedFrame", selectedFrame);
}

void YantraListItem::OnCreated() {
    useButton->ButtonUp.Add(this, [this] { OnPageUsed.Raise(index); });
    Tapped.Add(this, [this] { OnPageSelected.Raise(index); });
}

void YantraListItem::OnDestroyed() {
    OnPageUsed.Clear();
    OnPageSelected.Clear();
}

void YantraListItem::UpdateData(const std::string& yantraName, int newIndex) {
    index = newIndex;
    yantraNameText->SetText(Engine::Text::Plain(yantraName));
}

void YantraListItem::UpdateUseState(bool isUsed) {
    useButton->GetObject().SetActive(!isUsed);
    inUseText->GetObject().SetActive(isUsed);
}

}  // namespace Menu

// `ChangeRegionController`: the popup in which players choose their country. Opened by `ChooseRegion`
// (ProfileChoices.h).
#include <set>

#include "engine/core/Wait.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Sheet.h"
#include "foundation/Button.h"
#include "foundation/KeyedRows.h"
#include "foundation/Popup.h"
#include "menu/profile/ProfileChoices.h"
#include "menu/profile/RegionListItem.h"
#include "menu/widgets/ScrollTo.h"

namespace Menu::Profile {

using Services::RegionId;

// The inherited `answer` is the region whose row is highlighted, and Select changes both together.
// The change button can therefore finish without naming a value, while the close button passes the
// region that the popup was opened with.
class ChangeRegionController : public Foundation::Popup<int> {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    /// Waits until the rows are laid out.
    Engine::Task<void> ScrollToRow(int region);
    void Select(int region);

    Engine::Ref<Engine::ScrollRect> scrollRect;
    Engine::Ref<RegionListItem> itemPrefab;
    Engine::Ref<Foundation::Button> closeButton, changeButton;
    Foundation::KeyedRows<int, RegionListItem> listItems;
};

ENGINE_COMPONENT(RegionListItem);
ENGINE_SHEET(RegionListItem, "_:8 / regionName / _:8");
FOUNDATION_POPUP("changeregion", ChangeRegionController);
FOUNDATION_EXAMPLE(ChangeRegionController, 102);
ENGINE_SHEET(ChangeRegionController,
             "900x940 (#'@profile_region' _ closeButton) / scrollRect:1 / changeButton'@profile_choose'!");

Engine::Task<int> ChooseRegion(int current) {
    return Foundation::MenuManager::ShowPopup<int>("changeregion", {current});
}

void ChangeRegionController::Fields(Engine::FieldList& f) {
    Popup::Fields(f);
    f.Template("itemPrefab", itemPrefab)("scrollRect", scrollRect);
    f("closeButton", closeButton)("changeButton", changeButton);
}

void ChangeRegionController::OnShow(const Foundation::ScreenData& data) {
    const int original = data.Get<int>(0);
    listItems.SetUp(itemPrefab, &scrollRect->GetContent()->GetObject());
    // The id in the pair keeps two regions with the same name apart. Names compare by character
    // code, so capitals come before small letters.
    std::set<std::pair<std::string, RegionId>> regions;  // sorted by name
    for (const RegionId id : Engine::ValuesOf<RegionId>()) {
        if (id != RegionId::None) regions.emplace(Client::WordOf(id), id);
    }
    // Gives each row its position in the sorted order, while the region's id is its key.
    int count = 0;
    for (const auto& [name, id] : regions) {
        const auto row = listItems.Place(int(id), count++);
        row->SetData(id);
        row->Tapped.Add(this, [this, id] { Select(int(id)); });
    }
    closeButton->ButtonUp.Add(this, [this, original] { Finish(original); });
    changeButton->ButtonUp.Add(this, [this] { Finish(); });
    // Has to come after the rows are placed, or Find would have no row to highlight.
    Select(original);
    Forget(ScrollToRow(original));
}

Engine::Task<void> ChangeRegionController::ScrollToRow(int region) {
    co_await Engine::NextFrame();
    // A region without a row, such as None, leaves the list where it is.
    if (const auto row = listItems.Find(region)) ScrollTo(*scrollRect, row->GetObject());
}

void ChangeRegionController::Select(int region) {
    // Must run before `answer` is overwritten, as it still names the old row. Going from 102 to
    // 360 turns row 102 off, then row 360 on; tapping the same row again turns it off and on, so
    // it stays highlighted.
    if (const auto before = listItems.Find(answer)) before->SetSelected(false);
    answer = region;
    if (const auto row = listItems.Find(answer)) row->SetSelected(true);
}

}  // namespace Menu::Profile

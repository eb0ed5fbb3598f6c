// `ChangeRegionController`: the popup in which players choose their country. Opened by `ChooseRegion`
// (ProfileChoices.h).
#pragma once

#include "engine/ui/ScrollRect.h"
#include "foundation/Button.h"
#include "foundation/KeyedRows.h"
#include "foundation/Popup.h"
#include "menu/profile/RegionListItem.h"

namespace Menu::Profile {

class ChangeRegionController : public Foundation::Popup<int> {
public:
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    /// When the rows stand.
    Engine::Task<void> ScrollToRow(int region);
    void Select(int region);

    Engine::Ref<Engine::ScrollRect> scrollRect;
    Engine::Ref<RegionListItem> itemPrefab;
    Engine::Ref<Foundation::Button> closeButton, changeButton;
    Foundation::KeyedRows<int, RegionListItem> listItems;
};

}  // namespace Menu::Profile

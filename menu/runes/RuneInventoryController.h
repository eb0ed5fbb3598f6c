// `RuneInventoryController`: the page with all coloured runes of the player. Tabs filter them by colour.
#pragma once

#include "foundation/Busy.h"
#include "foundation/ExtendedScrollRect.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "menu/runes/InventoryRuneListItem.h"
#include "menu/runes/YantraDetail.h"
#include "menu/widgets/Reading.h"

namespace Menu::Runes {

class RuneInventoryController : public Foundation::SubMenuController, public Engine::IPlainTemplate {
public:
    void Fields(Engine::FieldList& f) override;
    void CompletePlainly() override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnUnhidden(const std::string& path) override { Refresh(); }

private:
    void Read() {
        reading.Begin(GetShowing(), [this] { return Load(); });
    }
    /// For the player: nothing is chosen then, and the list is at its start.
    void Refresh() {
        ShowColor(currentColor);
        Read();
    }
    Engine::Task<void> Load();
    void ShowColor(const std::string& color);
    /// Hides the runes of other colours.
    void Filter();
    void Select(int rune);

    Engine::Ref<Foundation::TabGroup> tabbing;
    Engine::Ref<Foundation::ExtendedScrollRect> scrollRect;
    Engine::Ref<InventoryRuneListItem> runeSlotTemplate;
    Engine::Ref<Engine::Text> emptyText;
    Engine::Ref<YantraDetail> detail;
    Engine::Ref<Foundation::Busy> loadingIndicator;

    Foundation::KeyedRows<int, InventoryRuneListItem> runeList;
    std::string currentColor;
    int selected = 0;
    bool isLoaded = false;
    Engine::RequestNumber requests;
    Reading reading;
};

}  // namespace Menu::Runes

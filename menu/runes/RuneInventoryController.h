// `RuneInventoryController`: the page with all coloured runes of the player. Tabs filter them by colour.
#pragma once

#include "foundation/Busy.h"
#include "foundation/ExtendedScrollRect.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "menu/runes/InventoryRuneListItem.h"
#include "menu/runes/YantraDetail.h"

namespace Menu::Runes {

class RuneInventoryController : public Foundation::SubMenuController, public Engine::IPlainTemplate {
public:
    void Fields(Engine::FieldList& f) override;
    void CompletePlainly() override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnUnhidden(const std::string& path) override { Forget(Load()); }

private:
    Engine::Task<void> Load();
    void ShowColor(const std::string& color);
    void Select(int rune);

    Engine::Ref<Foundation::TabGroup> tabbing;
    Engine::Ref<Foundation::ExtendedScrollRect> scrollRect;
    Engine::Ref<InventoryRuneListItem> runeSlotTemplate;
    Engine::Ref<Engine::Text> emptyText;
    Engine::Ref<YantraDetail> detail;
    Engine::Ref<Foundation::Busy> loadingIndicator;

    Foundation::KeyedRows<int, InventoryRuneListItem> runeList;
    std::string currentColor;
    bool isLoaded = false;
    Engine::RequestNumber requests;
};

}  // namespace Menu::Runes

// `InventoryController`: what the player has of things, boxes and fragments, and using them.
//
//     MenuManager::Show("inventory/trial");                     // one of its tabs
#pragma once

#include "engine/core/RequestNumber.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/ExtendedScrollRect.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "menu/runes/inventory/InventoryDetailPanel.h"
#include "menu/runes/inventory/InventoryItemBoxListItem.h"

namespace Menu::Runes {

// Lists the things as tiles keyed by type and number, with one selected for the detail panel. The
// tab and the selection are kept apart from the tiles, so neither depends on a tile that a reload
// may remove.
class InventoryController : public Foundation::MenuController, public Engine::IPlainTemplate {
public:
    void Fields(Engine::FieldList& f) override;
    void CompletePlainly() override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    // The reload runs on its own, since this handler can't wait for it.
    void OnUnhidden(const std::string& path) override { Forget(ReloadData()); }
    void OnClosed(const std::string& path) override;

private:
    using Key = std::pair<Client::ItemType, int>;

    Engine::Task<void> ReloadData();
    void ShowItemsByCategory(const std::string& category);
    void Select(Key key);
    Engine::Task<void> UseItem();

    Engine::Ref<Foundation::TabGroup> tabGroup;
    Engine::Ref<Foundation::ExtendedScrollRect> scrollRect;
    Engine::Ref<Engine::Text> emptyText;
    Engine::Ref<InventoryItemBoxListItem> itemTemplate;
    Engine::Ref<InventoryDetailPanel> itemDetailPanel;
    Engine::Ref<Foundation::Busy> loadingIndicator;

    // Items, boxes and fragments are numbered separately, so the number alone wouldn't identify a
    // tile.
    Foundation::KeyedRows<Key, InventoryItemBoxListItem> itemList;
    std::string currSelectedCategory;
    Key currSelectedItem;
    // Tells an inventory that is empty from one that hasn't been read yet.
    bool isLoaded = false;
    Foundation::ActionSlot acting;
    // Lets a load find out, after waiting, that a newer one has replaced it.
    Engine::RequestNumber loads;
};

}  // namespace Menu::Runes

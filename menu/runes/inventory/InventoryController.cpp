// `InventoryController`: the player's things, boxes and fragments, which he can use here.
//
//     MenuManager::Show("inventory/trial");                     // one of its tabs
#include "client/session/Fragments.h"
#include "client/session/Items.h"
#include "engine/core/Log.h"
#include "engine/core/RequestNumber.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/ExtendedScrollRect.h"
#include "foundation/KeyedRows.h"
#include "foundation/MenuController.h"
#include "menu/runes/inventory/InventoryCategory.h"
#include "menu/runes/inventory/InventoryDetailPanel.h"
#include "menu/runes/inventory/InventoryItemBoxListItem.h"
#include "menu/runes/inventory/UseInventoryItem.h"
#include "menu/widgets/Reading.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Runes {

using namespace Client;
using namespace Client::SessionData;

// Tiles live in `itemList` under their type and id. `ReloadData` places them, `Filter` hides those
// outside the chosen tab, and `Select` marks one and fills the detail panel from it. A change of
// tab needs no new read, because the tiles of all categories are kept until the screen closes.
class InventoryController : public Foundation::MenuController, public Engine::IPlainTemplate {
public:
    void Fields(Engine::FieldList& f) override;
    void CompletePlainly() override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnUnhidden(const std::string& path) override { Refresh(); }
    void OnClosed(const std::string& path) override;

private:
    using Key = std::pair<Client::ItemType, int>;

    void Read() {
        reading.Begin(GetShowing(), [this] { return ReloadData(); });
    }
    /// For the player: nothing is chosen then.
    void Refresh() {
        // The empty key stands for no selection: `Select` then clears the borders and hides the
        // details.
        Select({});
        Read();
    }
    Engine::Task<void> ReloadData();
    void ShowItemsByCategory(const std::string& category);
    /// Hides what doesn't belong to the category.
    void Filter();
    void Select(Key key);
    Engine::Task<void> UseItem();

    Engine::Ref<Foundation::TabGroup> tabGroup;
    Engine::Ref<Foundation::ExtendedScrollRect> scrollRect;
    Engine::Ref<Engine::Text> emptyText;
    Engine::Ref<InventoryItemBoxListItem> itemTemplate;
    Engine::Ref<InventoryDetailPanel> itemDetailPanel;
    Engine::Ref<Foundation::Busy> loadingIndicator;

    // The type is part of the key because a box and an item may have the same number.
    Foundation::KeyedRows<Key, InventoryItemBoxListItem> itemList;
    std::string currSelectedCategory;
    // Held as a key and not as a tile, so that it can outlast a reload that removes the tile.
    Key currSelectedItem;
    // True from the first complete load until the screen closes. It decides whether a reload shows
    // the busy sign, whether a failure is shown and whether the list may be called empty.
    bool isLoaded = false;
    Foundation::ActionSlot acting;
    // Numbers the loads, so that an answer overtaken by a later load is ignored.
    Engine::RequestNumber loads;
    Reading reading;
};

FOUNDATION_MENU("inventory", InventoryController);
ENGINE_SHEET(InventoryController,
             "(tabGroup _) / ((emptyText'@inventory_empty' / scrollRect:1):1 [itemDetailPanel:1]:560):1");

void InventoryController::Fields(Engine::FieldList& f) {
    MenuController::Fields(f);
    f("tabGroup", tabGroup)("emptyText", emptyText)("scrollRect", scrollRect)("itemDetailPanel", itemDetailPanel);
    f("loadingIndicator", loadingIndicator).Template("itemTemplate", itemTemplate);
}

void InventoryController::CompletePlainly() { tabGroup->AddPlainTabs(GetInventoryCategories(), "inventory_tab"); }

void InventoryController::OnAwake() {
    // The handler reads the tile's data at the moment of the tap, so it stays right when the tile
    // gets other data later.
    itemList.SetUp(itemTemplate, &scrollRect->GetContent()->GetObject(), [this](InventoryItemBoxListItem& tile) {
        tile.Tapped.Add(this, [this, &tile] { Select({tile.CurrentData().itemType, tile.CurrentData().itemId}); });
    });
    tabGroup->TabSelected.Add(this, &InventoryController::ShowItemsByCategory);
    scrollRect->Reload.Add(this, &InventoryController::Refresh);
    // The three buttons differ only in their label. What happens depends on the selected item, not
    // on the button.
    for (const auto& button : itemDetailPanel->GetUseButtons()) {
        acting.Add(*this, button, &InventoryController::UseItem);
    }
}

void InventoryController::OnShow(const std::string& path, const Foundation::ScreenData&) {
    // For "inventory/trial/x" the slash is at 9, which leaves "trial/x" and then "trial". A path
    // without a slash opens the first tab.
    const std::size_t begin = path.find('/');
    std::string category = begin == path.npos ? GetInventoryCategories().front() : path.substr(begin + 1);
    category = category.substr(0, category.find('/'));
    if (std::ranges::count(GetInventoryCategories(), category) == 0) {
        Engine::Log::Info("Path {} Not Found", path);
        category = GetInventoryCategories().front();
    }
    // The category is set before the read starts, because `Filter` uses it when the answers
    // arrive.
    ShowItemsByCategory(category);
    scrollRect->SetVerticalPosition(1);
    Read();
}

void InventoryController::OnClosed(const std::string&) {
    // A load that is still under way is outdated by this, so it can't put tiles into the list that
    // is cleared next.
    loads.Drop();
    itemList.Clear();
    isLoaded = false;
}

Engine::Task<void> InventoryController::ReloadData() {
    const auto load = loads.Next();
    // A reload in the background stays invisible when there is already a list and the player
    // didn't ask for it.
    const auto busy = loadingIndicator->Begin(reading.IsAsked() || !isLoaded);
    const auto [items, boxes, heroes, skins] =
        co_await WhenAll(GetInventoryItemData(false), GetInventoryBoxData(), GetKsatriyaFragmentInventory(),
                         GetKsatriyaSkinFragmentInventory());
    if (!load.IsLatest()) co_return;
    // All four answers are needed. With only some of them, `Trim` would remove the tiles of the
    // kind that failed, as if the player had none.
    const bool isKnown = items && boxes && heroes && skins;
    // If an earlier load succeeded, its list stays on the screen and the failure isn't shown.
    scrollRect->SetFailed(!isKnown && !isLoaded);
    if (!isKnown) co_return;
    reading.End();

    int count = 0;
    const auto add = [&](ItemType type, int id, int quantity) {
        // The running count is the tile's position, so the list shows items, boxes, hero fragments
        // and skin fragments in this order.
        itemList.Place({type, id}, count++)->SetupInventoryItems({type, id, quantity});
    };
    for (const auto& item : *items) add(ItemType::Item, item.item_id(), item.qty());
    for (const auto& box : *boxes) add(ItemType::Box, box.box_id(), box.qty());
    for (const auto& fragment : *heroes) add(ItemType::KsaFragment, fragment.fragment_id(), fragment.qty());
    for (const auto& fragment : *skins) add(ItemType::SkinFragment, fragment.fragment_id(), fragment.qty());
    // What lies beyond the count wasn't in the answers, so the player no longer has it.
    itemList.Trim(std::size_t(count));
    // Set before `Filter`, which shows the text for an empty list only after a load.
    isLoaded = true;
    Filter();
    // Selecting the same key again brings the new quantity into the details, or hides them if the
    // thing is gone.
    Select(currSelectedItem);
}

void InventoryController::ShowItemsByCategory(const std::string& category) {
    // Opening the same tab again keeps the scroll position.
    if (category != currSelectedCategory) scrollRect->SetVerticalPosition(1);
    currSelectedCategory = category;
    tabGroup->SetSelected(category);
    Filter();
    Select({});
}

void InventoryController::Filter() {
    bool isEmpty = true;
    for (const Key& key : itemList.GetKeys()) {
        const auto tile = itemList.Find(key);
        const bool isShown = IsInCategory(tile->CurrentData(), currSelectedCategory);
        tile->GetObject().SetActive(isShown);
        isEmpty = isEmpty && !isShown;
    }
    // Before the first load no tile exists either, but that doesn't mean that the player has
    // nothing.
    emptyText->GetObject().SetActive(isEmpty && isLoaded);
}

void InventoryController::Select(Key key) {
    currSelectedItem = key;
    for (const Key& each : itemList.GetKeys()) itemList.Find(each)->SetSlotBorder(each == key);
    // Finds nothing for the empty key and for a thing that is no longer listed.
    const auto tile = itemList.Find(key);
    tile ? itemDetailPanel->SetItemDetails(tile->CurrentData()) : itemDetailPanel->Hide();
}

Engine::Task<void> InventoryController::UseItem() {
    // Copied, because the player can select something else while the questions are open.
    const Key key = currSelectedItem;
    const auto tile = itemList.Find(key);
    if (!tile) co_return;
    const Engine::Ref self(this);
    // Shared with the callback, which puts the reload in it. Awaiting it at the end keeps this
    // action running until the list is up to date.
    const auto known = std::make_shared<Engine::Task<void>>();
    co_await UseInventoryItem(
        tile->CurrentData(), loadingIndicator, [self, key] { return self && self->currSelectedItem == key; },
        [self, known] {
            if (!self) return;
            // Comes before the reload, which selects `currSelectedItem` again and would otherwise
            // bring the used item back into the panel.
            self->Select({});
            *known = self->reading.Again();
        });
    if (*known) co_await *known;  // else nothing was sent
}

}  // namespace Menu::Runes

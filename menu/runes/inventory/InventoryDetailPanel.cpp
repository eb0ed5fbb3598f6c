/*
 * Describes the selected item, or shows a hint when there is none. `KindOf` turns the item's type
 * and its entries in the item table into a word, a button and perhaps a hero, and `SetItemDetails`
 * writes these into the panel. `Hide` empties the same fields. Both end in `ShowButton`, so a
 * button of the item before never stays visible.
 */
#include "menu/runes/inventory/InventoryDetailPanel.h"

#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "game/tables/KsatriyaData.h"
#include "menu/widgets/items/ItemTexts.h"

namespace Menu::Runes {

using namespace Client;
using LocalizedData::GetLocalizedValue;

ENGINE_COMPONENT(InventoryDetailPanel);
ENGINE_SHEET(
    InventoryDetailPanel,
    "bagSign:200 / hintText'@inventory_selectitem' / itemIcon:240 / #itemName / itemType / itemQuantityOrRole / "
    "itemDescription:1 / useButtons0'@inventory_use'! / useButtons1'@inventory_activate'! / "
    "useButtons2'@inventory_exchange'!");

namespace {

// The values are positions in `useButtons`, in the order of the sheet: 0 is use, 1 is activate and
// 2 is exchange. `None` is 3, which is both the number of buttons and a position that no button
// has. A new button must go before it, here and in the sheet.
enum UseButton : std::uint8_t { Use, Activate, Exchange, None };

/// Whether the item is used on another screen, as tickets for draws are, or the item that changes a guild's name.
bool IsUsedElsewhere(int item) {
    constexpr int Items[] = {2033, 10101, 10102, 10301, 10401, 90101};
    return std::ranges::count(Items, item) > 0;
}

struct Kind {
    const char* word;
    UseButton button;
    /// The hero for trial cards of a hero or his skin; 0 for other items.
    int hero = 0;
};

Kind KindOf(const QuantitativeItem& item) {
    const int id = item.itemId;
    if (item.itemType == ItemType::Box) return {"common_itemtypebox", Use};
    // Boxes have been dealt with, so what is left besides plain items is treated as a fragment.
    // Both cases return before the item table is read, because their numbers aren't item numbers.
    if (item.itemType != ItemType::Item) return {"inventory_fragment", Exchange};
    const auto category = InventoryItemCategory(ItemData::GetInt(id, ItemParameter::Category));
    const bool isTrial = category == InventoryItemCategory::Trial;
    switch (InventoryItemType(ItemData::GetInt(id, ItemParameter::Type))) {
        case InventoryItemType::Consumable:
            // A consumable of the trial category keeps its button even when its number is in the
            // list of `IsUsedElsewhere`.
            return {"inventory_consumable", isTrial || !IsUsedElsewhere(id) ? Use : None};
        case InventoryItemType::TrialCardKsatriya:
            // A card outside the trial category is described, but gets no button.
            return {"inventory_trialksatriya", isTrial ? Activate : None, ItemData::GetOwner(id)};
        case InventoryItemType::TrialCardKsatriyaSkin:
            // The owner of a skin card is a skin, whose number is the hero's times 100 plus the
            // skin's own part: 1203 belongs to hero 12.
            return {"inventory_trialksatriyaskin", isTrial ? Activate : None, ItemData::GetOwner(id) / 100};
        case InventoryItemType::Event:
            return {"inventory_event", isTrial ? Use : None};
        default:
            return {"inventory_items", isTrial ? Use : None};
    }
}

}  // namespace

void InventoryDetailPanel::Fields(Engine::FieldList& f) {
    f("bagSign", bagSign)("hintText", hintText)("itemIcon", itemIcon)("itemName", itemName)("itemType", itemType);
    f("itemQuantityOrRole", itemQuantityOrRole)("itemDescription", itemDescription)("useButtons", useButtons, None);
}

void InventoryDetailPanel::ShowButton(int index) {
    // With `None` no position matches, so all the buttons are hidden.
    for (int i = 0; i < int(useButtons.size()); ++i) useButtons[std::size_t(i)]->GetObject().SetActive(i == index);
}

void InventoryDetailPanel::Hide() {
    bagSign->SetActive(true);
    hintText->GetObject().SetActive(true);
    hintText->SetAlignment(Engine::Alignment::MiddleCenter);
    itemIcon->Hide();
    // Texts that are still on their way are dropped before the fields are emptied. Otherwise a
    // late name could appear beside the hint.
    itemName.Drop();
    itemDescription.Drop();
    for (Engine::Text* text : {itemName.Get(), itemDescription.Get(), itemType.Get(), itemQuantityOrRole.Get()}) {
        text->SetText("");
    }
    ShowButton(None);
}

void InventoryDetailPanel::SetItemDetails(const QuantitativeItem& item) {
    const Kind kind = KindOf(item);
    bagSign->SetActive(false);
    hintText->GetObject().SetActive(false);
    itemIcon->Show();
    itemIcon->SetData(item.itemType, item.itemId);
    itemName.Fill(GetItemName(item));
    itemDescription.Fill(GetItemDescription(item));
    itemType->SetText("<color=#97A1FF>" + GetLocalizedValue(kind.word) + "</color>");
    // One line serves two purposes: cards with a hero show his role, and everything else shows the
    // quantity.
    itemQuantityOrRole->SetText(kind.hero == 0
                                    ? Engine::Format("{0} : {1}", GetLocalizedValue("inventory_quantity"), item.qty)
                                    : Engine::Format("{0} : {1}", GetLocalizedValue("inventory_role"),
                                                     Translate(Game::KsatriyaData::GetString(
                                                         Game::KsatriyaId(kind.hero), Game::Flavor::Role))));
    ShowButton(kind.button);
}

}  // namespace Menu::Runes

/*
 * Fills a tile from one item and keeps a copy, which `GetItem` hands to the description panel when
 * the tile is held.
 */
#include "menu/widgets/items/GenericItemBox.h"

#include "engine/ui/Palette.h"
#include "engine/ui/Sheet.h"
#include "menu/widgets/items/ItemTexts.h"

namespace Menu {

ENGINE_COMPONENT(GenericItemBox);
ENGINE_SHEET(GenericItemBox, "170x200 (itemIcon+(_ / (_ quantity))):1 / name:64");

void GenericItemBox::Fields(Engine::FieldList& f) {
    f.Optional("itemBox", itemBox);
    f("itemIcon", itemIcon)("quantity", quantity)("name", name);
}

void GenericItemBox::SetData(const Client::QuantitativeItem& newItem) {
    item = newItem;
    // Without a box of its own, the tile's background image serves as the frame.
    itemIcon->SetFrame(itemBox ? itemBox : Get<Engine::Image>());
    itemIcon->SetData(item.itemType, item.itemId);
    quantity->SetText(std::to_string(item.qty));
    quantity->SetOutlineColor(Engine::Palette::Ground);  // the number may be above the picture
    // Not each tile has a name. It is fetched by a task, so it may appear after the picture and
    // quantity.
    if (name) name.Fill(GetItemName(item));
}

}  // namespace Menu

/*
 * Fills one tile of a rune list with the rune's icon, name and level and the number of copies,
 * through widgets that the field list binds by name.
 */
#include "menu/runes/InventoryRuneListItem.h"

#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "menu/runes/RuneTexts.h"

namespace Menu::Runes {

ENGINE_COMPONENT(InventoryRuneListItem);
ENGINE_SHEET(InventoryRuneListItem, "200x236 runeIcon:1 / runeName / (runeLevel runeQuantity)");

void InventoryRuneListItem::Fields(Engine::FieldList& f) {
    // The base class lists its own fields too; without this call they would be left out.
    Tappable::Fields(f);
    f("runeIcon", runeIcon)("runeName", runeName)("runeLevel", runeLevel)("runeQuantity", runeQuantity);
    f("selectedFrame", selectedFrame);
}

void InventoryRuneListItem::SetData(Game::RuneId rune, int quantity) {
    runeIcon->SetData(rune);
    runeName->SetText(NameOfRune(rune));
    ShowLevel(*runeLevel, rune);
    runeQuantity->SetText(Engine::Format("x{0}", quantity));
}

}  // namespace Menu::Runes

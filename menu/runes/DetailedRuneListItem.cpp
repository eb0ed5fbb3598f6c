/*
 * Fills one row of a rune list: icon, name, level, statistics and the number of copies. SetData
 * describes the rune, while the marks for equipped and selected are set by separate calls.
 */
#include "menu/runes/DetailedRuneListItem.h"

#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "menu/runes/RuneTexts.h"

namespace Menu::Runes {

ENGINE_COMPONENT(DetailedRuneListItem);
ENGINE_SHEET(DetailedRuneListItem,
             "runeIcon:96 (runeNameText / runeLevelText):2 (statusSlots0 / statusSlots1 / statusSlots2):3 "
             "(runeQuantityText / equippedText'@yantra_onedit'):110");

void DetailedRuneListItem::Fields(Engine::FieldList& f) {
    Tappable::Fields(f);
    f("runeIcon", runeIcon)("runeNameText", runeNameText)("runeLevelText", runeLevelText);
    f("runeQuantityText", runeQuantityText)("equippedText", equippedText)("statusSlots", statusSlots, MostParameters);
    f("selectedFrame", selectedFrame);
}

void DetailedRuneListItem::SetData(Game::RuneId rune, int quantity) {
    runeIcon->SetData(rune);
    runeNameText->SetText(NameOfRune(rune));
    ShowLevel(*runeLevelText, rune);
    runeQuantityText->SetText(Engine::Format("x{0}", quantity));
    // A refilled row starts without the mark of its former rune, so
    // SetEquippedIndicatorActive(true) has to come after SetData.
    SetEquippedIndicatorActive(false);
    ShowParameters(statusSlots, rune);
}

}  // namespace Menu::Runes

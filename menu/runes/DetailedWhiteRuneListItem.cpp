/*
 * Fills one tile for a white rune: its icon above its name and description, both texts looked up
 * by the rune's id.
 */
#include "menu/runes/DetailedWhiteRuneListItem.h"

#include "client/texts/LocalizedData.h"
#include "engine/ui/Sheet.h"

namespace Menu::Runes {

ENGINE_COMPONENT(DetailedWhiteRuneListItem);
ENGINE_SHEET(DetailedWhiteRuneListItem, "305x300 whiteRuneIcon:1 / runeName / runeDescription:76");

void DetailedWhiteRuneListItem::Fields(Engine::FieldList& f) {
    Tappable::Fields(f);
    f("whiteRuneIcon", whiteRuneIcon)("runeName", runeName)("runeDescription", runeDescription);
    f("selectedFrame", selectedFrame);
}

// The selection frame isn't touched, so whoever reuses a tile for another rune has to set it with
// SetSelected.
void DetailedWhiteRuneListItem::SetData(Game::WhiteRuneId rune) {
    using Client::LocalizedParameter, Client::LocalizedData::GetRuneString;
    whiteRuneIcon->SetData(rune);
    runeName->SetText(GetRuneString(rune, LocalizedParameter::Name));
    runeDescription->SetText(GetRuneString(rune, LocalizedParameter::Description));
}

}  // namespace Menu::Runes

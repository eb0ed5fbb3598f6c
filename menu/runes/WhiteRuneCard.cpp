/*
 * Shows a white rune's icon, name and description, and writes all three on each call so that
 * nothing of the previous rune remains.
 */
#include "menu/runes/WhiteRuneCard.h"

#include "client/texts/LocalizedData.h"
#include "engine/ui/Sheet.h"

namespace Menu::Runes {

using namespace Client;

ENGINE_COMPONENT(WhiteRuneCard);
ENGINE_SHEET(WhiteRuneCard, "(whiteRuneIcon:132 (#runeName / runeDescription):1):132 / _");

void WhiteRuneCard::Fields(Engine::FieldList& f) {
    f("whiteRuneIcon", whiteRuneIcon)("runeName", runeName)("runeDescription", runeDescription);
}

void WhiteRuneCard::SetData(Game::WhiteRuneId rune) {
    const bool isRune = rune != Game::WhiteRuneId::NONE;
    whiteRuneIcon->SetData(rune);
    // The rune's own texts are looked up only when there is one; otherwise the name's place holds
    // the notice and the description is emptied.
    runeName->SetText(isRune ? LocalizedData::GetRuneString(rune, LocalizedParameter::Name)
                             : LocalizedData::GetLocalizedValue("yantra_norune"));
    runeDescription->SetText(isRune ? LocalizedData::GetRuneString(rune, LocalizedParameter::Description) : "");
}

}  // namespace Menu::Runes

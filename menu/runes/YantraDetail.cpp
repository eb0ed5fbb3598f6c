/*
 * Switches one panel between four parts: a hint, a coloured rune, a white rune and the sums of a
 * page. ShowHint and each Show pick their part through ShowOnly, which turns the others off, so
 * two are never seen together.
 */
#include "menu/runes/YantraDetail.h"

#include "client/texts/LocalizedData.h"
#include "engine/ui/Sheet.h"

namespace Menu::Runes {

ENGINE_COMPONENT(YantraDetail);
ENGINE_SHEET(YantraDetail, "runeSign:200 / hintText / rune / whiteRune / totals");

void YantraDetail::Fields(Engine::FieldList& f) {
    f("runeSign", runeSign)("hintText", hintText)("rune", rune)("whiteRune", whiteRune)("totals", totals);
}

// Null matches no part, so Hide turns everything off with it. The sign goes with the hint only.
void YantraDetail::ShowOnly(const Engine::Component* part) {
    for (Engine::Component* each :
         std::initializer_list<Engine::Component*>{hintText.Get(), rune.Get(), whiteRune.Get(), totals.Get()}) {
        each->GetObject().SetActive(each == part);
    }
    runeSign->SetActive(part == hintText.Get());
}

void YantraDetail::ShowHint(const std::string& hint) {
    hintText->SetAlignment(Engine::Alignment::MiddleCenter);
    hintText->SetText(hint);
    ShowOnly(hintText.Get());
}
void YantraDetail::Show(Game::RuneId shown) {
    ShowOnly(rune.Get());
    rune->SetData(shown);
}
void YantraDetail::Show(Game::WhiteRuneId shown) {
    ShowOnly(whiteRune.Get());
    whiteRune->SetData(shown);
}
void YantraDetail::Show(const OwnedYantraPage& page) {
    // Without runes there is nothing to sum up. A page without any open slot counts as locked, one
    // with slots as empty.
    if (page.equippedWhiteRune == Game::WhiteRuneId::NONE && page.RuneParameters().empty()) {
        const char* hint = page.slots.empty() ? "yantra_lockedpage" : "yantra_emptypage";
        return ShowHint(Client::LocalizedData::GetLocalizedValue(hint));
    }
    ShowOnly(totals.Get());
    Game::YantraPage nameless = page;  // the name is shown elsewhere
    nameless.name.clear();
    totals->Show(nameless);
}

}  // namespace Menu::Runes

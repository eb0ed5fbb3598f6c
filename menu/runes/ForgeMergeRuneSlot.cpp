/*
 * Shows one of the two places on the forge table, either empty with a plus sign and a hint, or
 * with a rune and its statistics. SetData switches between the two.
 */
#include "menu/runes/ForgeMergeRuneSlot.h"

#include "engine/ui/Sheet.h"
#include "menu/runes/RuneTexts.h"

namespace Menu::Runes {

ENGINE_COMPONENT(ForgeMergeRuneSlot);
ENGINE_SHEET(ForgeMergeRuneSlot,
             "400x520 _ / addSign:140 / hintText'@yantra_chooserune' / runeIcon:200 / #runeName / runeLevel / _:30 / "
             "statusSlots0 / statusSlots1 / statusSlots2 / equippedText'@yantra_equippedwarning' / _");

void ForgeMergeRuneSlot::Fields(Engine::FieldList& f) {
    Tappable::Fields(f);
    f("addSign", addSign)("hintText", hintText)("runeIcon", runeIcon)("runeName", runeName)("runeLevel", runeLevel);
    f("statusSlots", statusSlots, MostParameters)("equippedText", equippedText);
}

// `NONE` empties the slot; the level and the statistics are passed on even then, so that nothing
// of the former rune stays. The warning is separate and keeps its state until ShowWarning is
// called.
void ForgeMergeRuneSlot::SetData(Game::RuneId rune) {
    const bool isRune = rune != Game::RuneId::NONE;
    addSign->SetActive(!isRune);
    hintText->GetObject().SetActive(!isRune);
    runeIcon->GetObject().SetActive(isRune);
    runeIcon->SetData(rune);
    runeName->SetText(isRune ? NameOfRune(rune) : "");
    ShowLevel(*runeLevel, rune);
    ShowParameters(statusSlots, rune);
}

}  // namespace Menu::Runes

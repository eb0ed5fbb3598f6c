/*
 * Draws a rune's details and how they differ from those of another rune. Plain display takes the
 * same path as comparison, with the rune compared to itself, so that the differences come out as
 * 0. The number of slots for statistics is fixed, and those without a figure are hidden.
 */
#include "menu/runes/RuneCard.h"

#include "engine/ui/Sheet.h"
#include "game/tables/YantraData.h"
#include "menu/runes/RuneTexts.h"

namespace Menu::Runes {

using Game::RuneId, Game::YantraData;

ENGINE_COMPONENT(RuneCard);
ENGINE_SHEET(RuneCard,
             "(runeIcon:96 (#runeName / (levelComparisonIcon:32 runeLevel runeColor)):1) / statusSlots0:48 / "
             "statusSlots1:48 / statusSlots2:48 / emptyText'@yantra_norune' / _");

void RuneCard::Fields(Engine::FieldList& f) {
    f("runeIcon", runeIcon)("runeName", runeName)("runeLevel", runeLevel)("levelComparisonIcon", levelComparisonIcon);
    f("runeColor", runeColor)("emptyText", emptyText)("statusSlots", statusSlots, MostParameters);
}

void RuneCard::Compare(RuneId rune, RuneId before) {
    const bool isRune = rune != RuneId::NONE;
    emptyText->GetObject().SetActive(!isRune);
    runeIcon->GetObject().SetActive(isRune);
    runeIcon->SetData(rune);
    runeName->SetText(isRune ? NameOfRune(rune) : "");
    runeColor->SetText(isRune ? ColorLabel(rune) : "");
    ShowLevel(*runeLevel, rune);
    // The difference is new minus old: level 7 after level 5 gives 2, and the reverse gives -2.
    ShowArrow(*levelComparisonIcon, float(YantraData::GetRuneLevel(int(rune)) - YantraData::GetRuneLevel(int(before))));

    const auto parameters = YantraData::GetParameters(rune), old = YantraData::GetParameters(before);
    for (std::size_t i = 0; i < statusSlots.size(); ++i) {
        statusSlots[i]->GetObject().SetActive(i < parameters.size());
        // Hidden slots must stop here, because parameters[i] would read past the end.
        if (i >= parameters.size()) continue;
        const float value = YantraData::GetFloat(rune, parameters[i]);
        // A statistic that the old rune lacks gets the state 0, not its whole value as a gain.
        const bool isComparable = std::ranges::count(old, parameters[i]) > 0;
        statusSlots[i]->SetData(parameters[i], value);
        statusSlots[i]->SetState(isComparable ? value - YantraData::GetFloat(before, parameters[i]) : 0);
    }
}

}  // namespace Menu::Runes

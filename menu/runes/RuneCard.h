// `RuneCard`: shows a coloured rune with its name, its level and its statistics, or a text that there is none.
//
//     card->SetData(rune);
//     card->Compare(rune, runeBefore);                          // with arrows for what gets better or worse
#pragma once

#include "menu/runes/ComparisonStatusSlot.h"
#include "menu/widgets/items/RuneIcon.h"

namespace Menu::Runes {

class RuneCard : public Engine::Component {
public:
    void SetData(Game::RuneId rune) { Compare(rune, rune); }
    void Compare(Game::RuneId rune, Game::RuneId before);

    void Fields(Engine::FieldList& f) override;

private:
    Engine::Ref<RuneIcon> runeIcon;
    Engine::Ref<Engine::Text> runeName, runeLevel, runeColor, emptyText;
    Engine::Ref<Engine::Image> levelComparisonIcon;
    std::vector<Engine::Ref<ComparisonStatusSlot>> statusSlots;
};

}  // namespace Menu::Runes

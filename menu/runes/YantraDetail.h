// `YantraDetail`: the panel beside a screen's runes. It shows the sums of a page, a single rune, or a hint.
//
//     detail->ShowHint(GetLocalizedValue("yantra_selectrune"));
//     detail->Show(rune);                                       // a coloured or a white one, or a page
#pragma once

#include "menu/runes/RuneCard.h"
#include "menu/runes/WhiteRuneCard.h"
#include "menu/widgets/items/LoadYantraPage.h"
#include "menu/widgets/items/YantraTotals.h"

namespace Menu::Runes {

class YantraDetail : public Engine::Component {
public:
    void ShowHint(const std::string& hint);
    void Show(Game::RuneId rune);
    void Show(Game::WhiteRuneId rune);
    void Show(const OwnedYantraPage& page);
    void Hide() { ShowOnly(nullptr); }

    void Fields(Engine::FieldList& f) override;

private:
    void ShowOnly(const Engine::Component* part);

    Engine::Ref<Engine::SceneObject> runeSign;
    Engine::Ref<Engine::Text> hintText;
    Engine::Ref<RuneCard> rune;
    Engine::Ref<WhiteRuneCard> whiteRune;
    Engine::Ref<YantraTotals> totals;
};

}  // namespace Menu::Runes

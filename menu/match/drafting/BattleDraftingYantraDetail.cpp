/*
 * Loads a rune page and shows its name and white rune, with only the newest request reaching the
 * display.
 */
#include "menu/match/drafting/BattleDraftingYantraDetail.h"

#include "engine/ui/Sheet.h"
#include "menu/widgets/items/LoadYantraPage.h"

namespace Menu::Match {

ENGINE_COMPONENT(BattleDraftingYantraDetail);
ENGINE_SHEET(BattleDraftingYantraDetail, "whiteRuneIcon:64 yantraName");

Engine::Task<void> BattleDraftingYantraDetail::SetData(int index) {
    const auto request = requests.Next();
    const auto page = co_await LoadYantraPage(index);
    // If page 2 is asked for while page 1 still loads, a late page 1 is dropped here.
    if (!page || !request.IsLatest()) co_return;
    whiteRuneIcon->SetData(page->equippedWhiteRune);
    yantraName->SetText(Engine::Text::Plain(page->name));
}

}  // namespace Menu::Match

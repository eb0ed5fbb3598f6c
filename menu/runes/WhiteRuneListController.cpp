/*
 * Connects the list of white runes with the detail beside it: each choice in the list is shown
 * there, and a cleared choice brings up the hint. The listener is added in OnAwake, so it isn't
 * added again with every showing.
 */
#include "menu/runes/WhiteRuneListController.h"

#include "client/texts/LocalizedData.h"
#include "engine/ui/Sheet.h"

namespace Menu::Runes {

using Game::WhiteRuneId;

FOUNDATION_PAGE("yantra/whiterune", WhiteRuneListController);
ENGINE_SHEET(WhiteRuneListController, "whiteRuneList:1 [detail:1]:560");

void WhiteRuneListController::Fields(Engine::FieldList& f) {
    SubMenuController::Fields(f);
    f("whiteRuneList", whiteRuneList)("detail", detail);
}

void WhiteRuneListController::OnAwake() {
    whiteRuneList->RuneSelected.Add(this, [this](WhiteRuneId rune) {
        if (rune != WhiteRuneId::NONE) return detail->Show(rune);
        detail->ShowHint(Client::LocalizedData::GetLocalizedValue("yantra_selectrune"));
    });
}

}  // namespace Menu::Runes

// `ApplyRecommendationPopup`: asks whether a recommended rune page is worth it, with the runes that the player has. It
// answers 1 when he takes it over, else -1.
//
//     co_await MenuManager::ShowPopup<int>("applyrecommendation", {recommended, own});       // both a `YantraPage`
#pragma once

#include "engine/ui/ScrollRect.h"
#include "foundation/Button.h"
#include "foundation/KeyedRows.h"
#include "foundation/Popup.h"
#include "game/tables/YantraData.h"
#include "menu/runes/ComparisonStatusSlot.h"
#include "menu/runes/WhiteRuneCard.h"

namespace Menu::Runes {

class ApplyRecommendationPopup : public Foundation::Popup<int> {
public:
    ApplyRecommendationPopup() : Popup(-1) {}
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    void ShowPages(const Game::YantraPage& recommended, const Game::YantraPage& own);

    Engine::Ref<WhiteRuneCard> whiteRune;
    Engine::Ref<Engine::Text> whiteRuneCondition, yantraCondition;
    Engine::Ref<Engine::ScrollRect> recommendedList, ownList;
    Engine::Ref<YantraStatusSlot> statusSlotTemplateR;
    Engine::Ref<ComparisonStatusSlot> statusSlotTemplateA;
    Engine::Ref<Foundation::Button> cancelButton, confirmButton;
};

}  // namespace Menu::Runes

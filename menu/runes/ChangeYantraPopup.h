// `ChangeYantraPopup`: the player's rune pages, to use another one. With the price of a further page it sells that,
// too: whoever opened it makes the purchase.
//
//     const auto [page, count] = co_await MenuManager::ShowPopup<std::pair<int, int>>("changeyantra", {current,
//     price});
//     // The page that he wants to use, -1 when none, -2 for a new one; and how many he has.
#pragma once

#include "engine/ui/ScrollRect.h"
#include "foundation/Button.h"
#include "foundation/KeyedRows.h"
#include "foundation/Popup.h"
#include "menu/runes/YantraListItem.h"
#include "menu/widgets/items/YantraTotals.h"

namespace Menu::Runes {

class ChangeYantraPopup : public Foundation::Popup<std::pair<int, int>> {
public:
    ChangeYantraPopup() : Popup({-1, 1}) {}
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    Engine::Task<void> UpdateData(int currentActivePage, bool isForSale);
    Engine::Task<void> ConfirmPurchase();
    void YantraPageChanged(int page);
    void PageSelected(int page);

    Engine::Ref<Engine::ScrollRect> scrollRect;
    Engine::Ref<YantraListItem> yantraPageSlotTemplate;
    Engine::Ref<YantraTotals> totals;
    Engine::Ref<Foundation::Button> confirmButton, purchaseButton;
    Foundation::KeyedRows<int, YantraListItem> slotList;
    /// Whether he wants a further page, with its price.
    std::string purchaseQuestion;
};

}  // namespace Menu::Runes

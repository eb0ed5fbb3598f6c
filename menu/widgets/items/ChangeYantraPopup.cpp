// `ChangeYantraPopup`: lets the player choose one of his rune pages. Opened by `ChooseYantraPage`.
#include "client/session/RunePages.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/ui/ScrollRect.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/KeyedRows.h"
#include "foundation/Popup.h"
#include "menu/widgets/Questions.h"
#include "menu/widgets/Reading.h"
#include "menu/widgets/items/ChooseYantraPage.h"
#include "menu/widgets/items/YantraListItem.h"
#include "menu/widgets/items/YantraTotals.h"
#include "services/clients/ids/CurrencyType.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu {

using Client::SessionData::AccountModel::YantraPagePriceResult;

// The answer is a pair: the chosen page and the number of pages. It starts as -1 and 1;
// `UpdateData` fills in the number and `YantraPageChanged` the page. Merely looking at a page's
// totals therefore doesn't choose it, and confirming without a choice leaves -1, which tells the
// caller to keep the current page.
class ChangeYantraPopup : public Foundation::Popup<std::pair<int, int>> {
public:
    ChangeYantraPopup() : Popup({-1, 1}) {}
    void Fields(Engine::FieldList& f) override;

protected:
    void OnShow(const Foundation::ScreenData& data) override;

private:
    Engine::Task<void> UpdateData(bool isForSale);
    Engine::Task<void> ConfirmPurchase();
    void YantraPageChanged(int page);
    void PageSelected(int page);

    Engine::Ref<Engine::ScrollRect> scrollRect;
    Engine::Ref<YantraListItem> yantraPageSlotTemplate;
    Engine::Ref<YantraTotals> totals;
    Engine::Ref<Foundation::Button> confirmButton, purchaseButton;
    Foundation::KeyedRows<int, YantraListItem> slotList;
    /// The page that is in use, or that he has chosen, and the one whose totals are shown.
    int usedPage = 0, shownPage = 0;
    /// The question whether he wants to buy another page, with its price.
    std::string purchaseQuestion;
    Engine::Ref<Foundation::Busy> loading;
    Reading reading;
};

FOUNDATION_POPUP("changeyantra", ChangeYantraPopup);
FOUNDATION_EXAMPLE(ChangeYantraPopup, 0);
ENGINE_SHEET(ChangeYantraPopup,
             "1400x920 #'@yantra_choosepage' / (scrollRect:1 [totals]:560):1 / "
             "(purchaseButton'@yantra_newyantrapage' _ confirmButton'@yantra_confirm'!)");

Engine::Task<std::pair<int, int>> ChooseYantraPage(int current) {
    return Foundation::MenuManager::ShowPopup<std::pair<int, int>>("changeyantra", {current});
}
// The price as a second value is what makes `OnShow` treat a page as for sale.
Engine::Task<std::pair<int, int>> ChooseYantraPage(int current, const YantraPagePriceResult& price) {
    return Foundation::MenuManager::ShowPopup<std::pair<int, int>>("changeyantra", {current, price});
}

void ChangeYantraPopup::Fields(Engine::FieldList& f) {
    Popup::Fields(f);
    f("scrollRect", scrollRect)("totals", totals)("confirmButton", confirmButton)("purchaseButton", purchaseButton);
    f("loading", loading).Template("yantraPageSlotTemplate", yantraPageSlotTemplate);
}

void ChangeYantraPopup::OnShow(const Foundation::ScreenData& data) {
    slotList.SetUp(yantraPageSlotTemplate, &scrollRect->GetContent()->GetObject(), [this](YantraListItem& row) {
        row.OnPageUsed.Add(this, &ChangeYantraPopup::YantraPageChanged);
        row.OnPageSelected.Add(this, &ChangeYantraPopup::PageSelected);
    });
    confirmButton->ButtonUp.Add(this, [this] { Finish(); });
    Foundation::ActionSlot::Bind(*this, purchaseButton, &ChangeYantraPopup::ConfirmPurchase);
    // Stays hidden until `UpdateData` knows how many pages he has.
    purchaseButton->Hide();
    const bool isForSale = data.Is<YantraPagePriceResult>(1);
    if (isForSale) {
        const auto& price = data.Get<YantraPagePriceResult>(1);
        purchaseQuestion =
            Engine::Fill(Client::LocalizedData::GetLocalizedValue("yantra_pagepurchaseconfirmation"),
                         {{"|price|", price.price()}, {"|currency|", Services::CurrencyType(price.currency_type())}});
    }
    // Set before the reading begins, because `UpdateData` marks the rows by these two. Without a
    // first value, page 0 counts as the current one.
    usedPage = shownPage = data.GetOr(0, 0);
    reading.Begin([=, this] { return UpdateData(isForSale); });
}

Engine::Task<void> ChangeYantraPopup::UpdateData(bool isForSale) {
    const auto busy = loading->Begin(slotList.Count() == 0);
    const auto pages = co_await Client::SessionData::GetYantraPages();
    // Without pages the reading isn't ended, and the rows, the answer and the purchase button stay
    // as they were.
    if (!pages) co_return;
    reading.End();
    // With 4 entries there are 3 pages, and page 0 is entry 1, hence the `i + 1` below. An empty
    // list gives 0, not -1.
    const int count = std::max(0, pages->size() - 1);  // the first entry isn't a page
    for (int i = 0; i < count; ++i) {
        const auto row = slotList.Place(i, i);
        row->UpdateData(pages->at(i + 1).yantra_name(), i);
        row->UpdateUseState(i == usedPage);
    }
    constexpr int MostPages = 50;
    // Both ways of finishing pass this number on, so it is set even when nothing is for sale.
    answer.second = count;
    // With 49 pages he can still buy one, with 50 he can't.
    if (isForSale && count < MostPages) purchaseButton->Show();
    // Comes after the loop, since it marks rows that must exist by then.
    PageSelected(shownPage);
}

void ChangeYantraPopup::PageSelected(int page) {
    // A negative number is no page, so the marks and totals stay.
    if (page < 0) return;
    shownPage = page;
    for (const int each : slotList.GetKeys()) slotList.Find(each)->UpdateShownState(each == page);
    totals->Show(page);
}

// Using a page also shows its totals, so one tap moves both marks. The popup stays open until he
// confirms.
void ChangeYantraPopup::YantraPageChanged(int page) {
    answer.first = usedPage = page;
    for (const int each : slotList.GetKeys()) slotList.Find(each)->UpdateUseState(each == page);
    PageSelected(page);
}

// Buys nothing itself: it closes the popup with `NewYantraPage` in place of a page, and the caller
// buys. With any reply but 1 the popup stays open and the choice made so far is kept.
Engine::Task<void> ChangeYantraPopup::ConfirmPurchase() {
    if (co_await AskConfirmation(purchaseQuestion) == 1) Finish({NewYantraPage, answer.second});
}

}  // namespace Menu

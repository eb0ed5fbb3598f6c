/*
 * Lists the player's rune pages, shows the totals of the selected one and can offer a further
 * page. `OnShow` connects the rows and buttons, then starts `UpdateData`, which loads the pages
 * and places the rows. Selecting a row changes just what is shown; using one also writes its index
 * into `answer.first`. `answer.second` holds the number of pages, and the opener gets both when
 * the popup finishes.
 */
#include "menu/runes/ChangeYantraPopup.h"

#include "client/session/RunePages.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/ui/Sheet.h"
#include "foundation/ActionSlot.h"
#include "menu/widgets/Questions.h"
#include "services/clients/ids/CurrencyType.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Runes {

using Client::SessionData::AccountModel::YantraPagePriceResult;

FOUNDATION_POPUP("changeyantra", ChangeYantraPopup);
FOUNDATION_EXAMPLE(ChangeYantraPopup, 0);
ENGINE_SHEET(ChangeYantraPopup,
             "1400x860 #'@yantra_choosepage' / (scrollRect:1 [totals]:560):1 / "
             "(purchaseButton'@yantra_newyantrapage' _ confirmButton'@yantra_confirm'!)");

namespace {
// `Purchase` has to differ from -1, the answer for no page, and from the indices, which start at
// 0. With 49 pages a further one is still offered, with 50 no more.
constexpr int Purchase = -2, MostPages = 50;
}  // namespace

void ChangeYantraPopup::Fields(Engine::FieldList& f) {
    Popup::Fields(f);
    f("scrollRect", scrollRect)("totals", totals)("confirmButton", confirmButton)("purchaseButton", purchaseButton);
    f.Template("yantraPageSlotTemplate", yantraPageSlotTemplate);
}

void ChangeYantraPopup::OnShow(const Foundation::ScreenData& data) {
    // The handlers are given to the list, because the rows don't exist until `UpdateData` places
    // them.
    slotList.SetUp(yantraPageSlotTemplate, &scrollRect->GetContent()->GetObject(), [this](YantraListItem& row) {
        row.OnPageUsed.Add(this, &ChangeYantraPopup::YantraPageChanged);
        row.OnPageSelected.Add(this, &ChangeYantraPopup::PageSelected);
    });
    confirmButton->ButtonUp.Add(this, [this] { Finish(); });
    Foundation::ActionSlot::Bind(*this, purchaseButton, &ChangeYantraPopup::ConfirmPurchase);
    // Stays hidden until the number of pages is known.
    purchaseButton->Hide();
    const bool isForSale = data.Is<YantraPagePriceResult>(1);
    if (isForSale) {
        const auto& price = data.Get<YantraPagePriceResult>(1);
        // Put together now, while the price is at hand; `ConfirmPurchase` needs it later.
        purchaseQuestion =
            Engine::Fill(Client::LocalizedData::GetLocalizedValue("yantra_pagepurchaseconfirmation"),
                         {{"|price|", price.price()}, {"|currency|", Services::CurrencyType(price.currency_type())}});
    }
    Forget(UpdateData(data.GetOr(0, 0), isForSale));
}

Engine::Task<void> ChangeYantraPopup::UpdateData(int currentActivePage, bool isForSale) {
    const auto pages = co_await Client::SessionData::GetYantraPages();
    // After a failed load the list stays empty, the purchase button stays hidden and `answer`
    // keeps its first value.
    if (!pages) co_return;
    // Four entries make three pages, so page i is at entry i + 1. An empty result would give -1
    // without the `max`.
    const int count = std::max(0, pages->size() - 1);  // the first entry isn't a page
    for (int i = 0; i < count; ++i) {
        const auto row = slotList.Place(i, i);
        row->UpdateData(pages->at(i + 1).yantra_name(), i);
        row->UpdateUseState(i == currentActivePage);
    }
    answer.second = count;
    if (isForSale && count < MostPages) purchaseButton->Show();
    // Shows the active page without touching `answer.first`, so confirming right away still
    // returns -1.
    PageSelected(currentActivePage);
}

void ChangeYantraPopup::PageSelected(int page) {
    // A negative index means that no page is active, so there are no totals to show.
    if (page < 0) return;
    for (const int each : slotList.GetKeys()) slotList.Find(each)->UpdateShownState(each == page);
    Forget(totals->Show(page));
}

// Using a page selects it, too, so that the totals belong to the page that will be returned.
void ChangeYantraPopup::YantraPageChanged(int page) {
    answer.first = page;
    for (const int each : slotList.GetKeys()) slotList.Find(each)->UpdateUseState(each == page);
    PageSelected(page);
}

Engine::Task<void> ChangeYantraPopup::ConfirmPurchase() {
    // Any answer but 1 leaves the popup open. No purchase happens here: the opener gets -2 and the
    // present number of pages.
    if (co_await AskConfirmation(purchaseQuestion) == 1) Finish({Purchase, answer.second});
}

}  // namespace Menu::Runes

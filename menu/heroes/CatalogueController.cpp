/*
 * Keeps a list of cards in which one item is selected and one is in use. Opening the screen
 * selects an item and starts a read; `LoadData` then fills the cards. A new selection and a
 * finished load both end in `ShowSelectedAgain`, which hands the item to the derived screen and
 * works out the footer anew. `selectedId` and `currentId` are separate, so looking at an item
 * stores nothing. Loads and footer updates are numbered, and an answer to an older request is
 * dropped.
 */
#include "menu/heroes/CatalogueController.h"

#include "client/texts/LocalizedData.h"
#include "foundation/MenuManager.h"
#include "menu/heroes/HeroPurchases.h"
#include "menu/widgets/ScrollTo.h"

namespace Menu::Heroes {

using namespace Engine;
using namespace Client::SessionData;
using Client::LocalizedData::GetLocalizedValue;

void CatalogueController::Fields(FieldList& f) {
    MenuController::Fields(f);
    f("equipButton", equipButton)("goToInventoryButton", goToInventoryButton)("purchaseButton", purchaseButton);
    f("infoWithButton", infoWithButton)("info", info)("scrollRect", scrollRect)("loadingIndicator", loadingIndicator);
}

void CatalogueController::OnAwake() {
    cards.SetUp(GetCardTemplate(), &scrollRect->GetContent()->GetObject(), [this](CatalogueCard& card) {
        card.Tapped.Add(this, [this, &card] { Select(card.GetItem().id); });
        card.TrialEnded.Add(this, [this] { Read(); });
    });
    equipButton->ButtonUp.Add(this, &CatalogueController::Equip);
    goToInventoryButton->ButtonUp.Add(this, [] { Foundation::MenuManager::Show("inventory"); });
    Foundation::ActionSlot::Bind(*this, purchaseButton, &CatalogueController::Purchase);
}

void CatalogueController::OnClosed(const std::string&) {
    // The card is found by `selectedId`, so its frame has to go before the id is reset.
    if (const auto card = cards.Find(selectedId)) card->SetSelectedFrame(false);
    selectedId = None;
    scrollRect->SetVerticalPosition(1);
}

// `Select` and `Read` use these fields, so they are set first. Open(5, 7, 1) selects 7 while 5
// stays in use. Open(5, {}, 1) selects 5, and if 5 turns out to be lost, both ids become 1.
void CatalogueController::Open(int inUse, std::optional<int> wish, std::optional<int> standard) {
    currentId = inUse;
    replacement = standard;
    hasWish = wish.has_value();
    isNew = true;
    Select(wish.value_or(inUse));
    Read();
}

Engine::Task<> CatalogueController::LoadData() {
    const auto request = loads.Next();
    const auto busy = loadingIndicator->Begin(reading.IsAsked() || cards.Count() == 0);
    const Catalogue catalogue = co_await LoadCatalogue();
    const Answer mayUse = replacement ? co_await MayUse(currentId) : Answer::Unknown;
    // Nothing waits below this check, so a newer load can't get in between while the cards are
    // filled.
    if (!request.IsLatest()) co_return;
    // An unknown answer keeps `replacement`, so the next load asks again.
    if (mayUse != Answer::Unknown) ReplaceLost(mayUse == Answer::No);
    int count = 0;
    for (const CatalogueItem& item : catalogue.items) {
        const auto card = cards.Place(item.id, count++);
        card->SetData(item, item.id == currentId);
        card->SetSelectedFrame(item.id == selectedId);
    }
    // After a partial answer the surplus cards stay, because a missing item may only have failed
    // to load.
    if (catalogue.isWhole) {
        reading.End();
        cards.Trim(static_cast<std::size_t>(count));
    }
    ShowSelectedAgain();
    const auto card = cards.Find(selectedId);
    // `isNew` is used up only once the selected card exists, so the list scrolls to it once per
    // opening, even if that takes several loads.
    if (card && std::exchange(isNew, false)) ScrollTo(*scrollRect, card->GetObject());
}

void CatalogueController::ReplaceLost(bool isLost) {
    const std::optional<int> standard = std::exchange(replacement, std::nullopt);
    if (!standard || !isLost) return;
    // This compares with the old `currentId`, so it must come before the next line. A wish or
    // another selection stays untouched.
    if (!hasWish && selectedId == currentId) selectedId = *standard;
    currentId = *standard;
    Store(currentId);
}

void CatalogueController::Select(int id) {
    if (const auto before = cards.Find(selectedId)) before->SetSelectedFrame(false);
    selectedId = id;
    HideFooter();
    if (const auto card = cards.Find(selectedId)) card->SetSelectedFrame(true);
    ShowSelectedAgain();
}

void CatalogueController::ShowSelectedAgain() {
    const auto card = cards.Find(selectedId);
    ShowSelected(card ? card->GetItem() : Describe(selectedId), card ? card->GetTrialSeconds() : 0);
    RefreshFooter();
}

// ---- The footer ----

void CatalogueController::HideFooter() {
    // An update that still waits for `IsSold` must not bring back the buttons of the item selected
    // before.
    footers.Drop();
    for (const Ref<Foundation::Button>& button : {equipButton, goToInventoryButton, purchaseButton}) button->Hide();
    info->SetText("");
    infoWithButton->SetText("");
}

Engine::Task<> CatalogueController::UpdateFooter() {
    const auto request = footers.Next();
    const auto card = cards.Find(selectedId);
    if (!card) co_return;
    const CatalogueItem item = card->GetItem();
    const bool isOnTrial = item.trialSeconds > 0, isHis = item.isOwned || isOnTrial, isInUse = item.id == currentId;
    const bool isMissing = item.isKnown && !isHis, mayTry = item.hasTrialCard && isMissing;
    // `IsSold` comes last, so it is asked only if all else allows a sale. An item on trial for 300
    // more seconds, without trial card or event, can be both equipped and bought.
    const bool mayBuy =
        item.isKnown && !item.isOwned && !item.hasTrialCard && item.eventId == 0 && co_await IsSold(item.id);
    if (!request.IsLatest()) co_return;
    equipButton->GetObject().SetActive(isHis && !isInUse);
    goToInventoryButton->GetObject().SetActive(mayTry);
    purchaseButton->GetObject().SetActive(mayBuy);
    infoWithButton->SetText(mayTry ? GetLocalizedValue("preparation_trialavailable") : "");
    const bool isOver = item.eventId != 0 && isMissing && !item.isInEvent;
    info->SetText(isInUse  ? "<color=#57CAB6>" + GetLocalizedValue("preparation_currentuse") + "</color>"
                  : isOver ? "<color=#EE5B73>" + GetLocalizedValue("preparation_unavailable") + "</color>"
                           : "");
}

void CatalogueController::Equip() {
    Store(selectedId);
    // A load that is still running may find the former item lost; without a replacement,
    // `ReplaceLost` then leaves this choice alone.
    replacement.reset();
    if (const auto before = cards.Find(currentId)) before->SetInUse(false);
    currentId = selectedId;
    if (const auto card = cards.Find(currentId)) card->SetInUse(true);
    RefreshFooter();
}

Engine::Task<> CatalogueController::Purchase() {
    // The selection can change during the waits below, so the id is kept here.
    const int id = selectedId;
    const auto deal = co_await AskDeal(itemType, id, [self = Ref(this), id] { return self && self->selectedId == id; });
    if (!deal) co_return;
    const auto bought = co_await Heroes::Purchase(*deal, actionSource);
    if (!bought) co_return co_await reading.Ended();
    OnBought(id);
    const auto known = reading.Again();
    co_await ShowPurchaseResult(*bought, actionSource);
    co_await known;
}

}  // namespace Menu::Heroes

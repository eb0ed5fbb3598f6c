/*
 * Shows one rune page and lets the player rename it, change its runes, switch to another page or
 * buy one. ChangePage loads a page into currentPageData, which the circle, the detail panel and
 * the buttons are then drawn from. SelectSlot sets currentSlot, which ChangeRune and UnsocketRune
 * work on. After a successful change of runes the page is read again rather than altered here, so
 * what is shown comes from the back end.
 */
#include "menu/runes/YantraOverviewController.h"

#include "client/AudioEvent.h"
#include "client/analytics/DataCollection.h"
#include "client/session/RunePages.h"
#include "client/session/Runes.h"
#include "client/texts/LocalizedData.h"
#include "engine/audio/Sound.h"
#include "engine/core/Utf8.h"
#include "engine/ui/Sheet.h"
#include "foundation/MenuManager.h"
#include "menu/runes/ChooseRune.h"
#include "menu/widgets/Questions.h"
#include "menu/widgets/items/ChooseYantraPage.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Runes {

using namespace Client;
using Game::RuneId, Game::WhiteRuneId, Game::YantraData;
using LocalizedData::GetLocalizedValue;
namespace Sounds = AudioEvent::Menu::Yantra;

FOUNDATION_PAGE("yantra/overview", YantraOverviewController);
ENGINE_SHEET(
    YantraOverviewController,
    "(yantraName'@yantra_pagename' / yantraListButton'@yantra_choosepage' / _ / unsocketAllButton'@yantra_unsocketall' / "
    "getMoreRuneButton'@yantra_getmorerune'):330 yantraCircle:1 "
    "[detail:1 / resetSelectionButton'@yantra_total' / (unsocketRuneButton'@yantra_unsocket' "
    "changeRuneButton'@yantra_change'!)+_:88]:560");

namespace {
constexpr int White = YantraCircle::WhiteSlot;

// Empty slots count as 0 and are skipped, so callers can pass whatever a slot held before. Runes
// of colour 9 are reported as level 1 without looking up a level.
void Report(int rune, DataCollection::EquipStatus status) {
    if (rune == 0) return;
    const int level = YantraData::GetRuneColor(rune) == 9 ? 1 : YantraData::GetRuneLevel(rune);
    DataCollection::EquipRune(RuneId(rune), level, status);
}

/// Whether a page was bought though its answer was lost. The first entry isn't a page.
Engine::Task<bool> HasMorePages(int before) {
    const auto pages = co_await SessionData::GetYantraPages();
    // With 3 pages before there were 4 entries, so only 5 or more prove a purchase. No answer
    // counts as no.
    co_return pages && pages->size() > before + 1;
}
}  // namespace

void YantraOverviewController::Fields(Engine::FieldList& f) {
    SubMenuController::Fields(f);
    f("yantraName", yantraName)("yantraListButton", yantraListButton)("unsocketAllButton", unsocketAllButton);
    f("getMoreRuneButton", getMoreRuneButton)("yantraCircle", yantraCircle)("detail", detail);
    f("resetSelectionButton", resetSelectionButton)("unsocketRuneButton", unsocketRuneButton);
    f("changeRuneButton", changeRuneButton)("loadingIndicator", loadingIndicator);
}

void YantraOverviewController::OnAwake() {
    using Page = YantraOverviewController;
    changing.Add(*this, yantraListButton, &Page::ChangeYantra).Add(*this, unsocketAllButton, &Page::UnsocketAll);
    changing.Add(*this, changeRuneButton, &Page::ChangeRune).Add(*this, unsocketRuneButton, &Page::UnsocketRune);
    getMoreRuneButton->ButtonUp.Add(this, &Page::OpenShop);
    resetSelectionButton->ButtonUp.Add(this, &Page::ResetSelection);
    yantraCircle->SlotSelected.Add(this, &Page::SelectSlot);
    // Renaming doesn't go through `changing`, so it can overlap with a change of page. ChangeName
    // checks for that itself.
    yantraName->EditEnded.Add(this, [this](const std::string& name) { Forget(ChangeName(name)); });
}

void YantraOverviewController::OnShow(const std::string&, const Foundation::ScreenData&) {
    // Has to come before ShowButtons, which shows the reset button whenever a page is loaded. It
    // also leaves ChangePage nothing to compare with, so the first answer is always drawn.
    currentPageData.reset();
    yantraName->SetTextSilently("");
    SetEditable(false);
    yantraCircle->Vanish();
    detail->Hide();
    ShowButtons(false, false);
    currentPage = 0;
    Read();
}

Engine::Task<> YantraOverviewController::ChangePage(int page, bool isAsked) {
    // Repeated reads that the player hasn't asked for stay silent once a page is there.
    const auto busy = loadingIndicator->Begin(isAsked || !currentPageData);
    // Taken before the wait: if another page is requested meanwhile, this answer is out of date
    // and is dropped, even when it arrives last.
    const auto request = requests.Next();
    page = std::max(page, 0);
    auto found = co_await LoadYantraPage(page);
    if (!found || !request.IsLatest()) co_return;
    reading.End();
    if (!isAsked && found == currentPageData) co_return;
    // Worked out before currentPage is overwritten and ResetSelection clears isSlotChosen.
    const bool staysChosen = isSlotChosen && page == currentPage;
    currentPage = page;
    currentPageData = std::move(found);
    yantraName->SetTextSilently(currentPageData->name);
    SetEditable(true);
    yantraCircle->Show(currentPageData->equippedWhiteRune, currentPageData->slots);
    ResetSelection();
    // An empty slot isn't selected again, because SelectSlot would open the list of runes for it.
    if (staysChosen && GetRune(currentSlot) != 0) SelectSlot(currentSlot);
}

// ---- Slots ----

int YantraOverviewController::GetRune(int slot) const {
    // A locked slot has no entry and gives 0 just like an empty one. Whoever needs the difference
    // has to ask `slots` as SelectSlot does.
    if (!currentPageData) return 0;
    if (slot == White) return int(currentPageData->equippedWhiteRune);
    const auto rune = currentPageData->slots.find(slot);
    return rune == currentPageData->slots.end() ? 0 : int(rune->second);
}

void YantraOverviewController::SelectSlot(int slot) {
    if (!currentPageData) return;
    const int rune = GetRune(slot);
    if (slot != White && !currentPageData->slots.contains(slot)) {
        detail->ShowHint(GetLocalizedValue("yantra_yantraslotlocked"));
        return ShowButtons(false, false);
    }
    // Leaves before currentSlot is set, so a slot whose list can't open now isn't marked as
    // chosen.
    if (rune == 0 && changing.IsBusy()) return;  // another one is still on its way
    currentSlot = slot;
    isSlotChosen = true;
    yantraCircle->Select(slot);
    if (slot == White) {
        detail->Show(WhiteRuneId(rune));
    } else if (rune != 0) {
        detail->Show(RuneId(rune));
    } else {
        // An empty slot has no rune to describe, so the sums stay and the choice of a rune starts
        // at once, without the change button.
        detail->Show(*currentPageData);
        ShowButtons(false, false);
        changing.Run([this] { return ChangeRune(); });
        return;
    }
    // The white rune can be exchanged here but not taken out by itself; UnsocketAll removes it
    // with the others.
    ShowButtons(true, slot != White);
}

void YantraOverviewController::ResetSelection() {
    isSlotChosen = false;
    yantraCircle->Deselect();
    if (currentPageData) detail->Show(*currentPageData);
    ShowButtons(false, false);
}

void YantraOverviewController::SetEditable(bool isEditable) {
    yantraName->SetEnabled(isEditable);
    unsocketAllButton->SetTakesInput(isEditable);
}

void YantraOverviewController::ShowButtons(bool canChange, bool canUnsocket) {
    changeRuneButton->GetObject().SetActive(canChange);
    unsocketRuneButton->GetObject().SetActive(canUnsocket);
    resetSelectionButton->GetObject().SetActive(currentPageData.has_value());
}

Engine::Task<> YantraOverviewController::ChangeRune() {
    // Copied before the first wait, since the selection and the page may change while the player
    // chooses.
    const int page = currentPage, slot = currentSlot, before = GetRune(slot);
    const std::vector<int> colors = YantraData::GetSlotsColor();
    // The cast turns a negative slot into a huge number, so that one and a slot past the table
    // both get -1 as their colour.
    const int color = std::size_t(slot) < colors.size() ? colors[std::size_t(slot)] : -1;
    const int chosen = slot == White ? int(co_await ChooseWhiteRune(WhiteRuneId(before), color))
                                     : int(co_await ChooseRune(RuneId(before), color, page));
    if (chosen == 0) co_return;
    const auto busy = loadingIndicator->Begin();
    // The coming read then shows the new sums of the page instead of selecting the slot again.
    isSlotChosen = false;
    // The player chose a kind of rune, but a slot takes an owned item, so the first unused one
    // goes in. An empty list or a leading 0 means that there is none.
    const std::vector<int> items = co_await SessionData::GetUnusedRuneItemIds(page, chosen);
    if (items.empty() || items.front() == 0 || !co_await SessionData::SetRune(page, slot, items.front())) {
        co_return co_await reading.Ended();
    }
    // Reported only after the back end has accepted the change. An exchange counts as one rune out
    // and one in; filling an empty slot only as one in.
    Report(before, DataCollection::EquipStatus::Unequip);
    Report(chosen, DataCollection::EquipStatus::Equip);
    Engine::Sound::Post(Sounds::UsingYantra, GetObject());
    co_await reading.Again();
}

Engine::Task<> YantraOverviewController::UnsocketRune() {
    // Sent in place of an item id to empty the slot.
    constexpr int None = -1;
    const int page = currentPage, slot = currentSlot, before = GetRune(slot);
    const auto busy = loadingIndicator->Begin();
    isSlotChosen = false;
    if (!co_await SessionData::SetRune(page, slot, None)) co_return co_await reading.Ended();
    Report(before, DataCollection::EquipStatus::Unequip);
    Engine::Sound::Post(Sounds::ReleaseYantra, GetObject());
    co_await reading.Again();
}

Engine::Task<> YantraOverviewController::UnsocketAll() {
    if (!currentPageData) co_return;
    const int page = currentPage;
    // Noted before the request, because a read may replace currentPageData while it runs. Empty
    // slots add a 0, which Report skips.
    std::vector<int> before{GetRune(White)};
    for (const auto& [slot, rune] : currentPageData->slots) before.push_back(int(rune));
    const auto busy = loadingIndicator->Begin();
    isSlotChosen = false;
    if (!co_await SessionData::UnsocketAll(page)) co_return co_await reading.Ended();
    for (const int rune : before) Report(rune, DataCollection::EquipStatus::Unequip);
    Engine::Sound::Post(Sounds::ReleaseYantra, GetObject());
    co_await reading.Again();
}

// ---- Pages ----

/// The field shows the new name already.
Engine::Task<> YantraOverviewController::ChangeName(std::string name) {
    constexpr int Shortest = 3, Longest = 16;
    if (!currentPageData || name == currentPageData->name) co_return;
    // Counted in characters, not bytes, so names in other scripts get the same limits.
    const int page = currentPage, length = Engine::CountCharacters(name);
    yantraName->SetEnabled(false);
    // A name of 2 or 17 characters fails here without a request, and the old one is put back
    // below.
    const bool isChanged =
        length >= Shortest && length <= Longest && co_await SessionData::ChangeYantraName(page, name);
    yantraName->SetEnabled(true);
    // If the page has changed meanwhile, the field belongs to another page and must not be
    // overwritten.
    if (page != currentPage || !currentPageData) co_return;
    if (isChanged) currentPageData->name = name;
    yantraName->SetTextSilently(currentPageData->name);
}

Engine::Task<> YantraOverviewController::ChangeYantra() {
    const int page = currentPage;
    const auto price = co_await SessionData::GetYantraPagePrice();
    // Without a price the list still opens, so that the player can switch pages. A negative choice
    // other than NewYantraPage changes nothing.
    const auto [chosen, owned] = co_await (price ? ChooseYantraPage(page, *price) : ChooseYantraPage(page));
    if (chosen == NewYantraPage) {
        co_await PurchaseYantraSlot(owned);
    } else if (chosen >= 0) {
        co_await ChangePage(chosen);
    }
}

Engine::Task<> YantraOverviewController::PurchaseYantraSlot(int owned) {
    {
        // The block ends the busy sign before the notification appears.
        const auto busy = loadingIndicator->Begin();
        // The pages are counted only if the purchase seems to have failed, since it may have gone
        // through all the same.
        if (!co_await SessionData::PurchaseYantraPage() && !co_await HasMorePages(owned)) co_return;
    }
    // The number includes the new page: 4 for a player who had 3.
    DataCollection::GetYantraPage(owned + 1, DataCollection::YantraPagePurchase);
    ShowNotification(GetLocalizedValue("yantra_pagepurchasesuccess"));
}

void YantraOverviewController::OpenShop() {
    Foundation::MenuManager::Close(GetPath());
    Foundation::MenuManager::Show("generalshop/yantra");
}

}  // namespace Menu::Runes

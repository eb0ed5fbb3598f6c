/*
 * Runs a page on which tickets pay for draws from a table of prizes. Whenever the page appears it
 * asks for a Reload(), which takes over a new table only if it is the latest load and no draw is
 * running. Play() asks the player, blocks the page, lets the derived class draw, and reads again
 * once the block is gone. ShowTickets() works out from the table and the tickets which draws are
 * possible, so the table must be set first. Present() shows the winnings independently of the
 * page.
 */
#include "menu/shop/draws/ChancePage.h"

#include "client/session/Items.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/core/ScopeGuard.h"
#include "foundation/MenuManager.h"
#include "menu/shop/TimeLeft.h"
#include "menu/widgets/MenuUtility.h"
#include "menu/widgets/Questions.h"
#include "menu/widgets/trade/Rewards.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Menu::Shop {

using namespace Engine;
using Client::ItemType, Client::QuantitativeItem;
using Client::LocalizedData::GetLocalizedValue;
using Foundation::MenuManager;

namespace {
constexpr int Several = 5;
}

void ChancePage::Fields(FieldList& f) {
    SubMenuController::Fields(f);
    f("prizeResetText", prizeResetText)("availableTicketsText", availableTicketsText)("guideButton", guideButton);
    f("viewPrizeListButton", viewPrizeListButton)("skipAnimationToggle", skipAnimationToggle);
    f("playButton", playButton)("playMultipleButton", playMultipleButton)("topFeaturedPrize", topFeaturedPrize, 2);
    f("blockerOverlay", blockerOverlay)("loadingIndicator", loadingIndicator);
}

void ChancePage::CompletePlainly() {
    constexpr float Far = 2000;  // so large that it also covers the tabs
    blockerOverlay->Add<Image>().SetColor({0, 0, 0, 0});
    // Anchored to the corners of its parent, it is as large as that, and the offsets push each
    // edge 2000 units further out.
    blockerOverlay->GetRect()->SetAnchors({0, 0}, {1, 1});
    blockerOverlay->GetRect()->SetOffsets({-Far, -Far}, {Far, Far});
    skipAnimationToggle->GetObject().SetLastSibling();  // above it: whoever has seen enough skips the rest
}

void ChancePage::OnAwake() {
    blockerOverlay->SetActive(false);
    playButton->ButtonUp.Add(this, [this] { playing.Run([this] { return Play(1); }); });
    playMultipleButton->ButtonUp.Add(this, [this] { playing.Run([this] { return Play(Several); }); });
    for (const auto& button : {playButton, playMultipleButton}) playing.Join(button);
    guideButton->ButtonUp.Add(this, [this] { MenuManager::Show(rules.guideRoute); });
    viewPrizeListButton->ButtonUp.Add(this, [this] { MenuManager::Show(rules.listRoute, {GetPrizeGroups()}); });
    for (const auto& box : topFeaturedPrize) box->Hide();
    // Without a table there is nothing to draw or to list. Reload() turns them on, the first two
    // through ShowTickets().
    for (const auto& button : {playButton, playMultipleButton, viewPrizeListButton}) button->DisableInput();
}

// ---- What there is to win ----

const Prize* ChancePage::FindPrize(int id) const {
    // The pointer leads into `table.prizes`, so it is valid only until Reload() replaces the
    // table, which doesn't happen during a draw.
    const auto found = std::ranges::find(table.prizes, id, &Prize::id);
    return found == table.prizes.end() ? nullptr : &*found;
}

Task<> ChancePage::Reload() {
    const auto load = loads.Next();
    const auto busy = loadingIndicator->Begin(reading.IsAsked() || table.prizes.empty());
    auto itemTask = Client::SessionData::GetInventoryItemData(false);
    auto loaded = co_await LoadTable();
    const auto items = co_await itemTask;
    // A failed or outdated load changes nothing, and the old table stays.
    if (!load.IsLatest() || !loaded || !items) co_return;
    reading.End();
    if (isDrawing) co_return;  // among the prizes that are shown; it is read again afterwards
    table = std::move(*loaded);
    const auto ticket =
        std::ranges::find(*items, int(rules.ticket), &Client::SessionData::AccountModel::ItemSingle::item_id);
    ShowTickets(ticket == items->end() ? 0 : ticket->qty());
    prizeResetText->SetText(GetLocalizedValue(rules.words + "prizereset") + "\n" +
                            WriteTimeLeft(table.endDate, TimeUnits::Letters));
    // The new table may have no prize of some rank, whose box would otherwise keep the old one.
    for (const auto& box : topFeaturedPrize) box->Hide();
    for (const Prize& prize : table.prizes) {
        if (prize.rank < 1 || prize.rank > 2) continue;
        const auto& box = topFeaturedPrize[static_cast<std::size_t>(prize.rank) - 1];
        box->SetPrize(prize);
        box->Show();
    }
    viewPrizeListButton->EnableInput();
    ShowTable();
}

void ChancePage::ShowTickets(int count) {
    const std::string& words = GetLocalizedValue(rules.words + "availableticket");
    availableTicketsText->SetText(Format("{0}<color=#E9C68E>{1}</color>", words, count));
    std::int64_t left = 0;
    bool isEndless = false;
    for (const Prize& prize : table.prizes) {
        // A prize whose `most` is 0 has no limit. With 7 tickets, and prizes of which 1 of 3 and 0
        // of 2 are won, 2 + 2 = 4 draws are left: one draw is possible, five aren't. A prize won
        // beyond its limit counts as 0 and takes nothing from the others.
        left += std::max<std::int64_t>(0, std::int64_t(prize.most) - prize.won);
        isEndless |= prize.most == 0;
    }
    const std::int64_t most = isEndless ? count : std::min<std::int64_t>(count, left);
    playButton->SetTakesInput(most >= 1);
    playMultipleButton->SetTakesInput(most >= Several);
}

// ---- A draw ----

Task<> ChancePage::Play(int count) {
    const std::string& words = GetLocalizedValue(rules.words + "playconfirmation");
    const std::string question =
        words.find('|') == words.npos
            ? Format("You will use {0} {1}.\nDo you want to continue?", count, rules.ticketName)
            : MenuUtility::FillIn(words, std::to_string(count));
    if (co_await AskConfirmation(question) != 1) co_return;
    {
        // This block has to end before reading.Again(): while `isDrawing` is set, Reload() doesn't
        // take over the new table.
        SetDrawing(true);
        // Runs however Draw() ends, even by an exception. The page may be gone by then, hence the
        // check.
        const ScopeGuard end([page = Ref(this)] {
            if (page) page->SetDrawing(false);
        });
        co_await Draw(count);
    }
    co_await reading.Again();
}

void ChancePage::SetDrawing(bool on) {
    isDrawing = on;
    blockerOverlay->SetActive(on);
    // The end of a draw doesn't turn the buttons on here. ShowTickets() does that after the next
    // load, by what is left then.
    if (!on) return;
    for (const auto& button : {playButton, playMultipleButton}) button->DisableInput();
}

Task<bool> ChancePage::Wait(double seconds) {
    // Skipping doesn't cut short a wait that has begun; it is noticed afterwards and gives false.
    if (!IsSkipping()) co_await RealTime(seconds * 1000);
    co_return !IsSkipping();
}

void ChancePage::Winnings::Add(const Prize* prize, const QuantitativeItem& given) {
    // If a skin was drawn and 50 of a currency came instead, `converted` grows by 50, and the 50
    // are also listed in `items`. Without a prize nothing counts as converted.
    const bool isConverted = prize && IsHeroOrSkin(prize->item.itemType) && given.itemType == ItemType::Currency;
    if (isConverted) converted += given.qty;
    items.push_back(given);
}

/// Things together, then the first hero or skin on a screen of its own.
Task<> ChancePage::Present(Winnings won, std::string source) {
    Items& items = won.items;
    const auto hasScreen = [](const QuantitativeItem& item) {
        // A hero or skin whose id isn't declared gets no screen and stays among the other things.
        return IsHeroOrSkin(item.itemType) &&
               (item.itemType == ItemType::Skin ? IsDeclared(Game::KsatriyaSkinId(item.itemId))
                                                : IsDeclared(Game::KsatriyaId(item.itemId)));
    };
    const auto great = std::ranges::find_if(items, hasScreen);
    // A copy, because erase_if moves the elements and makes the iterator invalid.
    const std::optional<QuantitativeItem> first = great == items.end() ? std::nullopt : std::optional(*great);
    std::erase_if(items, hasScreen);
    if (won.converted > 0) {
        const std::string& words = GetLocalizedValue("inventory_itemconverted");
        co_await ShowRewards(items, source, MenuUtility::FillIn(words, std::to_string(won.converted)),
                             GetLocalizedValue("inboxmail_congratulations"));
    } else if (!items.empty()) {
        co_await ShowRewards(items, source);
    }
    if (!first) co_return;
    if (first->itemType == ItemType::Ksatriya) {
        // Not awaited, so Present() ends without waiting for the player to leave that screen.
        Forget(ShowNewKsatriya(Game::KsatriyaId(first->itemId), source));
    } else {
        Forget(ShowNewSkin(Game::KsatriyaSkinId(first->itemId), source));
    }
}

}  // namespace Menu::Shop

/*
 * Reads and changes the player's rune pages, and makes one rune out of two. Pages and the price of
 * a new one are kept in cells, and a change names the cells that it outdates. Pages are counted
 * from 0 by callers and pass through `NumberOf` on their way to the back end. `Forge` and `Merge`
 * share `MakeRune`, which compares the inventory before and after when the answer is lost.
 * Recommended pages go to `NonPersistentLocalData` instead of a cell.
 */
#include "client/session/RunePages.h"

#include "client/analytics/DataCollection.h"
#include "client/session/Currencies.h"
#include "client/session/Runes.h"
#include "client/session/SessionData.h"
#include "client/settings/NonPersistentLocalData.h"
#include "engine/core/AtOrNone.h"
#include "engine/core/MapEntries.h"
#include "game/tables/YantraData.h"
#include "services/clients/AccountService.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Client::SessionData {

namespace {

Cell<FoundList<AccountModel::YantraPageInfo2>> yantraPages(4, {.isUrgent = true});
Cell<Found<AccountModel::YantraPagePriceResult>> yantraPagePrice(10);

/// The back end counts from 1.
int NumberOf(int page) { return page + 1; }

}  // namespace

Task<FoundList<AccountModel::YantraPageInfo2>> GetYantraPages() {
    return yantraPages.Get([] { return AccountService::Instance().GetYantraInfo2(); },
                           &AccountModel::YantraInfo2::pages);
}
Task<Found<AccountModel::YantraPageInfo2>> GetYantraPage(int page) {
    const auto pages = co_await GetYantraPages();
    if (!pages) co_return {};
    // The list has one entry ahead of page 0, so the back end's number is also the index: page 0
    // is at 1, page 2 at 3. A page beyond the list is None, while a list that couldn't be had
    // leaves the page unknown.
    const auto* found = Engine::AtOrNone(*pages, NumberOf(page));
    if (!found) co_return Found<AccountModel::YantraPageInfo2>::None();
    co_return Found<AccountModel::YantraPageInfo2>(pages, *found);
}

Task<bool> SetRune(int page, int slot, int runeItemId) {
    return Done(
        Ask(AccountService::Instance().UpdateYantraSlot(NumberOf(page), slot, runeItemId), Accepted, yantraPages));
}
Task<bool> UnsocketAll(int page) {
    return Done(Ask(AccountService::Instance().ClearYantraPage(NumberOf(page)), Accepted, yantraPages));
}
Task<bool> ChangeYantraName(int page, std::string name) {
    return Done(Ask(AccountService::Instance().UpdateYantraName(NumberOf(page), name), Accepted, yantraPages));
}
Task<bool> ApplyRecommendationYantra(int recommendationIndex, int page, std::string name) {
    // `yantraPages` isn't passed here, because the name follows and the cell is invalidated after
    // both.
    const auto filled =
        co_await Ask(AccountService::Instance().ApplyRecommendedYantra(recommendationIndex, NumberOf(page)), Accepted);
    if (!filled) co_return false;
    co_await ChangeYantraName(page, name);  // the player reads of a refusal, and keeps the runes
    // Needed whatever became of the name, as the runes on the page have changed by now.
    yantraPages.Invalidate();
    co_return true;
}

Task<> LoadRecommendedYantra() {
    namespace Local = NonPersistentLocalData;
    constexpr int HighestLevel = 10;
    // `Judge` alone shows nothing, where `Succeeded` would tell the player.
    const auto isGood = [](const auto& reply) { return Judge(Hear(reply), {}) == Verdict::Good; };
    // Both halves have their own check, so when one fails, the other isn't fetched again with it.
    if (!Local::CheckYantraRecommendationInitialized()) {
        const auto reply = co_await AccountService::Instance().RecommendedYantra();
        std::map<int, YantraRecommendation> pages;
        for (const auto& [key, page] : Engine::InArrivalOrder(reply.message.list_recommended_yantra())) {
            std::vector<int> runes(page.rune_list().begin(), page.rune_list().end());
            for (std::size_t i = 1; i < runes.size(); ++i) {  // the white one has no levels
                // A rune without a level is recommended at the highest: 1200, if its level is 0,
                // becomes 1210. One that has a level stays as it is.
                if (Game::YantraData::GetRuneLevel(runes[i]) == 0) runes[i] += HighestLevel;
            }
            pages[key] = {page.name(), std::move(runes)};
        }
        // The pages of a bad reply are dropped here, which leaves the list uninitialized for the
        // next call to try again.
        if (isGood(reply)) Local::InitializeYantraRecommendationList(std::move(pages));
    }
    if (!Local::CheckYantraRecommendationPerKsatriyaInitialized()) {
        const auto reply = co_await AccountService::Instance().RecommendedYantraKsatriya();
        std::map<Game::KsatriyaId, std::vector<int>> pages;
        for (const auto& item : reply.message.list_recommended_yantra_ksatriya()) {
            pages[Game::KsatriyaId(item.ksatriya_id())] = {item.yantra_rec_id().begin(), item.yantra_rec_id().end()};
        }
        if (isGood(reply)) Local::InitializeYantraRecommendationsPerKsatriya(std::move(pages));
    }
}

Task<Found<AccountModel::YantraPagePriceResult>> GetYantraPagePrice() {
    return yantraPagePrice.Get(&AccountService::GetYantraPagePrice);
}
Task<Found<AccountModel::UpdateYantra>> PurchaseYantraPage() {
    // A purchase costs money, adds a page and may change what the next one costs, hence the three
    // cells.
    return Ask(AccountService::Instance().PurchaseYantraPage(), Accepted, currencyInfo, yantraPages, yantraPagePrice);
}

namespace {

using MadeRune = AccountModel::RuneForgeMergeResult;

/// The rune that the player hadn't before, if it was made of those two. Asks without a word: he reads of a lost connection
/// once.
Task<Found<MadeRune>> FindMadeRune(int left, int right, Found<OwnedRunes> before) {
    const auto reply = co_await InTime(AccountService::Instance().GetInventoryRune());
    // Unknown, not None: without the inventory nobody can say whether the rune was made.
    if (!reply.data || Judge(Hear(reply), {}) != Verdict::Good) co_return {};
    MadeRune made;
    for (const auto& [item, rune] : *reply.data) {
        // Making a rune uses up both, so one that is still there proves that nothing was made.
        if (item == left || item == right) co_return Found<MadeRune>::None();
        // If 5 and 6 are gone and 9 wasn't there before, the rune of 9 is the result. Without a
        // known `before` no item counts as new.
        if (before && RuneOf(*before, item) == 0) made.mutable_result_rune_id()->set_item_id(rune.rune_id());
    }
    if (!made.has_result_rune_id()) co_return Found<MadeRune>::None();
    co_return made;
}

Task<Found<MadeRune>> MakeRune(Task<Reply<MadeRune>> making, int left, int right, const char* actionSource) {
    // Kept to notice after the wait that somebody else has logged in; the result isn't for him
    // then.
    const auto maker = UserId();
    // Has to be taken before the wait, or the new rune could already be among the old ones.
    const auto before = runeInventory.Known();
    auto reply = co_await OrDone(std::move(making), &FindMadeRune, left, right, before);
    if (UserId() != maker) co_return {};
    // Read here because `reply` is moved away in the next step.
    const bool isLost = reply.status != 200;
    auto made = co_await Ask(std::move(reply), {.codes = UpTo(1)}, runeInventory, currencyInfo);
    // None is an answer as well: the old runes are still there, or no new one has turned up.
    if (isLost) made = co_await UntilKnown([=] { return FindMadeRune(left, right, before); });
    if (made) RefreshBalances(actionSource);
    co_return made;
}

}  // namespace

Task<Found<MadeRune>> Forge(int runeItemId1, int runeItemId2) {
    return MakeRune(AccountService::Instance().RuneForge(runeItemId1, runeItemId2), runeItemId1, runeItemId2,
                    DataCollection::ForgeYantra);
}
Task<Found<MadeRune>> Merge(int runeItemId1, int runeItemId2) {
    return MakeRune(AccountService::Instance().RuneMerge(runeItemId1, runeItemId2), runeItemId1, runeItemId2,
                    DataCollection::MergeYantra);
}

}  // namespace Client::SessionData

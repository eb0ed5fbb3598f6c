/*
 * Keeps the player's rune items grouped by rune and answers questions about them from that one
 * list. `GetAllRunes` reads it through `runeInventory`; `Select` filters it by a test on the rune
 * and takes out single items, and `SelectUnused` first fetches a page to know which items to take
 * out. For these lists, unknown means that something couldn't be read, and an empty list that
 * nothing fits. Only the two previews of forging and merging ask the back end themselves.
 */
#include "client/session/Runes.h"

#include "client/session/RunePages.h"
#include "client/session/SessionData.h"
#include "engine/core/MapEntries.h"
#include "game/tables/YantraData.h"
#include "services/clients/AccountService.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Client::SessionData {

using Game::YantraData;

Cell<Found<OwnedRunes>> runeInventory(4, {.holds = ItemType::Yantra});

namespace {

// Groups the items by rune, in the order in which each rune first turns up: items 5, 6 and 7 of
// runes 1101, 1203 and 1101 become 1101 with 5 and 7, then 1203 with 6.
OwnedRunes Sort(const AccountService::RuneInventory& inventory) {
    OwnedRunes runes;
    // Holds indexes, since references into `runes` would break when it grows.
    std::unordered_map<int, std::size_t> places;
    for (const auto& [item, info] : inventory) {
        // `runes.size()` is the index that a new group is about to get; for a known rune the old
        // index stays.
        const auto [place, isNew] = places.try_emplace(info.rune_id(), runes.size());
        if (isNew) runes.emplace_back(info.rune_id(), std::vector<int>());
        runes[place->second].second.push_back(item);
    }
    return runes;
}

/// The runes for which `fits` is true, without the items in `without`.
template <class Fits>
Task<Found<OwnedRunes>> Select(Fits fits, std::vector<int> without = {}) {
    const auto runes = co_await GetAllRunes();
    if (!runes) co_return {};
    // `binary_search` below needs this order.
    std::ranges::sort(without);
    OwnedRunes selected;
    for (const auto& [rune, items] : *runes) {
        if (!fits(rune)) continue;
        std::vector<int> left;
        std::ranges::copy_if(items, std::back_inserter(left),
                             [&](int item) { return !std::ranges::binary_search(without, item); });
        // A rune with no items left is dropped, so that callers may rely on each entry having at
        // least one.
        if (!left.empty()) selected.emplace_back(rune, std::move(left));
    }
    co_return selected;
}

bool IsColored(int rune) { return rune <= 9000; }

std::vector<int> ItemsOn(const AccountModel::YantraPageInfo2& page) {
    std::vector<int> items;
    for (const auto& [slot, item] : Engine::InArrivalOrder(page.slot())) items.push_back(item);
    return items;
}
/// The runes for which `fits` is true and that aren't on that page. An unknown page has no runes.
template <class Fits>
Task<Found<OwnedRunes>> SelectUnused(int page, Fits fits) {
    const auto found = co_await GetYantraPage(page);
    // A page that can't be read makes the answer unknown. One that doesn't exist takes nothing
    // out, and all fitting runes are given.
    if (found.IsUnknown()) co_return {};
    co_return co_await Select(fits, found ? ItemsOn(*found) : std::vector<int>());
}

}  // namespace

// ---- What there is ----

int RuneOf(const OwnedRunes& runes, int item) {
    const auto owner =
        std::ranges::find_if(runes, [item](const auto& each) { return std::ranges::count(each.second, item) > 0; });
    return owner == runes.end() ? 0 : owner->first;
}

Task<Found<OwnedRunes>> GetAllRunes() { return runeInventory.Get(UserId(), &AccountService::GetInventoryRune, Sort); }
Task<Found<OwnedRunes>> GetAllRunesOfSameColor(int colorCode) {
    return Select([=](int rune) { return YantraData::GetRuneColor(rune) == colorCode; });
}
Task<Found<OwnedRunes>> GetAllRunesOfSameStatus(int statusCode) {
    return Select([=](int rune) { return YantraData::GetRuneStatus(rune) == statusCode; });
}
Task<Found<OwnedRunes>> GetAllRunesOfSameLevel(int level) {
    return Select([=](int rune) { return YantraData::GetRuneLevel(rune) == level; });
}
Task<Found<OwnedRunes>> GetAllColoredRunes() { return Select(IsColored); }

Task<RuneId> GetHighestLeveRuneOfSameStatus(int color, int status) {
    const auto runes = co_await GetAllRunesOfSameStatus(status);
    // Rune 0 is the start and the answer if nothing beats it, also when the runes are unknown. Of
    // equal levels the first in the inventory stays: with 3, 7 and 7 it is the first 7.
    int best = 0;
    if (!runes) co_return RuneId(best);
    for (const auto& [rune, items] : *runes) {
        const bool isBetter = YantraData::GetRuneLevel(rune) > YantraData::GetRuneLevel(best);
        if (YantraData::GetRuneColor(rune) == color && isBetter) best = rune;
    }
    co_return RuneId(best);
}
Task<Answer> CheckRuneAvailability(int runeId) {
    return Any(GetAllRunes(), [runeId](const auto& entry) { return entry.first == runeId; });
}
Task<int> GetRuneId(int runeItemid) {
    return FieldOf(GetAllRunes(), [runeItemid](const OwnedRunes& runes) { return RuneOf(runes, runeItemid); });
}
void UpdateRuneInventory() { runeInventory.Invalidate(); }

// ---- On pages ----

Task<std::vector<int>> GetUnusedRuneItemIds(int page, int runeId) {
    // At most one rune passes this test, and the inventory lists each rune once, so the first
    // entry holds all items.
    return FieldOf(SelectUnused(page, [=](int rune) { return rune == runeId; }),
                   [](const OwnedRunes& left) { return left.empty() ? std::vector<int>() : left[0].second; });
}
Task<Found<OwnedRunes>> GetUnusedRunePerPage(int page, int color) {
    return SelectUnused(page, [=](int rune) { return YantraData::GetRuneColor(rune) == color; });
}

Task<Found<std::vector<int>>> GetAllEquippedRuneItemId() {
    const auto runes = co_await GetAllRunes();
    const auto pages = co_await GetYantraPages();
    if (!runes || !pages) co_return {};
    std::vector<int> equipped;
    for (const auto& page : *pages) {
        // Items on a page that the inventory doesn't have are left out; they would be counted
        // under rune 0 in `GetAllEquippedRuneId`.
        std::ranges::copy_if(ItemsOn(page), std::back_inserter(equipped),
                             [&](int item) { return RuneOf(*runes, item) != 0; });
    }
    co_return equipped;
}
Task<Found<std::map<int, int>>> GetAllEquippedRuneId() {
    const auto runes = co_await GetAllRunes();
    const auto equipped = co_await GetAllEquippedRuneItemId();
    if (!runes || !equipped) co_return {};
    std::map<int, int> counts;
    // The set counts an item once, however many pages it is on: 5, 7 and 5 again, all of rune
    // 1101, give 1101 a count of 2.
    for (const int item : std::set(equipped->begin(), equipped->end())) ++counts[RuneOf(*runes, item)];
    co_return counts;
}

// ---- Forging and merging ----

namespace {
constexpr int HighestLevel = 10;
}

// `level` is that of the rune in the other slot. The two levels may add up to 10 at most, and the
// left one may not be the lower: next to a 3, slot 0 takes 3 to 7 and slot 1 takes 0 to 3. Any
// other slot takes nothing.
Task<Found<OwnedRunes>> GetForgableRunes(int status, int level, int otherRuneItemId, int forgeSlot) {
    const auto fits = [=](int rune) {
        const int own = YantraData::GetRuneLevel(rune);
        const bool fitsSlot = (forgeSlot == 0 && own >= level) || (forgeSlot == 1 && own <= level);
        // The limit below the highest level matters when `level` is 0, where the sum alone would
        // let a 10 through.
        return YantraData::GetRuneStatus(rune) == status && fitsSlot && own < HighestLevel &&
               own <= HighestLevel - level;
    };
    // The item in the other slot can't be used twice; further items of the same rune stay.
    return Select(fits, {otherRuneItemId});
}
Task<Found<OwnedRunes>> GetForgeableRunes(int forgeSlot) {
    // The limits follow from the same sum with the other slot still empty: the weaker rune can be
    // at most half of 10, so slot 1 ends at 5, and slot 0 at 9. With -1 no level from 0 up fits.
    const int highest = forgeSlot == 0 ? HighestLevel - 1 : forgeSlot == 1 ? HighestLevel / 2 : -1;
    return Select([=](int rune) { return IsColored(rune) && YantraData::GetRuneLevel(rune) <= highest; });
}
Task<Found<OwnedRunes>> GetMergableRunes(int level, int otherRuneItemId) {
    return Select([=](int rune) { return YantraData::GetRuneLevel(rune) == level; }, {otherRuneItemId});
}
Task<Found<OwnedRunes>> GetMergableRunes() { return GetAllColoredRunes(); }

Task<Found<AccountModel::RuneMergeResult>> CheckMergeResult(RuneId leftRune, RuneId rightRune) {
    // The last two digits of a rune's id are cut off by whole division: 1207 becomes 1200.
    const auto withoutLevel = [](RuneId rune) { return int(rune) / 100 * 100; };
    return Ask(AccountService::Instance().RuneMergePreview(withoutLevel(leftRune), withoutLevel(rightRune)));
}
Task<Found<AccountModel::RuneForgeResult>> CheckForgeResult(RuneId leftRune, RuneId rightRune) {
    // The preview of forging needs just the two levels, left one first, and not which runes they
    // are.
    return Ask(AccountService::Instance().RuneForgePreview(YantraData::GetRuneLevel(int(leftRune)),
                                                           YantraData::GetRuneLevel(int(rightRune))));
}

}  // namespace Client::SessionData

#include "client/session/Runes.h"

#include "client/session/RunePages.h"
#include "client/session/SessionData.h"
#include "engine/core/MapEntries.h"
#include "game/tables/YantraData.h"
#include "services/clients/AccountService.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Client::SessionData {

using Game::YantraData;

namespace {

using Inventory = AccountService::RuneInventory;
Cell<Found<Inventory>> runeInventory(4, {.holds = ItemType::Yantra});

/// What the last good answer said.
struct Runes {
    OwnedRunes owned;
    std::unordered_map<int, int> runeOfItem;
};
Runes known;

void Forget() { known = {}; }
const PlayersOwn memory(&Forget);

void Sort(const Inventory& inventory) {
    known = {};
    std::unordered_map<int, std::size_t> places;
    for (const auto& [item, info] : inventory) {
        const auto [place, isNew] = places.try_emplace(info.rune_id(), known.owned.size());
        if (isNew) known.owned.emplace_back(info.rune_id(), std::vector<int>());
        known.owned[place->second].second.push_back(item);
        known.runeOfItem[item] = info.rune_id();
    }
}

int RuneOf(int item) {
    const auto found = known.runeOfItem.find(item);
    return found == known.runeOfItem.end() ? 0 : found->second;
}

Task<Found<Inventory>> GetRuneInventory() { return runeInventory.Get(&AccountService::GetInventoryRune, Sort); }

/// The runes that fit, without some of their items.
template <class Fits>
Task<OwnedRunes> Select(Fits fits, std::vector<int> without = {}) {
    co_await GetRuneInventory();
    std::ranges::sort(without);
    OwnedRunes selected;
    for (const auto& [rune, items] : known.owned) {
        if (!fits(rune)) continue;
        std::vector<int> left;
        std::ranges::copy_if(items, std::back_inserter(left),
                             [&](int item) { return !std::ranges::binary_search(without, item); });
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
/// None for a page that can't be had.
Task<std::vector<int>> ItemsOn(int page) {
    return FieldOf(GetYantraPage(page), [](const AccountModel::YantraPageInfo2& found) { return ItemsOn(found); });
}

}  // namespace

// ---- What there is ----

Task<OwnedRunes> GetAllRunes() {
    return Select([](int) { return true; });
}
Task<OwnedRunes> GetAllRunesOfSameColor(int colorCode) {
    return Select([=](int rune) { return YantraData::GetRuneColor(rune) == colorCode; });
}
Task<OwnedRunes> GetAllRunesOfSameStatus(int statusCode) {
    return Select([=](int rune) { return YantraData::GetRuneStatus(rune) == statusCode; });
}
Task<OwnedRunes> GetAllRunesOfSameLevel(int level) {
    return Select([=](int rune) { return YantraData::GetRuneLevel(rune) == level; });
}
Task<OwnedRunes> GetAllColoredRunes() { return Select(IsColored); }

Task<RuneId> GetHighestLeveRuneOfSameStatus(int color, int status) {
    int best = 0;
    for (const auto& [rune, items] : co_await GetAllRunesOfSameStatus(status)) {
        const bool isBetter = YantraData::GetRuneLevel(rune) > YantraData::GetRuneLevel(best);
        if (YantraData::GetRuneColor(rune) == color && isBetter) best = rune;
    }
    co_return RuneId(best);
}
Task<Answer> CheckRuneAvailability(int runeId) {
    return Whether(GetRuneInventory(), [runeId](const Inventory& inventory) {
        return std::ranges::any_of(inventory, [runeId](const auto& entry) { return entry.second.rune_id() == runeId; });
    });
}
Task<int> GetRuneId(int runeItemid) {
    co_await GetRuneInventory();
    co_return RuneOf(runeItemid);
}
void UpdateRuneInventory() { runeInventory.Invalidate(); }

// ---- On pages ----

Task<std::vector<int>> GetUnusedRuneItemIds(int page, int runeId) {
    const auto left = co_await Select([=](int rune) { return rune == runeId; }, co_await ItemsOn(page));
    co_return left.empty() ? std::vector<int>() : left[0].second;
}
Task<OwnedRunes> GetUnusedRunePerPage(int page, int color) {
    co_return co_await Select([=](int rune) { return YantraData::GetRuneColor(rune) == color; },
                              co_await ItemsOn(page));
}

Task<Found<std::vector<int>>> GetAllEquippedRuneItemId() {
    const auto inventory = co_await GetRuneInventory();
    const auto pages = co_await GetYantraPages();
    if (!inventory || !pages) co_return {};
    std::vector<int> equipped;
    for (const auto& page : *pages) {
        for (const int item : ItemsOn(page)) {
            if (RuneOf(item) != 0) equipped.push_back(item);
        }
    }
    co_return equipped;
}
Task<Found<std::map<int, int>>> GetAllEquippedRuneId() {
    const auto equipped = co_await GetAllEquippedRuneItemId();
    if (!equipped) co_return {};
    std::map<int, int> counts;
    for (const int item : std::set(equipped->begin(), equipped->end())) ++counts[RuneOf(item)];
    co_return counts;
}

// ---- Forging and merging ----

namespace {
constexpr int HighestLevel = 10;
}

Task<OwnedRunes> GetForgableRunes(int status, int level, int otherRuneItemId, int forgeSlot) {
    const auto fits = [=](int rune) {
        const int own = YantraData::GetRuneLevel(rune);
        const bool fitsSlot = (forgeSlot == 0 && own >= level) || (forgeSlot == 1 && own <= level);
        return YantraData::GetRuneStatus(rune) == status && fitsSlot && own < HighestLevel &&
               own <= HighestLevel - level;
    };
    return Select(fits, {otherRuneItemId});
}
Task<OwnedRunes> GetForgeableRunes(int forgeSlot) {
    const int highest = forgeSlot == 0 ? HighestLevel - 1 : forgeSlot == 1 ? HighestLevel / 2 : -1;
    return Select([=](int rune) { return IsColored(rune) && YantraData::GetRuneLevel(rune) <= highest; });
}
Task<OwnedRunes> GetMergableRunes(int level, int otherRuneItemId) {
    return Select([=](int rune) { return YantraData::GetRuneLevel(rune) == level; }, {otherRuneItemId});
}
Task<OwnedRunes> GetMergableRunes() { return GetAllColoredRunes(); }

Task<Found<AccountModel::RuneMergeResult>> CheckMergeResult(RuneId leftRune, RuneId rightRune) {
    const auto withoutLevel = [](RuneId rune) { return int(rune) / 100 * 100; };
    return Ask(AccountService::Instance().RuneMergePreview(withoutLevel(leftRune), withoutLevel(rightRune)));
}
Task<Found<AccountModel::RuneForgeResult>> CheckForgeResult(RuneId leftRune, RuneId rightRune) {
    return Ask(AccountService::Instance().RuneForgePreview(YantraData::GetRuneLevel(int(leftRune)),
                                                           YantraData::GetRuneLevel(int(rightRune))));
}

}  // namespace Client::SessionData

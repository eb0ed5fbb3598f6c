/*
 * Reads the balances through one cell and announces those that differ from what was announced
 * last, first to analytics and then by their events. The cell calls `Announce` for a new answer
 * before anybody who waits gets it. While a `HeldBalances` exists, only the newest answer is kept,
 * and the destructor of the last holder announces it.
 */
#include "client/session/Currencies.h"

#include "client/analytics/DataCollection.h"
#include "client/session/SessionData.h"
#include "services/clients/AccountService.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Client::SessionData {

namespace {

struct Balance {
    CurrencyType type;
    int (AccountModel::CurrencyInfo::*now)() const;
    Engine::Event<int>& changed;
    // Starts at 0, so a first answer of 0 raises no event.
    int announced = 0;
};
Balance balances[] = {{CurrencyType::ORI, &AccountModel::CurrencyInfo::coin, ORIChanged},
                      {CurrencyType::Citrine, &AccountModel::CurrencyInfo::citrine, CitrineChanged},
                      {CurrencyType::Lotus, &AccountModel::CurrencyInfo::lotus, LotusChanged}};

int holders = 0;
/// The balances that are told when the last holder has gone, and what changed them.
std::optional<std::pair<AccountModel::CurrencyInfo, std::string>> held;

// Without this the next player's balances would be compared with the last one's, and what was held
// for one could be announced to the other.
const PlayersOwn currenciesMemory([] {
    held.reset();
    for (Balance& balance : balances) balance.announced = 0;
});

void Announce(const AccountModel::CurrencyInfo& info, const std::string& actionSource) {
    if (holders > 0) {
        // A mere read during the hold brings newer balances but no cause. The source noted before
        // stays, so that the change is still put down to what made it.
        const bool isOnlyRead = actionSource.empty() && held;
        held = {info, isOnlyRead ? held->second : actionSource};
        return;
    }
    for (Balance& balance : balances) {
        const int now = (info.*balance.now)();
        if (now == balance.announced) continue;
        DataCollection::UpdateCurrency(balance.type, balance.announced, now, actionSource);
        balance.changed.Raise(now);
        balance.announced = now;
    }
}

}  // namespace

bool AreBalancesHeld() { return holders > 0; }

HeldBalances::HeldBalances() { ++holders; }
HeldBalances::~HeldBalances() {
    if (--holders > 0 || !held) return;
    // `held` is emptied before the announcement, and `holders` is 0 by now, so `Announce` goes
    // through to the events instead of holding the balances again.
    const auto [info, actionSource] = *std::exchange(held, std::nullopt);
    Announce(info, actionSource);
}

Cell<Found<AccountModel::CurrencyInfo>> currencyInfo(10);

static int balanceChanges = 0;
int CountBalanceChanges() { return balanceChanges; }

Task<Found<AccountModel::CurrencyInfo>> GetCurrencyData(bool forceUpdate, std::string actionSource) {
    if (forceUpdate) currencyInfo.Invalidate();
    // Counted when the call is made, not when the answer comes, and whether or not the balances
    // turn out different.
    if (!actionSource.empty()) ++balanceChanges;
    // The function with the source runs only if this call makes the cell ask. When a fresh or
    // pending answer serves it, the source goes unused; so whoever passes one should force the
    // update, too.
    return currencyInfo.Get(
        UserId(), &AccountService::GetCurrencyInfo,
        [actionSource = std::move(actionSource)](const auto& info) { Announce(info, actionSource); });
}

Task<int> GetORI() { return FieldOf(GetCurrencyData(false, ""), &AccountModel::CurrencyInfo::coin); }
Task<int> GetCitrine() { return FieldOf(GetCurrencyData(false, ""), &AccountModel::CurrencyInfo::citrine); }
Task<int> GetLotus() { return FieldOf(GetCurrencyData(false, ""), &AccountModel::CurrencyInfo::lotus); }

}  // namespace Client::SessionData

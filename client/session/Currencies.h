// The player's balances, the most watched numbers of the menus.
//
//     SessionData::ORIChanged.Add(this, &CurrencyHeader::ShowOri);
//     Forget(SessionData::GetCurrencyData(true, DataCollection::ItemShop));     // something was bought
#pragma once

#include <string>

#include "client/session/Found.h"
#include "engine/core/Event.h"
#include "services/clients/ids/CurrencyType.h"
#include "services/schemas/AccountServiceModel.fwd.h"

namespace Client::SessionData {

namespace AccountModel = trivanta::services::account::model;

/// Raised with the new balance, before anybody else who asked has it.
inline Engine::Event<int> ORIChanged, CitrineChanged, LotusChanged;

/// How much of a currency there is in a purse, or how much of it something costs.
int AmountOf(Services::CurrencyType currency, const auto& money) {
    return currency == Services::CurrencyType::Citrine ? money.citrine()
           : currency == Services::CurrencyType::Lotus ? money.lotus()
                                                       : money.coin();
}

/// While one exists nobody is told of new balances, so that the header doesn't give away what a chest or a machine is
/// about to show:
///
///     const SessionData::HeldBalances untilTheChestIsOpen;
struct HeldBalances {
    HeldBalances();
    HeldBalances(const HeldBalances&) = delete;
    HeldBalances& operator=(const HeldBalances&) = delete;
    ~HeldBalances();
};
bool AreBalancesHeld();

/// The action source tells the analytics services what changed the balances. Empty when nothing did.
Task<Found<AccountModel::CurrencyInfo>> GetCurrencyData(bool forceUpdate, std::string actionSource);
/// How often something has changed the balances since the start.
int CountBalanceChanges();

// For showing: 0 when there is no answer. To decide something by a balance, ask `GetCurrencyData`.
Task<int> GetORI();
Task<int> GetCitrine();
Task<int> GetLotus();

extern Cell<Found<AccountModel::CurrencyInfo>> currencyInfo;

}  // namespace Client::SessionData

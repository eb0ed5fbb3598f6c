// Asks before the player pays in the event with the charms: for a trade in its shop, or for new missions.
//
//     if (co_await AskPieceTrade({ItemType::Item, part, 1}, price, CurrencyType::ORI) != 1) co_return;
//     if (co_await AskMissionReset(CurrencyType::Citrine, price) != 1) co_return;
#pragma once

#include "client/tables/ItemData.h"
#include "engine/core/Task.h"
#include "services/clients/ids/CurrencyType.h"

namespace Menu::Events {

// 1 when the player wants to pay, else -1. A player who can't afford it can only refuse.
Engine::Task<int> AskPieceTrade(Client::QuantitativeItem item, int price, Services::CurrencyType currency);
Engine::Task<int> AskMissionReset(Services::CurrencyType currency, int price);

}  // namespace Menu::Events

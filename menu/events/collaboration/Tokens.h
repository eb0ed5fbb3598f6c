// The two tokens of the guests: one goes into their machines, the other one is exchanged in their shop.
#pragma once

#include "menu/events/Tokens.h"

namespace Menu::Events {

inline constexpr auto GachaToken = Client::ItemId::EVT35_01, ExchangeToken = Client::ItemId::EVT35_02;

}  // namespace Menu::Events

// The two tokens of the guests: one goes into their machines, the other one is exchanged in their shop.
#pragma once

#include "client/ClientResourceManager.h"
#include "client/ids/ItemId.h"
#include "engine/core/Task.h"

namespace Menu::Events {

inline constexpr auto GachaToken = Client::ItemId::EVT35_01, ExchangeToken = Client::ItemId::EVT35_02;

inline Engine::SpriteRef LoadTokenSprite(Client::ItemId token) {
    return Client::ClientResourceManager::LoadItemSprite(int(token), Client::ItemType::Item);
}

/// How many the player has.
Engine::Task<int> CountTokens(Client::ItemId token);

}  // namespace Menu::Events

// The tokens that players get from an event's missions and spend in its shop.
//
//     text->SetSprites({LoadTokenSprite(ExchangeToken)});
//     if (const std::optional<int> owned = co_await CountTokens(ExchangeToken)) ...
#pragma once

#include <optional>

#include "client/ClientResourceManager.h"
#include "client/ids/ItemId.h"
#include "engine/core/Task.h"

namespace Menu::Events {

inline Engine::SpriteRef LoadTokenSprite(Client::ItemId token) {
    return Client::ClientResourceManager::LoadItemSprite(int(token), Client::ItemType::Item);
}

/// How many the player has; nothing when the back end can't tell.
Engine::Task<std::optional<int>> CountTokens(Client::ItemId token);

}  // namespace Menu::Events

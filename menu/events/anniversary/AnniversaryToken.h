// The token that players get from the anniversary's missions and spend in its shop.
#pragma once

#include "menu/events/Tokens.h"

namespace Menu::Events {

inline constexpr int AnniversaryEvent = 33;
inline constexpr auto AnniversaryToken = Client::ItemId::CONS020_33;

inline Engine::SpriteRef LoadAnniversaryToken() { return LoadTokenSprite(AnniversaryToken); }
inline Engine::Task<std::optional<int>> CountAnniversaryTokens() { return CountTokens(AnniversaryToken); }

}  // namespace Menu::Events

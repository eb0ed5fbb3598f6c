// What the missions of the anniversary give and its shop takes.
#pragma once

#include "menu/events/Tokens.h"

namespace Menu::Events {

inline constexpr int AnniversaryEvent = 33;
inline constexpr auto AnniversaryToken = Client::ItemId::CONS020_33;

inline Engine::SpriteRef LoadAnniversaryToken() { return LoadTokenSprite(AnniversaryToken); }
inline Engine::Task<std::optional<int>> CountAnniversaryTokens() { return CountTokens(AnniversaryToken); }

}  // namespace Menu::Events

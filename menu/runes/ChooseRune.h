// Lets the player choose a rune for a slot of one of his pages: `NONE` when he wants no other one.
//
//     const RuneId chosen = co_await ChooseRune(current, colorCode, page);
//
// Colours are those of the slots (`YantraData::GetSlotsColor`), pages count from 0.
#pragma once

#include <functional>

#include "client/session/Runes.h"
#include "engine/core/Task.h"
#include "game/ids/RuneId.h"

namespace Menu::Runes {

/// Offers the runes that aren't on that page.
Engine::Task<Game::RuneId> ChooseRune(Game::RuneId current, int colorCode, int page);
Engine::Task<Game::WhiteRuneId> ChooseWhiteRune(Game::WhiteRuneId current, int colorCode);

/// A rune and the copy of it, by its item id; 0 for none.
using RuneItem = std::pair<Game::RuneId, int>;
/// Asks the back end for runes.
using RuneSource = std::function<Engine::Task<Client::SessionData::Found<Client::SessionData::OwnedRunes>>()>;
/// Offers those runes. Of several copies it returns one that is on no page, if there is one.
Engine::Task<RuneItem> ChooseRuneItem(RuneSource runes);

}  // namespace Menu::Runes

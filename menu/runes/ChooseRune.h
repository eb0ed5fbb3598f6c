// Lets the player choose a rune for a slot of one of his pages: `NONE` when he wants no other one.
//
//     const RuneId chosen = co_await ChooseRune(current, colorCode, page);
//
// Colours are those of the slots (`YantraData::GetSlotsColor`), pages count from 0.
#pragma once

#include "engine/core/Task.h"
#include "game/ids/RuneId.h"

namespace Menu::Runes {

/// Among those that aren't on that page.
Engine::Task<Game::RuneId> ChooseRune(Game::RuneId current, int colorCode, int page);
Engine::Task<Game::WhiteRuneId> ChooseWhiteRune(Game::WhiteRuneId current, int colorCode);

}  // namespace Menu::Runes

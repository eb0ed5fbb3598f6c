// A rune page of the player's with what its runes add up to, as the back end's inventory has them.
//
//     const auto page = co_await LoadYantraPage(index);                 // indices count from 0
//     if (page) nameText->SetText(Text::Plain(page->name));
#pragma once

#include <map>
#include <optional>

#include "engine/core/Task.h"
#include "game/tables/YantraData.h"

namespace Menu {

struct OwnedYantraPage : Game::YantraPage {
    /// The coloured slots that are open, from 1 on: `NONE` where no rune is.
    std::map<int, Game::RuneId> slots;
};

/// None when there is no such page, or when it couldn't be had.
Engine::Task<std::optional<OwnedYantraPage>> LoadYantraPage(int index);

}  // namespace Menu

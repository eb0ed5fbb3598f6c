// Loads one of the player's rune pages, with the sums of its runes' values.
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
    bool operator==(const OwnedYantraPage&) const = default;

    /// The unlocked coloured slots, numbered from 1: `NONE` for empty ones.
    std::map<int, Game::RuneId> slots;
};

/// None when the page doesn't exist, or can't be read.
Engine::Task<std::optional<OwnedYantraPage>> LoadYantraPage(int index);

}  // namespace Menu

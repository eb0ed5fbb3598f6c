// Asks which of the player's rune pages he wants to use.
//
//     const auto [page, owned] = co_await ChooseYantraPage(current);    // pages count from 0
#pragma once

#include <utility>

#include "engine/core/Task.h"
#include "services/schemas/AccountServiceModel.fwd.h"

namespace Menu {

/// The chosen page, or -1 when he keeps the current one; and the number of his pages.
Engine::Task<std::pair<int, int>> ChooseYantraPage(int current);

/// Returned when the player wants to buy another page. The caller has to buy it.
constexpr int NewYantraPage = -2;
Engine::Task<std::pair<int, int>> ChooseYantraPage(
    int current, const trivanta::services::account::model::YantraPagePriceResult& price);

}  // namespace Menu

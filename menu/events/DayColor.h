// The colours of the seven days of new players.
#pragma once

#include <algorithm>
#include <array>

#include "engine/core/Maths.h"

namespace Menu::Events {

constexpr int LastDay = 7;

/// Later days have the last one's colour.
constexpr Engine::Color GetDayColor(int day) {
    constexpr std::array<std::array<int, 3>, LastDay> Colors{{{176, 144, 152},
                                                              {193, 164, 118},
                                                              {188, 180, 108},
                                                              {165, 188, 132},
                                                              {123, 195, 192},
                                                              {137, 134, 188},
                                                              {167, 132, 176}}};
    const auto& [r, g, b] = Colors[static_cast<std::size_t>(day >= 1 && day <= LastDay ? day : LastDay) - 1];
    return Engine::Color::FromBytes(r, g, b);
}

}  // namespace Menu::Events

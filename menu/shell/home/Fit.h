// `Fits`: whether a row of a table is for the menu that is shown, by its path.
#pragma once

#include <cstdint>
#include <string_view>

namespace Menu::Shell {

enum class Fit : std::uint8_t { Exact, Prefix, Contains };

constexpr bool Fits(Fit fit, std::string_view wanted, std::string_view path) {
    if (fit == Fit::Exact) return path == wanted;
    return fit == Fit::Prefix ? path.starts_with(wanted) : path.find(wanted) != path.npos;
}

}  // namespace Menu::Shell

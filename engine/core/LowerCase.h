// `LowerCase`: a text in small letters, as bundles are named. `IsSameWord` compares two whatever the size of their
// letters. Letters beyond A to Z stay as they are.
#pragma once

#include <algorithm>
#include <string>
#include <string_view>

namespace Engine {

constexpr char LowerCase(char c) { return c >= 'A' && c <= 'Z' ? static_cast<char>(c - 'A' + 'a') : c; }

inline std::string LowerCase(std::string_view text) {
    std::string small(text);
    for (char& c : small) c = LowerCase(c);
    return small;
}

constexpr bool IsSameWord(std::string_view a, std::string_view b) {
    return std::ranges::equal(a, b, [](char x, char y) { return LowerCase(x) == LowerCase(y); });
}

}  // namespace Engine

// `ParseNumber`: the number that a text is, none when anything else stands in it.
//
//     if (const auto user = ParseNumber<int>(text)) Open(*user);
#pragma once

#include <charconv>
#include <optional>
#include <string_view>

namespace Engine {

template <class T>
std::optional<T> ParseNumber(std::string_view text) {
    T number{};
    const char* const end = text.data() + text.size();
    const auto [stop, error] = std::from_chars(text.data(), end, number);
    return error == std::errc() && stop == end ? std::optional(number) : std::nullopt;
}

}  // namespace Engine

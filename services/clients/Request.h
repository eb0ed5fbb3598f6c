// How the values of a request are written, in its path and in its form.
//
//     Path{"api/account/{}", userId}                          // each {} takes one value
//     Form{{"target", userId}, {"name", "Rama & Sita"}}       // in this order
//
// Numbers and enumerations go out as decimal numbers, truth values as "True" and "False"; texts are escaped. An
// enumeration that travels by name is given as its text: `TextOf(accountType)`.
#pragma once

#include <fmt/format.h>

#include <concepts>
#include <string>
#include <string_view>
#include <type_traits>
#include <utility>
#include <vector>

#include "engine/net/UrlText.h"

namespace Services {

template <class T>
std::string Written(const T& value) {
    if constexpr (std::is_same_v<T, bool>) {
        return value ? "True" : "False";
    } else if constexpr (std::is_enum_v<T>) {
        return std::to_string(std::underlying_type_t<T>(value));
    } else if constexpr (std::is_integral_v<T>) {
        return std::to_string(value);
    } else {
        return std::string(value);
    }
}

/// A path below the service's address, with its query. It is sent as it stands here.
struct Path {
    template <std::convertible_to<std::string> Text>
    Path(Text&& whole) : text(std::forward<Text>(whole)) {}  // NOLINT: a text is a path
    template <class... Values>
        requires(sizeof...(Values) > 0)
    Path(fmt::format_string<decltype(Written(std::declval<Values>()))...> pattern, const Values&... values)
        : text(fmt::format(pattern, Engine::EscapeUrl(Written(values))...)) {}

    std::string text;
};

/// One field of a form.
struct Field : std::pair<std::string, std::string> {
    template <class T>
    Field(std::string_view name, const T& value) : pair(name, Written(value)) {}
};

using Form = std::vector<Field>;

}  // namespace Services

// Texts for players, from patterns that come with the code or with the content.
//
//     Format("{0} VS {1}", name, rival)                    Format("{0:00}:{1:00}", seconds / 60, seconds % 60)
//     Format("IAP{0:D3}", id)                              Format("{0:dddd, dd MMM yyyy hh:mm tt}", date)
//     Fill(text, {{"|DAY|", left.Days()}, {"[NAME]", name}})
//
// Numbers look the same in every language, with '.' before the decimals:
//
//     {0}       5     0.5   25.25       at most 7 digits of a `float`, 15 of a `double`: 1.1f + 2.2f is 3.3
//     {0:D2}    05                      at least so many digits; {0:00} is the same
//     {0:F1}    1.3   5.0               so many decimals; {0:0.0} is the same, {0:0.##} leaves out zeros at the end
//     {0:#,#}   1,234,567               in groups; nothing for 0, where {0:#,0} writes it
//
// Halves are rounded away from zero, by the digits as they are read: 1.25 gives 1.3, and 0.35f gives 0.4. Where a rule
// wants anything else, round first (Round.h). Values of `bool` are "True" and "False", enumerations their names.
#pragma once

#include <concepts>
#include <cstdint>
#include <initializer_list>
#include <span>
#include <string>
#include <string_view>
#include <type_traits>

namespace Engine {

/// A value on its way into a text. It lasts as long as the call that it is made for.
class FormatValue {
public:
    template <class T>
        requires(!std::same_as<T, FormatValue>)
    FormatValue(const T& value) : value(&value), write(&WriteAs<T>) {}

    std::string ToText(std::string_view pattern) const { return write(value, pattern); }

private:
    static std::string WriteNumber(std::int64_t number, std::string_view pattern);
    static std::string WriteNumber(std::uint64_t number, std::string_view pattern);
    static std::string WriteNumber(float number, std::string_view pattern);
    static std::string WriteNumber(double number, std::string_view pattern);

    template <class T>
    static std::string WriteAs(const void* address, std::string_view pattern) {
        const T& value = *static_cast<const T*>(address);
        if constexpr (std::same_as<T, bool>) {
            return value ? "True" : "False";
        } else if constexpr (std::same_as<T, char>) {
            return std::string(1, value);
        } else if constexpr (std::integral<T>) {
            return WriteNumber(std::conditional_t<std::is_signed_v<T>, std::int64_t, std::uint64_t>(value), pattern);
        } else if constexpr (std::floating_point<T>) {
            return WriteNumber(value, pattern);
        } else if constexpr (std::is_convertible_v<const T&, std::string_view>) {
            return std::string(std::string_view(value));
        } else if constexpr (requires { value.ToText(pattern); }) {
            return pattern.empty() ? value.ToText() : value.ToText(pattern);
        } else {
            return TextOf(value);
        }
    }

    const void* value;
    std::string (*write)(const void* value, std::string_view pattern);
};

/// Puts the values in the places that name them by number. "{{" and "}}" are braces; a place without a value stays as
/// it is written.
std::string FormatAll(std::string_view pattern, std::span<const FormatValue> values);
template <class... Args>
std::string Format(std::string_view pattern, const Args&... args) {
    if constexpr (sizeof...(args) == 0) {
        return FormatAll(pattern, {});
    } else {
        const FormatValue values[] = {args...};
        return FormatAll(pattern, values);
    }
}

struct NamedValue {
    std::string_view placeholder;
    FormatValue value;
};
/// Replaces placeholders, written as they stand in the text. What is put in isn't searched again: players choose names.
std::string Fill(std::string_view text, std::initializer_list<NamedValue> values);

}  // namespace Engine

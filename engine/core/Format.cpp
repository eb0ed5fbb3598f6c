#include "engine/core/Format.h"

#include <algorithm>
#include <array>
#include <charconv>
#include <cmath>
#include <limits>

namespace Engine {

namespace {

/// How a number is to look.
struct NumberStyle {
    int leastWhole = 1;  // digits before the point
    int leastDecimals = 0;
    int mostDecimals = std::numeric_limits<int>::max();
    bool isGrouped = false;
};

NumberStyle ParseStyle(std::string_view pattern) {
    NumberStyle style;
    if (pattern.empty()) return style;
    const char letter = char(pattern.front() | 0x20);
    int digits = 0;
    std::from_chars(pattern.data() + 1, pattern.data() + pattern.size(), digits);
    digits = std::min(digits, 99);
    if (letter == 'd') {
        style.leastWhole = digits;
        style.mostDecimals = 0;
    } else if (letter == 'f') {
        style.leastDecimals = style.mostDecimals = digits;
    } else if (pattern.find_first_not_of("0#,.") == pattern.npos) {
        const std::size_t point = std::min(pattern.find('.'), pattern.size());
        const std::string_view whole = pattern.substr(0, point), decimals = pattern.substr(point);
        style.leastWhole = int(std::ranges::count(whole, '0'));
        style.isGrouped = whole.find(',') != whole.npos;
        style.leastDecimals = int(std::ranges::count(decimals, '0'));
        style.mostDecimals = style.leastDecimals + int(std::ranges::count(decimals, '#'));
    }
    return style;
}

/// A number's digits, and where the point stands among them: 0.025 is "25" and -1, and 0 has no digits.
struct Decimal {
    std::string digits;
    int point = 0;

    void RoundTo(int decimals) {
        const std::int64_t kept = std::int64_t(point) + decimals;
        if (kept >= std::int64_t(digits.size())) return;
        const bool isUp = kept >= 0 && digits[std::size_t(kept)] >= '5';
        digits.resize(std::size_t(std::max<std::int64_t>(kept, 0)));
        digits.resize(digits.find_last_not_of(isUp ? '9' : '0') + 1);
        if (!digits.empty()) {
            digits.back() += isUp;
        } else if (isUp) {
            digits = "1";
            ++point;
        } else {
            point = 0;
        }
    }
};

std::string Write(bool isNegative, Decimal number, const NumberStyle& style) {
    number.RoundTo(style.mostDecimals);
    const auto digit = [&number](int place) {  // counted from the point, 0 being the first decimal
        const int index = number.point + place;
        return index >= 0 && index < int(number.digits.size()) ? number.digits[std::size_t(index)] : '0';
    };
    std::string text(isNegative && !number.digits.empty() ? "-" : "");
    for (int left = std::max(number.point, style.leastWhole); left > 0; --left) {
        text += digit(-left);
        if (style.isGrouped && left > 1 && left % 3 == 1) text += ',';
    }
    const int decimals = std::max(int(number.digits.size()) - number.point, style.leastDecimals);
    if (decimals > 0) text += '.';
    for (int i = 0; i < decimals; ++i) text += digit(i);
    return text;
}

template <class T>
std::string WriteReal(T number, std::string_view pattern) {
    if (std::isnan(number)) return "NaN";
    if (std::isinf(number)) return number < 0 ? "-Infinity" : "Infinity";
    const T size = std::abs(number);
    if (size == 0) return Write(false, {}, ParseStyle(pattern));
    // All digits before the point, however many they are.
    const int precision = std::max(std::numeric_limits<T>::digits10 + (sizeof(T) == 4), int(std::log10(size)) + 1);
    std::array<char, 350> buffer;  // "1.234567e+01"
    const auto result =
        std::to_chars(buffer.data(), buffer.data() + buffer.size(), size, std::chars_format::scientific, precision - 1);
    const std::string_view text(buffer.data(), result.ptr);
    const std::size_t exponent = text.find('e');
    Decimal decimal;
    decimal.digits = text.substr(0, 1);
    if (exponent > 1) decimal.digits += text.substr(2, exponent - 2);
    decimal.digits.resize(decimal.digits.find_last_not_of('0') + 1);
    std::from_chars(text.data() + exponent + (text[exponent + 1] == '+' ? 2 : 1), result.ptr, decimal.point);
    ++decimal.point;
    return Write(number < 0, std::move(decimal), ParseStyle(pattern));
}

std::string WriteWhole(bool isNegative, std::uint64_t size, std::string_view pattern) {
    Decimal decimal;
    if (size) decimal.digits = std::to_string(size);
    decimal.point = int(decimal.digits.size());
    return Write(isNegative, std::move(decimal), ParseStyle(pattern));
}

}  // namespace

std::string FormatValue::WriteNumber(std::int64_t number, std::string_view pattern) {
    return WriteWhole(number < 0, number < 0 ? -std::uint64_t(number) : std::uint64_t(number), pattern);
}
std::string FormatValue::WriteNumber(std::uint64_t number, std::string_view pattern) {
    return WriteWhole(false, number, pattern);
}
std::string FormatValue::WriteNumber(float number, std::string_view pattern) { return WriteReal(number, pattern); }
std::string FormatValue::WriteNumber(double number, std::string_view pattern) { return WriteReal(number, pattern); }

std::string FormatAll(std::string_view pattern, std::span<const FormatValue> values) {
    std::string text;
    while (!pattern.empty()) {
        const std::size_t brace = std::min(pattern.find_first_of("{}"), pattern.size());
        text += pattern.substr(0, brace);
        pattern.remove_prefix(brace);
        if (pattern.empty()) break;
        if (pattern.size() > 1 && pattern[1] == pattern[0]) {
            text += pattern[0];
            pattern.remove_prefix(2);
            continue;
        }
        const std::size_t end = std::min(pattern.find('}'), pattern.size());
        const std::string_view inside = pattern.substr(1, end > 0 ? end - 1 : 0);
        std::size_t index = values.size();
        const auto [rest, error] = std::from_chars(inside.data(), inside.data() + inside.size(), index);
        const std::string_view style(rest, inside.data() + inside.size());
        if (error == std::errc() && index < values.size() && end < pattern.size() &&
            (style.empty() || style[0] == ':')) {
            text += values[index].ToText(style.substr(std::min<std::size_t>(1, style.size())));
            pattern.remove_prefix(end + 1);
        } else {
            text += pattern[0];
            pattern.remove_prefix(1);
        }
    }
    return text;
}

std::string Fill(std::string_view text, std::initializer_list<NamedValue> values) {
    std::string filled;
    while (!text.empty()) {
        const auto found = std::ranges::find_if(values, [text](const NamedValue& value) {
            return !value.placeholder.empty() && text.starts_with(value.placeholder);
        });
        if (found == values.end()) {
            filled += text.front();
            text.remove_prefix(1);
        } else {
            filled += found->value.ToText({});
            text.remove_prefix(found->placeholder.size());
        }
    }
    return filled;
}

}  // namespace Engine

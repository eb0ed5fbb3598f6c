// The three ways from a number to a whole one. Screens and rules differ in theirs, so the name always says which.
//
//                        2.5   3.5   -2.5   2.9
//     Truncate            2     3     -2     2
//     RoundHalfToEven     2     4     -2     3
//     RoundHalfAway       3     4     -3     3
//
// The result is an `int`, or what is asked for (`Truncate<std::int64_t>(x)`). What lies outside its range gives the
// nearest end, and no number gives 0.
#pragma once

#include <cmath>
#include <concepts>
#include <limits>

namespace Engine {

template <std::integral Int = int>
constexpr Int Truncate(double value) {
    using Limits = std::numeric_limits<Int>;
    if (value != value) return 0;
    if (value <= double(Limits::min())) return Limits::min();
    if (value >= double(Limits::max())) return Limits::max();
    return Int(value);
}

template <std::integral Int = int>
Int RoundHalfToEven(double value) {
    return Truncate<Int>(std::nearbyint(value));
}

template <std::integral Int = int>
Int RoundHalfAway(double value) {
    return Truncate<Int>(std::round(value));
}

/// For numbers that keep some decimals; halves go to the even one.
inline double RoundDecimals(double value, int decimals) {
    const double scale = std::pow(10.0, decimals);
    return std::nearbyint(value * scale) / scale;
}

}  // namespace Engine

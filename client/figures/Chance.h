// `Chance`: what differs between many like pieces, petals or stones. It looks random, and is the same each time.
//
//     const float size = 9 + 10 * Chance(i);
//     const float pace = 2 + Chance(i, 1);     // which has nothing to do with the size
#pragma once

#include <cmath>

namespace Client {

/// From 0 to 1.
inline float Chance(int number, int which = 0) {
    const double wild = std::sin(number * 12.9898 + which * 78.233) * 43758.5453;
    return static_cast<float>(wild - std::floor(wild));
}

}  // namespace Client

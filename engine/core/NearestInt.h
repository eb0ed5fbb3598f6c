// `NearestInt`: what others send may be any number, so sums of it are made of 64 bits and end at the largest int.
//
//     const int fights = NearestInt(std::int64_t(result.kill()) + result.assist());
#pragma once

#include <algorithm>
#include <cstdint>
#include <limits>

namespace Engine {

constexpr int NearestInt(std::int64_t number) {
    return static_cast<int>(
        std::clamp<std::int64_t>(number, std::numeric_limits<int>::min(), std::numeric_limits<int>::max()));
}

}  // namespace Engine

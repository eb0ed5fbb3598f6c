// A colour for each number: numbers that follow each other have colours that are easy to tell apart.
#pragma once

#include <cmath>

#include "engine/core/Maths.h"

namespace Engine {

inline Color ColorOf(int number) {
    const float hue = static_cast<float>(std::fmod(number * 0.618034, 1)) * 6;
    const auto part = [hue](float from) {
        const float distance = std::abs(std::fmod(hue - from + 9, 6.0f) - 3);
        return 0.25f + 0.6f * std::clamp(2 - distance, 0.0f, 1.0f);
    };
    return {part(0), part(2), part(4), 1};
}

}  // namespace Engine

#include "engine/animation/Ease.h"

#include <cmath>
#include <numbers>

namespace Engine {

namespace {

/// How each family of curves begins, in the order of `Ease`; its other two kinds are made from this one.
constexpr float (*families[])(float) = {
    [](float t) { return 1 - std::cos(t * std::numbers::pi_v<float> / 2); },
    [](float t) { return t * t; },
    [](float t) { return t * t * t * t; },
    [](float t) { return std::exp2(10 * t - 10); },
    [](float t) { return t * t * (2.70158f * t - 1.70158f); },
};

}  // namespace

float Evaluate(Ease ease, float part) {
    if (part <= 0) return 0;
    if (part >= 1) return 1;
    if (ease == Ease::Linear) return part;
    const int place = static_cast<int>(ease) - 1;
    const auto in = families[place / 3];
    switch (place % 3) {
        case 0:
            return in(part);
        case 1:
            return 1 - in(1 - part);
        default:
            return part < 0.5f ? in(2 * part) / 2 : 1 - in(2 - 2 * part) / 2;
    }
}

}  // namespace Engine

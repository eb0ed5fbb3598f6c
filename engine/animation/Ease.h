// The course that a change takes between its start and its end.
#pragma once

#include <cstdint>

namespace Engine {

enum class Ease : std::uint8_t {
    Linear,
    InSine,
    OutSine,
    InOutSine,
    InQuad,
    OutQuad,
    InOutQuad,
    InQuart,
    OutQuart,
    InOutQuart,
    InExpo,
    OutExpo,
    InOutExpo,
    InBack,
    OutBack,  // a little beyond the end and back
    InOutBack,
};

/// The curve of tweens that set none.
inline constexpr Ease DefaultEase = Ease::OutQuad;

/// How much of the change is done when `part` of the time has gone: 0 at 0 and 1 at 1.
float Evaluate(Ease ease, float part);

}  // namespace Engine

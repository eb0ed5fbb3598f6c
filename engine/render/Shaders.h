// Numbers and colours that all surfaces share, by name: what a graphics setting changes everywhere at once.
//
// Drawing itself reads "Trivanta_Outline" (the width of outlines in pixels at 720 lines) and "Trivanta_OutlineColor".
#pragma once

#include <string_view>

#include "engine/core/Maths.h"

namespace Engine::Shaders {

/// 0 when nobody set it.
float GetNumber(std::string_view name);
void SetNumber(std::string_view name, float value);
/// White when nobody set it.
Color GetColor(std::string_view name);
void SetColor(std::string_view name, const Color& value);

}  // namespace Engine::Shaders

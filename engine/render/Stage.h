// Draws a whole frame: what each camera sees, and the canvases, in their order.
#pragma once

#include "engine/render/Target.h"

namespace Engine {

/// `width` and `height` are the target's, in pixels.
void DrawStage(Target& target, int width, int height);

}  // namespace Engine

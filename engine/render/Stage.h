// Draws a whole frame: what each camera sees, and the canvases, in their order.
#pragma once

#include "engine/render/Target.h"

namespace Engine {

/// `width` and `height` are the target's, in pixels. False, and nothing is drawn, when the frame before was the same
/// and nobody insists: a menu at rest costs little.
bool DrawStage(Target& target, int width, int height, bool insists = true);

}  // namespace Engine

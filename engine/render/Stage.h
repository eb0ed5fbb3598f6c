// Draws a whole frame: what each camera sees, and the canvases, in their order.
#pragma once

#include "engine/render/Target.h"

namespace Engine {

/// `width` and `height` are the target's, in pixels. When the frame is the same as the one before it draws nothing and
/// answers false, unless `insists`: so a menu at rest costs little.
bool DrawStage(Target& target, int width, int height, bool insists = true);

}  // namespace Engine

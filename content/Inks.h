// Pictures of several pens: each draws a path in one colour, above what the others have drawn.
//
//     out.AddPicture("asset/ui/generalshop", "claw", DrawInks({{PenPath("d 12 12 4"), 0.8f, Gold}}, 190));
#pragma once

#include <vector>

#include "engine/assets/Picture.h"
#include "engine/ui/PenPath.h"

namespace Content {

struct Ink {
    Engine::PenPath path;
    float pen;
    Engine::Color color;
};

/// The first ink is at the bottom. Light comes from above.
Engine::Picture DrawInks(const std::vector<Ink>& inks, int side);

}  // namespace Content

// `Cutout`: a picture of something that stands upright in the world, drawn as the onlooker sees it. It is copied to its
// place as it is, which is many times faster than drawing triangles.
#pragma once

#include "engine/assets/Picture.h"

namespace Engine {

struct Cutout {
    PictureRef picture;
    /// The pixel that stands on the place, from the picture's upper left corner.
    Vec2 foot;
    /// How many of its pixels a unit of the world takes.
    float unit = 1;
};

}  // namespace Engine

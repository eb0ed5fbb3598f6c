// `PixelAt`: red, green and blue of a pixel of a picture, counted from its lower left corner.
#pragma once

#include <vector>

#include "engine/assets/Picture.h"

inline std::vector<int> PixelAt(const Engine::Picture& picture, Engine::Vec2 pixel) {
    const int index = (picture.height - 1 - static_cast<int>(pixel.y)) * picture.width + static_cast<int>(pixel.x);
    const auto first = picture.pixels.begin() + index * 4;
    return {first, first + 3};
}

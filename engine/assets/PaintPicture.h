// `PaintPicture`: a picture painted point by point, for what code draws.
//
//     const Picture spot = PaintPicture(64, 64, [](Vec2 at) { return Faded(Gold, 32 - Distance(at, {32, 32})); });
#pragma once

#include "engine/assets/Picture.h"

namespace Engine {

/// `colorAt` tells the colour of each pixel, by its middle, counted from the picture's upper left corner.
template <class F>
Picture PaintPicture(int width, int height, F&& colorAt) {
    Picture picture{"", width, height, {}};
    picture.pixels.resize(static_cast<std::size_t>(width) * static_cast<std::size_t>(height) * 4);
    std::uint8_t* to = picture.pixels.data();
    for (int y = 0; y < height; ++y) {
        for (int x = 0; x < width; ++x) {
            for (const std::uint8_t byte :
                 colorAt(Vec2{static_cast<float>(x) + 0.5f, static_cast<float>(y) + 0.5f}).ToBytes()) {
                *to++ = byte;
            }
        }
    }
    return picture;
}

}  // namespace Engine

// `GroundPicture`: a painted piece of flat ground, a square about the world's middle.
#pragma once

#include <array>
#include <cstdint>
#include <memory>

namespace Engine {

struct GroundPicture {
    /// Rows of pixels, the first one farthest up; a pixel is 0xFFRRGGBB.
    struct Level {
        int side = 0;
        std::unique_ptr<std::uint32_t[]> pixels;
    };
    /// The picture whole, and at a half and a quarter of its size, for what is far away.
    std::array<Level, 3> levels;
    /// From edge to edge, in units.
    float size = 1;
};

}  // namespace Engine

// Pictures and what is made of them: decoded pixels, sprites (a part of a picture), materials.
//
// All are shared and never change once loaded, so that they outlive the bundle they came from. A missing one is an
// ordinary "none".
#pragma once

#include <cstdint>
#include <map>
#include <memory>
#include <string>
#include <vector>

#include "engine/core/Maths.h"

namespace Engine {

class Json;

/// Decoded pixels, four bytes each (red, green, blue, alpha), the top row first.
struct Picture {
    std::string name;
    int width = 0, height = 0;
    std::vector<std::uint8_t> pixels;
};
using PictureRef = std::shared_ptr<const Picture>;

/// A part of a picture, as images show it.
struct Sprite {
    std::string name;
    PictureRef picture;
    Rect area;  // in pixels, from the picture's upper left corner
    Vec2 pivot{0.5f, 0.5f};
    /// The width of the picture's edges that keep their size when it is stretched, in pixels.
    float border = 0;

    Vec2 GetSize() const { return {area.width, area.height}; }
};
using SpriteRef = std::shared_ptr<const Sprite>;

/// How a surface or a text is drawn. A renderer changes its own copy.
struct Material {
    std::string name;
    std::string shader;
    Color color;
    std::map<std::string, float> numbers;
    std::map<std::string, Color> colors;
    std::map<std::string, PictureRef> textures;
    std::map<std::string, Vec2> textureOffsets;
};
using MaterialRef = std::shared_ptr<const Material>;

// Fields of these types name their asset in a template as "bundle:asset".
bool ReadField(SpriteRef& to, const Json& from);
bool ReadField(PictureRef& to, const Json& from);
bool ReadField(MaterialRef& to, const Json& from);

}  // namespace Engine

// `Body`: what a figure is made of, written as a list of parts.
//
//     const Body ward = ReadBody("wood 0 0 0 .1, 0 .9 0 .08; gold 0 .9 0 .2 / 1 .4 1; *side+ 0 1.25 0 .28");
//
// A part is a ball (x y z and its radius), or two of them and all between; behind `/` stands how their balls are
// squeezed, along the joint's axes. `=` makes a box of it (its middle, half its sizes, and its turn in degrees), `o` a
// ring of ten parts (its middle, its radius and theirs).
//
// A colour and a joint before the numbers hold until others are named; a list begins on the ground. `*` before a colour
// lets it shine, `+` behind it makes it lighter, `-` darker. `±` makes one part of each sign, for each axis by itself.
//
// Joints: `P` the ground, `B` the body, `N` the head, `R L` the hands, `H` both of them, `F` both feet, `G` the feet
// crosswise, for those who walk on four. x is to the right, y up, z ahead; in hands z is where they point. Places of
// body and head count from the ground, those of hands and feet from themselves.
#pragma once

#include <array>
#include <string_view>
#include <vector>

#include "engine/core/Enum.h"
#include "engine/core/Maths.h"

namespace Client {

/// The paints that a part may have. The last ones have other colours on each body.
ENGINE_ENUM(Paint, std::uint8_t, Side, Dark, Boot, Steel, Wood, Gold, Glow, Eye, Ink, Tusk, Stone, Bark, Leaf, Flower,
            Water, Skin, Hair, Metal, Cloth, Crest, Mask, Weapon, Fur, Belly);
inline constexpr std::size_t PaintCount = 24;
using Paints = std::array<Engine::Color, PaintCount>;

enum class Joint : std::uint8_t { Ground, Body, Head, RightHand, LeftHand, RightFoot, LeftFoot, RightCross, LeftCross };
inline constexpr std::size_t JointCount = 9;

struct Part {
    struct Ball {
        Joint joint;
        Engine::Vec3 place;
        float radius;
    };
    /// Both are the same where there is one only. A box has its middle as the first, and half its sizes as the other's.
    Ball first, second;
    Engine::Vec3 squeeze{1, 1, 1};
    bool isBox = false;
    float turn = 0;  // of a box, in degrees

    Paint paint = Paint::Side;
    float light = 1;  // the brightness, as a factor
    bool shines = false;
};
using Body = std::vector<Part>;

/// Throws for a list that can't be read, with the place in it.
Body ReadBody(std::string_view list);

}  // namespace Client

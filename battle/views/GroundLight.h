// `GroundLight`: lights up a part of the ground, as far as an ability reaches.
//
//     GroundLight{.center = place, .length = 3.5f}.Draw(brush, color);                                    // a disc
//     GroundLight{.center = place, .rotation = 90, .length = 8, .width = 1}.Draw(brush, color);          // a strip
//     GroundLight{.center = place, .rotation = 90, .length = 4, .angle = 60}.Draw(brush, color);         // a cone
#pragma once

#include "engine/core/Maths.h"

namespace Engine {
class Brush;
}

namespace Game {

struct GroundLight {
    Engine::Vec2 center;
    float rotation = 0;
    /// From its centre.
    float length;
    /// Of a strip; 0 for a part of a disc.
    float width = 0;
    float angle = 360;

    void Draw(Engine::Brush& brush, const Engine::Color& color) const;
};

}  // namespace Game

// `Sketch`: rings, arcs and blades that lie on the ground, or stand in the air, drawn together at the end of its life.
//
//     Sketch sketch(brush);
//     sketch.Cover(disc, faint);                                    // at once: a large, see-through piece of ground
//     sketch.Arc(center, 0.66f, 0.75f, color);                      // a whole ring
//     sketch.Arc(center, 0.66f, 0.76f, color, 12, 66);              // from a yaw of 12 on, 66 degrees
//     sketch.Flat({{tip, left, right}}, color);
#pragma once

#include <span>

#include "engine/render/Drawable.h"

namespace Client {

class Sketch {
public:
    explicit Sketch(Engine::Brush& brush) : brush(brush) {}
    ~Sketch() { Finish(); }
    Sketch(const Sketch&) = delete;
    Sketch& operator=(const Sketch&) = delete;

    void Cover(std::span<const Engine::Vec2> outline, const Engine::Color& color);
    void Arc(Engine::Vec2 center, float inner, float outer, const Engine::Color& color, float yaw = 0,
             float angle = 360);
    /// Convex ones, on the ground.
    void Flat(std::span<const Engine::Vec2> outline, const Engine::Color& color);
    /// Anywhere in the world, in the order in which they are drawn.
    void Polygon(std::span<const Engine::Vec3> outline, const Engine::Color& color);
    /// Draws what there is. What follows covers it.
    void Finish();

    Engine::Brush& GetBrush() const { return brush; }

private:
    Engine::Brush& brush;
    std::vector<Engine::Vertex> vertices;
    std::vector<std::uint16_t> corners;
};

/// The corners of a round piece of ground.
std::vector<Engine::Vec2> MakeDisc(Engine::Vec2 center, float radius);

}  // namespace Client

// `Sketch`: what marks and effects are drawn from: rings, bands, blades and discs, on the ground and in the air.
//
//     Sketch sketch(brush);
//     sketch.Cover(disc, faint);                                    // at once: a large, see-through piece of ground
//     sketch.Arc(center, 0.66f, 0.75f, color);                      // a whole ring
//     sketch.Arc(center, 0.66f, 0.76f, color, 12, 66);              // from a yaw of 12 on, 66 degrees
//     sketch.Blade(foot, tip, 0.3f, color);                         // in the air, its flat side to the onlooker
//
// All but covers are drawn together, those on the ground below all bodies, those in the air above them. Later ones
// cover earlier ones. What is in the air is seen right above its place on the ground, as bodies are.
#pragma once

#include <span>

#include "engine/render/Drawable.h"

namespace Client {

class Sketch {
public:
    /// `place` is where the sketch is seen.
    Sketch(Engine::Brush& brush, const Engine::Vec3& place) : brush(brush), sight(brush.LookAt(place)) {}
    ~Sketch();
    Sketch(const Sketch&) = delete;
    Sketch& operator=(const Sketch&) = delete;

    // ---- On the ground ----
    void Cover(std::span<const Engine::Vec2> outline, const Engine::Color& color);
    void Arc(Engine::Vec2 center, float inner, float outer, const Engine::Color& color, float yaw = 0,
             float angle = 360);
    /// A convex piece of ground.
    void Flat(std::span<const Engine::Vec2> outline, const Engine::Color& color);

    // ---- In the air ----
    /// A convex piece in the air.
    void Polygon(std::span<const Engine::Vec3> outline, const Engine::Color& color);
    /// A blade, which is widest at three tenths of its length.
    void Blade(const Engine::Vec3& foot, const Engine::Vec3& tip, float width, const Engine::Color& color);
    /// A band that changes from one width to the other.
    void Band(const Engine::Vec3& from, const Engine::Vec3& to, float width, float otherWidth,
              const Engine::Color& color);
    void Disc(const Engine::Vec3& center, float radius, const Engine::Color& color);
    /// A polygon that faces the onlooker. Its corners are in units from `center`.
    void Sign(const Engine::Vec3& center, std::span<const Engine::Vec2> outline, const Engine::Color& color);

    const Engine::Sight& GetSight() const { return sight; }

private:
    struct Triangles {
        std::vector<Engine::Vertex> vertices;
        std::vector<std::uint16_t> corners;

        void Add(std::span<const Engine::Vec3> outline, const Engine::Color& color);
    };

    Engine::Vec3 Straighten(const Engine::Vec3& place) const { return place + sight.right * (sight.lean * place.y); }

    Engine::Brush& brush;
    const Engine::Sight sight;
    Triangles ground, air;
};

/// The corners of a round piece of ground.
std::vector<Engine::Vec2> MakeDisc(Engine::Vec2 center, float radius);

}  // namespace Client

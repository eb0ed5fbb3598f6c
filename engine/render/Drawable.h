// `IDrawable`: a component that draws itself, and the `Brush` that it draws with. Shapes, lines, particles and skeletal
// figures are such components; images and texts of canvases have their own painter.
//
//     class Spark : public Component, public virtual IDrawable {
//         void Draw(Brush& brush) const override { brush.Sprite(GetTransform().GetPosition(), {0.2f, 0.2f}, color); }
//     };
//
// All places are places in the world. In the battle nearer things cover farther ones; on a canvas the drawable stands
// where its object stands among the widgets. It is asked only while it is active and enabled, and only when somebody
// looks: a headless frame draws nothing.
#pragma once

#include <cstdint>
#include <span>

#include "engine/assets/Picture.h"
#include "engine/core/Maths.h"
#include "engine/render/Cutout.h"

namespace Engine {

struct GroundPicture;
struct Mesh;
struct Pose;

struct Vertex {
    Vec3 place;
    Color color;
    Vec2 texture{0, 0};  // in the picture, from its upper left corner, 0 to 1
};

struct BandPoint {
    Vec3 place;
    float width;
    Color color;
};

/// How colours meet what lies below them.
enum class Blend : std::uint8_t { Cover, Glow };

/// How the surface of a solid looks.
struct Surface {
    Color color;
    PictureRef texture;
    Vec2 textureOffset{0, 0};
    bool isGround = false;  // lies below everything and has neither shadow nor outline
};

/// How a place is seen.
struct Sight {
    /// How many pixels a unit takes there; 0 where nothing that stands there can be seen.
    float unit = 0;
    float screenHeight = 0;  // in pixels
    /// For each unit of its height, so far to the right of its foot a thing is seen right above it: perspective lets
    /// what goes up lean outwards, and copied pictures don't.
    float lean = 0;
    Vec3 right, forward;  // the onlooker's
};

class Brush {
public:
    virtual ~Brush() = default;

    virtual Sight LookAt(const Vec3& place) const = 0;
    /// Copies a picture of something that stands there. `size` makes it larger or smaller.
    virtual void Stand(const Cutout& cutout, const Vec3& place, float size = 1, float alpha = 1,
                       Blend blend = Blend::Cover) = 0;
    /// A flat, convex piece of ground in one colour. Cheaper than see-through triangles.
    virtual void Cover(std::span<const Vec3> outline, const Color& color) = 0;

    /// A flat picture, or a soft spot without one, that faces the onlooker; `turn` in degrees, against the clock.
    virtual void Sprite(const Vec3& center, const Vec2& size, const Color& color, const PictureRef& picture = nullptr,
                        float turn = 0, Blend blend = Blend::Cover) = 0;
    /// A band through points, its flat side to the onlooker.
    virtual void Band(std::span<const BandPoint> points, Blend blend = Blend::Cover) = 0;
    /// Triangles by their corners, drawn in the given order. Those that lie on the ground are below all bodies.
    virtual void Triangles(std::span<const Vertex> vertices, std::span<const std::uint16_t> corners,
                           const PictureRef& picture = nullptr, Blend blend = Blend::Cover) = 0;
    /// Triangles that cover all bodies, in the given order.
    virtual void Overlay(std::span<const Vertex> vertices, std::span<const std::uint16_t> corners) = 0;
    /// Painted ground, below everything.
    virtual void Ground(const GroundPicture& ground) = 0;
    /// A lit body.
    virtual void Solid(const Mesh& mesh, const Pose& pose, const Vec3& scale, const Surface& surface) = 0;
};

class IDrawable {
public:
    virtual ~IDrawable() = default;
    virtual void Draw(Brush& brush) const = 0;
};

}  // namespace Engine

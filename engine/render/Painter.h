// `Painter`: turns what stands in the world into triangles on the screen, as one camera or canvas sees it.
#pragma once

#include "engine/render/Camera.h"
#include "engine/render/DrawList.h"
#include "engine/render/Drawable.h"
#include "engine/render/Target.h"

namespace Engine {

struct Lighting {
    Vec3 direction{-0.35f, -0.85f, 0.4f};
    bool shadows = false;
    float outline = 0;  // in pixels of the target
    Color outlineColor;
};

/// How the screen, in whose pixels views count, lies on the target.
struct Frame {
    Vec2 screen, target;

    float GetScale() const { return target.y / screen.y; }
    /// From pixels counted upwards to those of the target, counted downwards.
    Vec2 ToTarget(Vec2 pixel) const {
        return Vec2{pixel.x, screen.y - pixel.y} * target * Vec2{1 / screen.x, 1 / screen.y};
    }
};

class Painter final : public Brush {
public:
    Painter(Target& target, const Frame& frame, const View& view, const Lighting& lighting = {});

    /// Where everything is drawn from now on, in the order of the calls. Without a place, bodies cover each other by
    /// distance.
    struct Place {
        Layer layer;
        float distance;
        SDL_Rect clip{0, 0, 0, 0};
        float alpha = 1;
    };
    void SetPlace(const std::optional<Place>& newPlace) { place = newPlace; }

    Sight LookAt(const Vec3& where) const override;
    void Stand(const Cutout& cutout, const Vec3& where, float size, float alpha, Blend blend) override;
    void Cover(std::span<const Vec3> outline, const Color& color) override;
    void Overlay(std::span<const Vertex> vertices, std::span<const std::uint16_t> corners) override;
    void Ground(const GroundPicture& ground) override;
    void Sprite(const Vec3& center, const Vec2& size, const Color& color, const PictureRef& picture, float turn,
                Blend blend) override;
    void Band(std::span<const BandPoint> points, Blend blend) override;
    void Triangles(std::span<const Vertex> vertices, std::span<const std::uint16_t> corners, const PictureRef& picture,
                   Blend blend) override;
    void Solid(const Mesh& mesh, const Pose& pose, const Vec3& scale, const Surface& surface) override;

    /// The target's pixel of a place in the world; none behind the onlooker.
    std::optional<Vec2> Find(const Vec3& where) const;
    /// Might something between these pixels be seen? For a quick no.
    bool IsOnTarget(std::span<const Vec2> points) const;
    /// Where the pieces of a net meet.
    struct Knot {
        Vec2 pixel;
        Color color;
        Vec2 texture;
    };
    /// A net of four-cornered pieces, row by row.
    void Net(std::span<const Knot> knots, std::size_t columns, const PictureRef& picture);
    /// A part of a texture, by the pixels of its lower left corner and then against the clock.
    void Quad(const std::array<Vec2, 4>& corners, const Color& color, SDL_Texture* texture, const Rect& part);

private:
    /// Nearer things aren't drawn.
    static constexpr float Near = 0.3f;

    bool IsAhead(const Vec3& point) const { return view.orthographic || point.z >= Near; }
    Vec2 ToPixel(const Vec3& point) const { return frame.ToTarget(view.ToScreen(point)); }
    /// How many of the target's pixels a unit takes there.
    float GetUnit(const Vec3& point) const {
        return (view.orthographic ? view.scale : view.scale / point.z) * frame.GetScale();
    }
    void Begin(float distance, SDL_Texture* texture, Blend blend = Blend::Cover, Layer layer = Layer::Body);

    /// Might a body or its shadow be seen? For a quick no.
    bool MayBeSeen(const Vec3& middle, float radius) const;
    void AddGround(const Mesh& mesh);
    void AddShadow(const Mesh& mesh, float alpha);
    void AddOutline(const Mesh& mesh, const Color& color);
    void Light(const Mesh& mesh, const Pose& pose, const Surface& surface);

    Target& target;
    DrawList& list;
    Frame frame;
    View view;
    Lighting lighting;
    std::optional<Place> place;

    // For each point of the body that is being painted; kept to spare allocations.
    std::vector<Vec3> world, seen;
    std::vector<Vec2> pixels, shadow;
    std::vector<Color> colors;
    std::vector<Vec2> textures;
    std::vector<bool> facesUs;  // for each of its triangles
};

}  // namespace Engine

// The parts of the painter that copy pictures and fill areas, without triangles.
#include "engine/render/Painter.h"

namespace Engine {

// Tells how a place is seen, for what is to be drawn there. `unit` and `lean` keep their defaults
// when the place is behind the camera, and `unit` also when it is too far outside the target.
Sight Painter::LookAt(const Vec3& where) const {
    const Vec3 point = view.FromWorld(where);
    Sight sight{.screenHeight = frame.target.y, .right = view.right, .forward = view.forward};
    if (!IsAhead(point)) return sight;
    constexpr float Largest = 6;  // in units: how far anything reaches from its place
    const float unit = GetUnit(point), reach = unit * Largest;
    const Vec2 pixel = ToPixel(point);
    // The margin grows with the scale: at 50 pixels a unit, places up to 300 pixels outside still
    // count, as something standing there may reach in.
    const bool isSeen =
        pixel.x > -reach && pixel.x < frame.target.x + reach && pixel.y > -reach && pixel.y < frame.target.y + reach;
    if (isSeen) sight.unit = unit;
    // The depth of the point at height 0 below the place: going down by `where.y` changes the
    // depth by that times `forward.y`.
    const float toFoot = point.z - where.y * view.forward.y;
    // Zero straight ahead and larger to the sides. At 5 units to the right and 20 ahead, with
    // `forward.y` at -0.8, it is -0.2.
    if (!view.orthographic && toFoot > 0) sight.lean = point.x * view.forward.y / toFoot;
    return sight;
}

void Painter::Stand(const Cutout& cutout, const Vec3& where, float size, float alpha, Blend blend) {
    const Vec3 point = view.FromWorld(where);
    if (!IsAhead(point) || !cutout.picture) return;
    // Pixels of the target for one of the picture: 60 for a unit here, size 1 and a cutout made
    // with 50 give 1.2.
    float scale = GetUnit(point) * size / cutout.unit;
    // So small a difference can't be seen, and a copy of the same size is sharper and faster.
    constexpr float Unseen = 0.02f;
    if (std::abs(scale - 1) < Unseen) scale = 1;
    // Moves the corner back by the scaled foot, so that the foot's pixel lands on the place at
    // each size.
    const Vec2 foot = ToPixel(point), corner = foot - cutout.foot * scale;
    const SDL_Rect to{static_cast<int>(std::lround(corner.x)), static_cast<int>(std::lround(corner.y)),
                      static_cast<int>(std::lround(static_cast<float>(cutout.picture->width) * scale)),
                      static_cast<int>(std::lround(static_cast<float>(cutout.picture->height) * scale))};
    const SDL_Rect screen{0, 0, static_cast<int>(frame.target.x), static_cast<int>(frame.target.y)};
    // Comes before the texture is fetched, so that unseen cutouts don't ask for one.
    if (to.w <= 0 || to.h <= 0 || !SDL_HasIntersection(&to, &screen)) return;

    SDL_Texture* texture = target.GetTexture(cutout.picture);
    // A place that was set wins over the cutout's own depth, and brings its clip and alpha along.
    const Place at = place.value_or(Place{Layer::Body, point.z});
    const SDL_BlendMode mode = blend == Blend::Glow ? SDL_BLENDMODE_ADD : SDL_BLENDMODE_BLEND;
    list.AddCopy(at.layer, at.distance, {texture, mode, at.clip, alpha * at.alpha}, to);
}

// Projects all vertices before adding any, so a shape that is partly behind the camera is left out
// as a whole. It is sorted by its farthest vertex.
void Painter::Overlay(std::span<const Vertex> vertices, std::span<const std::uint16_t> corners) {
    pixels.clear();
    float distance = 0;
    for (const Vertex& vertex : vertices) {
        const Vec3 point = view.FromWorld(vertex.place);
        if (!IsAhead(point)) return;
        pixels.push_back(ToPixel(point));
        distance = std::max(distance, point.z);
    }
    if (!IsOnTarget(pixels)) return;
    Begin(distance, nullptr, Blend::Cover, Layer::Above);
    for (std::size_t i = 0; i < vertices.size(); ++i) list.AddVertex(pixels[i], vertices[i].color);
    // Incomplete triples at the end are ignored.
    for (std::size_t i = 0; i + 2 < corners.size(); i += 3)
        list.AddTriangle(corners[i], corners[i + 1], corners[i + 2]);
}

// Fills the outline with plain rectangles. Each row gets a single span, so the outline must not be
// dented sideways: a gap within a row would be filled.
void Painter::Cover(std::span<const Vec3> outline, const Color& color) {
    pixels.clear();
    for (const Vec3& corner : outline) {
        const Vec3 point = view.FromWorld(corner);
        if (!IsAhead(point)) return;
        pixels.push_back(ToPixel(point));
    }
    if (!IsOnTarget(pixels)) return;

    // Rows of two pixels, each from the left edge to the right one.
    constexpr int Height = 2;
    float top = frame.target.y, bottom = 0;
    for (const Vec2& pixel : pixels) {
        top = std::min(top, pixel.y);
        bottom = std::max(bottom, pixel.y);
    }
    // Only rows on the target are visited. An outline from 5 to 10.4 covers rows 2 to 5, the
    // pixels 4 to 11.
    const int first = std::max(static_cast<int>(std::floor(top / Height)), 0);
    const int last = static_cast<int>(std::ceil(std::min(bottom, frame.target.y) / Height));
    std::vector<SDL_Rect> rows;
    for (int row = first; row < last; ++row) {
        // The row's middle decides for both of its pixel lines: row 2 is measured at y = 5.
        const float y = (static_cast<float>(row) + 0.5f) * Height;
        float left = frame.target.x, right = 0;
        for (std::size_t i = 0; i < pixels.size(); ++i) {
            const Vec2 a = pixels[i], b = pixels[(i + 1) % pixels.size()];
            // Skips edges that don't cross the line. Level edges are among them, so the division
            // below never meets a zero; a corner right on the line counts as above it for both of
            // its edges.
            if ((a.y <= y) == (b.y <= y)) continue;
            const float x = a.x + (b.x - a.x) * (y - a.y) / (b.y - a.y);
            left = std::min(left, x);
            right = std::max(right, x);
        }
        const int from = static_cast<int>(std::lround(std::max(left, 0.0f)));
        const int to = static_cast<int>(std::lround(std::min(right, frame.target.x)));
        // A row without crossings still has `left` at the target's width and `right` at 0, and so
        // drops out here.
        if (to > from) rows.push_back({from, row * Height, to - from, Height});
    }
    if (rows.empty()) return;
    const Place at = place.value_or(Place{Layer::Flat, 0});
    const auto [r, g, b, a] = Faded(color, at.alpha).ToBytes();
    // The drawing runs from the list, so it owns its rows and colour and takes nothing from
    // `pixels`, which the next call overwrites.
    list.Add(at.layer, at.distance, [rows = std::move(rows), r = r, g = g, b = b, a = a](SDL_Renderer& renderer) {
        // Lifts a clip that an earlier entry may have left on the renderer.
        SDL_RenderSetClipRect(&renderer, nullptr);
        SDL_SetRenderDrawBlendMode(&renderer, SDL_BLENDMODE_BLEND);
        SDL_SetRenderDrawColor(&renderer, r, g, b, a);
        SDL_RenderFillRects(&renderer, rows.data(), static_cast<int>(rows.size()));
    });
}

}  // namespace Engine

/*
 * Paints strokes of several inks into one square picture, pixel by pixel from their distance to
 * each path.
 */
#include "content/Inks.h"

#include "content/Painting.h"

namespace Content {

Picture DrawInks(const std::vector<Ink>& inks, int side) {
    const float unit = Engine::PenPath::Sheet / static_cast<float>(side);
    return Engine::PaintPicture(side, side, [&](Vec2 pixel) {
        const Vec2 p = pixel * unit;
        // Falls from 1.25 at the top to 0.75 at the bottom.
        const float light = 1.25f - 0.5f * p.y / Engine::PenPath::Sheet;
        const auto lit = [light](float part) { return std::min(part * light, 1.0f); };
        Color seen{0, 0, 0, 0};
        for (const auto& [path, pen, color] : inks) {
            // Dividing by `unit` counts in pixels, so edges are equally smooth at any `side`.
            // Later inks cover earlier ones.
            const float covers = std::clamp((pen / 2 - path.DistanceTo(p)) / unit + 0.5f, 0.0f, 1.0f);
            seen = Over(seen, {lit(color.r), lit(color.g), lit(color.b), color.a * covers});
        }
        return seen;
    });
}

}  // namespace Content

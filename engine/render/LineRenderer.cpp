/*
 * Makes one band for the brush out of the line's points. Width and colour run evenly from start to
 * end by a point's number, whatever the distances between the points are.
 */
#include "engine/render/LineRenderer.h"

#include "engine/core/AtOrNone.h"
#include "engine/scene/Transform.h"

namespace Engine {

ENGINE_COMPONENT(LineRenderer);

void LineRenderer::SetPoint(int index, const Vec3& point) {
    if (Vec3* place = AtOrNone(points, index)) *place = point;
}

void LineRenderer::Draw(Brush& brush) const {
    std::vector<BandPoint> band;
    const Color tint = GetSurface({}).color;
    // At least 1, so that a line of one point divides 0 by 1 and not by 0.
    const float last = std::max(1.0f, static_cast<float>(points.size()) - 1);
    for (const Vec3& point : points) {
        const float part = static_cast<float>(band.size()) / last;
        band.push_back({worldSpace ? point : GetTransform().ToWorld(point), Lerp(startWidth, endWidth, part),
                        tint * Lerp(startColor, endColor, part)});
    }
    brush.Band(band);
}

void LineRenderer::Fields(FieldList& f) {
    Renderer::Fields(f);
    f.Optional("points", points).Optional("worldSpace", worldSpace);
    f.Optional("startWidth", startWidth).Optional("endWidth", endWidth);
    f.Optional("startColor", startColor).Optional("endColor", endColor);
}

}  // namespace Engine

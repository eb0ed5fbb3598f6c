// `LineRenderer`: a line through points, as wide as told: chains, beams, aiming lines.
#pragma once

#include "engine/render/Renderer.h"

namespace Engine {

class LineRenderer : public Renderer {
public:
    const std::vector<Vec3>& GetPoints() const { return points; }
    void SetPoints(std::vector<Vec3> newPoints) { points = std::move(newPoints); }
    void SetPointCount(int count) { points.resize(static_cast<std::size_t>(std::max(count, 0))); }
    /// A point that the line doesn't have is ignored.
    void SetPoint(int index, const Vec3& point);

    /// Whether the points are places in the world, or relative to the line's object.
    bool UsesWorldSpace() const { return worldSpace; }

    void SetWidth(float start, float end) { startWidth = start, endWidth = end; }
    const Color& GetStartColor() const { return startColor; }
    void SetColor(const Color& start, const Color& end) { startColor = start, endColor = end; }

    void Draw(Brush& brush) const override;
    void Fields(FieldList& f) override;

private:
    std::vector<Vec3> points{{0, 0, 0}, {0, 0, 1}};
    float startWidth = 0.1f, endWidth = 0.1f;
    Color startColor, endColor;
    bool worldSpace = true;
};

}  // namespace Engine

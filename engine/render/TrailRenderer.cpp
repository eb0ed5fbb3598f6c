/*
 * Remembers timed places of the moving object and hands them to the brush as a band.
 */
#include "engine/render/TrailRenderer.h"

#include "engine/core/Clock.h"
#include "engine/scene/Transform.h"

namespace Engine {

ENGINE_COMPONENT(TrailRenderer);

void TrailRenderer::OnLateFrame() {
    while (!way.empty() && Clock::Game() - way.front().time > duration) way.pop_front();
    const Vec3 place = GetTransform().GetPosition();
    // Squared: a new step needs a move of more than 0.01, so an object at rest adds none.
    if (way.empty() || DistanceSquared(place, way.back().place) > 1e-4f) way.push_back({place, Clock::Game()});
}

void TrailRenderer::Draw(Brush& brush) const {
    std::vector<BandPoint> band;
    const Color tint = GetSurface(color).color;
    for (const Step& step : way) {
        // From 1 down to 0 with age: 0.2 seconds of 0.5 leave 0.6.
        const float left = 1 - static_cast<float>(Clock::Game() - step.time) / duration;
        band.push_back({step.place, width * left, Faded(tint, left)});
    }
    brush.Band(band);
}

void TrailRenderer::Fields(FieldList& f) {
    Renderer::Fields(f);
    f.Optional("duration", duration).Optional("width", width).Optional("color", color);
}

}  // namespace Engine

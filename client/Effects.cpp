/*
 * Rebuilds the points of the line renderer beside it on each frame, through a chain of places or
 * with random offsets between two, and runs a single tween on one number of a material. Both line
 * components read their places through `PointOf`, so that the points suit the line's own space.
 * Both leave the line as it was while an end is missing.
 */
#include "client/Effects.h"

#include <numbers>

#include "engine/animation/Tween.h"
#include "engine/core/Random.h"
#include "engine/render/LineRenderer.h"

namespace Client {

using Engine::LineRenderer;
using Engine::Transform;
using Engine::Vec3;

ENGINE_COMPONENT(LineRendererController);
ENGINE_COMPONENT(LineRendererElectric);
ENGINE_COMPONENT(ShaderTween);

namespace {

/// Where an object stands, in the coordinates of the line.
Vec3 PointOf(const Transform& place, const LineRenderer& line) {
    return line.UsesWorldSpace() ? place.GetPosition() : place.GetPosition() - line.GetTransform().GetLocalPosition();
}

Vec3 PointInSphere() {
    // A uniform height and a uniform angle give a uniform point on the sphere's surface. The cube
    // root then spreads the points evenly through the volume, where a plain factor would crowd
    // them at the centre.
    const float height = Engine::Random::Real(-1, 1), angle = Engine::Random::Real(0, 2 * std::numbers::pi_v<float>);
    const float width = std::sqrt(1 - height * height);
    return Vec3{width * std::cos(angle), height, width * std::sin(angle)} * std::cbrt(Engine::Random::Real(0, 1));
}

}  // namespace

void LineRendererController::Fields(Engine::FieldList& f) {
    f.Link("start", start).Link("intermediaries", intermediaries).Link("end", end);
}

void LineRendererController::OnFrame(float) {
    auto* line = Get<LineRenderer>();
    if (!line || !start || !end) return;
    std::vector<Vec3> points{PointOf(*start, *line)};
    for (const auto& place : intermediaries) {
        // An empty link is skipped, and the line runs straight on to the next place.
        if (place) points.push_back(PointOf(*place, *line));
    }
    points.push_back(PointOf(*end, *line));
    line->SetPoints(std::move(points));
}

void LineRendererElectric::Fields(Engine::FieldList& f) {
    f.Link("start", start).Link("end", end);
    f("count", count)("strength", strength)("updateEveryXFrame", updateEveryXFrame);
}

void LineRendererElectric::OnFrame(float) {
    auto* line = Get<LineRenderer>();
    if (!line || !start || !end) return;
    // Divides by one part more than there are, so that the last one is twice as long. It is always straight.
    const auto part = [this](int i) { return static_cast<float>(i) / static_cast<float>(count + 2); };
    // One set of offsets serves `updateEveryXFrame` frames. A changed `count` also forces a new
    // set, because the loop below would otherwise index past the end of `random`.
    if (frameCount <= 0 || static_cast<int>(random.size()) != count) {
        random.clear();
        for (int i = 1; i <= count; ++i) random.push_back(PointInSphere() * strength.Evaluate(part(i)));
        frameCount = updateEveryXFrame;
    }
    --frameCount;
    // The ends are read on each frame, so the arc follows them even while the offsets stay the
    // same.
    const Vec3 from = PointOf(*start, *line), to = PointOf(*end, *line);
    std::vector<Vec3> points{from};
    for (int i = 1; i <= count; ++i) {
        points.push_back(Lerp(from, to, part(i)) + random[static_cast<std::size_t>(i - 1)]);
    }
    points.push_back(to);
    line->SetPoints(std::move(points));
}

void ShaderTween::Fields(Engine::FieldList& f) {
    f.Link("tweenedObject", tweenedObject);
    f("propertyName", propertyName)("delayTime", delayTime)("transitionTime", transitionTime);
}

void ShaderTween::OnStarted() {
    auto* renderer = tweenedObject ? tweenedObject->Get<Engine::Renderer>() : nullptr;
    if (!renderer) return;
    const auto show = [material = renderer->GetMaterial(), name = propertyName](float value) {
        material->numbers[name] = value;
    };
    TweenNumber(this, 0, 1.1f, transitionTime, show).SetDelay(delayTime);
}

}  // namespace Client

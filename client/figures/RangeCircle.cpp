/*
 * Draws a circle on the ground in one of five looks. Draw picks a row of colours and shapes by the
 * look, fills the circle where the row has a fill, and then puts exactly one kind of border on it:
 * teeth, a whole ring or turning arcs. The shapes gather in a Sketch, which hands them to the
 * brush when it goes out of scope at the end of Draw.
 */
#include "client/figures/RangeCircle.h"

#include "client/figures/Zone.h"
#include "engine/core/Clock.h"
#include "engine/scene/Transform.h"
#include "engine/ui/Palette.h"

namespace Client {

using namespace Engine;
using Engine::Palette::FromHex;

ENGINE_COMPONENT(RangeCircle);

namespace {

struct CircleDrawing {
    Color fill, rim;
    float width;
    /// The rim is broken into so many arcs, which turn; 0 leaves it whole.
    int arcs = 0;
    bool hasTeeth = false;
};

const CircleDrawing& GetDrawing(RangeLook look) {
    // The look is the index, so the rows must stand in the order of RangeLook; a new look needs
    // its row at the same position.
    static const CircleDrawing drawings[] = {
        {.fill = FromHex(0xEAF4FF, 0), .rim = FromHex(0xEAF4FF, 0.5f), .width = 0.06f},
        {.fill = FromHex(0xFFC24A, 0.05f), .rim = FromHex(0xFFC24A, 0.9f), .width = 0.12f, .arcs = 18},
        {.fill = FromHex(0xFF4B3E, 0.14f), .rim = FromHex(0xFF4B3E, 1), .width = 0.12f, .hasTeeth = true},
        {.fill = FromHex(0xFFE27A, 0.12f), .rim = FromHex(0xFFE27A, 0.95f), .width = 0.14f, .arcs = 6},
        {.fill = FromHex(0xD5E0EE, 0.06f), .rim = FromHex(0xD5E0EE, 0.5f), .width = 0.06f},
    };
    return drawings[std::size_t(look)];
}

}  // namespace

void RangeCircle::Fields(FieldList& f) {
    Renderer::Fields(f);
    f.Optional("radius", radius).Optional("look", look);
}

void RangeCircle::Draw(Brush& brush) const {
    const Vec3 place = GetTransform().GetPosition();
    const Vec2 center = ToGround(place);
    const CircleDrawing& drawing = GetDrawing(look);
    const Zone zone{.length = radius};
    // At 6 degrees a second the arcs turn 2160 degrees in 360 seconds, which is six whole turns,
    // so they don't jump when the time starts again from 0.
    const auto seconds = static_cast<float>(std::fmod(Clock::Game(), 360));
    Sketch sketch(brush, place);
    if (drawing.fill.a > 0) {
        // Danger beats like a heart.
        const float beat = drawing.hasTeeth ? 0.7f + 0.3f * std::sin(seconds * 7) : 1;
        FillZone(sketch, zone, center, 0, Faded(drawing.fill, beat));
    }
    if (drawing.hasTeeth) return DrawBorder(sketch, zone, center, 0, Side::Enemy);
    if (drawing.arcs == 0) return sketch.Arc(center, radius - drawing.width, radius, drawing.rim);
    // With 18 arcs a step is 20 degrees, of which 12.4 are drawn and 7.6 stay open.
    const float step = 360.0f / static_cast<float>(drawing.arcs);
    for (int i = 0; i < drawing.arcs; ++i) {
        sketch.Arc(center, radius - drawing.width, radius, drawing.rim, seconds * 6 + step * static_cast<float>(i),
                   step * 0.62f);
    }
}

}  // namespace Client

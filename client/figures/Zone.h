// `Zone`: a piece of ground that an ability reaches, in its true size: a circle, a line or a cone.
//
//     const Zone zone{.kind = ZoneKind::Line, .length = 8, .width = 1};
//     FillZone(sketch, zone, place, yaw, color);
//     DrawBorder(sketch, zone, place, yaw, side);       // ours round and blue, theirs pointed and red
#pragma once

#include "client/figures/Side.h"
#include "client/figures/Sketch.h"

namespace Client {

ENGINE_ENUM(ZoneKind, std::uint8_t, Circle, Line, Cone);

struct Zone {
    ZoneKind kind = ZoneKind::Circle;
    /// The circle's radius, or how far the others go ahead.
    float length = 1.5f;
    float width = 1;   // of a line
    float angle = 60;  // of a cone

    /// The zone while it grows from its beginning: 1 is the whole.
    Zone GetPart(float part) const;
};

/// The zone's corners, with the clock.
std::vector<Engine::Vec2> GetOutline(const Zone& zone, Engine::Vec2 place, float yaw);
void FillZone(Sketch& sketch, const Zone& zone, Engine::Vec2 place, float yaw, const Engine::Color& color);
/// A line along the edge, between two distances inwards.
void DrawEdge(Sketch& sketch, const std::vector<Engine::Vec2>& outline, float from, float to,
              const Engine::Color& color);
void DrawBorder(Sketch& sketch, const Zone& zone, Engine::Vec2 place, float yaw, Side side);

}  // namespace Client

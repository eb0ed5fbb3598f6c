// How ground looks that somebody aims at, before anything happens there.
//
//     DrawAim(sketch, zone, place, yaw, seconds, AimColors());   // what would be hit
//     DrawReach(sketch, place, radius, color);                   // how far one can aim
#pragma once

#include "client/figures/Zone.h"

namespace Client {

struct AimColors {
    Engine::Color edge{}, fill{1, 1, 1, 0.16f};
};
/// In lines and cones arrowheads run outwards; `seconds` says how far they are.
void DrawAim(Sketch& sketch, const Zone& zone, Engine::Vec2 place, float yaw, float seconds, const AimColors& colors);
void DrawReach(Sketch& sketch, Engine::Vec2 place, float radius, const Engine::Color& color);

}  // namespace Client

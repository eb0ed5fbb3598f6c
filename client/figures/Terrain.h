// What the ground of a map looks like: grass, lanes, a river with sandy banks, paved bases, trodden camps; and what
// grows on it. All of it follows from the plan, the same each time.
//
//     const std::vector<Plant> plants = FindPlants(plan);
//     const GroundColors colors(plan, plants);                     // for workers, too
//     const Color color = colors.At({12, -7});
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/assets/Picture.h"
#include "engine/scene/FieldList.h"

namespace Client {

/// A map, as it is seen from above: places on the ground.
struct MapPlan {
    struct Lane {
        std::vector<Engine::Vec2> points;
        void Fields(Engine::FieldList& f) { f("points", points); }
    };
    std::vector<Lane> lanes;
    std::vector<Engine::Vec2> river;  // from end to end
    std::vector<Engine::Vec2> camps, bases;
    /// Tall grass, where one can hide.
    std::vector<Engine::Vec2> bushes;

    void Fields(Engine::FieldList& f) {
        f("lanes", lanes)("river", river)("camps", camps)("bases", bases)("bushes", bushes);
    }
};

struct Plant {
    std::string body;
    Engine::Vec2 place;
    float size, yaw;
};
std::vector<Plant> FindPlants(const MapPlan& plan);

/// How much of the ground is painted, from edge to edge, in units: all that is walked on, and a strip of forest.
inline constexpr float GroundSize = 136;

/// What a colour there becomes by night, when lanterns swim on the river.
Engine::Color GetNightColor(const Engine::Color& color, Engine::Vec2 place);

class GroundColors {
public:
    /// `plants` throw shadows.
    GroundColors(const MapPlan& plan, const std::vector<Plant>& plants);
    ~GroundColors();

    Engine::Color At(Engine::Vec2 place) const;
    /// A small picture of a square about the map's middle, so many units from edge to edge.
    Engine::Picture PaintMap(float size, int pixels) const;

private:
    struct Ways;
    std::unique_ptr<const Ways> ways;
};

}  // namespace Client

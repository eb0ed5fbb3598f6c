// `FloorPlate`: the floor below a tower or an ancient. It breathes in the colour of its side for as long as that
// stands: one sees from the ground who holds what.
#pragma once

#include "engine/render/Renderer.h"
#include "game/Faction.h"

namespace Game {

class FloorPlate : public Engine::Renderer {
public:
    void Draw(Engine::Brush& brush) const override;
    void Fields(Engine::FieldList& f) override;

private:
    Faction faction = Faction::Neutral;
    float radius = 2.2f;
    bool isBroken = false;
};

}  // namespace Game

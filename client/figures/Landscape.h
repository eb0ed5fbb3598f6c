// `Landscape`: the painted ground of a map, with the trees and the grass on it. Workers paint it while the battle
// loads.
#pragma once

#include "client/figures/Terrain.h"
#include "engine/render/Drawable.h"
#include "engine/scene/Component.h"

namespace Client {

class Landscape : public Engine::Component, public virtual Engine::IDrawable {
public:
    void OnCreated() override;
    void Draw(Engine::Brush& brush) const override;
    void Fields(Engine::FieldList& f) override { plan.Fields(f); }

private:
    struct Painting;
    void Begin() const;

    MapPlan plan;
    std::vector<Plant> plants;
    std::vector<int> bodies;  // of each of them, by its number
    mutable std::shared_ptr<Painting> painting;
};

}  // namespace Client

// `Forest`: the trees, the grass and the flowers of a map.
#include "client/figures/BodyShelf.h"
#include "client/figures/Figure.h"
#include "client/figures/Terrain.h"
#include "engine/render/Drawable.h"
#include "engine/scene/Component.h"

namespace Client {

using namespace Engine;

// Finds the plants of its plan once, when it is created, and then draws each as a picture from the
// shelf.
class Forest : public Component, public virtual IDrawable {
public:
    // Needs the plan that Fields has read. Both lists keep the same order, as Draw takes plant and
    // body by one index.
    void OnCreated() override {
        plants = FindPlants(plan);
        for (const Plant& plant : plants) bodies.push_back(BodyShelf::GetId({.body = plant.body}));
    }
    void Draw(Brush& brush) const override;
    void Fields(FieldList& f) override { plan.Fields(f); }

private:
    MapPlan plan;
    std::vector<Plant> plants;
    std::vector<int> bodies;  // of each of them, by its number
};

ENGINE_COMPONENT(Forest);

namespace {

// Other plants stay solid, even with a hero behind them.
bool CanHide(const Plant& plant) { return plant.body == "tree" || plant.body == "palm" || plant.body == "shrub"; }

}  // namespace

void Forest::Draw(Brush& brush) const {
    const std::vector<Vec2> heroes = Figure::FindHeroes();
    const Finish finish = GetBattleFinish();
    for (std::size_t i = 0; i < plants.size(); ++i) {
        const Plant& plant = plants[i];
        const Vec3 place = FromGround(plant.place);
        const Sight sight = brush.LookAt(place);
        if (sight.unit <= 0) continue;
        // Plants are drawn in few sizes, so that many share a picture.
        constexpr float Step = 90;
        // 37.3 becomes 38: sizes are even, and at least 2 for plants far away.
        const auto unit = std::max(static_cast<int>(std::lround(sight.unit * plant.size / 2)) * 2, 2);
        // Cuts the yaw down to quarter turns: 200 gives 2, which is half of all directions.
        const int direction = static_cast<int>(plant.yaw / Step) * BodyShelf::Directions / 4;
        const Cutout* cutout =
            BodyShelf::Find({.body = bodies[i], .direction = direction, .unit = unit, .finish = finish});
        const float alpha = CanHide(plant) ? Figure::GetAlpha(plant.place, plant.size, sight, heroes) : 1;
        // Scaled by the rounded unit instead of the plant's size, so the picture isn't stretched
        // on the screen.
        if (cutout) brush.Stand(*cutout, place, static_cast<float>(unit) / sight.unit, alpha);
    }
}

}  // namespace Client

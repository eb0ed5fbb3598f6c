/*
 * Times frames in which many colliders move, with and without queries between the moves. `Battle`
 * owns the app and the list of units, and `Walk` derives a unit's place from the game clock. The
 * units therefore get ahead only because a frame is run after each round of steps.
 */
#include "engine/core/App.h"
#include "engine/core/Clock.h"
#include "engine/physics/Physics.h"
#include "engine/scene/Transform.h"
#include "tests/bench/Goal.h"

namespace Engine {

namespace {

/// A battle's units on a map of 100 by 100, each with a body and an area of sight, all of them walking.
class Battle {
public:
    explicit Battle(int count) {
        for (int i = 0; i < count; ++i) {
            SceneObject& unit = SceneObject::Create("unit");
            unit.Add<SphereCollider>();
            auto& sight = SceneObject::Create("sight", &unit).Add<SphereCollider>();
            sight.SetTrigger(true);
            sight.SetRadius(8);
            // Ten children without colliders, so that moving a unit moves a whole subtree.
            for (int part = 0; part < 10; ++part) SceneObject::Create("part", &unit);
            units.push_back(&unit);
        }
    }
    void Walk(std::size_t i) {
        // The remainder lies between -100 and 100 and its absolute value runs to and fro between 0
        // and 100: a way of 130 gives -70, so x is 70.
        const float way = static_cast<float>(Clock::Game()) * 3 + static_cast<float>(i) * 40;
        units[i]->GetTransform().SetPosition({std::abs(std::remainder(way, 200.0f)), 0, static_cast<float>(i % 100)});
    }
    std::size_t GetCount() const { return units.size(); }

    App app;

private:
    std::vector<SceneObject*> units;
};

void UnitsWalkThroughTriggers(benchmark::State& state) {
    Battle battle(static_cast<int>(state.range(0)));
    for (auto _ : state) {
        for (std::size_t i = 0; i < battle.GetCount(); ++i) battle.Walk(i);
        battle.app.RunFrames(1);
    }
}
GOAL(UnitsWalkThroughTriggers, 1ms)->Arg(250);

void EachUnitLooksAroundAfterItsStep(benchmark::State& state) {
    Battle battle(static_cast<int>(state.range(0)));
    std::array<Collider*, 64> hits{};
    for (auto _ : state) {
        for (std::size_t i = 0; i < battle.GetCount(); ++i) {
            battle.Walk(i);
            // Asked after each single step, so a query follows a fresh move 250 times a frame.
            benchmark::DoNotOptimize(Physics::OverlapSphere({50, 0, 50}, 5, hits));
        }
        battle.app.RunFrames(1);
    }
}
GOAL(EachUnitLooksAroundAfterItsStep, 1ms)->Arg(250);

}  // namespace
}  // namespace Engine

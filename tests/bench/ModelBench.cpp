/*
 * Times two reads of the battle's model: a derived total right after one of its inputs changed,
 * and the choice of a target in a crowd. The total needs no app, while the crowd is built once,
 * after the app and the battle, and then asked the same question again and again.
 */
#include "game/mvc/CachedValue.h"
#include "game/targeting/Target.h"
#include "tests/bench/Goal.h"
#include "tests/game/TestTarget.h"

namespace Game {

namespace {

/// A total like those of units: a base and three kinds of bonus, each with an event for views.
void ATotalFollowsItsInputs(benchmark::State& state) {
    ObservableValue<float> base = 100, flat, percentage, multiplier;
    // The formula captures its inputs by reference, so they are declared first and outlive it.
    // With a percentage of 50 and no other bonus it gives 100 * 1.5 = 150.
    CachedValue<float> total{[&] { return (base * (1 + percentage * 0.01f) + flat) * (1 + multiplier * 0.01f); },
                             {&base, &flat, &percentage, &multiplier}};
    float bonus = 0;
    for (auto _ : state) {
        percentage = bonus++;
        benchmark::DoNotOptimize(total.GetValue());
    }
}
GOAL(ATotalFollowsItsInputs, 100ns);

void ATargetIsChosenAmongUnits(benchmark::State& state) {
    Engine::App app;
    TestBattle::Make();
    for (int i = 1; i <= state.range(0); ++i) {
        // Sixteen to a row, 6 apart: unit 250 stands at (60, 90).
        const Engine::Vec2 place{float(i % 16) * 6, float(i / 16) * 6};
        TestTarget& unit = TestTarget::Make(i, ObjectType::Minion, i % 2 ? Faction::TeamA : Faction::TeamB, place);
        unit.GetObject().SetLayer(Engine::LayerOf("Object"));
        unit.GetObject().GetTransform().SetPosition(FromGround(place));
        unit.GetObject().Add<Engine::SphereCollider>();
    }
    const auto filter = ObjectFilterFlag::Enemy | ObjectFilterFlag::Alive | ObjectFilterFlag::Visible;
    for (auto _ : state) {
        benchmark::DoNotOptimize(Target::GetWithPriority({48, 48}, 1000, Faction::TeamA, filter, false,
                                                         AttackButtonType::Ksatriya, 1, true));
    }
}
GOAL(ATargetIsChosenAmongUnits, 5us)->Arg(250);

}  // namespace
}  // namespace Game

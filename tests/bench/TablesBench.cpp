/*
 * Times single reads from the game's tables, one benchmark for each kind of read. All of them go
 * through `Measure`, which prepares the content and starts an app before the loop, so that loading
 * is not part of the loop.
 */
#include "content/Packer.h"
#include "engine/core/App.h"
#include "game/BuffType.h"
#include "game/tables/BuffData.h"
#include "game/tables/GameModeData.h"
#include "game/tables/KsatriyaData.h"
#include "tests/bench/Goal.h"

namespace Game {

namespace {

template <class Read>
void Measure(benchmark::State& state, Read read) {
    Content::Prepare();
    const Engine::App app;
    int level = 0;
    // The level runs 1, 2, up to 15, then 0, so the argument is no constant. Readers that need no
    // level ignore it.
    for (auto _ : state) benchmark::DoNotOptimize(read(++level % 16));
}

void ReadsAHeroesStatistic(benchmark::State& state) {
    Measure(state, [](int level) { return KsatriyaData::GetInt(KsatriyaId::KSA007, Status::MaxHp, level); });
}
GOAL(ReadsAHeroesStatistic, 50ns);

void ReadsABuffsValue(benchmark::State& state) {
    Measure(state, [](int level) { return BuffData::GetFloat(BuffId::SKI00102_Slow, BuffParameter::Value, level); });
}
GOAL(ReadsABuffsValue, 50ns);

void ReadsABuffsType(benchmark::State& state) {
    Measure(state, [](int) { return BuffData::GetEnum<BuffType>(BuffId::SKI00102_Slow, BuffParameter::Type); });
}
GOAL(ReadsABuffsType, 50ns);

void ReadsAGameModesLimit(benchmark::State& state) {
    Measure(state, [](int) { return GameModeData::GetMaxAttackSpeedPercentage(GameModeId::MOD001); });
}
GOAL(ReadsAGameModesLimit, 100ns);

}  // namespace
}  // namespace Game

#include <benchmark/benchmark.h>

#include <filesystem>

#include "content/Packer.h"
#include "engine/core/App.h"
#include "engine/device/Device.h"
#include "game/BuffType.h"
#include "game/tables/BuffData.h"
#include "game/tables/GameModeData.h"
#include "game/tables/KsatriyaData.h"

namespace Game {

namespace {

class Rules {
public:
    Rules() {
        Content::Prepare(folder);
        Engine::Device::Get().GetFolders().shipped = folder;
    }
    ~Rules() { std::filesystem::remove_all(folder); }

private:
    const std::string folder = std::filesystem::temp_directory_path() / "tables-bench";
    Engine::App app;
};

template <class Read>
void Measure(benchmark::State& state, Read read) {
    const Rules rules;
    int level = 0;
    for (auto _ : state) benchmark::DoNotOptimize(read(++level % 16));
}

void ReadsAHeroesStatistic(benchmark::State& state) {
    Measure(state, [](int level) { return KsatriyaData::GetInt(KsatriyaId::KSA007, Status::MaxHp, level); });
}
BENCHMARK(ReadsAHeroesStatistic);

void ReadsABuffsValue(benchmark::State& state) {
    Measure(state, [](int level) { return BuffData::GetFloat(BuffId::SKI00102_Slow, BuffParameter::Value, level); });
}
BENCHMARK(ReadsABuffsValue);

void ReadsABuffsType(benchmark::State& state) {
    Measure(state, [](int) { return BuffData::GetEnum<BuffType>(BuffId::SKI00102_Slow, BuffParameter::Type); });
}
BENCHMARK(ReadsABuffsType);

void ReadsAGameModesLimit(benchmark::State& state) {
    Measure(state, [](int) { return GameModeData::GetMaxAttackSpeedPercentage(GameModeId::MOD001); });
}
BENCHMARK(ReadsAGameModesLimit);

}  // namespace
}  // namespace Game

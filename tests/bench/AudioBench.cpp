#include "engine/audio/Mixer.h"
#include "engine/audio/Score.h"
#include "tests/bench/Goal.h"

namespace Engine {

using namespace std::chrono_literals;

namespace {

/// A second of 20 sounds at once, as a fight has them.
void MixingASecondOfAFight(benchmark::State& state) {
    Mixer mixer;
    const auto sound = std::make_shared<const Samples>(Voice::Rate, 1000);
    for (std::uint32_t id = 1; id <= 20; ++id) mixer.Play({id, sound, {}, true});
    std::vector<float> stream(1024);
    for (auto _ : state) {
        for (int i = 0; i < Voice::Rate / 512; ++i) mixer.Mix(stream);
    }
}
GOAL(MixingASecondOfAFight, 3ms);

/// A sound of middle length.
void MakingASound(benchmark::State& state) {
    const ScoreBook book("all others:\n else -18 bar fhk#/70, bell ....p/70");
    const Score score = book.Find("Play_Reward");
    for (auto _ : state) benchmark::DoNotOptimize(score.Render());
}
GOAL(MakingASound, 8ms);

}  // namespace
}  // namespace Engine

// `LoadingProgress`: adds up how much the client has loaded for a battle.
#pragma once

#include <array>
#include <numeric>

namespace Menu::Match {

struct LoadingProgress {
    /// The progress for one of the ten places. All values go from 0 to 1.
    struct Place {
        float hero = 1, skills = 1, mantra = 1;
    };

    /// The things that every battle needs; the last one is the mounts.
    std::array<float, 9> shared{};
    /// The progress of each place. Players without a hero have nothing to load.
    std::array<Place, 10> places;
    float scene = 0;
    bool isInitialized = false;

    float Get() const {
        constexpr float Assets = 0.5f, Scene = 0.4f, Battle = 0.1f;
        float sum = std::accumulate(shared.begin(), shared.end(), 0.0f);
        for (const Place& place : places) sum += place.hero + place.skills + place.mantra;
        const auto count = static_cast<float>(shared.size() + 3 * places.size());
        return sum / count * Assets + scene * Scene + (isInitialized ? Battle : 0);
    }
    int GetPercent() const {
        constexpr float Rounding = 0.001f;  // the parts of a whole may add up to a little less than it
        return static_cast<int>(Get() * 100 + Rounding);
    }
};

}  // namespace Menu::Match

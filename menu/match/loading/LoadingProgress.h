// `LoadingProgress`: how far the player's own client is on its way into a battle.
#pragma once

#include <array>
#include <numeric>

namespace Menu::Match {

struct LoadingProgress {
    /// Each from 0 to 1, as everything here.
    struct Place {
        float hero = 1, skills = 1, mantra = 1;
    };

    /// What all battles need, and at last the mounts.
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

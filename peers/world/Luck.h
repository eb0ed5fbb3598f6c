// `Luck`: what chance gives. The same back end has the same luck each time, unless it begins with another seed.
//
//     const Prize& prize = backEnd.Know<Luck>().Draw(prizes, &Prize::chance);
#pragma once

#include <algorithm>
#include <functional>
#include <numeric>
#include <random>
#include <vector>

namespace Peers {

class Luck {
public:
    void Begin(std::uint32_t seed) { random.seed(seed); }
    /// From `lowest` to `highest`.
    int Throw(int lowest, int highest) { return std::uniform_int_distribution(lowest, highest)(random); }
    template <class T>
    const T& Pick(const std::vector<T>& all) {
        return all.at(std::size_t(Throw(0, int(all.size()) - 1)));
    }
    template <class T>
    void Shuffle(std::vector<T>& all) {
        std::ranges::shuffle(all, random);
    }
    /// The greater its weight, the more often. There has to be one with a weight above 0.
    template <class T, class Weight>
    T& Draw(std::vector<T>& all, Weight weight) {
        std::vector<double> weights;
        for (T& each : all) weights.push_back(double(std::invoke(weight, each)));
        return all.at(std::discrete_distribution<std::size_t>(weights.begin(), weights.end())(random));
    }

private:
    std::mt19937 random{20};
};

}  // namespace Peers

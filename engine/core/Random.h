// Chance. Main thread only.
//
//     const int seed = Random::Whole(1, 10);             // 1 and 10 included
//     const float side = Random::Real(-0.25f, 0.25f);
//     image.SetSprite(Random::Pick(sprites));
//
// A test decides what happens: a source gives numbers from 0 up to 1, where 0 is the lowest result and 0.99 the
// highest.
//
//     const Random::Source source([] { return 0.99; });
#pragma once

#include <algorithm>
#include <cstdint>
#include <functional>
#include <iterator>
#include <random>
#include <utility>

namespace Engine::Random {

namespace Detail {
inline std::function<double()> next = [engine = std::mt19937_64(std::random_device()())]() mutable {
    return double(engine() >> 11) * 0x1p-53;
};
}  // namespace Detail

/// Takes the place of the ordinary source while it lives.
class Source {
public:
    explicit Source(std::function<double()> next) : previous(std::exchange(Detail::next, std::move(next))) {}
    Source(const Source&) = delete;
    Source& operator=(const Source&) = delete;
    ~Source() { Detail::next = std::move(previous); }

private:
    std::function<double()> previous;
};

/// Both ends included.
inline int Whole(int lowest, int highest) {
    const double count = double(highest) - lowest + 1;
    return int(std::min(lowest + std::int64_t(Detail::next() * count), std::int64_t(highest)));
}

inline float Real(float lowest, float highest) { return lowest + (highest - lowest) * float(Detail::next()); }

/// One of a list's elements; the list isn't empty.
template <class List>
auto& Pick(List& list) {
    return list[std::size_t(Whole(0, int(std::size(list)) - 1))];
}

}  // namespace Engine::Random

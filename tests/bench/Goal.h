// Benchmarks with their goals: `GOAL(AFrameOfABattle, 2ms)` runs a benchmark and holds its time for one pass against
// it. On a slower machine it has more time, by as much as a plain piece of work takes longer there (see Main.cpp).
//
// Where a library does the bulk of the work, the figure is the ratio to the library alone, and the goal is a plain
// number: see `Compare`. So is one for the counter "MB".
#pragma once

#include <benchmark/benchmark.h>

#include <algorithm>
#include <chrono>
#include <limits>

using namespace std::chrono_literals;  // goals are written as 2ms

namespace Bench {

struct Goal {
    template <class Rep, class Period>
    Goal(std::chrono::duration<Rep, Period> time)  // NOLINT: 2ms is a goal
        : value(std::chrono::duration<double, std::nano>(time).count()) {}
    Goal(double number) : value(number) {}  // NOLINT: 1.1 is one
    double value;
};

benchmark::internal::Benchmark* Register(const char* name, void (*function)(benchmark::State&), Goal goal);

/// Runs both in turn, after `prepare`. The figure is the ratio of their quickest passes: so it is the same on a busy
/// machine.
template <class Own, class Library, class Prepare>
void Compare(benchmark::State& state, Own&& own, Library&& library, Prepare&& prepare) {
    using Clock = std::chrono::steady_clock;
    const auto measure = [](auto& work, double& quickest) {
        const auto start = Clock::now();
        work();
        quickest = std::min(quickest, std::chrono::duration<double>(Clock::now() - start).count());
    };
    double ownTime = std::numeric_limits<double>::infinity(), libraryTime = ownTime;
    for (auto _ : state) {
        prepare();
        measure(own, ownTime);
        measure(library, libraryTime);
    }
    state.counters["ratio"] = ownTime / libraryTime;
}
template <class Own, class Library>
void Compare(benchmark::State& state, Own&& own, Library&& library) {
    Compare(state, own, library, [] {});
}

#define GOAL(function, goal) \
    static ::benchmark::internal::Benchmark* const goal_##function = ::Bench::Register(#function, function, goal)

}  // namespace Bench

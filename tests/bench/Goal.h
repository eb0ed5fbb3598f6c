// Benchmarks with their goals: `GOAL(AFrameOfABattle, 2ms)` runs a benchmark and holds its time for one pass against
// it.
//
// Where a library does the bulk of the work, the figure is the ratio to the library alone, measured in the same run:
// the benchmark sets the counter "ratio", and the goal is a plain number.
#pragma once

#include <benchmark/benchmark.h>

#include <chrono>

using namespace std::chrono_literals;  // goals are written as 2ms

namespace Bench {

struct Goal {
    template <class Rep, class Period>
    Goal(std::chrono::duration<Rep, Period> time)  // NOLINT: 2ms is a goal
        : value(std::chrono::duration<double, std::nano>(time).count()) {}
    Goal(double ratio) : value(ratio), isRatio(true) {}  // NOLINT: 1.1 is one
    double value;
    bool isRatio = false;
};

benchmark::internal::Benchmark* Register(const char* name, void (*function)(benchmark::State&), Goal goal);

#define GOAL(function, goal) \
    static ::benchmark::internal::Benchmark* const goal_##function = ::Bench::Register(#function, function, goal)

}  // namespace Bench

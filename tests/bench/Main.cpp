// Runs all benchmarks and prints a line for each: name, figure, goal, and whether it is reached.
#include <fmt/format.h>

#include <map>

#include "content/Packer.h"
#include "engine/core/Log.h"
#include "tests/bench/Goal.h"

namespace Bench {

namespace {

// GOAL fills this while static objects are initialised, in no fixed order between files. A static
// inside the function is made at first use, so it exists whichever file comes first.
std::map<std::string, Goal>& Goals() {
    static std::map<std::string, Goal> goals;
    return goals;
}

std::string TimeText(double nanoseconds) {
    if (nanoseconds >= 1e6) return fmt::format("{:.2f} ms", nanoseconds / 1e6);
    if (nanoseconds >= 1e3) return fmt::format("{:.2f} us", nanoseconds / 1e3);
    return fmt::format("{:.1f} ns", nanoseconds);
}

/// How many times longer a plain piece of work takes on this machine, and now, than where the goals were set. 1 at
/// least.
double GetSlowness() {
    // What the work below took where the goals were set. If it takes 0.03 here, the slowness is 2
    // and a goal of 2 ms becomes 4 ms; a quicker machine doesn't tighten the goals.
    constexpr double There = 0.015;  // seconds
    constexpr int Rounds = 8;
    std::mt19937 random(1);
    std::vector<std::uint32_t> numbers(1 << 15);
    const auto start = std::chrono::steady_clock::now();
    for (int i = 0; i < Rounds; ++i) {
        // Fresh numbers for each round, as sorting sorted ones would be a different piece of work.
        // The fixed seed makes them the same in each call.
        std::ranges::generate(numbers, std::ref(random));
        std::ranges::sort(numbers);
        benchmark::DoNotOptimize(numbers.data());
    }
    const std::chrono::duration<double> passed = std::chrono::steady_clock::now() - start;
    return std::max(1.0, passed.count() / There);
}

class Reporter final : public benchmark::BenchmarkReporter {
public:
    // False would keep the benchmarks from running.
    bool ReportContext(const Context&) override { return true; }

    void ReportRuns(const std::vector<Run>& runs) override {
        for (const Run& run : runs) {
            // The bare function name, without additions such as the number of iterations, is what
            // Register used as the key.
            const std::string name = run.run_name.function_name;
            const auto goal = Goals().find(name);
            const bool isSize = run.counters.contains("MB");
            const auto counter = run.counters.find(isSize ? "MB" : "ratio");
            const bool isTime = counter == run.counters.end();
            // The accumulated time is in seconds and covers all iterations; this is nanoseconds
            // for one.
            const double time = run.real_accumulated_time / static_cast<double>(run.iterations) * 1e9;
            const double figure = isTime ? time : static_cast<double>(counter->second);
            const auto text = [&](double value) {
                return isTime ? TimeText(value) : fmt::format("{:.2f} {}", value, isSize ? "MB" : "x");
            };
            fmt::print("{:<58}{:>12}", run.benchmark_name(), run.error_occurred ? run.error_message : text(figure));
            if (goal != Goals().end()) {
                // Only times are stretched, by a slowness measured anew for each line; sizes and
                // ratios are held against the goal as it is.
                const double wanted = goal->second.value * (isTime ? GetSlowness() : 1);
                const bool reached = !run.error_occurred && figure <= wanted;
                fmt::print("{:>12}  {}", text(wanted), reached ? "ok" : "short");
            }
            fmt::print("\n");
        }
    }
};

}  // namespace

benchmark::internal::Benchmark* Register(const char* name, void (*function)(benchmark::State&), Goal goal) {
    // emplace keeps the first goal if a name comes twice, so names must differ across all files.
    Goals().emplace(name, goal);
    return benchmark::RegisterBenchmark(name, function);
}

}  // namespace Bench

double PlayEvening();  // see EveningBench.cpp

int main(int argc, char** argv) {
    benchmark::Initialize(&argc, argv);
    Content::Prepare();
    const Engine::Log::Sink quiet{[](Engine::Log::Level, std::string_view) {}};
    // The mode in which MenusAndAMatchAreLeft starts this program again. It reads one number from
    // the output, so nothing may be printed before it.
    if (argc > 1 && argv[1] == std::string_view("--evening")) {
        fmt::print("{}\n", PlayEvening());
        return 0;
    }
    Bench::Reporter reporter;
    // Fails only if no benchmark ran, for instance when a filter matches none. A goal that is
    // missed shows as "short" but doesn't change the exit code.
    return benchmark::RunSpecifiedBenchmarks(&reporter) > 0 ? 0 : 1;
}

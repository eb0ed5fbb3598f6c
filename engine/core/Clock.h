// The one clock. Everything reads time here and nowhere else, so that tests can play hours in a moment.
//
// All values are those of the current frame. `Game` time stops with `scale` 0 and is what animations and waits in
// seconds follow; `Real` goes on through a pause and is what time limits follow. UTC is in ticks of 100 nanoseconds
// since the year 1 (see DateTime.h).
#pragma once

#include <atomic>
#include <cstdint>
#include <optional>

namespace Engine {

class Clock {
public:
    static constexpr double StepLength = 0.02;
    static constexpr std::int64_t TicksPerSecond = 10'000'000;

    /// Length of this frame in game time, at most a third of a second, so that a stutter doesn't throw things about.
    static float Delta() { return delta; }
    static float UnscaledDelta() { return unscaledDelta; }
    /// Game time since start.
    static double Game() { return game; }
    /// Seconds since the start, by the wall clock. Never 0, which is what an emptied cache cell holds.
    static double Real() { return real; }
    /// The time at this very moment, from any thread: for measuring what happens between frames. On a stepped clock no
    /// time passes there.
    static double Now();
    static std::int64_t Frame() { return frame; }
    /// By the clock of this machine. Players set theirs as they like.
    static std::int64_t UtcTicks() { return utcTicks; }
    /// By the servers' clock, as soon as one has told it.
    static std::int64_t TrueUtcTicks() { return utcTicks + serversAhead.value_or(0); }
    /// Called with the time at which a server has answered.
    static void HearServer(std::int64_t utc);
    /// Local time's distance from UTC, in ticks.
    static std::int64_t LocalOffset() { return localOffset; }

    static float GetScale() { return scale; }
    static void SetScale(float factor) { scale = factor; }

    /// Called by the frame loop, and by tests that set a date.
    static void Reset(std::int64_t utc, std::int64_t offset, bool realTime = false);
    static void Advance(double seconds);
    static void SetUtcTicks(std::int64_t utc) { utcTicks = utc; }
    static void SetLocalOffset(std::int64_t offset) { localOffset = offset; }

private:
    inline static float delta = 0, unscaledDelta = 0, scale = 1;
    inline static double game = 0, real = 1;
    inline static std::int64_t frame = 0, utcTicks = 0, localOffset = 0;
    inline static std::optional<std::int64_t> serversAhead;
    inline static bool followsMachine = false;
    inline static std::atomic<double> aheadOfMachine = 0;
};

}  // namespace Engine

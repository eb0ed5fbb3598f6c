// `Outage`: a time in which nothing works that servers are asked for.
//
// Who asks the back end tells it how each request has ended. What is asked again and again pauses longer then, see
// foundation/RetryPause.h.
#pragma once

namespace Engine {

class Outage {
public:
    static void Note(bool hasWorked);
    /// At the program's end.
    static void Reset() { start = end = 0; }

    // By `Clock::Real`.
    /// When the first request failed after the last one that worked; 0 while things work.
    static double GetStart() { return start; }
    /// When something worked again after the last one.
    static double GetEnd() { return end; }

private:
    inline static double start = 0, end = 0;
};

}  // namespace Engine

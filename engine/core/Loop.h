// The main thread's order of things: one handler after the other, each followed by the coroutines that it woke.
#pragma once

#include <exception>
#include <string_view>
#include <utility>

#include "engine/core/UniqueFunction.h"

namespace Engine {

class Waiter;

namespace Loop {

/// Runs a piece of the program's work. Its error is logged with `what` and ends only this call; afterwards the
/// coroutines that it woke go on, in order. Inside another call it just runs, and those wait for the outer one's end.
template <class F>
void Call(std::string_view what, F&& function);

/// Hands a call to the main thread, from any thread: it runs at the beginning of the next frame.
void Post(UniqueFunction<void()> call);

/// Runs the posted calls now. The frame loop calls this.
void Deliver();

/// Logs the error that is being caught.
void LogError(std::string_view what);

namespace Detail {
inline int depth = 0;
inline bool ending = false;  // the program ends: coroutines that are woken end where they wait
void ResumeWaiting();
bool AnyReady();
void Enqueue(Waiter& waiter);
}  // namespace Detail

template <class F>
void Call(std::string_view what, F&& function) {
    ++Detail::depth;
    try {
        std::forward<F>(function)();
    } catch (...) {
        LogError(what);
    }
    if (--Detail::depth == 0 && Detail::AnyReady()) Detail::ResumeWaiting();
}

}  // namespace Loop
}  // namespace Engine

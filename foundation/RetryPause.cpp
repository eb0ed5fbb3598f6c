#include "foundation/RetryPause.h"

#include <algorithm>

#include "engine/core/Clock.h"
#include "engine/core/Wait.h"
#include "engine/net/Outage.h"
#include "engine/ui/Input.h"

namespace Foundation {

namespace {

constexpr double Longest = 30;  // seconds

/// Whether a pause may end that began at that time: it lasts a fifth of the outage before it.
bool IsOver(double begun) {
    const double outage = Engine::Outage::GetStart();
    if (outage == 0) return true;
    const double now = Engine::Clock::Real(), since = std::max(outage, Engine::Input::GetLastPress());
    return now - begun >= std::min((now - since) / 6, Longest);
}

}  // namespace

Engine::Task<> RetryPause(double seconds, Engine::CancelToken token) {
    const double begun = Engine::Clock::Real();
    co_await Engine::RealTime(seconds * 1000, token);
    while (!IsOver(begun)) co_await Engine::NextFrame(token);
}

}  // namespace Foundation

/*
 * Turns reported outcomes into the start and end of an outage.
 */
#include "engine/net/Outage.h"

#include "engine/core/App.h"
#include "engine/core/Clock.h"

namespace Engine {

void Outage::Note(bool hasWorked) {
    // Reads `start` before the next step clears it.
    if (hasWorked && start > 0) end = Clock::Real();
    if (hasWorked) {
        start = 0;
    } else if (start == 0) {
        start = Clock::Real();
    }
}

static void BeginAnew() { Outage::Reset(); }
ENGINE_PHASE(Phase::Teardown, BeginAnew);

}  // namespace Engine

/*
 * Replays the time since the last call in steps and lets rooms, draft, matches, party and guild
 * hall act in each, while Now tells them the replayed moment.
 */
#include "peers/world/Others.h"

#include <optional>

#include "engine/core/Clock.h"
#include "engine/core/ScopeGuard.h"
#include "peers/BackEnd.h"
#include "peers/world/Draft.h"
#include "peers/world/GuildHall.h"
#include "peers/world/Matches.h"
#include "peers/world/Party.h"
#include "peers/world/Rooms.h"

namespace Peers {

namespace {

std::optional<double> moment;

struct CaughtUp {
    double until = Engine::Clock::Real();
};

}  // namespace

double Now() { return moment ? *moment : Engine::Clock::Real(); }

void LetOthersAct(BackEnd& backEnd) {
    constexpr double Step = 0.5;
    // Runs on an exception too, so that Now doesn't stay in the past.
    const Engine::ScopeGuard done([] { moment.reset(); });
    double& caughtUp = backEnd.Know<CaughtUp>().until;
    for (bool isPresent = false; !isPresent;) {
        isPresent = caughtUp + Step >= Engine::Clock::Real();
        // With 1.2 seconds to catch up, the steps are 0.5, 0.5 and the rest.
        caughtUp = isPresent ? Engine::Clock::Real() : caughtUp + Step;
        moment = caughtUp;
        backEnd.Know<Rooms>().Continue();
        backEnd.Know<Draft>().Continue();
        backEnd.Know<Matches>().Continue();
        backEnd.Know<Party>().Continue();
        backEnd.Know<GuildHall>().Continue();
    }
}

}  // namespace Peers

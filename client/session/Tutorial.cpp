/*
 * Reads and reports the completed tutorial steps as one number, with a bit for each step. A report
 * that adds steps first reads that number anew and sends old and new together, since what is sent
 * replaces what the back end has. Added steps stay noted in `unheard` until a report of them is
 * confirmed.
 */
#include "client/session/Tutorial.h"

#include "client/analytics/DataCollection.h"
#include "client/session/Account.h"
#include "client/session/Insist.h"
#include "client/session/SessionData.h"
#include "engine/core/Log.h"
#include "services/clients/AccountService.h"
#include "services/schemas/AccountServiceModel.pb.h"

namespace Client::SessionData {

namespace {

constexpr int unknown = -1;

Cell<int> tutorialState(10, {.failure = unknown});
TutorialState unheard = TutorialState::None;
const PlayersOwn tutorialMemory([] { unheard = TutorialState::None; });

/// The number of the bit that stands for a step; -1 for `None`.
int BitOf(TutorialState step) {
    // The place in the enum gives the bit, so `None` has to come first and the steps have to
    // follow in the order of their bits.
    const auto& steps = Engine::ValuesOf<TutorialState>();
    return int(std::ranges::find(steps, step) - steps.begin()) - 1;
}

}  // namespace

Task<int> GetTutorialState(bool forceUpdate) {
    if (forceUpdate) tutorialState.Invalidate();
    const auto ask = [] { return Insist([] { return AccountService::Instance().Tutorial(); }); };
    return tutorialState.Get(UserId(), ask, &AccountModel::TutorialResult::tutorial);
}

Task<bool> UpdateTutorial(TutorialState value, bool isUpdateFlag) {
    int state = int(value);
    if (!isUpdateFlag) {
        unheard = unheard | value;
        const int completed = co_await GetTutorialState(true);
        if (completed == unknown) co_return false;  // the completed steps would be lost
        state |= completed;
    }
    Engine::Log::Info("update tutorial: value {} | currState {} | update {}", int(value),
                      co_await GetTutorialState(false), state);
    auto reply = co_await AccountService::Instance().UpdateTutorial(state);
    // This report noted its steps in `unheard` above. If their bits are gone by now, another
    // report has cleared them, and a lost answer doesn't matter.
    const bool isHeard = !isUpdateFlag && (int(unheard) & int(value)) == 0;  // by another report, meanwhile
    if (reply.status == Services::noAnswer && isHeard) co_return true;
    co_return co_await Done(Ask(std::move(reply), {}, accountInfo, [value] {
        unheard = TutorialState(int(unheard) & ~int(value));
        DataCollection::TrackTutorial(value);
    }));
}

TutorialState GetUnheardTutorial() { return unheard; }

Task<int> CheckCompletedState(TutorialState targetState) {
    const int state = co_await GetTutorialState(true);
    if (state == unknown) co_return unknown;
    const int bit = BitOf(targetState);
    // `None` counts as completed. It has to leave here, because a shift by -1 is undefined.
    if (bit < 0) co_return 1;
    // With state 5, bit 1 gives 5 >> 1 = 2, whose lowest bit is 0: not completed. Bit 2 gives 1:
    // completed.
    const std::uint32_t fromBit = std::uint32_t(state) >> bit;
    if (fromBit & 1) co_return 1;
    if (fromBit != 0 || bit == 0) Engine::Log::Info("value 0 at index {}", bit);
    co_return 0;
}

// A step of value 4 gives 7, the bits 4, 2 and 1. This holds for a value with a single bit.
int GetTotalValueByState(TutorialState targetState) { return 2 * int(targetState) - 1; }

}  // namespace Client::SessionData

// `UntilKnown`: the answer to a question that is asked until there is one, however long nothing works: what has become of
// something that the player did, as of a purchase whose answer was lost. Its button rests so long.
//
//     if (co_await UntilKnown([=] { return IsFollowed(playerId); }) != Answer::Yes) co_return {};
//
// It is asked also when the player has left the screen. So what a screen only shows is read by `Reading`
// (menu/widgets/Reading.h).
#pragma once

#include <type_traits>

#include "client/session/Found.h"
#include "engine/core/Task.h"
#include "engine/net/Outage.h"
#include "foundation/RetryPause.h"
#include "services/clients/Credential.h"

namespace Client::SessionData {

inline bool IsUnknown(Answer answer) { return answer == Answer::Unknown; }
template <class T>
bool IsUnknown(const Found<T>& found) {
    return found.IsUnknown();
}

/// There is no answer when the player has signed out meanwhile, nor when this question stays without one while the back end
/// answers others.
template <class Question>
std::invoke_result_t<Question&> UntilKnown(Question ask) {
    constexpr double Pause = 5;  // seconds
    constexpr int MostRefusals = 5;
    const int player = Services::Credential::Current().UserId();
    for (int refusals = 0;;) {
        auto answer = co_await ask();
        if (Services::Credential::Current().UserId() != player) co_return {};
        if (!IsUnknown(answer) || refusals == MostRefusals) co_return answer;
        co_await Foundation::RetryPause(Pause);
        if (Engine::Outage::GetStart() == 0) ++refusals;
    }
}

}  // namespace Client::SessionData

// `InTime`: the answer to something that is asked again and again, or that the player does against time. Phones that
// change networks lose requests, and nobody ever answers those: after 5 seconds such an answer counts as a lost
// connection, so that the next question can be put.
// On a connection that is known to be slower it may take twice as long as the last answer.
//
//     const auto reply = co_await InTime(RoomService::Instance().GetRoomStatus(roomId));
//
// `Ask` and cells do that by themselves for what is polled, and for what is marked as urgent.
#pragma once

#include <algorithm>
#include <memory>

#include "engine/core/Clock.h"
#include "engine/core/Task.h"
#include "engine/core/Wait.h"
#include "engine/net/Outage.h"
#include "services/clients/Reply.h"

namespace Client::SessionData {

namespace Detail {

/// The name for a read that was given up: its own came with the answer.
constexpr const char* UnansweredRead = "a read that wasn't answered";
/// The name if nothing had worked for a while when it was asked: it doesn't tell whether something works now.
constexpr const char* SwallowedRead = "a read that an outage has swallowed";

/// So many seconds without a lost read, or without a good one, tell whether a connection is back, or lost anew. Pages ask
/// again after five: one read that goes on failing is no new outage.
constexpr double Settled = 8;
constexpr double ShortestPatience = 5, LongestPatience = 30;  // seconds
inline double patience = ShortestPatience;

template <class R>
Engine::Task<> Deliver(std::shared_ptr<Engine::TaskSource<R>> first, Engine::Task<R> answer) {
    const double asked = Engine::Clock::Real();
    R reply = co_await std::move(answer);
    if (reply.status != Services::noAnswer) {
        patience = std::clamp(2 * (Engine::Clock::Real() - asked), ShortestPatience, LongestPatience);
    }
    first->TrySet(std::move(reply));
}
/// Only the time counts in which the program ran: while the phone shows another one, no answer can come. So a frame counts
/// for a third of a second at most.
template <class R>
Engine::Task<> GiveUp(std::shared_ptr<Engine::TaskSource<R>> first, const char* read) {
    constexpr double LongestFrame = 1.0 / 3;
    const double outage = Engine::Outage::GetStart();
    const bool isSwallowed = outage > 0 && Engine::Clock::Real() > outage + Settled;
    double last = Engine::Clock::Real();
    for (double left = patience - 1e-6; left > 0 && !first->IsDone();) {
        co_await Engine::NextFrame();
        const double now = Engine::Clock::Real();
        left -= std::min(now - std::exchange(last, now), LongestFrame);
    }
    if (!first->IsDone() && !isSwallowed) Engine::Outage::Note(false);
    R lost{};
    lost.status = Services::noAnswer;
    lost.read = read && isSwallowed ? SwallowedRead : read;
    first->TrySet(std::move(lost));
}

}  // namespace Detail

/// `read`: the operation's name, if it only reads something.
template <class R>
Engine::Task<R> InTime(Engine::Task<R> answer, const char* read = nullptr) {
    if (answer.IsDone()) return answer;
    const auto first = std::make_shared<Engine::TaskSource<R>>();
    Engine::Forget(Detail::Deliver(first, std::move(answer)));
    Engine::Forget(Detail::GiveUp(first, read));
    return first->GetTask();
}

/// For a read that is made against time and isn't asked again by itself: what an outage has swallowed is asked once more
/// if that has ended meanwhile.
template <class Question>
std::invoke_result_t<Question&> AskInTime(Question ask) {
    const double asked = Engine::Clock::Real();
    auto reply = co_await InTime(ask(), Detail::UnansweredRead);
    if (reply.status == Services::noAnswer && Engine::Outage::GetEnd() > asked) {
        reply = co_await InTime(ask(), Detail::UnansweredRead);
    }
    co_return reply;
}

}  // namespace Client::SessionData

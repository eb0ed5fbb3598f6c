// `Insist`: the answer to a question without which the player can't go on, as when he signs in. On a bad way it is asked
// three times, and the first good answer to any of them counts, however late it comes.
//
//     const auto reply = co_await Insist([] { return LoginService::Instance().GetVersion("Android"); });
//     if (!IsAnswered(reply)) co_await AskToTryAgain();
//
// A second function tells which answers are good; without one those with a status of 200 are. Behind it `OneByOne` is for
// what makes something new, as a session does: a second one would end the first.
#pragma once

#include <algorithm>
#include <type_traits>
#include <vector>

#include "client/session/InTime.h"
#include "engine/core/Clock.h"
#include "engine/core/Task.h"
#include "engine/core/Wait.h"
#include "services/clients/Reply.h"

namespace Client::SessionData {

/// Whether the back end has spoken, be it to refuse. While it restarts, its front answers with a status of 500 or more.
template <class R>
bool IsAnswered(const R& reply) {
    return reply.status != Services::noAnswer && reply.status < 500;
}

struct HasSucceeded {
    bool operator()(const auto& reply) const { return reply.status == 200; }
};

/// In seconds.
struct Pace {
    /// When it is asked again beside a question that hasn't been answered.
    double untilNext = 8;
    double inAll = 20;
};
inline constexpr Pace OneByOne{.untilNext = 1e9, .inAll = 30};

template <class Question, class Test = HasSucceeded>
std::invoke_result_t<Question&> Insist(Question ask, Test isGood = {}, Pace pace = {}) {
    constexpr std::size_t Tries = 3;
    constexpr double Pause = 2;  // seconds
    using Answer = std::invoke_result_t<Question&>;
    std::vector<Answer> answers{ask()};
    const double start = Engine::Clock::Real();
    double latest = start;
    while (true) {
        const auto good =
            std::ranges::find_if(answers, [&](const Answer& each) { return each.HasValue() && isGood(each.Get()); });
        if (good != answers.end()) co_return good->Get();

        const double now = Engine::Clock::Real();
        const bool isOpen = std::ranges::any_of(answers, &Answer::IsRunning);
        const bool isLast = answers.size() == Tries;
        if (!isOpen && (isLast || IsAnswered(answers.back().Get()))) co_return answers.back().Get();
        if (now >= start + pace.inAll) {
            typename Answer::Result lost{};
            lost.status = Services::noAnswer;
            lost.read = Detail::UnansweredRead;
            co_return lost;
        }
        if (!isLast && now >= latest + (isOpen ? pace.untilNext : Pause)) {
            answers.push_back(ask());
            latest = now;
        }
        co_await Engine::NextFrame();
    }
}

}  // namespace Client::SessionData

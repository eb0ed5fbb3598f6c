// `OrDone`: the answer to a change, or a good one when nobody answers and the back end shows that it has happened all
// the same. Then the player needn't read of a lost connection.
//
//     Task<std::optional<RoomModel::JoinRoomResult>> FindJoinedRoom(int roomId);      // none when he isn't in it
//
//     OrDone(RoomService::Instance().JoinRoom(id, password), &FindJoinedRoom, id)
//
// `GoodIf` makes such an answer where it tells no more than that.
//
// When the back end shows nothing either, the player reads of the lost connection. Then it may be back:
//
//     if (co_await UntilKnown([=] { return IsFollowed(playerId); }) != Answer::Yes) co_return {};
#pragma once

#include <functional>
#include <optional>
#include <type_traits>

#include "client/session/Found.h"
#include "engine/core/Task.h"
#include "engine/core/Wait.h"
#include "services/clients/Reply.h"

namespace Client::SessionData {

template <class M>
std::optional<M> GoodIf(bool isDone) {
    return isDone ? std::optional<M>(std::in_place) : std::nullopt;
}

template <class M, class... Args>
Engine::Task<Services::Reply<M>> OrDone(Engine::Task<Services::Reply<M>> answer,
                                        Engine::Task<std::optional<M>> (*look)(Args...),
                                        std::type_identity_t<Args>... args) {
    auto reply = co_await std::move(answer);
    if (reply.status != Services::noAnswer) co_return reply;
    std::optional<M> done = co_await look(args...);
    if (!done) co_return reply;
    done->set_response_code(1);
    co_return Services::Reply<M>{std::move(*done), 200};
}

/// Asks three times, with pauses of five seconds.
inline Engine::Task<Answer> UntilKnown(std::function<Engine::Task<Answer>()> ask) {
    constexpr int Tries = 3, Pause = 5000;
    Answer answer = co_await ask();
    for (int i = 1; i < Tries && answer == Answer::Unknown; ++i) {
        co_await Engine::RealTime(Pause);
        answer = co_await ask();
    }
    co_return answer;
}

}  // namespace Client::SessionData

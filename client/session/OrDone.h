// `OrDone`: the answer to a change, or a good one when nobody answers and the back end shows that it has happened all
// the same. Then the player needn't read of a lost connection.
//
//     Task<std::optional<RoomModel::JoinRoomResult>> FindJoinedRoom(int roomId);      // or `Found`; none when he isn't in it
//
//     OrDone(RoomService::Instance().JoinRoom(id, password), &FindJoinedRoom, id)
//
// `GoodIf` makes such an answer where it tells no more than that.
//
// When the back end shows nothing either, the player reads of the lost connection, and what he did stays in doubt until
// it is back: see UntilKnown.h.
#pragma once

#include <optional>
#include <type_traits>

#include "engine/core/Task.h"
#include "services/clients/Reply.h"

namespace Client::SessionData {

template <class M>
std::optional<M> GoodIf(bool isDone) {
    return isDone ? std::optional<M>(std::in_place) : std::nullopt;
}

template <class M, class Done, class... Args>
Engine::Task<Services::Reply<M>> OrDone(Engine::Task<Services::Reply<M>> answer, Engine::Task<Done> (*look)(Args...),
                                        std::type_identity_t<Args>... args) {
    auto reply = co_await std::move(answer);
    if (reply.status != Services::noAnswer) co_return reply;
    const Done done = co_await look(args...);
    if (!done) co_return reply;
    reply = {*done, 200};
    reply.message.set_response_code(1);
    co_return reply;
}

}  // namespace Client::SessionData

// What every request to the back end yields: a message and the status of the answer, never an exception.
//
//     const auto reply = co_await GuildService::Instance().Kick(user);
//     if (reply.status == 200) Show(reply.message);
#pragma once

#include <optional>
#include <string>
#include <utility>

namespace Services {

/// The status of a request that got no usable answer.
inline constexpr int noAnswer = 410;

template <class T>
struct Reply {
    T message;
    int status = 0;
    /// The operation's name if it only reads something. None for a change.
    const char* read = nullptr;
};

/// The reply to an operation that only reads, and whose data have no room for the text of a failure. There are no data
/// when `text` tells a failure, unless the operation says otherwise.
template <class T>
struct DataReply {
    std::string text;
    std::optional<T> data;
    int status = 0;
    /// The operation's name.
    const char* read = "";
};

/// An empty message that says only what went wrong.
template <class T>
Reply<T> FailureReply(std::string text, int status = noAnswer) {
    Reply<T> reply{.status = status};
    if constexpr (requires { reply.message.set_message(text); }) {
        reply.message.set_message(std::move(text));
    } else {
        reply.message.set_reason(std::move(text));
    }
    return reply;
}

}  // namespace Services

// Messages from bytes, and as text for log lines.
//
//     const auto state = ParseMessage<trivanta::game::GameState>(bytes);
//     if (!state) return Log::Error("A snapshot can't be read");   // no bytes at all are an empty message, not a fault
//     Log::Error("{} can't be applied", MessageText(*state));
#pragma once

#include <cstddef>
#include <memory>
#include <optional>
#include <string>
#include <string_view>

namespace google::protobuf {
class Message;
}

namespace Engine {

/// False when the bytes are no such message; a text with broken characters is mended, not refused.
bool ParseMessage(std::string_view bytes, google::protobuf::Message& into);

template <class T>
std::optional<T> ParseMessage(std::string_view bytes) {
    std::optional<T> message(std::in_place);
    if (!ParseMessage(bytes, *message)) message.reset();
    return message;
}

/// For bytes from strangers, who can have a few thousand of them unfold into gigabytes: none when the message would
/// take much more than `memory`. It lies in one piece, which makes it fast to read and to free.
std::shared_ptr<google::protobuf::Message> ParseMessage(std::string_view bytes, const google::protobuf::Message& type,
                                                        std::size_t memory);

/// Whether all its numbers are finite: an infinite one, or one that is no number, would spread to whatever is computed
/// from it.
bool IsFinite(const google::protobuf::Message& message);

/// The message as JSON in one line, without the session key: credentials don't belong into logs.
std::string MessageText(const google::protobuf::Message& message);

}  // namespace Engine

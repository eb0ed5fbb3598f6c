/*
 * Packs messages into frames and cuts a stream into frames again. The writer fills in the head
 * once the size is known; the reader keeps an unfinished frame until later bytes complete it.
 */
#include "client/communication/ChatFrames.h"

#include <google/protobuf/message_lite.h>

namespace Client {

namespace {
constexpr std::size_t LengthSize = 2, HeadSize = 3, LongestFrame = 32767;
}

std::string WriteChatFrame(ChatPacketType type, const google::protobuf::MessageLite& message) {
    std::string frame(HeadSize, '\0');
    message.AppendToString(&frame);
    if (frame.size() > LongestFrame) throw std::length_error("A message is too long for the global chat");
    // A message of 300 bytes makes a frame of 303, or 0x012F: first 0x2F, then 0x01.
    frame[0] = static_cast<char>(frame.size() & 0xFF);
    frame[1] = static_cast<char>(frame.size() >> 8);
    frame[2] = static_cast<char>(type);
    return frame;
}

bool ChatFrameReader::Read(std::string_view bytes, const Handler& handle) {
    rest += bytes;
    std::string_view left = rest;
    while (left.size() >= LengthSize) {
        const auto byte = [&left](std::size_t i) { return static_cast<unsigned char>(left[i]); };
        const std::size_t size = byte(0) | byte(1) << 8;
        if (size < HeadSize || size > LongestFrame) return false;
        if (left.size() < size) break;
        // The message is a view into `rest`: the handler must copy what it keeps and must not call
        // `Read` again.
        handle(ChatPacketType(byte(2)), left.substr(HeadSize, size - HeadSize));
        left.remove_prefix(size);
    }
    rest.erase(0, rest.size() - left.size());
    return true;
}

}  // namespace Client

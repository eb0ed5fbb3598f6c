/*
 * Runs a chat server over TCP that keeps the latest lines of each room. Accept makes a Guest of a
 * connection, Receive turns his bytes into packets, and Take handles them: a join is answered with
 * the room's history, a chat line goes on to Say. Say can also be called directly, and it both
 * records the line and sends it to the guests in the room.
 */
#include "peers/world/GlobalChatServer.h"

#include "client/communication/TextChat.pb.h"

namespace Peers {

namespace Messages = trivanta::client::communication::global_chat;
using Client::ChatPacketType;

namespace {

constexpr std::size_t LinesKept = 30;

void Write(int userId, const std::string& text, Messages::Chat& chat) {
    chat.set_userid(userId);
    chat.set_chat(text);
}

}  // namespace

// The listener is the last member, so guests and rooms already exist when it can first call
// Accept, and it is destroyed before them.
GlobalChatServer::GlobalChatServer(const Engine::NetAddress& at)
    : listener(Engine::TcpListener::Listen(at, [this](auto connection) { Accept(std::move(connection)); })) {}

void GlobalChatServer::Accept(std::unique_ptr<Engine::TcpConnection> connection) {
    // Guests who have gone are removed here and not in their own ended callback, which would
    // destroy the connection that is calling it. The callbacks below hold a reference to their
    // guest; it stays valid because a list doesn't move its elements.
    std::erase_if(guests, [](const Guest& guest) { return guest.isGone; });
    Guest& guest = guests.emplace_back();
    guest.connection = std::move(connection);
    guest.connection->Start({.received = [this, &guest](std::string_view bytes) { Receive(guest, bytes); },
                             .ended = [&guest](Engine::NetFailure) { guest.isGone = true; }});
}

void GlobalChatServer::Receive(Guest& guest, std::string_view bytes) {
    const auto take = [&](ChatPacketType type, std::string_view message) { Take(guest, type, message); };
    if (!guest.reader.Read(bytes, take)) guest.connection->Close();
}

void GlobalChatServer::Take(Guest& guest, ChatPacketType type, std::string_view message) {
    Messages::Join join;
    Messages::Chat chat;
    // A guest may join again, which moves him to the other room and sends him its history. A
    // packet that can't be parsed, or a chat line before any join, is ignored.
    if (type == ChatPacketType::Join && join.ParseFromString(std::string(message))) {
        guest.userId = join.userid();
        guest.roomId = join.roomid();
        Messages::ChatHistory history;
        for (const auto& [userId, text] : rooms[guest.roomId]) Write(userId, text, *history.add_chats());
        guest.connection->Send(WriteChatFrame(ChatPacketType::ChatHistory, history));
    } else if (type == ChatPacketType::Chat && guest.userId != 0 && chat.ParseFromString(std::string(message))) {
        // The speaker is the user who joined; the user id within the chat message is not looked
        // at.
        Say(guest.roomId, guest.userId, chat.chat());
    }
}

void GlobalChatServer::Say(int roomId, int userId, const std::string& text) {
    std::deque<Line>& lines = rooms[roomId];
    lines.push_back({userId, text});
    // One line is added at a time, so dropping one is enough: the 31st pushes out the first.
    if (lines.size() > LinesKept) lines.pop_front();
    Messages::Chat chat;
    Write(userId, text, chat);
    const std::string frame = WriteChatFrame(ChatPacketType::Chat, chat);
    for (const Guest& guest : guests) {
        // The test for a user id matters for room 0: a guest who hasn't joined has roomId 0 as
        // well and would hear it. The speaker gets his own line back too.
        if (!guest.isGone && guest.userId != 0 && guest.roomId == roomId) guest.connection->Send(frame);
    }
}

}  // namespace Peers

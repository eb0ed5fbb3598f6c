/*
 * Runs chat rooms over TCP. Bytes go through the guest's own reader, which hands whole packets to
 * Take; a Join puts the guest in a room and sends him its history, and a Chat goes through Say to
 * the guests of that room. A guest has to join before he can speak.
 */
#include "tests/peers/world/GlobalChatServer.h"

namespace Peers {

namespace Messages = trivanta::client::communication::global_chat;
using Client::ChatPacketType;

namespace {
// The 31st line of a room pushes out its oldest.
constexpr int LinesKept = 30;
}

GlobalChatServer::GlobalChatServer(const Engine::NetAddress& at)
    : listener(Engine::TcpListener::Listen(at, [this](auto connection) { Accept(std::move(connection)); })) {}

void GlobalChatServer::Accept(std::unique_ptr<Engine::TcpConnection> connection) {
    // Those who left are dropped here and not in `ended`, where the guest's connection would be
    // destroyed during its own callback.
    std::erase_if(guests, [](const Guest& guest) { return guest.isGone; });
    // Both callbacks keep this reference, so `guests` must not move its elements when it grows or
    // shrinks.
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
    // A later Join moves the guest to another room. User id 0 means that he has not joined yet.
    if (type == ChatPacketType::Join && join.ParseFromString(std::string(message))) {
        guest.userId = join.userid();
        guest.roomId = join.roomid();
        guest.connection->Send(WriteChatFrame(ChatPacketType::ChatHistory, rooms[guest.roomId]));
    } else if (type == ChatPacketType::Chat && guest.userId != 0 && chat.ParseFromString(std::string(message))) {
        Say(guest.roomId, guest.userId, chat.chat());
    }
}

void GlobalChatServer::Say(int roomId, int userId, const std::string& text) {
    History& history = rooms[roomId];
    Messages::Chat& chat = *history.add_chats();
    chat.set_userid(userId);
    chat.set_chat(text);
    const std::string frame = WriteChatFrame(ChatPacketType::Chat, chat);
    if (history.chats_size() > LinesKept) history.mutable_chats()->DeleteSubrange(0, 1);
    // The speaker is among the receivers and gets his own line back.
    for (const Guest& guest : guests) {
        if (!guest.isGone && guest.userId != 0 && guest.roomId == roomId) guest.connection->Send(frame);
    }
}

}  // namespace Peers

// The chat of all players: whoever has joined a room gets what was said there, and then what all in it say.
//
//     GlobalChatServer chat({"127.0.0.1", GlobalChatClient::Port});
//     chat.Say(0, 12, "Anyone for a match?");                     // somebody who needs no connection
#pragma once

#include <deque>
#include <list>
#include <map>

#include "client/communication/ChatFrames.h"
#include "engine/core/Owner.h"
#include "engine/net/Tcp.h"

namespace Peers {

class GlobalChatServer {
public:
    explicit GlobalChatServer(const Engine::NetAddress& at);

    void Say(int roomId, int userId, const std::string& text);

private:
    struct Line {
        int userId;
        std::string text;
    };
    struct Guest {
        std::unique_ptr<Engine::TcpConnection> connection;
        Client::ChatFrameReader reader;
        /// Nobody until he has joined a room.
        int userId = 0, roomId = 0;
        bool isGone = false;
    };

    void Accept(std::unique_ptr<Engine::TcpConnection> connection);
    void Receive(Guest& guest, std::string_view bytes);
    void Take(Guest& guest, Client::ChatPacketType type, std::string_view message);

    std::list<Guest> guests;
    /// The last lines of each room.
    std::map<int, std::deque<Line>> rooms;
    std::unique_ptr<Engine::TcpListener> listener;
};

}  // namespace Peers

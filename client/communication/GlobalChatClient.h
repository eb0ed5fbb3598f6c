// `GlobalChatClient`: the chat of all players, a server of its own.
//
//     chat = Engine::Make<GlobalChatClient>();
//     if (!co_await chat->Connect(ServiceConnections::Current().TextChatService)) ...
//     chat->Disconnected.Add(this, &GlobalChat::OnDisconnected);        // after connecting, which drops all handlers
//     chat->JoinRoom(userId, 0);                                        // what was said before comes first
//     for (const auto& [userId, text] : chat->TakeLines()) ...          // in every frame; see ChatText.h
//     chat->SendText(userId, "Hello");                                  // comes back like everybody's
#pragma once

#include "client/communication/ChatFrames.h"
#include "engine/core/Event.h"
#include "engine/core/Task.h"
#include "engine/net/Tcp.h"

namespace Client {

ENGINE_ENUM(DisconnectReason, std::int32_t, ZeroSizeReceive = 0, SocketException = 1, ObjectDisposedException = 2,
            DisconnectCommand = 3, FailToConnect = 4);

class GlobalChatClient : public Engine::Owner {
public:
    static constexpr std::uint16_t Port = 50700;

    struct Line {
        int userId = 0;
        std::string text;

        bool operator==(const Line&) const = default;
    };

    /// False when nobody answers there.
    Engine::Task<bool> Connect(std::string host);
    /// Connects anew; handlers and room stay. The room has to be joined again.
    Engine::Task<bool> Reconnect(std::string host);
    void Disconnect();
    bool IsConnected() const { return connection && connection->IsOpen(); }

    void JoinRoom(int userId, int roomId);
    void RejoinRoom(int userId);
    bool IsCurrentRoom(int roomId) const { return roomId == currentRoom; }

    /// In characters.
    static constexpr int LongestText = 100;
    /// Sends a message without its markup, and no more of it than that. Sends nothing when nothing is left. What gets lost
    /// with the connection is sent again when the room has been joined anew.
    void SendText(int userId, const std::string& message);
    /// Takes out the tags that texts obey, and nothing else that players write: "<3" stays.
    static std::string Filter(std::string_view input);

    /// The lines that have come since the last call, in their order.
    std::vector<Line> TakeLines() { return std::exchange(lines, {}); }
    /// Whether those lines begin with all that was said before: a server tells it whenever somebody joins.
    bool TakeHistoryMark() { return std::exchange(hasHistory, false); }

    /// Raised when the server has closed the connection, or when it broke.
    Engine::Event<DisconnectReason> Disconnected;

private:
    void Send(ChatPacketType type, const google::protobuf::MessageLite& message);
    void Send(Line line);
    void SendLostLines(const std::vector<Line>& history);
    void Receive(std::string_view bytes);
    void Take(ChatPacketType type, std::string_view message);
    void OnEnded(Engine::NetFailure why);

    std::unique_ptr<Engine::TcpConnection> connection;
    ChatFrameReader reader;
    Engine::CancelSource attempt;
    std::vector<Line> lines;
    /// What the room has said, as far as a history goes back.
    std::vector<Line> said;
    /// The player's lines that haven't come back yet, and those among them that were sent through an earlier connection.
    std::vector<Line> unheard, lost;
    bool hasHistory = false;
    int currentRoom = 0;
};

}  // namespace Client

/*
 * Keeps one connection to the global chat, joins rooms, and collects lines until the game takes
 * them. Bytes go from `Receive` through the frame reader to `Take`, which fills `lines` for
 * display and `said` for comparison. An own line waits in `unheard` until the server sends it
 * back; `RejoinRoom` moves what still waits to `lost`, and the next history decides what is sent
 * again. After `Reconnect` the room therefore has to be rejoined before lost lines can go out.
 */
#include "client/communication/GlobalChatClient.h"

#include "client/communication/ChatText.h"
#include "client/communication/TextChat.pb.h"
#include "engine/core/Log.h"
#include "engine/core/Utf8.h"

namespace Client {

namespace Messages = trivanta::client::communication::global_chat;

namespace {
constexpr std::size_t LongestHistory = 200;
}

Engine::Task<bool> GlobalChatClient::Connect(std::string host) {
    Disconnect();
    return Reconnect(std::move(host));
}

Engine::Task<bool> GlobalChatClient::Reconnect(std::string host) {
    connection.reset();
    attempt.Renew();
    const auto token = attempt.GetToken();
    try {
        auto opened = co_await Engine::TcpConnection::Connect({host, Port}, token);
        // `Disconnect` may have canceled the attempt during the wait; checking before the
        // assignment keeps a late connection from being taken over.
        token.Check();
        connection = std::move(opened);
    } catch (const Engine::NetError&) {
        co_return false;
    }
    // Half a frame from the earlier connection would garble the new stream, so the reader starts
    // empty before any bytes can come.
    reader = {};
    connection->Start({.received = [this](std::string_view bytes) { Receive(bytes); },
                       .ended = [this](Engine::NetFailure why) { OnEnded(why); }});
    co_return true;
}

void GlobalChatClient::Disconnect() {
    Disconnected.Clear();
    attempt.Cancel();
    connection.reset();
    // No room matches -1 in normal use, so the next `JoinRoom` isn't skipped; with 0 left here,
    // joining room 0 would do nothing.
    currentRoom = -1;
}

void GlobalChatClient::OnEnded(Engine::NetFailure why) {
    if (why == Engine::NetFailure::Canceled) return;
    const bool isClosed = why == Engine::NetFailure::Closed;
    if (!isClosed) Engine::Log::Warning("The global chat broke off: {}", TextOf(why));
    Disconnected.Raise(isClosed ? DisconnectReason::ZeroSizeReceive : DisconnectReason::SocketException);
}

// ---- What is sent ----

void GlobalChatClient::Send(ChatPacketType type, const google::protobuf::MessageLite& message) {
    if (IsConnected()) return connection->Send(WriteChatFrame(type, message));
    Engine::Log::Warning("The global chat isn't connected");
    Disconnected.Raise(DisconnectReason::ObjectDisposedException);
}

void GlobalChatClient::JoinRoom(int userId, int roomId) {
    if (IsCurrentRoom(roomId)) return;
    currentRoom = roomId;
    // These lines belong to the room being left. Clearing them before `RejoinRoom` keeps them from
    // being sent into the new one.
    for (auto* list : {&said, &unheard, &lost}) list->clear();
    RejoinRoom(userId);
}

void GlobalChatClient::RejoinRoom(int userId) {
    std::ranges::move(std::exchange(unheard, {}), std::back_inserter(lost));
    Messages::Join join;
    join.set_userid(userId);
    join.set_roomid(currentRoom);
    Send(ChatPacketType::Join, join);
}

std::string GlobalChatClient::Filter(std::string_view input) { return WithoutTags(input); }

void GlobalChatClient::SendText(int userId, const std::string& message) {
    const std::string filtered = Filter(message);
    std::string text;
    int length = 0;  // in UTF-16 units, as the server counts them
    for (std::string_view rest = filtered; !rest.empty();) {
        const char32_t character = Engine::NextCharacter(rest);
        length += character > 0xFFFF ? 2 : 1;
        // Cuts between whole characters: after 99 letters an emoji of two units would make 101, so
        // it is left out entirely, with all that follows.
        if (length > LongestText) break;
        Engine::AppendCharacter(text, character);
    }
    if (!text.empty()) Send({userId, std::move(text)});
}

void GlobalChatClient::Send(Line line) {
    Messages::Chat chat;
    chat.set_userid(line.userId);
    chat.set_chat(line.text);
    // Remembered before it is sent, so that the echo finds it. The message above is filled first,
    // because the line is moved away here.
    if (IsConnected()) unheard.push_back(std::move(line));
    Send(ChatPacketType::Chat, chat);
}

void GlobalChatClient::SendLostLines(const std::vector<Line>& history) {
    // The history begins with the end of what was known.
    std::size_t known = std::min(said.size(), history.size());
    while (!std::equal(said.end() - std::ptrdiff_t(known), said.end(), history.begin())) --known;
    // With A, B, C known and a history of B, C, D, three lines don't match but two do, so only D
    // is news. Without any overlap `known` ends at 0 and the whole history is news. A lost line
    // found in the news did reach the server and isn't repeated.
    const std::span news(history.begin() + std::ptrdiff_t(known), history.end());
    for (Line& line : std::exchange(lost, {})) {
        if (std::ranges::count(news, line) == 0) Send(std::move(line));
    }
}

// ---- What comes ----

void GlobalChatClient::Receive(std::string_view bytes) {
    if (reader.Read(bytes, [this](ChatPacketType type, std::string_view message) { Take(type, message); })) return;
    Engine::Log::Warning("The global chat sends what can't be read");
    connection->Close();
    Disconnected.Raise(DisconnectReason::SocketException);
}

void GlobalChatClient::Take(ChatPacketType type, std::string_view message) {
    const auto parse = [message](google::protobuf::MessageLite& to) {
        const bool isRead = to.ParseFromArray(message.data(), static_cast<int>(message.size()));
        if (!isRead) Engine::Log::Warning("A message of the global chat can't be read");
        return isRead;
    };
    Messages::ChatHistory history;
    if (type == ChatPacketType::ChatHistory) {
        if (!parse(history)) return;
        // The history holds the earlier lines too; keeping those not yet taken would show them
        // twice.
        lines.clear();
        hasHistory = true;
    } else if (type != ChatPacketType::Chat || !parse(*history.add_chats())) {
        return;
    }
    std::vector<Line> come;
    for (const Messages::Chat& chat : history.chats()) come.push_back({chat.userid(), chat.chat()});
    lines.insert(lines.end(), come.begin(), come.end());
    if (type == ChatPacketType::ChatHistory) {
        // Must run before `said` is replaced, since it compares the new history with the old one.
        SendLostLines(come);
        said = std::move(come);
        return;
    }
    // One echo settles one waiting line: whoever writes "Hi" twice needs two echoes to clear both.
    const auto own = std::ranges::find(unheard, come.front());
    if (own != unheard.end()) unheard.erase(own);
    said.push_back(std::move(come.front()));
    if (said.size() > LongestHistory) said.erase(said.begin());
}

}  // namespace Client

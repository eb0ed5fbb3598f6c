// `GlobalChat`: the chat of all players, without the lines of blocked players, and with stars for bad words.
//
//     GlobalChat chat;                                          // a field of whoever shows it
//     chat.Start();
//     chat.ReadLines();                                         // in each frame
//     if (chat.TakeChanged()) history->SetText(chat.GetHistory());
#pragma once

#include <deque>
#include <map>

#include "client/communication/GlobalChatClient.h"
#include "client/session/Found.h"
#include "menu/community/chat/ChatFilter.h"

namespace Menu::Community {

/// The address of the list of bad words. Without it, the list is on the content server. A setting of the build:
/// see app/BuildSettings.cpp.
inline std::string chatWordListUrl;

class GlobalChat final : public Engine::Owner {
public:
    static constexpr std::size_t MaxChat = 200;

    ~GlobalChat() override { EndTasks(); }

    /// Connects, and repeats that until it succeeds.
    void Start();
    void ReadLines();
    /// Sends a line. It is shown when the server sends it back, like all others. False when the line is empty, or there
    /// is no connection.
    bool SendText(const std::string& text);

    /// With markup.
    std::string GetHistory() const;
    /// Has it changed since the last time?
    bool TakeChanged() { return std::exchange(chatDirty, false); }
    /// There is something to read that wasn't there before.
    Engine::Event<> NewLine;

private:
    using Line = Client::GlobalChatClient::Line;

    Engine::Task<> Connect();
    void OnClientDisconnected(Client::DisconnectReason reason);
    void SetStatusText(const std::string& message);

    Engine::Task<> Read(std::vector<Line> lines);
    /// A line whose writer the back end couldn't tell in time. The others don't wait for it.
    Engine::Task<> AddLate(Engine::Task<std::string> line);
    /// As it is shown; empty for one who isn't to be read.
    Engine::Task<std::string> ProcessChat(Line line);
    Engine::Task<std::string> GetName(int userId);
    /// A little later, fills in the names that couldn't be read when their lines came.
    Engine::Task<> NameLines();
    void NewChat(std::string line);

    std::shared_ptr<Client::GlobalChatClient> client;
    ChatFilter filter;
    std::map<int, Engine::Task<Client::SessionData::Found<std::string>>> userNameCache;
    std::map<int, Engine::Task<bool>> mayRead;
    int histories = 0;            // how many have been shown
    std::map<int, int> nameless;  // how often somebody's name was asked for again
    std::vector<Line> received;   // and not read yet
    /// Is what is received or read now all that was said before? It takes the place of what is shown.
    bool isHistoryReceived = false, isHistoryRead = false;
    /// Is one of the player's own lines among them? The next ones come after it.
    bool isOwnWaiting = false;
    std::deque<std::string> chatList;
    std::string statusText;
    bool chatDirty = false, hasJoined = false;
    Engine::Task<> connecting, reading, naming;
};

}  // namespace Menu::Community

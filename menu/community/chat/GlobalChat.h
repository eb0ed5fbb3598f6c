// `GlobalChat`: what all players say to each other. Lines of players whom the player has blocked are left out, and bad
// words are covered.
//
//     GlobalChat chat;                                          // a field of whoever shows it
//     chat.Start();
//     chat.ReadLines();                                         // in each frame
//     if (chat.TakeChanged()) history->SetText(chat.GetHistory());
#pragma once

#include <deque>
#include <map>
#include <set>

#include "client/communication/GlobalChatClient.h"
#include "client/session/Found.h"
#include "menu/community/chat/ChatFilter.h"

namespace Menu::Community {

/// Where the words are that players shouldn't read. Without it, the content server has them.
inline std::string chatWordListUrl;

class GlobalChat final : public Engine::Owner {
public:
    static constexpr std::size_t MaxChat = 200;

    ~GlobalChat() override { EndTasks(); }

    /// Connects, again and again until somebody answers.
    void Start();
    void ReadLines();
    /// What the player writes comes back like everybody's. False when there was nothing to say, or nobody to say it to.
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

    /// A history takes the place of all that came before it.
    Engine::Task<> Read(std::vector<Line> lines, bool isHistory);
    /// As it is shown; empty for one who isn't to be read.
    Engine::Task<std::string> ProcessChat(Line line);
    Engine::Task<std::string> GetName(int userId);
    /// A little later, fills in the names that couldn't be read when their lines came.
    Engine::Task<> NameLines();
    void NewChat(std::string line);

    std::shared_ptr<Client::GlobalChatClient> client;
    ChatFilter filter;
    std::map<int, Engine::Task<Client::SessionData::Found<std::string>>> userNameCache;
    std::set<int> nameless;
    std::deque<std::string> chatList;
    std::string statusText;
    bool chatDirty = false, hasJoined = false;
    Engine::Task<> connecting, reading, naming;
};

}  // namespace Menu::Community

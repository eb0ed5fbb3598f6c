#include "menu/community/chat/GlobalChat.h"

#include "client/communication/ChatText.h"
#include "client/session/Cell.h"
#include "client/session/People.h"
#include "client/texts/Translation.h"
#include "engine/core/Format.h"
#include "engine/core/Utf8.h"
#include "engine/core/Wait.h"
#include "engine/ui/Text.h"
#include "services/clients/ServiceConnections.h"

namespace Menu::Community {

using namespace Client::SessionData;
using Client::DisconnectReason, Client::GlobalChatClient;
using Engine::Task;
using Services::ServiceConnections;

namespace {

constexpr int AllPlayers = 0;

/// Cuts a line to the length that players can send.
std::string Shorten(std::string_view text) {
    constexpr int LongestLine = 100;
    std::string shortened;
    for (int i = 0; i < LongestLine && !text.empty(); ++i) {
        Engine::AppendCharacter(shortened, Engine::NextCharacter(text));
    }
    return shortened;
}

/// A tap on it leads to the player.
std::string LinkTo(int userId, const std::string& name) {
    return fmt::format("<link=\"user{}\">{}</link>", userId, Engine::Text::Plain(name));
}

}  // namespace

void GlobalChat::Start() {
    client = Engine::Make<GlobalChatClient>();
    const std::string& own = chatWordListUrl;
    Forget(
        filter.Load(own.empty() ? ServiceConnections::Current().AssetBundleServerUrl + "/ChatFilter/words.txt" : own));
    connecting = Connect();
}

// ---- The connection ----

Task<> GlobalChat::Connect() {
    const std::string host = ServiceConnections::Current().TextChatService;
    if (hasJoined) co_await Engine::GameSeconds(1);  // a server that hangs up at once isn't called without a pause
    for (int attempt = 1;; ++attempt) {
        if (co_await (hasJoined ? client->Reconnect(host) : client->Connect(host))) break;
        SetStatusText(Client::Say("Cannot connect to server, retrying [{0}]", attempt));
        co_await Engine::GameSeconds(1);
    }
    if (hasJoined) {
        client->RejoinRoom(int(UserId()));
    } else {
        client->Disconnected.Add(this, &GlobalChat::OnClientDisconnected);
        client->JoinRoom(int(UserId()), AllPlayers);
    }
    hasJoined = true;
    SetStatusText("");
}

void GlobalChat::OnClientDisconnected(DisconnectReason reason) {
    const bool wasLost = reason == DisconnectReason::ZeroSizeReceive || reason == DisconnectReason::SocketException;
    if (!wasLost || !connecting.IsDone()) return;
    SetStatusText(Client::Translate("Disconnected from server. Reconnecting."));
    connecting = Connect();
}

void GlobalChat::SetStatusText(const std::string& message) {
    statusText = message.empty() ? "" : "\n" + message;
    chatDirty = true;
}

bool GlobalChat::SendText(const std::string& text) {
    if (text.find_first_not_of(" \t\r\n") == text.npos || !client->IsConnected()) return false;
    client->SendText(int(UserId()), text);
    return true;
}

// ---- Lines ----

void GlobalChat::ReadLines() {
    if (!filter.IsReady() || (reading && !reading.IsDone())) return;
    if (!nameless.empty() && (!naming || naming.IsDone())) naming = NameLines();
    const bool isHistory = client->TakeHistoryMark();
    reading = Read(client->TakeLines(), isHistory);
}

Task<> GlobalChat::Read(std::vector<Line> received, bool isHistory) {
    std::vector<Task<std::string>> lines;  // all ask at once, and come in their order
    for (Line& line : received) lines.push_back(ProcessChat(std::move(line)));
    for (const Task<std::string>& line : lines) co_await line;
    const std::string latest = chatList.empty() ? "" : chatList.back();
    if (isHistory) chatList.clear();  // it holds what was seen before the connection was lost, too
    bool isNew = false;
    for (const Task<std::string>& line : lines) {
        std::string shown = co_await line;
        if (shown.empty()) continue;
        NewChat(std::move(shown));
        isNew = !isHistory || chatList.back() != latest;
    }
    if (isNew) NewLine.Raise();
}

Task<std::string> GlobalChat::ProcessChat(Line line) {
    const std::string text = Client::ShowChatText(Shorten(line.text));
    if (line.userId == int(UserId())) {
        co_return fmt::format("<color=#7EEF9E>{}</color> : {}", Client::Translate("You"), text);
    }
    const auto asking = IsBlacklisted(line.userId);
    const std::string name = co_await GetName(line.userId);
    if (!co_await asking) co_return {};
    if (name.empty()) nameless.insert(line.userId);
    co_return fmt::format("<color=orange>{}</color> : {}", LinkTo(line.userId, name), text);
}

Task<> GlobalChat::NameLines() {
    co_await Engine::GameSeconds(5);
    for (const int userId : std::vector(nameless.begin(), nameless.end())) {
        const std::string name = co_await GetName(userId);
        if (name.empty()) co_return;
        for (std::string& line : chatList) {
            line = filter.Censor(Engine::Fill(line, {{LinkTo(userId, ""), LinkTo(userId, name)}}));
        }
        nameless.erase(userId);
        chatDirty = true;
    }
}

Task<std::string> GlobalChat::GetName(int userId) {
    auto& asked = userNameCache[userId];
    if (!asked) asked = GetUsernameById(userId);
    const auto asking = asked;
    const auto name = co_await asking;
    if (!name) userNameCache.erase(userId);
    co_return name ? *name : std::string();
}

void GlobalChat::NewChat(std::string line) {
    chatList.push_back(filter.Censor(std::move(line)));
    if (chatList.size() > MaxChat) chatList.pop_front();
    chatDirty = true;
}

std::string GlobalChat::GetHistory() const { return fmt::format("{}{}", fmt::join(chatList, "\n"), statusText); }

}  // namespace Menu::Community

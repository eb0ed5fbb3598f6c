/*
 * Keeps the connection to the chat server and turns the lines that arrive into a limited list of
 * censored lines with markup. ReadLines collects them in each frame and hands them in batches to
 * Read, which finds the writers through ProcessChat and appends the results with NewChat. Lines
 * that take too long follow through AddLate, and missing names are filled in by NameLines. Start
 * creates the client, so it must come before SendText. Each change sets chatDirty, until
 * TakeChanged clears it.
 */
#include "menu/community/chat/GlobalChat.h"

#include <algorithm>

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
constexpr int EnoughTries = 3;  // for a name that can't be read

/// Cuts a line to the length that players can send.
std::string Shorten(std::string_view text) {
    // Counts characters, not bytes, so a character of several bytes is never cut in two.
    std::string shortened;
    for (int i = 0; i < GlobalChatClient::LongestText && !text.empty(); ++i) {
        Engine::AppendCharacter(shortened, Engine::NextCharacter(text));
    }
    return shortened;
}

std::string Show(std::string_view text) { return Client::ShowChatText(Shorten(text)); }
std::string ShowOwn(std::string_view text) {
    return fmt::format("<color=#7EEF9E>{}</color> : {}", Client::Translate("You"), Show(text));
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
        // Added only at the first join; the same client is used for reconnecting, and a second
        // handler would answer each loss twice.
        client->Disconnected.Add(this, &GlobalChat::OnClientDisconnected);
        client->JoinRoom(int(UserId()), AllPlayers);
    }
    hasJoined = true;
    SetStatusText("");
}

void GlobalChat::OnClientDisconnected(DisconnectReason reason) {
    const bool wasLost = reason == DisconnectReason::ZeroSizeReceive || reason == DisconnectReason::SocketException;
    // Other reasons don't lead to a new connection. While Connect still runs, it does the retrying
    // itself.
    if (!wasLost || !connecting.IsDone()) return;
    SetStatusText(Client::Translate("Disconnected from server. Reconnecting."));
    connecting = Connect();
}

void GlobalChat::SetStatusText(const std::string& message) {
    // GetHistory puts this right behind the last line, hence the line break in front.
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
    if (!filter.IsReady()) return;
    const auto isWanted = [](const auto& each) { return each.second < EnoughTries; };
    if (!naming.IsRunning() && std::ranges::any_of(nameless, isWanted)) naming = NameLines();
    // The mark says that a full history follows. Lines still waiting from before it are dropped,
    // as the history replaces them.
    if (client->TakeHistoryMark()) {
        isHistoryReceived = true;
        received.clear();
    }
    for (Line& line : client->TakeLines()) {
        const bool isOwn = line.userId == int(UserId());
        // An own line is shown at once, unless a history or an earlier own line is still on its
        // way: it would overtake them.
        if (isOwn && !isHistoryReceived && !isHistoryRead && !isOwnWaiting) {
            NewChat(ShowOwn(line.text));  // it waits for nobody's name
        } else {
            isOwnWaiting |= isOwn;
            received.push_back(std::move(line));
        }
    }
    // One batch at a time keeps the order. An empty history still goes on, since it has to clear
    // the list.
    if (reading.IsRunning() || (received.empty() && !isHistoryReceived)) return;
    isHistoryRead = std::exchange(isHistoryReceived, false);
    reading = Read(std::exchange(received, {}));
}

Task<> GlobalChat::Read(std::vector<Line> come) {
    constexpr double Patience = 5;         // seconds
    std::vector<Task<std::string>> lines;  // all ask at once, and come in their order
    for (Line& line : come) lines.push_back(ProcessChat(std::move(line)));
    const double asked = Engine::Clock::Real();
    // All lines of the batch share this deadline, so one slow answer holds up the chat for five
    // seconds at most, not five for each line.
    const auto isLate = [asked] { return Engine::Clock::Real() >= asked + Patience; };
    while (!isLate() && std::ranges::any_of(lines, &Task<std::string>::IsRunning)) co_await Engine::NextFrame();
    const bool isHistory = std::exchange(isHistoryRead, false);
    const std::string latest = chatList.empty() ? "" : chatList.back();
    if (isHistory) {
        chatList.clear();
        // Counted before AddLate is called below, so that late lines of this history carry its
        // number and aren't taken for those of an older one.
        ++histories;
    }
    bool isNew = false;
    for (const Task<std::string>& line : lines) {
        if (line.IsRunning()) {
            Forget(AddLate(line));
            continue;
        }
        std::string shown = line.Get();
        if (shown.empty()) continue;
        NewChat(std::move(shown));
        // The last line shown decides. After a reconnect, a history that ends with the line
        // already shown at the end raises no NewLine.
        isNew = !isHistory || chatList.back() != latest;
    }
    // The own lines of this batch are done, as they ask for nothing. Only those that arrived
    // meanwhile still count.
    isOwnWaiting = std::ranges::count(received, int(UserId()), &Line::userId) > 0;
    if (isNew) NewLine.Raise();
}

Task<> GlobalChat::AddLate(Task<std::string> line) {
    const int history = histories;
    std::string shown = co_await line;
    if (shown.empty() || history != histories) co_return;  // a newer history has it, too
    NewChat(std::move(shown));
    NewLine.Raise();
}

Task<std::string> GlobalChat::ProcessChat(Line line) {
    if (line.userId == int(UserId())) co_return ShowOwn(line.text);
    auto& asked = mayRead[line.userId];
    // Lines of one writer that come together share a question; once it is answered, the next line
    // asks anew, so a changed blacklist takes effect.
    if (!asked.IsRunning()) asked = IsBlacklisted(line.userId);
    // A copy, since another line may replace the entry while this one waits. The question is
    // already under way while the name is fetched.
    const auto asking = asked;
    const std::string name = nameless.contains(line.userId) ? "" : co_await GetName(line.userId);
    if (!co_await asking) co_return {};
    // A line without a name is shown with an empty link, which NameLines can find later. A count
    // that exists already is kept.
    if (name.empty()) nameless.try_emplace(line.userId);
    co_return fmt::format("<color=orange>{}</color> : {}", LinkTo(line.userId, name), Show(line.text));
}

Task<> GlobalChat::NameLines() {
    co_await Engine::GameSeconds(5);
    // Goes through a copy, because entries are erased here and others may be added during the
    // waits.
    for (const auto& [userId, tries] : std::map(nameless)) {
        if (tries == EnoughTries) continue;  // there may be no such player any more
        // Counted before asking: after three failed rounds the count equals EnoughTries and the
        // player is skipped.
        ++nameless[userId];
        const std::string name = co_await GetName(userId);
        if (name.empty()) continue;
        for (std::string& line : chatList) {
            // Looks for the link around an empty name and puts in the one with the name. The line
            // is censored again, as the name may contain a listed word.
            line = filter.Censor(Engine::Fill(line, {{LinkTo(userId, ""), LinkTo(userId, name)}}));
        }
        nameless.erase(userId);
        chatDirty = true;
    }
}

Task<std::string> GlobalChat::GetName(int userId) {
    auto& asked = userNameCache[userId];
    if (!asked) asked = GetWriter(userId);
    const auto asking = asked;
    const auto name = co_await asking;
    // A failed answer leaves the cache, so that the next call asks again. A found name stays for
    // the life of the chat.
    if (!name) userNameCache.erase(userId);
    co_return name ? *name : std::string();
}

void GlobalChat::NewChat(std::string line) {
    chatList.push_back(filter.Censor(std::move(line)));
    // The 201st line pushes out the oldest.
    if (chatList.size() > MaxChat) chatList.pop_front();
    chatDirty = true;
}

std::string GlobalChat::GetHistory() const { return fmt::format("{}{}", fmt::join(chatList, "\n"), statusText); }

}  // namespace Menu::Community

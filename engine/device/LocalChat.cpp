// A chat without a service: it connects the players of this program, in its memory.
#include <map>

#include "engine/core/Wait.h"
#include "engine/device/VoiceChat.h"

namespace Engine {

// The channel keeps ownership: the pointer holds only while the participant stays in the list.
ChatParticipant* ChatChannel::FindParticipant(std::string_view account) const {
    for (const auto& participant : participants) {
        if (participant->GetAccount().ToText() == account) return participant.get();
    }
    return nullptr;
}

namespace {

// One player's end of a channel. Ends with the same id share a room and write straight into each
// other's lists; each keeps its own participants, its own player among them.
class LocalChannel : public ChatChannel {
public:
    LocalChannel(ChatAccount account, ChatChannelId id) : ChatChannel(std::move(id)), account(std::move(account)) {}
    // The room holds plain pointers, so a channel must be out of it before it is gone.
    ~LocalChannel() override { Leave(); }

    Task<void> Connect(ChatLinks links, std::string) override {
        audio = links.audio ? ChatLinkState::Connecting : audio;
        text = links.text ? ChatLinkState::Connecting : text;
        co_await NextFrame();
        text = StateOf(links.text);
        ShowAudio(links.audio);
        // Joins last, because the others copy the audio state when they add this player.
        Join();
    }
    Task<void> SetAudio(bool on, bool) override {
        co_await NextFrame();
        ShowAudio(on);
    }
    Task<void> SendText(std::string message) override {
        if (text != ChatLinkState::Connected) throw std::runtime_error("This chat channel isn't connected");
        co_await NextFrame();
        // From here on only local values are used, so a handler may end this channel during the
        // loop. The sender is a member, too, and receives his own message.
        const ChatMessage sent{account.displayName, std::move(message)};
        for (const Ref<LocalChannel>& member : GetMembers()) {
            if (!member || member->text != ChatLinkState::Connected) continue;
            member->messages.push_back(sent);
            member->MessageArrived.Raise();
        }
    }

    void Leave() {
        audio = text = ChatLinkState::Disconnected;
        participants.clear();
        // A channel that never joined or has already left stops here, so leaving twice raises
        // nothing.
        if (std::erase(Room(), this) == 0) return;
        const std::string name = account.ToText();
        for (const Ref<LocalChannel>& member : GetMembers()) {
            const Ref<ChatParticipant> leaving = member ? member->FindParticipant(name) : nullptr;
            if (!leaving) continue;
            // Raised while the participant is still listed, so handlers can find him. They may
            // also end the member, hence the second check.
            member->ParticipantLeaving.Raise(*leaving);
            if (member) std::erase_if(member->participants, [&](const auto& other) { return leaving == other.get(); });
        }
    }

private:
    static ChatLinkState StateOf(bool on) { return on ? ChatLinkState::Connected : ChatLinkState::Disconnected; }

    /// All channels of this id that are connected, each of another player.
    std::vector<LocalChannel*>& Room() const {
        static std::map<std::string, std::vector<LocalChannel*>>& rooms =
            *new std::map<std::string, std::vector<LocalChannel*>>;  // never freed: used by whatever ends last
        return rooms[id.ToText()];
    }
    /// A copy for loops: handlers may end any of the channels, and this one, too.
    std::vector<Ref<LocalChannel>> GetMembers() const { return {Room().begin(), Room().end()}; }

    void Join() {
        // Connecting again changes the link states but lists nobody twice.
        if (std::ranges::count(Room(), this) > 0) return;
        Room().push_back(this);
        const Ref<LocalChannel> self = this;
        for (const Ref<LocalChannel>& member : GetMembers()) {
            // If A is in the room and B joins, B adds A, A adds B, and in the last round B adds
            // itself. `self` is checked each time because handlers run in between.
            if (self && member && member != self) self->Add(*member);
            if (self && member) member->Add(*self);
        }
    }
    void Add(const LocalChannel& other) {
        // The copied pointer keeps the participant alive while handlers run, even if they empty
        // the list.
        const auto added = participants.emplace_back(std::make_shared<ChatParticipant>(other.account));
        added->inAudio = other.audio == ChatLinkState::Connected;
        ParticipantAdded.Raise(*added);
    }
    void ShowAudio(bool on) {
        audio = StateOf(on);
        // Every member has its own record of this player, so each one is changed. Before joining,
        // this channel isn't in the room yet, and `Add` passes the state on instead.
        for (const LocalChannel* member : Room()) {
            if (ChatParticipant* self = member->FindParticipant(account.ToText())) self->inAudio = on;
        }
    }

    const ChatAccount account;
};

class LocalLogin : public ChatLogin {
public:
    explicit LocalLogin(ChatAccount account) : account(std::move(account)) {}

    /// The name that others read. Who only tries his microphone has none yet.
    void SetDisplayName(const std::string& name) { account.displayName = name; }

    Task<void> LogIn(std::string, std::string) override {
        SetState(ChatLoginState::LoggingIn);
        co_await NextFrame();
        SetState(ChatLoginState::LoggedIn);
    }
    void LogOut() override {
        // The copy keeps the channels alive and the loop valid if a handler deletes one while
        // others are told of the leaving.
        for (const auto& channel : std::map(channels)) channel.second->Leave();
        SetState(ChatLoginState::LoggedOut);
    }

    ChatChannel& GetChannel(const ChatChannelId& id) override {
        // The same id gives the same channel until it is deleted. It copies the account now, so a
        // display name set later doesn't reach it.
        std::shared_ptr<LocalChannel>& channel = channels[id.ToText()];
        if (!channel) channel = Make<LocalChannel>(account, id);
        return *channel;
    }
    void DeleteChannel(const ChatChannelId& id) override { channels.erase(id.ToText()); }

private:
    ChatAccount account;
    std::map<std::string, std::shared_ptr<LocalChannel>> channels;
};

class LocalClient final : public ChatClient {
public:
    ChatLogin& GetLogin(const ChatAccount& account) override {
        std::shared_ptr<LocalLogin>& login = logins[account.ToText()];
        if (!login) login = Make<LocalLogin>(account);
        // An empty name leaves the earlier one in place.
        if (!account.displayName.empty()) login->SetDisplayName(account.displayName);
        return *login;
    }

private:
    std::map<std::string, std::shared_ptr<LocalLogin>> logins;
};

}  // namespace

// Each client has its own logins, but the rooms belong to the whole program, so players of
// different clients meet.
std::unique_ptr<ChatClient> VoiceChat::OpenChat() { return std::make_unique<LocalClient>(); }

}  // namespace Engine

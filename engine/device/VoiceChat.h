// `VoiceChat`: the hosted service through which players talk and write to each other, in channels.
//
//     chat = Device::Current().voiceChat.OpenChat();                          // it ends with the object
//     const Ref<ChatLogin> login = &chat->GetLogin({issuer, "5", domain, "Arjuna"});
//     co_await login->LogIn(address, loginToken);
//     const Ref<ChatChannel> channel = &login->GetChannel({issuer, "room7", domain});
//     co_await channel->Connect({.audio = true}, joinToken);
//     Forget(channel->SendText("Hello"));                                     // reaches the sender, too
//
// A login lasts as long as the chat, a channel until it is deleted. What the service refuses throws. Devices without
// the service connect the players of this program: they can write to each other, and nobody is heard.
#pragma once

#include <memory>
#include <string>
#include <vector>

#include "engine/core/Enum.h"
#include "engine/core/Event.h"
#include "engine/core/Ref.h"
#include "engine/core/Task.h"

namespace Engine {

ENGINE_ENUM(ChatLoginState, std::uint8_t, LoggedOut, LoggedIn, LoggingIn, LoggingOut);
ENGINE_ENUM(ChatLinkState, std::uint8_t, Disconnected, Connecting, Connected, Disconnecting);
/// `Echo` plays back to the player what he says.
ENGINE_ENUM(ChatChannelKind, std::uint8_t, Group, Echo);

/// `issuer` and `domain` stand for the game at the service.
struct ChatAccount {
    std::string issuer, name, domain;
    /// The name that others see. It doesn't tell accounts apart.
    std::string displayName = {};

    std::string ToText() const { return issuer + "." + name + "@" + domain; }
};

struct ChatChannelId {
    std::string issuer, name, domain;
    ChatChannelKind kind = ChatChannelKind::Group;

    std::string ToText() const { return issuer + "." + TextOf(kind) + "." + name + "@" + domain; }
};

struct ChatMessage {
    std::string sender, text;
};

/// Another member of a channel, as this player hears him.
class ChatParticipant final : public Owner {
public:
    explicit ChatParticipant(ChatAccount account) : account(std::move(account)) {}

    const ChatAccount& GetAccount() const { return account; }
    /// Silences him for this player only.
    bool IsMuted() const { return muted; }
    void SetMuted(bool on) {
        if (std::exchange(muted, on) != on) MuteChanged.Raise(on);
    }

    Event<bool> MuteChanged;
    bool inAudio = false;  // set by the service

private:
    const ChatAccount account;
    bool muted = false;
};

struct ChatLinks {
    bool audio = false, text = true;
    /// Does the microphone speak into this channel? It speaks into one at a time.
    bool transmits = true;
};

class ChatChannel : public Owner {
public:
    explicit ChatChannel(ChatChannelId id) : id(std::move(id)) {}

    const ChatChannelId& GetId() const { return id; }
    ChatLinkState GetAudioState() const { return audio; }
    ChatLinkState GetTextState() const { return text; }

    virtual Task<void> Connect(ChatLinks links, std::string token) = 0;
    virtual Task<void> SetAudio(bool on, bool transmits) = 0;
    virtual Task<void> SendText(std::string message) = 0;

    /// All who are connected, this player included.
    const std::vector<std::shared_ptr<ChatParticipant>>& GetParticipants() const { return participants; }
    /// Finds a member by the text of his account; none when he isn't here.
    ChatParticipant* FindParticipant(std::string_view account) const;
    /// The messages that have arrived since the last call, the oldest first.
    std::vector<ChatMessage> TakeMessages() { return std::exchange(messages, {}); }

    Event<ChatParticipant&> ParticipantAdded;
    /// Raised before a member leaves: he is still in the list.
    Event<ChatParticipant&> ParticipantLeaving;
    Event<> MessageArrived;

protected:
    const ChatChannelId id;
    ChatLinkState audio = ChatLinkState::Disconnected, text = ChatLinkState::Disconnected;
    std::vector<std::shared_ptr<ChatParticipant>> participants;
    std::vector<ChatMessage> messages;
};

class ChatLogin : public Owner {
public:
    ChatLoginState GetState() const { return state; }
    Event<ChatLoginState> StateChanged;

    virtual Task<void> LogIn(std::string address, std::string token) = 0;
    /// Leaves all its channels.
    virtual void LogOut() = 0;

    /// The channel with that id, until it is deleted. It isn't connected by this.
    virtual ChatChannel& GetChannel(const ChatChannelId& id) = 0;
    virtual void DeleteChannel(const ChatChannelId& id) = 0;

protected:
    void SetState(ChatLoginState newState) {
        if (std::exchange(state, newState) != newState) StateChanged.Raise(newState);
    }

private:
    ChatLoginState state = ChatLoginState::LoggedOut;
};

/// The microphone and the speakers. Volumes are whole numbers on the service's scale.
struct ChatSound {
    int microphone = 50, speakers = 50;
    bool muted = false;  // the microphone
};

class ChatClient {
public:
    virtual ~ChatClient() = default;

    /// The login of that account, always one object.
    virtual ChatLogin& GetLogin(const ChatAccount& account) = 0;

    const ChatSound& GetSound() const { return sound; }
    virtual void SetSound(const ChatSound& newSound) { sound = newSound; }

private:
    ChatSound sound;
};

class VoiceChat {
public:
    virtual std::unique_ptr<ChatClient> OpenChat();

protected:
    ~VoiceChat() = default;
};

}  // namespace Engine

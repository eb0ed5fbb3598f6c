// `VoiceCommunicator`: the player's voice and text chat. He is in one channel at most: that of his party, of a room, or
// of his team in it.
//
//     auto& voice = VoiceCommunicator::Instance();
//     voice.JoinRoomChannel(userId, userName, roomId);
//     textChat->JoinChannel(co_await voice.JoiningChannel);      // a failure of the service is thrown here
//     ...
//     voice.Leave();                                             // the channel, and the chat service
//
// Every channel carries text, and sound while the player has switched voice on. Leaving ends a join that is under way.
#pragma once

#include "engine/core/RequestNumber.h"
#include "engine/core/Subscriptions.h"
#include "engine/device/VoiceChat.h"
#include "engine/scene/Component.h"

namespace Client {

class VoiceCommunicator : public Engine::Component {
public:
    using Channel = Engine::Ref<Engine::ChatChannel>;
    using Participant = Engine::Ref<Engine::ChatParticipant>;

    /// Made when first asked for; it stays while scenes come and go.
    static VoiceCommunicator& Instance();

    // ---- Channels ----
    void JoinRoomChannel(int userId, const std::string& userName, int roomId);
    void JoinRoomChannel(int userId, const std::string& userName, int roomId, int team);
    void JoinLobbyChannel(int userId, const std::string& userName, int lobbyId);
    /// The latest join of a channel. The channel isn't connected when the back end gave no token.
    Engine::Task<Channel> JoiningChannel;
    /// Tries that one once more, unless he has left since.
    void JoinAgain();

    void LeaveCurrentChannel();
    void Logout();
    void Leave() {
        LeaveCurrentChannel();
        Logout();
    }

    /// None when he isn't in the current channel.
    Engine::Task<Participant> GetParticipant(int userId);

    Engine::Event<Engine::ChatChannel&> ChannelJoined;
    Engine::Event<Engine::ChatParticipant&> ParticipantJoined, ParticipantLeave;

    // ---- Sound ----
    /// Sets how loud the microphone and the speakers are.
    static void SetVolume(float inputVolume, float outputVolume);
    bool IsVoiceEnabled() const { return voiceEnabled; }
    /// Changes nothing while the player hasn't allowed the microphone; he is asked for it.
    Engine::Task<void> SetVoice(bool enabled);
    Engine::Event<bool> VoiceEnabledChanged;
    /// Whether the microphone is muted.
    bool IsMuted() const { return client && client->GetSound().muted; }
    void SetMuted(bool muted);

    /// The player hears what he says, until the test is stopped.
    Engine::Task<void> StartTestMic(int userId);
    void StopTestMic() { Logout(); }

    static bool CheckMicrophonePermission();

    void OnPaused(bool paused) override;

private:
    Engine::ChatClient& GetClient();
    void ApplyVolume();
    void Join(int userId, const std::string& userName, std::string channel);
    Engine::Task<Engine::Ref<Engine::ChatLogin>> Login(Engine::ChatAccount newAccount);
    Engine::Task<Channel> JoinChannel(Engine::ChatAccount newAccount, Engine::ChatChannelId id);
    Engine::Task<void> ConnectTo(Channel channel);
    /// None when the player is in no channel.
    Engine::Task<Channel> GetCurrentChannel();

    inline static float inputVolume = 50, outputVolume = 50;
    std::unique_ptr<Engine::ChatClient> client;
    std::optional<Engine::ChatAccount> account;
    std::optional<Engine::ChatChannelId> channelId;
    /// Where he wants to be, whatever has come of it.
    std::optional<std::pair<Engine::ChatAccount, Engine::ChatChannelId>> wanted;
    /// To the current channel.
    Engine::Subscriptions following;
    Engine::RequestNumber joins;
    /// Counts logouts: a login that was under way before one is dropped.
    int logouts = 0;
    bool voiceEnabled = false, voiceBeforePause = false;
};

}  // namespace Client

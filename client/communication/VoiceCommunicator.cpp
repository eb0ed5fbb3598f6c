/*
 * Keeps the player's chat login and current channel, and runs the waiting steps that lead to them.
 * A join passes through Join, JoinChannel, Login and ConnectTo, which fetch a login token and then
 * a join token from ChatService. The player may leave during any of these waits, so `joins` and
 * `logouts` are compared afterwards to drop what he has given up. `account` and `channelId` tell
 * which login and channel to act on, while `wanted` outlives a failed join so that JoinAgain can
 * repeat it.
 */
#include "client/communication/VoiceCommunicator.h"

#include "client/session/InTime.h"
#include "engine/core/Log.h"
#include "engine/device/Device.h"
#include "engine/device/Permissions.h"
#include "engine/scene/Scene.h"
#include "services/clients/ChatService.h"

namespace Client {

using namespace Engine;
using Client::SessionData::InTime;
using Services::ChatService;
using Services::ServiceConnections;

ENGINE_COMPONENT(VoiceCommunicator);

namespace {

ChatAccount MakeAccount(int userId, const std::string& displayName = {}) {
    const Services::Connection& service = ServiceConnections::Current();
    return {service.VoiceChatIssuer, std::to_string(userId), service.VoiceChatDomain, displayName};
}

ChatChannelId MakeChannelId(std::string name, ChatChannelKind kind = ChatChannelKind::Group) {
    const Services::Connection& service = ServiceConnections::Current();
    return {service.VoiceChatIssuer, std::move(name), service.VoiceChatDomain, kind};
}

// Connecting counts as up, so that a channel on its way isn't connected a second time.
bool IsUp(ChatLinkState state) { return state == ChatLinkState::Connecting || state == ChatLinkState::Connected; }
bool IsUp(const ChatChannel& channel) { return IsUp(channel.GetAudioState()) || IsUp(channel.GetTextState()); }

/// Ends when the player is logged in or out, if he is about to be.
Task<void> Settled(Ref<ChatLogin> login) {
    if (login->GetState() != ChatLoginState::LoggingIn && login->GetState() != ChatLoginState::LoggingOut) co_return;
    Log::Info("Login login.State = {0}", TextOf(login->GetState()));
    Log::Info("Login waiting login state");
    TaskSource<void> changed;
    const Task<void> change = changed.GetTask();
    // Declared after `changed` and so destroyed before it: no callback can reach a source that is
    // gone. TrySet allows for a further change of state before this task goes on.
    Subscriptions waiting;
    login->StateChanged.Add(&waiting, [&changed] { changed.TrySet(); });
    co_await change;
    Log::Info("Login login.State = {0}", TextOf(login->GetState()));
}

}  // namespace

VoiceCommunicator& VoiceCommunicator::Instance() {
    static Ref<VoiceCommunicator> instance;
    if (!instance) {
        SceneObject& object = SceneObject::Create("VoiceCommunicator");
        Scenes::KeepAcrossScenes(object);
        instance = &object.Add<VoiceCommunicator>();
    }
    return *instance;
}

ChatClient& VoiceCommunicator::GetClient() {
    if (!client) {
        client = Device::Current().voiceChat.OpenChat();
        // SetVolume may have been called before there was a client; the stored volumes take effect
        // here.
        ApplyVolume();
    }
    return *client;
}

// ---- Channels ----

void VoiceCommunicator::JoinRoomChannel(int userId, const std::string& userName, int roomId) {
    Join(userId, userName, fmt::format("room{}", roomId));
}
// Room 12 with team 1 gives "room12-1", apart from "room12", the channel of the whole room.
void VoiceCommunicator::JoinRoomChannel(int userId, const std::string& userName, int roomId, int team) {
    Join(userId, userName, fmt::format("room{}-{}", roomId, team));
}
void VoiceCommunicator::JoinLobbyChannel(int userId, const std::string& userName, int lobbyId) {
    Join(userId, userName, fmt::format("lobby{}", lobbyId));
}
void VoiceCommunicator::Join(int userId, const std::string& userName, std::string channel) {
    const auto next = std::pair(MakeAccount(userId, userName), MakeChannelId(std::move(channel)));
    JoiningChannel = JoinChannel(next.first, next.second);
    // Set after the call, because JoinChannel may leave the old channel, and LeaveCurrentChannel
    // resets `wanted`.
    wanted = next;
}
void VoiceCommunicator::JoinAgain() {
    if (wanted && !JoiningChannel.IsRunning()) JoiningChannel = JoinChannel(wanted->first, wanted->second);
}

Task<Ref<ChatLogin>> VoiceCommunicator::Login(ChatAccount newAccount) {
    // Stored before the first wait, so that Logout and LeaveCurrentChannel find the right login
    // while this one is still under way.
    account = newAccount;
    const Ref<ChatLogin> login = &GetClient().GetLogin(newAccount);
    co_await Settled(login);
    if (login->GetState() != ChatLoginState::LoggedOut) co_return login;

    const int before = logouts;
    const auto token = co_await InTime(ChatService::Instance().GetChatLoginToken());
    if (token.status != 200) {
        Log::Info("{}", token.status);
    } else if (logouts == before && login->GetState() == ChatLoginState::LoggedOut) {
        Log::Info("Login logging in");
        co_await login->LogIn(ServiceConnections::Current().VoiceChatUri, token.message);
    }
    co_await Settled(login);  // another join may have been faster
    co_return login;
}

Task<VoiceCommunicator::Channel> VoiceCommunicator::JoinChannel(ChatAccount newAccount, ChatChannelId id) {
    // A join of the same channel by name keeps it, so trying again doesn't tear down a connection
    // that works.
    if (channelId && channelId->name != id.name) {
        LeaveCurrentChannel();
        Log::Info("JoinChannel({})", id.name);
    }
    // Must come after LeaveCurrentChannel, whose Drop would otherwise give up this very request.
    const auto request = joins.Next();
    try {
        const Ref<ChatLogin> login = co_await Login(newAccount);
        if (!request.IsLatest()) throw Canceled{};  // he left meanwhile, or joins another one
        // Set only once the login is through and the request is still the latest, so an overtaken
        // join never becomes the current channel.
        channelId = id;
        const Channel channel = &login->GetChannel(id);
        // Without a login, as when no token came, the channel is returned unconnected instead of
        // throwing. Callers have to look at its state.
        if (login->GetState() == ChatLoginState::LoggedIn && !IsUp(*channel)) co_await ConnectTo(channel);
        co_return channel;
    } catch (const std::exception&) {
        // A failure reaches the caller only for the latest request. For one that was overtaken or
        // left, any error turns into Canceled.
        if (request.IsLatest()) throw;
        throw Canceled{};  // the service refuses what was given up
    }
}

Task<void> VoiceCommunicator::ConnectTo(Channel channel) {
    const auto token = co_await InTime(ChatService::Instance().GetChatJoinToken(channel->GetId().ToText()));
    // LeaveCurrentChannel may delete the channel during a wait, so the reference is tested again
    // after each one.
    if (token.status != 200 || !channel) co_return;
    Log::Info("JoinChannel connecting to channel");
    co_await channel->Connect({.audio = voiceEnabled}, token.message);
    if (!channel) co_return;
    Log::Info("JoinChannel connected");
    // ConnectTo can run again for the same channel, from SetVoice or JoinAgain. Without clearing,
    // each participant would then be announced twice.
    following.Clear();
    channel->ParticipantAdded.Add(&following, [this](ChatParticipant& who) { ParticipantJoined.Raise(who); });
    channel->ParticipantLeaving.Add(&following, [this](ChatParticipant& who) { ParticipantLeave.Raise(who); });
    ChannelJoined.Raise(*channel);
}

void VoiceCommunicator::LeaveCurrentChannel() {
    Log::Info("LeaveCurrentChannel({})", channelId ? channelId->name : "");
    // Dropped first, so that a join still waiting sees that it isn't the latest and stops. The ids
    // are reset last because deleting the channel needs them. `client` is used directly here:
    // leaving shouldn't open the chat.
    joins.Drop();
    following.Clear();
    if (client && account && channelId) client->GetLogin(*account).DeleteChannel(*channelId);
    channelId.reset();
    wanted.reset();
}

void VoiceCommunicator::Logout() {
    Log::Info("Logout()");
    // Counted before the early return and whatever the login's state, so that a login or
    // microphone test still waiting for its token gives up.
    ++logouts;
    if (!client || !account) return;
    ChatLogin& login = client->GetLogin(*account);
    if (login.GetState() == ChatLoginState::LoggedIn) login.LogOut();
}

Task<VoiceCommunicator::Channel> VoiceCommunicator::GetCurrentChannel() {
    if (!client || !account || !channelId) co_return nullptr;
    const Ref<ChatLogin> login = co_await Login(*account);
    // Tested again, since the player may have left while Login was waiting.
    if (!channelId) co_return nullptr;
    co_return &login->GetChannel(*channelId);
}

Task<VoiceCommunicator::Participant> VoiceCommunicator::GetParticipant(int userId) {
    const Channel channel = co_await GetCurrentChannel();
    co_return channel ? channel->FindParticipant(MakeAccount(userId).ToText()) : nullptr;
}

// ---- Sound ----

void VoiceCommunicator::SetVolume(float input, float output) {
    inputVolume = input;
    outputVolume = output;
    // The volumes are static and kept for GetClient when the chat isn't open yet.
    if (Instance().client) Instance().ApplyVolume();
}

void VoiceCommunicator::ApplyVolume() {
    // Reads the whole setting, changes two values and writes it back, so muting survives.
    // Fractions are cut off: 72.9 becomes 72.
    ChatSound sound = client->GetSound();
    sound.microphone = static_cast<int>(inputVolume);
    sound.speakers = static_cast<int>(outputVolume);
    client->SetSound(sound);
}

void VoiceCommunicator::SetMuted(bool muted) {
    if (!client) return;
    ChatSound sound = client->GetSound();
    sound.muted = muted;
    client->SetSound(sound);
}

Task<void> VoiceCommunicator::SetVoice(bool enabled) {
    if (enabled && !CheckMicrophonePermission()) co_return;
    // Stored and announced before the channel is looked up: the choice also holds without a
    // channel, and the next ConnectTo takes its audio from it.
    voiceEnabled = enabled;
    VoiceEnabledChanged.Raise(enabled);
    const Channel channel = co_await GetCurrentChannel();
    if (!channel) co_return;
    // A channel that is up only has its audio switched; one that is down is connected anew.
    if (IsUp(*channel)) {
        Forget(channel->SetAudio(enabled, true));
    } else {
        co_await ConnectTo(channel);
    }
}

bool VoiceCommunicator::CheckMicrophonePermission() {
    constexpr char Microphone[] = "android.permission.RECORD_AUDIO";
    Permissions& permissions = Device::Current().permissions;
    if (permissions.HasPermission(Microphone)) return true;
    // Doesn't wait for the answer. The caller gets false now and has to call again once the player
    // has agreed.
    permissions.RequestPermission(Microphone);
    return false;
}

Task<void> VoiceCommunicator::StartTestMic(int userId) {
    if (!CheckMicrophonePermission()) co_return;
    const Ref<ChatLogin> login = co_await Login(MakeAccount(userId));
    // User 7 gets "test-7". The echo channel isn't stored in `channelId`, so the current channel
    // stays what it was.
    const Channel echo = &login->GetChannel(MakeChannelId(fmt::format("test-{}", userId), ChatChannelKind::Echo));
    if (IsUp(echo->GetAudioState())) co_return;
    const int before = logouts;
    const auto token = co_await InTime(ChatService::Instance().GetChatJoinToken(echo->GetId().ToText()));
    if (token.status != 200) {
        Log::Info("{}", token.status);
    } else if (echo && logouts == before) {  // the test may have been stopped meanwhile
        co_await echo->Connect({.audio = true, .text = false}, token.message);
    }
}

void VoiceCommunicator::OnPaused(bool paused) {
    // Saved before SetVoice overwrites it. With voice on, pausing stores true and switches off,
    // and resuming passes that true back.
    if (paused) voiceBeforePause = voiceEnabled;
    Forget(SetVoice(paused ? false : voiceBeforePause));
}

}  // namespace Client

/*
 * Runs the session between the battle and whichever `IGameClient` carries its packets.
 * `ProcessImmediatePackage` acknowledges and filters datagrams on the thread where they arrive,
 * and what it lets through waits in the client's queue until the main thread takes it with
 * `TakeMessage`. The login goes from `Pending` to `Accepted`, and `synchronized` becomes true with
 * the first applied snapshot; `Reconnect` takes both back. `OnFrame` repeats logins and inputs,
 * while `OnStep` sends pings and acts on a lost connection. The ids of the latest snapshot and
 * update decide what is old.
 */
#include "battle/net/ServerConnection.h"

#include "battle/net/SpectateGameClient.h"
#include "battle/net/UdpGameClient.h"
#include "engine/core/Log.h"
#include "engine/core/Wait.h"
#include "game/protocol/Command.pb.h"
#include "game/protocol/GameState.pb.h"
#include "game/protocol/Incremental.pb.h"

namespace Game {

using Engine::Clock;

namespace {

constexpr int ProtocolVersion = 1;
/// Milliseconds between two attempts to connect.
constexpr double RetryPause = 1000;
/// Seconds.
constexpr double AuthenticationPause = 1;
constexpr double LongestWaitForBattle = 5;
constexpr double LongestSilence = 2;
constexpr int TriesToAuthenticate = 5;
/// Physics steps.
constexpr int PingRate = 64;
/// Sent several times, because a lost one would make the server send the snapshot or update again.
constexpr int AcknowledgementCopies = 3;

}  // namespace

// The inputs get callbacks instead of a client, so they use whichever `gameClient` is set at the
// time of the call. There must be one by the time they send.
ServerConnection::ServerConnection()
    : inputs([this] { return IsSynchronized(); }, [this](std::string packet) { gameClient->Send(std::move(packet)); }) {
}

ServerConnection::~ServerConnection() {
    EndTasks();
    if (gameClient) gameClient->Disconnect();  // waits for a datagram that uses the other members
}

void ServerConnection::SetServer(Engine::NetAddress address, int playerIndex, UserRole role) {
    server = std::move(address);
    inputs.playerIndex = playerIndex;
    userRole = role;
}

void ServerConnection::SetCredential(int user, int key) {
    userId = user;
    sessionKey = key;
}

void ServerConnection::SetGameClient(std::unique_ptr<IGameClient> client) {
    gameClient = std::move(client);
    // The handler only sets a flag. `OnStep` turns it into a reconnection, after the owner has
    // applied what was still queued.
    gameClient->ConnectionLoss.Add(this, [this] { isLost = true; });
}

// ---- The connection ----

Engine::Task<void> ServerConnection::ConnectAndAuthenticate() {
    if (!gameClient) SetGameClient(CreateNewClient());
    while (!co_await gameClient->Connect()) co_await Engine::RealTime(RetryPause);
    connected = true;
    authentication = Authentication::Pending;
}

std::unique_ptr<IGameClient> ServerConnection::CreateNewClient() {
    if (userRole == UserRole::Spectator) return std::make_unique<SpectateGameClient>(server);
    return std::make_unique<UdpGameClient>(server,
                                           [this](Message& message) { return ProcessImmediatePackage(message); });
}

void ServerConnection::Reconnect() {
    if (isMatchFinish || isPaused || !connected) return;
    gameClient->Reconnect();
    gameClient->pendingMessages.Clear();  // from now on nothing comes from the old connection
    isLost = false;
    synchronized = false;
    authentication = Authentication::Pending;
    // Ids of the new connection may start low. If the last snapshot had id 500, one with id 3
    // would be refused as old without this.
    latestReceivedState = latestGameStateIndex = latestIncrementalIndex = 0;
    inputs.ForgetCasts();
    Disconnected.Raise();
}

void ServerConnection::OnPaused(bool paused) {
    // Set before the call below, because `Reconnect` does nothing while `isPaused` is true.
    isPaused = paused;
    if (!connected) return;
    paused ? gameClient->Disconnect() : Reconnect();
}

void ServerConnection::SendAuthentication() {
    trivanta::game::Authentication login;
    login.set_user_id(userId);
    login.set_version(ProtocolVersion);
    login.set_session_key(sessionKey);
    Send(PacketType::Authentication, login);
    nextAuthentication = Clock::Real() + AuthenticationPause;
}

// The time counts from the last snapshot or new update that was applied. Replies to pings and
// repeated updates don't move it, so a server that sends nothing else counts as silent.
bool ServerConnection::IsServerSilent() const {
    return synchronized && !isPaused && Clock::Real() - lastServerResponseTime > LongestSilence;
}

void ServerConnection::OnFrame() {
    if (synchronized && authentication == Authentication::Accepted) inputs.ResendPendingInput();
    // Negative until a second after the last login. After a login at 10.0, an unanswered one is
    // repeated once the clock is past 11.0, and an accepted one without a snapshot past 16.0.
    const double late = Clock::Real() - nextAuthentication;
    const bool isUnanswered = authentication == Authentication::Pending && late > 0;
    // The server knew the player, and sends no battle: it may have started anew since.
    const bool isForgotten = authentication == Authentication::Accepted && !synchronized && late > LongestWaitForBattle;
    if (!isUnanswered && !isForgotten) return;
    // The network may have changed since the connection was made.
    const bool isUnheard = userRole == UserRole::Player && ++unanswered % TriesToAuthenticate == 0;
    // A player's connection is renewed before the 5th, 10th and 15th repetition and so on; the
    // count runs on through the whole session. This calls the client directly, so `Disconnected`
    // isn't raised.
    if (isForgotten || isUnheard) gameClient->Reconnect();
    SendAuthentication();
}

void ServerConnection::OnStep() {
    if (!connected) return;
    // The server rejects all packets before the player has logged in.
    const bool knowsUs = authentication != Authentication::Pending;
    // `steps` only counts while `knowsUs` holds, and a ping goes out at 0, 64, 128 and so on.
    if (knowsUs && steps++ % PingRate == 0) Send(PacketType::Synchronization, clock.MakePing());
    if (isLost) Reconnect();
}

void ServerConnection::Send(PacketType type, const google::protobuf::Message& message, int copies) {
    const std::string packet = ConvertToPacket(type, message);
    for (int i = 0; i < copies; ++i) gameClient->Send(packet);
}

// ---- What arrives ----

std::optional<Message> ServerConnection::TakeMessage() {
    return gameClient ? gameClient->pendingMessages.Take() : std::nullopt;
}

// A snapshot moves the index of the updates, too. After snapshot 40, a queued update 39 is refused
// by `BeginUpdate`, and 41 is taken.
bool ServerConnection::BeginGameState(int incrementalId) {
    if (incrementalId <= latestGameStateIndex) return false;
    latestGameStateIndex = latestIncrementalIndex = incrementalId;
    return true;
}

void ServerConnection::OnGameStateReceived() {
    authentication = Authentication::Accepted;  // the server sends snapshots only to players that it has accepted
    lastServerResponseTime = Clock::Real();
    // `exchange` gives the old value, so `Synchronized` is raised for the first snapshot after a
    // connection only, and before `SnapshotApplied`, which is raised for each.
    if (!synchronized.exchange(true)) {
        steps = 0;  // so that the time is requested at once
        Synchronized.Raise();
    }
    SnapshotApplied.Raise();
}

// The index stays as it is until `EndUpdate`, so that `IsNewFrame` can compare the frames with
// what was applied before. If 10 was the last, an update 12 with the frames 10 to 12 yields 11 and
// 12.
bool ServerConnection::BeginUpdate(int incrementalId) {
    if (!synchronized || incrementalId <= latestIncrementalIndex) return false;
    lastServerResponseTime = Clock::Real();
    return true;
}

// Old messages are acknowledged as well, because a repetition can mean that the earlier
// acknowledgements were lost. With `latest` at 7, another 7 is acknowledged again and gives false.
template <class Acknowledgement>
bool ServerConnection::AcknowledgeAndCompare(PacketType type, int incrementalId, int latest) {
    Acknowledgement acknowledgement;
    acknowledgement.set_incremental_id(incrementalId);
    Send(type, acknowledgement, AcknowledgementCopies);
    return incrementalId > latest;
}

bool ServerConnection::ProcessImmediatePackage(Message& message) {
    using namespace trivanta::game;
    // With a full queue the datagram is dropped before it is acknowledged, so that the server
    // doesn't take it for delivered.
    if (gameClient->pendingMessages.Count() >= MostPending) return true;
    switch (message.GetType()) {
        case PacketType::GameState: {
            const auto* state = message.Read<GameState>();
            if (!state ||
                !AcknowledgeAndCompare<AckState>(PacketType::AckState, state->incremental_id(), latestReceivedState)) {
                return true;
            }
            // `latestGameStateIndex` moves only when the main thread applies a snapshot. This one
            // moves on arrival, so a copy is recognised while the first is still queued.
            latestReceivedState = state->incremental_id();
            gameClient->pendingMessages.Clear();  // the snapshot contains everything that they could tell
            return false;
        }
        case PacketType::Incremental: {
            if (!synchronized) return true;  // it isn't acknowledged, so the server sends it again
            const auto* update = message.Read<IncrementalUpdate>();
            // The comparison is with the last applied update, so a copy can enter the queue while
            // the first still waits there. `BeginUpdate` refuses it once the first has been ended.
            return !update || !AcknowledgeAndCompare<AckIncremental>(PacketType::AckIncremental,
                                                                     update->incremental_id(), latestIncrementalIndex);
        }
        case PacketType::Synchronization: {
            const auto* reply = message.Read<SendTime>();
            return !reply || !clock.PingReceived(*reply);
        }
        case PacketType::AuthenticationAck: {
            Authentication pending = Authentication::Pending;
            // Changes `Pending` only: a late acknowledgement doesn't undo a refusal that has set
            // `None`.
            authentication.compare_exchange_strong(pending, Authentication::Accepted);
            return true;
        }
        case PacketType::NotAuthorized:
            // A refused login that was pending just ends the attempts, since `OnFrame` repeats
            // them only in `Pending`. In another state the refusal counts as a loss, and `OnStep`
            // reconnects with a new login.
            if (authentication.exchange(Authentication::None) != Authentication::Pending) {
                Engine::Log::Info("Not Authorized");
                isLost = true;
            }
            return true;
        case PacketType::RevokeAuthorization:
            Engine::Log::Info("Authorization Revoked");
            return true;
        case PacketType::UdpPart: {
            auto packet = splitPackets.Add(message.GetPacket(), Clock::Now());
            // A part within a joined packet is refused, so the call below can't go deeper than one
            // level.
            if (!packet || packet->empty() || PacketType((*packet)[0]) == PacketType::UdpPart) return true;
            // Replaces the caller's message: when the result is false, the caller queues the whole
            // packet instead of its last part.
            message = Message(std::move(*packet));
            return ProcessImmediatePackage(message);
        }
        default:
            if (TraitsOf(message.GetType()).IsFromServer()) inputs.Acknowledge(message);
            return true;
    }
}

}  // namespace Game

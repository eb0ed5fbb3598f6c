// `ServerConnection`: the battle client's session with the battle server. It authenticates the player, keeps the
// connection alive, reconnects after every loss, and checks the order of the messages. The code that runs the battle
// owns it and calls it:
//
//     server.SetServer({ip, port}, playerIndex, role);
//     server.SetCredential(userId, sessionKey);
//     Forget(server.ConnectAndAuthenticate());
//
//     // with each frame
//     if (server.IsSynchronized()) server.clock.Advance(dt);       // then the battle's objects
//     server.OnFrame();
//
//     // with each physics step
//     while (auto message = server.TakeMessage()) Apply(*message);
//     server.OnStep();                                             // last: a lost connection's messages still count
//     if (server.IsServerSilent()) server.Reconnect();
//
// A snapshot is applied between `BeginGameState` and `OnGameStateReceived`, an update between `BeginUpdate` and
// `EndUpdate`; both `Begin` functions return false when the battle is further already.
//
// Datagrams are acknowledged, checked and read on the thread on which they arrive. Everything else must be called from
// the main thread, where the events are raised, too.
#pragma once

#include "battle/net/BattleClock.h"
#include "battle/net/IGameClient.h"
#include "battle/net/PlayerInputs.h"
#include "battle/net/SplitPackets.h"
#include "engine/net/NetAddress.h"
#include "game/UserRole.h"

namespace Game {

class ServerConnection final : public Engine::Owner {
public:
    /// More messages than any battle sends in a second. A main thread that stands still for longer gets the rest again
    /// later.
    static constexpr std::size_t MostPending = 100;

    BattleClock clock;
    PlayerInputs inputs;

    ServerConnection();
    ~ServerConnection() override;

    // ---- Before the first connection ----

    void SetServer(Engine::NetAddress server, int playerIndex, UserRole role);
    void SetCredential(int userId, int sessionKey);
    /// Uses another source than the usual one for the role, for example a replay.
    void SetGameClient(std::unique_ptr<IGameClient> client);

    // ---- The connection ----

    /// The first snapshot has been applied since the start, or since a reconnection.
    Engine::Event<> Synchronized;
    /// Any snapshot has been applied: no events tell what has changed. A server also sends one to a client that has
    /// missed too much without losing the connection.
    Engine::Event<> SnapshotApplied;
    /// A reconnection begins.
    Engine::Event<> Disconnected;

    /// Tries until it works.
    Engine::Task<void> ConnectAndAuthenticate();
    /// Connects again, and waits for the next snapshot that the server sends. Does nothing after the match is over.
    void Reconnect();
    /// The connection is closed while the program is paused.
    void OnPaused(bool paused);
    /// Called when the result is known.
    void FinishMatch() { isMatchFinish = true; }

    /// Whether there has been a connection at all.
    bool IsConnected() const { return connected; }
    /// Whether a snapshot has been applied since the last connection.
    bool IsSynchronized() const { return synchronized; }
    bool IsMatchFinished() const { return isMatchFinish; }
    /// A synchronized battle has heard nothing new for two seconds.
    bool IsServerSilent() const;

    /// Sends again what the server hasn't acknowledged.
    void OnFrame();
    /// Asks the server for its time, and reconnects when the connection was lost.
    void OnStep();

    // ---- What arrives ----

    /// The oldest that nobody has applied yet, or none.
    std::optional<Message> TakeMessage();
    bool BeginGameState(int incrementalId);
    void OnGameStateReceived();
    bool BeginUpdate(int incrementalId);
    /// Checks a single frame of the update.
    bool IsNewFrame(int incrementalId) const { return incrementalId > latestIncrementalIndex; }
    void EndUpdate(int incrementalId) { latestIncrementalIndex = incrementalId; }
    /// Something in an update has failed.
    void OnIncrementalError() { gameClient->OnIncrementalError(); }
    /// A recorded match has been played to its end.
    bool MatchHasEnded() { return gameClient && gameClient->MatchHasEnded(); }

    /// Processes a datagram on the thread where it arrives. Returns false when the main thread has to do that.
    bool ProcessImmediatePackage(Message& message);

private:
    enum class Authentication : std::uint8_t { None, Pending, Accepted };

    std::unique_ptr<IGameClient> CreateNewClient();
    void SendAuthentication();
    void Send(PacketType type, const google::protobuf::Message& message, int copies = 1);
    template <class Acknowledgement>
    bool AcknowledgeAndCompare(PacketType type, int incrementalId, int latest);

    Engine::NetAddress server;
    UserRole userRole = UserRole::Player;
    int userId = 0, sessionKey = 0;

    bool connected = false;
    bool isPaused = false;
    bool isMatchFinish = false;
    std::int64_t steps = 0;
    int unanswered = 0;
    double nextAuthentication = 0, lastServerResponseTime = 0;

    // Also for the thread on which datagrams arrive.
    std::atomic<bool> synchronized = false;
    std::atomic<bool> isLost = false;
    std::atomic<Authentication> authentication = Authentication::None;
    std::atomic<int> latestGameStateIndex = -1, latestIncrementalIndex = -1;
    std::atomic<int> latestReceivedState = -1;  // it may still be in the queue
    SplitPackets splitPackets;
    std::unique_ptr<IGameClient> gameClient;
};

}  // namespace Game

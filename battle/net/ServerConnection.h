// `ServerConnection`: the battle client's session with the battle server. It proves who the player is, stays in touch,
// comes back after every loss, and sorts what arrives. Whoever runs the battle owns it and drives it:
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
// `EndUpdate`; either begin answers false when the battle has come as far already.
//
// Datagrams are acknowledged, checked and read on the thread on which they arrive. All else is for the main thread, and
// so are the events.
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
    /// Another source than the role's own, like a replay.
    void SetGameClient(std::unique_ptr<IGameClient> client);

    // ---- The connection ----

    /// The first snapshot has been applied since the start, or since a reconnection.
    Engine::Event<> Synchronized;
    /// A reconnection begins.
    Engine::Event<> Disconnected;

    /// Tries until it works.
    Engine::Task<void> ConnectAndAuthenticate();
    /// Begins anew, with whatever snapshot the server sends next. Nothing happens once the match is over.
    void Reconnect();
    /// While the program is paused there is no connection.
    void OnPaused(bool paused);
    /// The result is known.
    void FinishMatch() { isMatchFinish = true; }

    /// Whether there has been a connection at all.
    bool IsConnected() const { return connected; }
    /// A snapshot has been applied, and the connection stood since.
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
    /// For each frame of the update.
    bool IsNewFrame(int incrementalId) const { return incrementalId > latestIncrementalIndex; }
    void EndUpdate(int incrementalId) { latestIncrementalIndex = incrementalId; }
    /// Something in an update has failed.
    void OnIncrementalError() { gameClient->OnIncrementalError(); }
    /// A recorded match has been played to its end.
    bool MatchHasEnded() { return gameClient && gameClient->MatchHasEnded(); }

    /// A datagram, where it arrives. False leaves it to the main thread.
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
    double nextAuthentication = 0, lastServerResponseTime = 0;

    // Also for the thread on which datagrams arrive.
    std::atomic<bool> synchronized = false;
    std::atomic<bool> isLost = false;
    std::atomic<Authentication> authentication = Authentication::None;
    std::atomic<int> latestGameStateIndex = -1, latestIncrementalIndex = -1;
    std::atomic<int> latestReceivedState = -1;  // it may still wait for the main thread
    SplitPackets splitPackets;
    std::unique_ptr<IGameClient> gameClient;
};

}  // namespace Game

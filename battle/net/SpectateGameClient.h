// `SpectateGameClient`: follows a match as a spectator, by a stream that runs a little behind it.
//
// The stream's frames hold snapshots and updates. They are played in the match's own time. A snapshot is only played
// when one is needed: at the beginning of a connection, after a gap, after something failed.
#pragma once

#include <deque>

#include "battle/net/FrameReader.h"
#include "battle/net/IGameClient.h"
#include "battle/net/PlaybackPace.h"
#include "engine/core/RequestNumber.h"
#include "engine/net/Tcp.h"

namespace Game {

class SpectateGameClient final : public IGameClient {
public:
    explicit SpectateGameClient(Engine::NetAddress server) : server(std::move(server)) {}
    ~SpectateGameClient() override { EndTasks(); }

    Engine::Task<bool> Connect() override;
    void Reconnect() override;
    void Disconnect() override;
    /// Answers requests for the server's time by itself, because there is no server to ask.
    void Send(std::string packet) override;
    bool MatchHasEnded() override;
    void OnIncrementalError() override { shouldSyncGameState = true; }

private:
    Engine::Task<void> ConnectAgain();
    void Receive(std::string_view bytes);
    void Lose(std::string_view why);

    Engine::Task<void> Spectate();

    const Engine::NetAddress server;
    std::unique_ptr<Engine::TcpConnection> connection;
    Engine::CancelSource connecting;
    FrameReader stream;

    std::deque<std::string> spectateFrameQueue;
    std::size_t queuedBytes = 0;
    Engine::CancelSource playing;
    Engine::Task<void> player;
    PlaybackPace pace;
    int replayTime = 0;      // the server's time of what was played last
    bool isPlaying = false;  // whether the latest frame has more records
    bool shouldSyncGameState = true;
    bool hasReceivedEndOfMatchFrame = false;
    bool hasSentEndOfMatchAck = false;
};

}  // namespace Game

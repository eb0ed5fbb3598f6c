// `IGameClient`: where a battle comes from. A player exchanges datagrams with the battle server, a spectator follows a
// stream, a replay reads a file; whoever applies the battle sees only the queue.
//
// All of it is for the main thread, but for `Send`.
#pragma once

#include <string>

#include "battle/net/MessageQueue.h"
#include "engine/core/Event.h"
#include "engine/core/Task.h"

namespace Game {

class IGameClient : public Engine::Owner {
public:
    MessageQueue pendingMessages;
    /// The way to the server is gone. Nothing else happens until somebody calls `Reconnect`.
    Engine::Event<> ConnectionLoss;

    /// True when it worked.
    virtual Engine::Task<bool> Connect() = 0;
    /// Drops the connection and makes a new one. What is sent first goes first through that one.
    virtual void Reconnect() = 0;
    /// What has arrived stays in the queue. Until the next connection, what is sent goes nowhere.
    virtual void Disconnect() = 0;
    /// One packet. Never a failure to the caller.
    virtual void Send(std::string packet) = 0;

    /// A recorded match has been played to its end.
    virtual bool MatchHasEnded() { return false; }
    /// Something in an update couldn't be applied: the next snapshot is wanted.
    virtual void OnIncrementalError() {}
};

}  // namespace Game

// `IGameClient`: where a battle comes from. A player exchanges datagrams with the battle server, a spectator follows a
// stream, a replay reads a file; the code that applies the battle only sees the queue.
//
// Only `Send` may be called from other threads.
#pragma once

#include <string>

#include "battle/net/MessageQueue.h"
#include "engine/core/Event.h"
#include "engine/core/Task.h"

namespace Game {

class IGameClient : public Engine::Owner {
public:
    MessageQueue pendingMessages;
    /// The connection is lost. It stays so until somebody calls `Reconnect`.
    Engine::Event<> ConnectionLoss;

    /// True when it worked.
    virtual Engine::Task<bool> Connect() = 0;
    /// Drops the connection and makes a new one. What is sent first goes first through that one.
    virtual void Reconnect() = 0;
    /// Messages that have arrived stay in the queue. Packets that are sent before the next connection are dropped.
    virtual void Disconnect() = 0;
    /// Sends one packet. Never throws.
    virtual void Send(std::string packet) = 0;

    /// A recorded match has been played to its end.
    virtual bool MatchHasEnded() { return false; }
    /// A part of an update couldn't be applied, so the next snapshot is needed.
    virtual void OnIncrementalError() {}
};

}  // namespace Game

// `BattleClock`: the server's battle time as the client knows it. It runs by itself, and each ping sets it right.
//
//     clock.Advance(dt);                                      // with each frame of a battle in step with the server
//     Send(clock.MakePing());
//     clock.PingReceived(reply);                              // where it arrives, for the measurement
//     clock.ProcessPing(reply);                               // on the main thread, for the time
#pragma once

#include <atomic>

#include "battle/net/ExtrapolationRule.h"
#include "engine/core/Clock.h"
#include "engine/core/Round.h"

namespace trivanta::game {
class SendTime;
}

namespace Game {

class BattleClock {
public:
    /// Battle time in milliseconds; 0 until the first answer to a ping.
    int GetTimeStamp() const { return Engine::Truncate(clientTime); }
    void Advance(float seconds);

    trivanta::game::SendTime MakePing() const;
    /// False when the reply belongs to no ping of this clock.
    bool PingReceived(const trivanta::game::SendTime& reply);
    void ProcessPing(const trivanta::game::SendTime& reply);

    /// The time that a message needs to reach the server, in milliseconds.
    float GetPing() const { return networkPing; }
    /// Whether the player's own hero may run ahead of the server.
    bool ShouldExtrapolate() const { return extrapolation.ShouldExtrapolate(); }

private:
    int GetElapsed() const;

    const double start = Engine::Clock::Now();
    /// With parts of milliseconds: at 60 frames a second they are 4 % of the time.
    double clientTime = 0;
    std::atomic<float> networkPing = 0;
    ExtrapolationRule extrapolation;
};

}  // namespace Game

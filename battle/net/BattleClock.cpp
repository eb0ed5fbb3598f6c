/*
 * Estimates the server's time from ping replies and carries it on with the frame time between
 * them. PingReceived measures and checks, and ProcessPing later sets the time and feeds that
 * measurement to the extrapolation rule.
 */
#include "battle/net/BattleClock.h"

#include "client/settings/PersistentLocalData.h"
#include "engine/core/Log.h"
#include "engine/core/Round.h"
#include "game/protocol/Command.pb.h"

namespace Game {

using trivanta::game::SendTime;

int BattleClock::GetElapsed() const { return Engine::RoundHalfToEven((Engine::Clock::Now() - start) * 1000); }

void BattleClock::Advance(float seconds) { clientTime += double(seconds) * 1000; }

SendTime BattleClock::MakePing() const {
    SendTime ping;
    ping.set_time(GetElapsed());
    return ping;
}

/// No battle takes twelve days, and sums of times stay numbers.
static constexpr int Latest = 1 << 30;

bool BattleClock::PingReceived(const SendTime& reply) {
    const int elapsed = GetElapsed();
    // A reply carries back the time of its ping, which can't be later than now.
    if (reply.time() < 0 || reply.time() > elapsed) return false;
    if (reply.server_time() < 0 || reply.server_time() > Latest) return false;
    // Half the round trip: sent at 1000 and back at 1080 gives 40.
    networkPing = float(elapsed - reply.time()) * 0.5f;
    return true;
}

void BattleClock::ProcessPing(const SendTime& reply) {
    // Only a player's answers have been looked at: a spectator's come with the stream.
    const int serverTime = std::clamp(reply.server_time(), 0, Latest);
    // Measured anew, so that the wait before processing counts as well. A server time of 5000 and
    // half of 80 give 5040.
    const float processingPing = float(GetElapsed() - std::clamp(reply.time(), 0, Latest)) * 0.5f;
    clientTime = double(serverTime) + Engine::RoundHalfToEven(processingPing);
    if (clientTime == 0) Engine::Log::Error("CLIENTTIME 0!!!!");
    const auto& settings = Client::PersistentLocalData::Settings();
    extrapolation.Add(networkPing, settings.avgThresholdExtrapolation.GetValue(),
                      settings.spikeThresholdExtrapolation.GetValue());
}

}  // namespace Game

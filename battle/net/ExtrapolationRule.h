// `ExtrapolationRule`: whether the connection is steady enough to move the player's hero ahead of the server's word.
#pragma once

#include <algorithm>
#include <deque>
#include <numeric>

namespace Game {

class ExtrapolationRule {
public:
    /// Takes one more measurement and decides anew. Pings and limits are in milliseconds.
    void Add(float ping, int averageLimit, int spikeLimit) {
        if (lastPings.size() == SampleCount) lastPings.pop_front();
        lastPings.push_back(ping);
        shouldExtrapolate = IsAverageBelow(averageLimit) && !HasSpikes(spikeLimit);
    }
    bool ShouldExtrapolate() const { return shouldExtrapolate; }

private:
    static constexpr std::size_t SampleCount = 10;

    bool IsAverageBelow(int limit) const {
        return std::accumulate(lastPings.begin(), lastPings.end(), 0.0f) / float(lastPings.size()) < float(limit);
    }
    /// True from the fifth spike on, until only three are left. The gap keeps the result from changing all the time
    /// near the limit.
    bool HasSpikes(int limit) {
        const auto spikes = std::ranges::count_if(lastPings, [limit](float ping) { return ping > float(limit); });
        isCalm = isCalm ? spikes < 5 : spikes <= 3;
        return !isCalm;
    }

    std::deque<float> lastPings;
    bool isCalm = false;
    bool shouldExtrapolate = false;
};

}  // namespace Game

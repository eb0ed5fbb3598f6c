// Calculates how a match changes a player's rank, by the same rules as the back end, so that the steps can be shown.
//
//     const RankMove move = GainStar({2, 1, 3});             // `move.to` is {2, 2, 1}, `move.step` is RankStep::Tier
#pragma once

#include <array>
#include <cstdint>

#include "client/ids/RankId.h"
#include "engine/core/AtOrNone.h"

namespace Menu {

/// Tiers count up from 1. The highest rank has none, and any number of stars.
struct RankPlace {
    int rank = 0, tier = 0, stars = 0;
    friend bool operator==(const RankPlace&, const RankPlace&) = default;

    bool IsHighest() const { return rank == static_cast<int>(Client::RankId::Mahamaharathi); }
    int GetTiers() const { return GetRules().tiers; }
    int GetStarsPerTier() const { return GetRules().stars; }

private:
    struct Rules {
        int tiers, stars;
    };
    Rules GetRules() const {
        static constexpr std::array<Rules, 7> Ranks{{{0, 0}, {3, 3}, {3, 3}, {3, 4}, {5, 5}, {5, 5}, {5, 5}}};
        const Rules* rules = Engine::AtOrNone(Ranks, rank);
        return rules ? *rules : Rules{0, 0};
    }
};

enum class RankStep : std::uint8_t { None, Star, Tier, Rank };

struct RankMove {
    RankPlace to;
    RankStep step;
};

inline RankMove GainStar(RankPlace place) {
    ++place.stars;
    if (place.IsHighest() || place.stars <= place.GetStarsPerTier()) return {place, RankStep::Star};
    place.stars -= place.GetStarsPerTier();
    if (++place.tier <= place.GetTiers()) return {place, RankStep::Tier};
    place.tier -= place.GetTiers();
    ++place.rank;
    return {place, RankStep::Rank};
}

/// In the lowest rank, players don't lose stars.
inline RankMove LoseStar(RankPlace place) {
    if (place.rank <= 1) return {place, RankStep::None};
    if (--place.stars >= 0) return {place, RankStep::Star};
    const bool isRankLost = --place.tier <= 0;
    if (isRankLost) {
        --place.rank;
        place.tier = place.GetTiers();
    }
    place.stars += place.GetStarsPerTier();
    return {place, isRankLost ? RankStep::Rank : RankStep::Tier};
}

}  // namespace Menu

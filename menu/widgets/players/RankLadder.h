// How a match moves a player on the ladder of ranks: the rules by which the back end counts, to show its steps.
//
//     const RankMove move = GainStar({2, 1, 3});             // to {2, 2, 1}, a step of RankStep::Tier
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

/// Nobody falls out of the lowest rank, nor loses a star in it.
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

/*
 * Moves a player's standing through stars, tiers and ranks after a ranked match and lists the
 * changes. Play settles the win or loss, while GainStar and LoseStar carry over into tier and
 * rank. The bonus limit follows the present rank, so it can change in the middle of Play.
 */
#include "peers/world/Ladder.h"

#include <array>

namespace Peers {

using Game::RankLog;
using Game::RankLogReason;

namespace {

struct RankRow {
    int tiers, stars, mostBonus;
};
constexpr std::array<RankRow, 8> Ranks{
    {{0, 0, 100}, {3, 3, 100}, {3, 3, 300}, {3, 4, 500}, {5, 5, 800}, {5, 5, 1000}, {5, 5, 1200}, {0, 0, 1500}}};
constexpr int Highest = 7;

const RankRow& RankOf(const Standing& standing) { return Ranks.at(std::size_t(standing.rank)); }

}  // namespace

int Ladder::GetMostBonus() const { return RankOf(standing).mostBonus; }

void Ladder::GainStar() {
    ++standing.stars;
    // At the highest rank stars just add up. Below it they carry over: from 3 stars in tier 3 of
    // rank 1, one more leads to 1 star in tier 1 of rank 2.
    if (standing.rank == Highest || standing.stars <= RankOf(standing).stars) return;
    standing.stars = 1;
    if (++standing.tier <= RankOf(standing).tiers) return;
    standing.tier = 1;
    ++standing.rank;
}

void Ladder::LoseStar() {
    if (standing.rank <= 1 || --standing.stars >= 0) return;
    if (--standing.tier <= 0) standing.tier = Ranks.at(std::size_t(--standing.rank)).tiers;
    // Stars are at -1 here, so a fall from tier 1 of rank 2 ends in tier 3 of rank 1 with 3 - 1 =
    // 2 stars.
    standing.stars += RankOf(standing).stars;
}

std::vector<RankChange> Ladder::Play(const RankedMatch& match) {
    constexpr int MostProtection = 3;
    std::vector<RankChange> changes;
    highest = GetHighest();
    const auto addBonus = [&](int points, RankLogReason why) {
        if (points == 0) return;
        bonus += points;
        changes.push_back({RankLog::StarPoint, points, why});
    };
    if (!match.hasWon) {
        winStreak = 0;
        // A bonus above four fifths of the limit saves the star: with a limit of 300, 240 is still
        // in danger and 241 isn't.
        const bool isInDanger = standing.rank > 1 && bonus * 5 <= GetMostBonus() * 4;
        if (isInDanger && protection == MostProtection) {
            --protection;
            changes.push_back({RankLog::StarProtection, -1, RankLogReason::Lose});
        } else if (isInDanger) {
            LoseStar();
            changes.push_back({RankLog::Star, -1, RankLogReason::Lose});
        }
        const int room = GetMostBonus() - bonus;  // none, when a lower rank holds less
        addBonus(std::min(5, room), room < 0 ? RankLogReason::Excess : RankLogReason::Lose);
        return changes;
    }
    GainStar();
    changes.push_back({RankLog::Star, 1, RankLogReason::Win});
    protection = std::min(protection + 1, MostProtection);
    addBonus(20, RankLogReason::Win);
    if (++winStreak >= 3) addBonus(15, RankLogReason::WinStreakBonus);
    if (match.isMostValuable) addBonus(25, RankLogReason::Mvp);
    if (match.withFriend) addBonus(10, RankLogReason::Friend);
    if (bonus >= GetMostBonus()) {
        // This comes before GainStar, which may raise the rank and with it the limit.
        bonus -= GetMostBonus();
        GainStar();
    }
    return changes;
}

}  // namespace Peers

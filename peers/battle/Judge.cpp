/*
 * Rates the players of a finished battle team by team, from their share of the team's damage and
 * their counts, and writes a score and a badge into the result it was given.
 */
#include "peers/battle/Judge.h"

#include <algorithm>

#include "game/protocol/BattleResult.pb.h"

namespace Peers {

using trivanta::game::BattleResult;
using trivanta::game::PlayerResult;

namespace {

enum Badge : std::uint8_t { Bronze = 1, Silver = 2, Gold = 3, MostValuable = 4 };

float Score(const PlayerResult& player, double teamsDamage) {
    // When a team did no damage, each player gets the equal share of a team of five.
    const double share = teamsDamage > 0 ? player.damage_dealt() / teamsDamage : 0.2;
    // A share of 0.25 with 4 kills, 5 assists, 3 deaths and 1 tower gives 30 + 25 + 12 + 10 - 6 +
    // 4 = 75, which is Gold.
    return std::clamp(30 + 100 * float(share) + 3.0f * float(player.kill()) + 2.0f * float(player.assist()) -
                          2.0f * float(player.death()) + 4.0f * float(player.tower_destroyed()),
                      0.0f, 100.0f);
}

}  // namespace

void Judge(BattleResult& result) {
    for (const bool isFirstTeam : {true, false}) {
        std::vector<PlayerResult*> team;
        for (PlayerResult& player : *result.mutable_players()) {
            // Slots below 5 are the first team.
            if ((player.slot_index() < 5) == isFirstTeam) team.push_back(&player);
        }
        // max_element below needs at least one player.
        if (team.empty()) continue;
        double damage = 0;
        for (const PlayerResult* player : team) damage += player->damage_dealt();
        for (PlayerResult* player : team) {
            const float score = Score(*player, damage);
            player->set_mvp_score(score);
            player->set_mvp_badge(score >= 65 ? Gold : score >= 50 ? Silver : Bronze);
        }
        (*std::ranges::max_element(team, {}, &PlayerResult::mvp_score))->set_mvp_badge(MostValuable);
    }
}

}  // namespace Peers

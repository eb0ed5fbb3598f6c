/*
 * Makes up the result of a match from a number and the winning side, and can lay such a result
 * over a real `Match`. The number sets the length, the kills of both teams and who plays which
 * hero. Team totals follow mostly from the kills and are split among five roles, so that the
 * players' figures fit together. `PlayOut` copies one such result to the heroes of a match and
 * then ends it.
 */
#include "peers/world/PastMatch.h"

#include <array>
#include <numeric>

#include "game/protocol/BattleResult.pb.h"
#include "game/tables/GameModeData.h"
#include "peers/battle/Judge.h"
#include "peers/battle/Match.h"

namespace Peers {

using trivanta::game::BattleResult;
using trivanta::game::PlayerResult;

namespace {

constexpr std::size_t TeamSize = 5;
using Shares = std::array<int, TeamSize>;

/// How a tank, a marksman, a mage, a supporter and an assassin share in what their team does.
struct Roles {
    // These are weights, read in the order of the roles above, and a row may have any sum. Help is
    // different: its values are twelfths of the team mates' kills.
    static constexpr Shares Kills{2, 6, 5, 1, 7}, Deaths{4, 3, 5, 6, 4}, Help{8, 4, 6, 9, 4},
        DamageDealt{3, 8, 7, 2, 6}, DamageTaken{9, 3, 3, 4, 5}, Minions{3, 9, 6, 1, 4}, Creeps{1, 2, 1, 0, 7},
        Towers{1, 4, 1, 0, 2};
    static constexpr std::array<Shares, TeamSize> Items{{{2201, 3102, 2203, 2205, 0},
                                                         {3101, 201, 203, 205, 207},
                                                         {1201, 3103, 1203, 1205, 0},
                                                         {5201, 3104, 5203, 2202, 0},
                                                         {4201, 3105, 202, 204, 0}}};
};
constexpr std::array Heroes{7, 3, 6, 4, 10, 18, 20, 11, 8, 27};  // the roles twice

/// One role's part of a total. All parts together are the total.
int ShareOut(int total, const Shares& shares, std::size_t role) {
    const int all = std::accumulate(shares.begin(), shares.end(), 0);
    const int before = std::accumulate(shares.begin(), shares.begin() + role, 0);
    // Each part is the difference of two running totals that are rounded down, so nothing is lost.
    // 20 kills over the weights 2, 6, 5, 1, 7 give the running totals 1, 7, 12, 13, 20 and the
    // parts 1, 6, 5, 1, 7.
    return total * (before + shares.at(role)) / all - total * before / all;
}

}  // namespace

BattleResult ImagineMatch(int number, bool firstTeamWins) {
    BattleResult result;
    result.set_game_duration(700 + number * 37 % 600);
    // For numbers from zero up, the winners get at least 19 kills and the losers at most 17.
    const std::array kills{(firstTeamWins ? 19 : 9) + number % 9, (firstTeamWins ? 9 : 19) + number * 5 % 8};
    const std::array damage{90'000 + kills[0] * 2'310, 90'000 + kills[1] * 2'310};
    for (std::size_t place = 0; place < 2 * TeamSize; ++place) {
        const std::size_t team = place / TeamSize, other = 1 - team,
                          hero = (place + std::size_t(number)) % Heroes.size();
        // The roles repeat after five heroes, so the five neighbours in a team fill each role once
        // and their shares add up to the team's total.
        const std::size_t role = hero % TeamSize;
        const bool hasWon = (team == 0) == firstTeamWins;
        PlayerResult& player = *result.add_players();
        player.set_slot_index(int(place));
        player.set_win(hasWon ? 1 : 2);
        player.set_ksatriya_id(Heroes.at(hero));
        player.set_mantra_id(1 + int(hero));
        player.set_kill(ShareOut(kills.at(team), Roles::Kills, role));
        player.set_death(ShareOut(kills.at(other), Roles::Deaths, role));
        // Nobody assists in his own kills: in a team with 25, the supporter makes 1 and assists in
        // 24 * 9 / 12 = 18.
        player.set_assist((kills.at(team) - player.kill()) * Roles::Help.at(role) / 12);
        player.set_damage_dealt(ShareOut(damage.at(team), Roles::DamageDealt, role));
        player.set_damage_taken(ShareOut(damage.at(other), Roles::DamageTaken, role));
        player.set_minion_kill(ShareOut(210 + 3 * kills.at(team), Roles::Minions, role));
        player.set_creep_kill(ShareOut(38 + kills.at(team) / 2, Roles::Creeps, role));
        player.set_tower_destroyed(ShareOut(hasWon ? 9 : number % 5, Roles::Towers, role));
        // Gold is reckoned from kills, assists and minions, and the level from gold, so those have
        // to be set before.
        player.set_gold(5'200 + player.kill() * 310 + player.assist() * 120 + player.minion_kill() * 38);
        player.set_level(11 + player.gold() / 3'000);
        for (const int item : Roles::Items.at(role)) player.add_equipments(item);
        player.add_equipments(0);
    }
    Judge(result);
    return result;
}

void PlayOut(Match& match, Game::Faction winner) {
    constexpr int Number = 6;  // the first player does best
    const BattleResult imagined = ImagineMatch(Number, winner == Game::Faction::TeamA);
    // Number 6 gives 700 + 222 = 922 seconds, which the field counts in milliseconds.
    match.field.now += imagined.game_duration() * 1000;
    for (const PlayerResult& player : imagined.players()) {
        Hero& hero = *match.GetHeroes().at(std::size_t(player.slot_index()));
        hero.kills = player.kill();
        hero.deaths = player.death();
        hero.assists = player.assist();
        hero.damageDealt = float(player.damage_dealt());
        hero.damageTaken = float(player.damage_taken());
        hero.minionKills = player.minion_kill();
        hero.creepKills = player.creep_kill();
        hero.towersDestroyed = player.tower_destroyed();
        hero.EarnGold(player.gold());
        for (const int item : player.equipments()) hero.Buy(Game::EquipmentId(item));
        // The loop below ends only when the hero has reached this level, so it mustn't ask for
        // more than the mode allows.
        const int level = std::min(player.level(), Game::GameModeData::GetMaxLevel(match.field.mode));
        while (hero.GetModel().level < level) hero.GainExperience(100);
    }
    match.End(winner);
}

}  // namespace Peers

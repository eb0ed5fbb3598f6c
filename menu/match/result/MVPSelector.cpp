/*
 * Keeps a running best player for each team while the players of a match are passed in one by one.
 * The shared instance holds its state between matches, so Initialize has to come before the first
 * player of each.
 */
#include "menu/match/result/MVPSelector.h"

#include "engine/core/Log.h"
#include "game/mode/GameRoomData.h"
#include "game/protocol/BattleResult.pb.h"
#include "menu/match/Places.h"

namespace Menu::Match {

using trivanta::game::PlayerResult;

MVPSelector& MVPSelector::Instance() {
    static MVPSelector instance;
    return instance;
}

void MVPSelector::CheckMvpScore(bool isTeamA, const PlayerResult& player) {
    // Bots have the user id 0 and can't be chosen.
    if (player.user_id() == 0) return;
    Best& best = isTeamA ? teamA : teamB;
    const auto isTied = [isTeamA](auto a, auto b, const char* what) {
        if (a == b) Engine::Log::Info("TEAM {} - same {}", isTeamA ? "A" : "B", what);
        return a == b;
    };
    const auto isBetter = [&] {
        if (!isTied(player.mvp_score(), best.score, "mvp score")) return player.mvp_score() > best.score;
        if (!isTied(player.kill(), best.kills, "kill count")) return player.kill() > best.kills;
        // Fewer deaths win: against a best of 3, a player with 5 is out here and one with 2 is
        // better on the next line.
        if (best.deaths < player.death()) return false;
        if (!isTied(player.death(), best.deaths, "death count")) return true;
        if (!isTied(player.assist(), best.assists, "assist count, random ???")) return player.assist() > best.assists;
        return false;
    };
    if (!isBetter()) return;
    best.score = player.mvp_score();
    best.kills = player.kill();
    best.deaths = player.death();
    best.assists = player.assist();

    constexpr int Lose = 2;
    constexpr float LeastOfLosers = 80;
    // A winner always passes, a loser only from 80 points: 79.9 is turned down, 80 is accepted.
    if (player.win() != Win && !(player.win() == Lose && player.mvp_score() >= LeastOfLosers)) return;
    best.slotIndex = player.slot_index();
    (isTeamA ? Game::GameRoomData::teamA_MvpUserId : Game::GameRoomData::teamB_MvpUserId) = player.user_id();
}

}  // namespace Menu::Match

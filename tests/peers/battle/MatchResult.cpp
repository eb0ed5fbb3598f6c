// What a match's players are told of it afterwards: their figures, and badges for how they did.
#include "game/protocol/BattleResult.pb.h"
#include "game/protocol/BattleSetup.pb.h"
#include "game/protocol/SynchronizedData.pb.h"
#include "tests/peers/battle/Match.h"

namespace Peers {

using namespace trivanta::game;

namespace {

enum Badge : std::uint8_t { Bronze = 1, Silver = 2, Gold = 3, MostValuable = 4 };

/// 50 is an ordinary match.
float Score(const Hero& hero, float teamsDamage) {
    // If the team has dealt no damage, each hero counts as having an even fifth, which brings the
    // score to 30 + 20 = 50 before kills and the rest.
    const float share = teamsDamage > 0 ? hero.damageDealt / teamsDamage : 0.2f;
    // A share of 0.3 with 4 kills, 5 assists, 3 deaths and 1 tower gives 30 + 30 + 12 + 10 - 6 + 4
    // = 80.
    return std::clamp(30 + 100 * share + 3.0f * float(hero.kills) + 2.0f * float(hero.assists) -
                          2.0f * float(hero.deaths) + 4.0f * float(hero.towersDestroyed),
                      0.0f, 100.0f);
}

}  // namespace

BattleResult Match::GetResult() const {
    BattleResult result;
    result.set_room_id(setup->room_id());
    result.set_match_id(setup->match_id());
    result.set_game_mode(setup->game_mode());
    result.set_start_date(startDate);
    // Milliseconds become whole seconds, rounded down: 754900 gives 754.
    result.set_game_duration((field.now - startTime) / 1000);
    for (const PlayerSetup& player : setup->players()) {
        const Hero& hero = *heroes.at(std::size_t(player.player_index()));
        const PlayerInfo info = hero.GetInfo();
        float teamsDamage = 0;
        for (const Hero* other : HeroesOf(hero.GetFaction())) teamsDamage += other->damageDealt;
        const float score = Score(hero, teamsDamage);

        PlayerResult& figures = *result.add_players();
        figures.set_slot_index(player.player_index());
        // Asked of the hero, whose own setup SetUser may have changed since the match began.
        figures.set_user_id(hero.GetUserId());
        figures.set_username(info.username());
        figures.set_ksatriya_id(player.ksatriya_id());
        figures.set_mantra_id(player.mantra_id());
        figures.set_yantra_page(player.yantra_page());
        figures.set_win(int(hero.result));
        figures.set_afk(hero.isAway);
        figures.set_level(hero.GetModel().level);
        // Net worth, not the gold in hand.
        figures.set_gold(info.gold_net_worth());
        for (const Game::EquipmentId item : hero.GetModel().equipmentList.GetItems()) figures.add_equipments(int(item));
        // The counts come from the hero and not from info, where they are one higher.
        figures.set_kill(hero.kills);
        figures.set_death(hero.deaths);
        figures.set_assist(hero.assists);
        figures.set_highest_kill_streak(hero.longestKillStreak);
        figures.set_minion_kill(hero.minionKills);
        figures.set_creep_kill(hero.creepKills);
        figures.set_tower_destroyed(hero.towersDestroyed);
        figures.set_damage_dealt(int(hero.damageDealt));
        figures.set_damage_taken(int(hero.damageTaken));
        figures.set_mvp_score(score);
        // The bounds belong to the higher badge: exactly 65 is Gold, 64.9 Silver, 49.9 Bronze.
        figures.set_mvp_badge(score >= 65 ? Gold : score >= 50 ? Silver : Bronze);
    }
    // Needs a second pass, since the best of a team is known only when all its scores are in. The
    // first round takes slots 0 to 4, the second the others.
    for (const bool isFirstTeam : {true, false}) {
        PlayerResult* best = nullptr;
        for (PlayerResult& figures : *result.mutable_players()) {
            const bool isInTeam = (figures.slot_index() < 5) == isFirstTeam;
            // On equal scores the player listed first keeps the place.
            if (isInTeam && (!best || figures.mvp_score() > best->mvp_score())) best = &figures;
        }
        // Replaces the badge earned by score, even a Bronze one. A team without players has no
        // best.
        if (best) best->set_mvp_badge(MostValuable);
    }
    return result;
}

}  // namespace Peers

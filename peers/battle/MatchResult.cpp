// What a match's players are told of it afterwards.
#include "game/protocol/BattleResult.pb.h"
#include "game/protocol/BattleSetup.pb.h"
#include "game/protocol/SynchronizedData.pb.h"
#include "peers/battle/Judge.h"
#include "peers/battle/Match.h"

namespace Peers {

using namespace trivanta::game;

// Puts together what the players are told once a match is to be reported. The head of the message
// comes from the setup and the clock. Each player of the setup then gets one entry, which joins
// his choices from the setup with what his hero has counted on the field. Judge goes last over the
// filled result.
BattleResult Match::GetResult() const {
    BattleResult result;
    result.set_room_id(setup->room_id());
    result.set_match_id(setup->match_id());
    result.set_game_mode(setup->game_mode());
    result.set_start_date(startDate);
    // The clock counts milliseconds and the message gets seconds: 90000 past startTime becomes 90.
    result.set_game_duration((field.now - startTime) / 1000);
    for (const PlayerSetup& player : setup->players()) {
        // player_index picks the hero and is also sent as the slot; at() throws when no hero
        // belongs to it.
        const Hero& hero = *heroes.at(std::size_t(player.player_index()));
        const PlayerInfo info = hero.GetInfo();
        PlayerResult& figures = *result.add_players();
        figures.set_slot_index(player.player_index());
        figures.set_user_id(hero.GetUserId());
        figures.set_username(info.username());
        figures.set_ksatriya_id(player.ksatriya_id());
        figures.set_mantra_id(player.mantra_id());
        figures.set_yantra_page(player.yantra_page());
        figures.set_win(int(hero.result));
        figures.set_afk(hero.hasLeft);
        figures.set_level(hero.GetModel().level);
        figures.set_gold(info.gold_net_worth());
        for (const Game::EquipmentId item : hero.GetModel().equipmentList.GetItems()) figures.add_equipments(int(item));
        figures.set_kill(hero.kills);
        figures.set_death(hero.deaths);
        figures.set_assist(hero.assists);
        figures.set_highest_kill_streak(hero.longestKillStreak);
        figures.set_first_blood(hero.hasFirstBlood);
        // The index is the number of kills, so multiKills needs room up to 5.
        figures.set_double_kill(hero.multiKills[2]);
        figures.set_triple_kill(hero.multiKills[3]);
        figures.set_quadra_kill(hero.multiKills[4]);
        figures.set_penta_kill(hero.multiKills[5]);
        figures.set_raksasha_kill(hero.raksasaKills);
        figures.set_yaksha_kill(hero.yaksaKills);
        figures.set_minion_kill(hero.minionKills);
        figures.set_creep_kill(hero.creepKills);
        figures.set_tower_destroyed(hero.towersDestroyed);
        // The cast drops the fraction: 812.9 is told as 812.
        figures.set_damage_dealt(int(hero.damageDealt));
        figures.set_damage_taken(int(hero.damageTaken));
    }
    // It gets the result with all entries in place, so it stays behind the loop.
    Judge(result);
    return result;
}

}  // namespace Peers

/*
 * Turns the result of one match into amounts for each feat, such as kills, a win or a match with a
 * friend. The player's own entry is looked up first, and what it doesn't tell comes from his
 * friends, guild, purse and hero records. Nothing is stored here: the caller gets the list. The
 * hero's record must already include this match when it is read.
 */
#include "peers/world/Feats.h"

#include "game/Role.h"
#include "game/ids/GameModeId.h"
#include "game/protocol/BattleResult.pb.h"
#include "game/tables/KsatriyaData.h"
#include "peers/BackEnd.h"
#include "peers/world/GuildHall.h"
#include "peers/world/Matches.h"

namespace Peers {

using trivanta::game::BattleResult;
using trivanta::game::PlayerResult;

namespace {

constexpr int Win = 1;

// The pointer leads into `result`, so it is good only as long as that lives. Null when the player
// isn't among its players.
const PlayerResult* FindMine(const BattleResult& result) {
    const auto mine = std::ranges::find(result.players(), People::MyId, &PlayerResult::user_id);
    return mine == result.players().end() ? nullptr : &*mine;
}

// Counts on from `first` by the role's distance from Fighter: a role two after it gives the feat
// two after `first`. So the feats of roles must stand in the order of `Game::Role`. Roles before
// Fighter give None.
Feat OfRole(Feat first, const PlayerResult& mine) {
    const auto role = Game::KsatriyaData::GetEnum<Game::Role>(Game::KsatriyaId(mine.ksatriya_id()), Game::Flavor::Role);
    return role < Game::Role::Fighter ? Feat::None : Feat(int(first) + int(role) - int(Game::Role::Fighter));
}

}  // namespace

Feats ReadFeats(BackEnd& backEnd, const BattleResult& result) {
    constexpr int Slots = 6, MostValuable = 4;
    const PlayerResult* const found = FindMine(result);
    // A match without the player yields no feats at all, not even Match.
    if (!found) return {};
    const PlayerResult& mine = *found;
    const bool hasWon = mine.win() == Win, isRanked = IsRanked(result), isBest = mine.mvp_badge() == MostValuable;
    // Who shares the player's `win` value counts as his teammate. He himself is left out, or he
    // would count as his own guild mate.
    const auto playedWith = [&](auto isOne) {
        return std::ranges::any_of(result.players(), [&](const PlayerResult& each) {
            return each.user_id() != People::MyId && each.win() == mine.win() && isOne(each.user_id());
        });
    };
    const std::vector<int> friends = backEnd.Know<People>().GetFriends();
    Guild* const guild = backEnd.Know<GuildHall>().FindGuildOf(People::MyId);
    const auto& purse = backEnd.Know<Purse>();
    // Exactly 1, since this win is already counted: at 0 it would not be, and at 2 he had won with
    // the hero before.
    const bool isFirstWinWithHero = hasWon && backEnd.Know<Matches>().withHeroes[mine.ksatriya_id()].wins == 1;
    // A hero that he has for a limited time still has time left, so it isn't his and counts for
    // MatchAsNewHero.
    const bool isHis = purse.Has(ItemType::Ksatriya, mine.ksatriya_id()) &&
                       purse.GetTimeLeft(ItemType::Ksatriya, mine.ksatriya_id()) == 0;
    // Conditions become 1 or 0, and feats that were missed are listed with 0. A win as the best of
    // the team gives GetLike 2, either alone gives 1.
    return {
        {Feat::Match, 1},
        {Feat::ClassicMatch, Game::ServerGameMode(result.game_mode()) == Game::ServerGameMode::CLASSIC_CUSTOM},
        {Feat::RankedMatch, isRanked},
        {Feat::MatchWithFriend, playedWith([&](int user) { return std::ranges::count(friends, user) > 0; })},
        {Feat::MatchWithGuild, playedWith([&](int user) { return guild && guild->Find(user); })},
        {Feat::MatchAsNewHero, !isHis},
        {OfRole(Feat::MatchAsFighter, mine), 1},
        {Feat::Win, hasWon},
        {Feat::RankedWin, hasWon && isRanked},
        {Feat::WinUnbeaten, hasWon && mine.death() == 0},
        {Feat::WinWithAnotherHero, isFirstWinWithHero},
        {OfRole(Feat::WinAsFighter, mine), hasWon},
        {Feat::Kill, mine.kill()},
        {Feat::Assist, mine.assist()},
        {Feat::Tower, mine.tower_destroyed()},
        {Feat::Creep, mine.creep_kill()},
        {Feat::Minion, mine.minion_kill()},
        {Feat::MinionOfDay, mine.minion_kill()},
        {Feat::Giant, mine.raksasha_kill() + mine.yaksha_kill()},
        {Feat::FirstBlood, mine.first_blood()},
        {Feat::TripleKill, mine.triple_kill()},
        {Feat::PentaKill, mine.penta_kill()},
        {Feat::FullBag, std::ranges::count_if(mine.equipments(), [](int item) { return item > 0; }) >= Slots},
        {Feat::Gold, mine.gold()},
        {Feat::BestOfTeam, isBest},
        {Feat::GetLike, hasWon + isBest},  // the others like who plays well
    };
}

}  // namespace Peers

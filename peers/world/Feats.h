// `Feat`: what missions count. A match's result tells of most feats; who lets the player do another one says so:
//
//     backEnd.Know<Missions>().Count(Feat::OpenBox, 3);
#pragma once

#include <cstdint>
#include <utility>
#include <vector>

#include "game/protocol/BattleResult.fwd.h"

namespace Peers {

class BackEnd;

enum class Feat : std::uint8_t {
    None,
    // In a match
    Match,
    ClassicMatch,
    RankedMatch,
    MatchWithFriend,
    MatchWithGuild,
    MatchAsNewHero,
    MatchAsFighter,  // by role, as `Game::Role` has them
    MatchAsTank,
    MatchAsMage,
    MatchAsMarksman,
    MatchAsAssassin,
    MatchAsSupport,
    Win,
    RankedWin,
    WinUnbeaten,
    WinWithAnotherHero,
    WinAsFighter,
    WinAsTank,
    WinAsMage,
    WinAsMarksman,
    WinAsAssassin,
    WinAsSupport,
    Kill,
    Assist,
    Tower,
    Creep,
    Minion,
    MinionOfDay,
    Giant,
    FirstBlood,
    TripleKill,
    PentaKill,
    FullBag,
    Gold,
    BestOfTeam,
    // Between matches
    Come,
    DailyMission,
    Follow,
    Like,
    GetLike,
    OpenBox,
    Forge,
    BuyHero,
    BuyRune,
    Draw,
    Share,
};

/// What the player did, and how often.
using Feats = std::vector<std::pair<Feat, int>>;

/// Those of a match.
Feats ReadFeats(BackEnd& backEnd, const trivanta::game::BattleResult& result);

}  // namespace Peers

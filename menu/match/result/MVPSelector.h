// `MVPSelector`: the best player of each team, by the client's own rule. Screens go by what the back end says. Nothing
// uses this yet.
//
//     auto& selector = MVPSelector::Instance();
//     selector.Initialize();                                        // before each match
//     for (const auto& player : result.players()) selector.CheckMvpScore(player.slot_index() < 5, player);
//
// The choice goes into `GameRoomData`, too. The highest score wins, then most kills, fewest deaths, most assists, and
// at last who was looked at first. Nobody is the best of a team that has lost with less than 80 points.
#pragma once

#include "game/protocol/BattleResult.fwd.h"

namespace Menu::Match {

class MVPSelector {
public:
    static MVPSelector& Instance();

    void Initialize() { teamA = teamB = {}; }
    void CheckMvpScore(bool isTeamA, const trivanta::game::PlayerResult& playerResult);

    int GetMvpSlotIndexTeamA() const { return teamA.slotIndex; }
    int GetMvpSlotIndexTeamB() const { return teamB.slotIndex; }

private:
    /// The best record up to now, and who was chosen.
    struct Best {
        float score = 0;
        int kills = 0, deaths = -1, assists = 0;  // no deaths yet: -1
        int slotIndex = 0;
    };
    Best teamA, teamB;
};

}  // namespace Menu::Match

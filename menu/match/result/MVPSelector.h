// `MVPSelector`: chooses the best player of each team by the client's own rule. Nothing uses this yet: screens show the
// back end's choice.
//
//     auto& selector = MVPSelector::Instance();
//     selector.Initialize();                                        // before each match
//     for (const auto& player : result.players()) selector.CheckMvpScore(player.slot_index() < 5, player);
//
// The choice is also written into `GameRoomData`. The highest score wins, then the most kills, the fewest deaths, the
// most assists, and at last the player who was checked first. A team that has lost has no best player if nobody has 80
// points.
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
    /// The best player so far.
    struct Best {
        float score = 0;
        int kills = 0, deaths = -1, assists = 0;  // -1: none checked yet
        int slotIndex = 0;
    };
    Best teamA, teamB;
};

}  // namespace Menu::Match

// `Draws`: the two games of chance of the shop. A gacha play and a lotto draw cost a ticket each; the lotto's prizes
// run out.
#pragma once

#include <vector>

#include "peers/world/Purse.h"

namespace Peers {

class BackEnd;

class Draws {
public:
    /// New prizes come so often.
    static constexpr int Days = 14;

    explicit Draws(BackEnd& backEnd);
    /// The machines are filled anew.
    void Fill();
    /// The best prizes are heroes and skins that the player lacks: others each time, and others when he has got them.
    void Renew();

    struct Prize {
        int id;
        Thing thing;
        /// The prize's share of all plays, in percent.
        float chance;
        /// The lotto's tier: its colour, how many there are, and how many are gone.
        int color = 0, amount = 0, won = 0;
        int GetLeft() const { return amount - won; }

        void Keep(auto& keep) { keep("id", id)("thing", thing)("won", won); }
    };
    std::vector<Prize> gacha, lotto;

    void Keep(auto& keep) { keep("lotto", lotto, &Prize::id); }

private:
    Purse& purse;
};

}  // namespace Peers

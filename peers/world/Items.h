// `Items`: what the things of the inventory do: trial cards, vouchers, boxes, and the fragments of heroes and skins.
#pragma once

#include <string>
#include <vector>

#include "peers/world/Calendar.h"
#include "peers/world/Luck.h"
#include "peers/world/Purse.h"

namespace Peers {

class BackEnd;

class Items {
public:
    explicit Items(BackEnd& backEnd);

    /// A code, and what the item gave.
    int Use(int item, std::vector<Thing>& given);
    /// What is in the box, which counts as opened. The purse doesn't have it yet: give it to the purse.
    std::vector<Thing> OpenBox(int box);
    bool IsBoosted() const { return boostedUntil > Engine::Clock::UtcTicks(); }

    struct Voucher {
        int item;
        /// In UTC ticks.
        std::int64_t until;

        void Keep(auto& keep) { keep("item", item)("until", until); }
    };
    /// Those that still hold.
    std::vector<Voucher>& GetVouchers();

    /// Each can be redeemed once.
    struct Code {
        std::string text;
        std::vector<Thing> things;
        bool isClaimed = false;
        /// When the player won it, in UTC ticks.
        std::int64_t date = 0;

        void Keep(auto& keep) { keep("text", text)("things", things)("isClaimed", isClaimed)("date", date); }
    };
    /// Printed on cards and posters.
    std::vector<Code> codes{{"WELCOME", {Money(CurrencyType::ORI, 500)}},
                            {"FRIENDS", {{ItemType::Frame, 4, 1}, {ItemType::Box, 2, 1}}}};

    /// None when it is unknown or too old.
    Code* FindCode(const std::string& text);
    /// In ORI, the newest first.
    std::vector<Code> won;
    static constexpr std::int64_t LifeOfWon = 30 * OneDay;

    /// Until then his matches bring twice the ORI. In UTC ticks.
    std::int64_t boostedUntil = 0;

    void Keep(auto& keep) {
        keep("vouchers", vouchers)("codes", codes, &Code::text)("won", won)("boostedUntil", boostedUntil);
    }

private:
    BackEnd& backEnd;
    Purse& purse;
    Luck& luck;
    std::vector<Voucher> vouchers;
};

}  // namespace Peers

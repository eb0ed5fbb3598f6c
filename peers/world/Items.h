// `Items`: what the things of the inventory do: trial cards, vouchers, boxes, and the fragments of heroes and skins.
#pragma once

#include <string>
#include <vector>

#include "peers/world/Luck.h"
#include "peers/world/Purse.h"

namespace Peers {

class BackEnd;

/// What is in a box. The purse doesn't have it yet: give it to the purse.
std::vector<Thing> OpenBox(int box, Luck& luck);

class Items {
public:
    explicit Items(BackEnd& backEnd);

    /// A code, and what the item gave.
    int Use(int item, std::vector<Thing>& given);

    struct Voucher {
        int item;
        /// In UTC ticks.
        std::int64_t until;

        void Keep(auto& keep) { keep("item", item)("until", until); }
    };
    std::vector<Voucher> vouchers;

    /// Printed on cards and posters. Each can be redeemed once.
    struct Code {
        std::string text;
        std::vector<Thing> things;
        bool isClaimed = false;

        void Keep(auto& keep) { keep("text", text)("isClaimed", isClaimed); }
    };
    std::vector<Code> codes{{"WELCOME", {Money(CurrencyType::ORI, 500)}},
                            {"FRIENDS", {{ItemType::Frame, 4, 1}, {ItemType::Box, 2, 1}}}};

    void Keep(auto& keep) { keep("vouchers", vouchers)("codes", codes, &Code::text); }

private:
    Purse& purse;
};

}  // namespace Peers

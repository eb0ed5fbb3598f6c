// `Runes`: the player's rune pages, the forge and the merging of runes. The runes themselves lie in his purse.
#pragma once

#include <map>
#include <string>
#include <vector>

#include "peers/world/Purse.h"

namespace Peers {

class BackEnd;

class Runes {
public:
    explicit Runes(BackEnd& backEnd);

    static constexpr int SlotCount = 9;
    struct Page {
        std::string name;
        /// Rune items; 0 for none. Slot 0 is the white rune's.
        std::vector<int> slots;

        void Keep(auto& keep) {
            keep("name", name)("slots", slots);
            slots.resize(SlotCount);
        }
    };
    /// Finds a page. Pages count from 1, as the messages have it.
    Page* Find(int page);
    void AddPage();
    /// The rune in a slot, or 0.
    int GetRune(int page, int slot);

    std::vector<Page> pages;

    void Keep(auto& keep) { keep("pages", pages); }

private:
    Purse& purse;
};

}  // namespace Peers

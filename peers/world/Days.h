// `Days`: the reward for coming each day. Today's has been taken, unless somebody says otherwise.
//
//     backEnd.Know<Days>().hasCome = false;                        // the home screen offers it
#pragma once

#include <cstdint>

namespace Peers {

class Days {
public:
    /// Bits of the days on which he came: of this week, from Monday on, and of this month.
    int week = 0, month = 0;
    bool hasCome = true;
    /// The day that `hasCome` tells of.
    std::int64_t day = 0;

    void Refresh();
    void Keep(auto& keep) { keep("week", week)("month", month)("hasCome", hasCome)("day", day); }
};

}  // namespace Peers

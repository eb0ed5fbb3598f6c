// `Days`: the reward for coming each day. Today's has been taken, unless somebody says otherwise.
//
//     backEnd.Know<Days>().hasCome = false;                        // the home screen offers it
#pragma once

namespace Peers {

struct NewDay;

class Days {
public:
    /// Bits of the days on which he came before today: of this week, from Monday on, and of this month.
    int week = 0, month = 0;
    bool hasCome = true;

    /// The same with today.
    int GetWeek() const;
    int GetMonth() const;
    void Begin(const NewDay& day);

    void Keep(auto& keep) { keep("week", week)("month", month)("hasCome", hasCome); }
};

}  // namespace Peers

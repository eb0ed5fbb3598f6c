// `Days`: the reward for coming each day. Today's has been taken, unless somebody says otherwise.
//
//     backEnd.Know<Days>().hasCome = false;                        // the home screen offers it
//     backEnd.Know<Days>().Welcome();                              // so it does to a new player
#pragma once

#include <vector>

#include "peers/world/Purse.h"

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
    /// For a new player. He misses no day of the week in which he takes his first reward: those of the days before come
    /// with it.
    void Welcome();
    /// Today's reward, and what else he gets with it.
    std::vector<Thing> Take();

    void Keep(auto& keep) { keep("week", week)("month", month)("hasCome", hasCome)("isNew", isNew); }

private:
    /// Has he still to take his first?
    bool isNew = false;
};

}  // namespace Peers

// `RowOrder`: whether the rows of a list have just changed places. A finger that was on its way by then meant the row
// that stood there before.
//
//     order.Note(items.GetKeys());                              // each time that the list was filled
//     if (order.IsNew()) return;                                // when a row's button was pressed
#pragma once

#include <algorithm>
#include <vector>

#include "engine/core/Clock.h"

namespace Menu {

class RowOrder {
public:
    void Note(const std::vector<int>& now) {
        const bool isLonger = now.size() >= keys.size() && std::equal(keys.begin(), keys.end(), now.begin());
        if (!isLonger) changed = Engine::Clock::Real();
        keys = now;
    }
    bool IsNew() const {
        constexpr double TimeToSee = 0.35;  // seconds, with those that a tap takes
        return Engine::Clock::Real() - changed < TimeToSee;
    }

private:
    std::vector<int> keys;
    double changed = -1;
};

}  // namespace Menu

// `Buff`: one status effect on one unit, as the server tells it: a stun, a shield, a bonus, a cooldown shown as an
// icon.
#pragma once

#include <vector>

#include "game/BuffType.h"
#include "game/ids/BuffId.h"

namespace trivanta::game {
class BuffState;
}

namespace Game {

class Buff {
public:
    explicit Buff(const trivanta::game::BuffState& state);

    const BuffId buffId;
    /// Selects the values of the buff's document.
    const int level;
    const BuffType buffType;
    int sourceId, targetId;
    // In milliseconds of server time.
    int startTime, tickTime;
    /// 0 when it has no end of its own.
    int duration = 0;
    int stackCount;
    /// Values that the server sends for this buff alone. A `CooldownIndicator` has its length here.
    std::vector<float> floats;

    int GetEndTime() const;
    void SetDuration(int newDuration, bool isCooldownIndicator);

    // From the buff's document.
    BuffGroup GetBuffGroup() const;
    BuffDisposition GetBuffDisposition() const;
    BuffFlag GetBuffFlag() const;
    BuffViewFlag GetBuffViewFlag() const;
    /// In milliseconds.
    int GetTickInterval() const;
    int GetMaxStack() const;

    /// How much the buff adds to its unit's statistic, if its type does that.
    float GetAmount() const;

    trivanta::game::BuffState ToState() const;
};

namespace IsCCUtility {

/// Does the buff keep its unit from acting, or slow it down?
bool IsCC(const Buff& buff);

}  // namespace IsCCUtility
}  // namespace Game

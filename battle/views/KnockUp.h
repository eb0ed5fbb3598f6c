// `KnockUp`: the arc of a unit that a buff throws up: it rises, hangs in the air and falls.
#pragma once

namespace Game {

class Buff;

class KnockUp {
public:
    /// As long as the buff lasts on somebody who resists that much of it.
    void Begin(const Buff& buff, float statusResist);
    void End() { phase = Phase::None; }
    bool IsRunning() const { return phase != Phase::None; }
    /// Answers how high the unit is by now.
    float Advance(float timeStep);

private:
    enum class Phase : unsigned char { None, Up, Hover, Down };

    /// On the way up from 0 to 1, on the way down from 1 to 2.
    float GetHeight(float part) const { return knockUpHeight * (1 - (1 - part) * (1 - part)); }

    Phase phase = Phase::None;
    float knockUpHeight = 0, hoverDuration = 0, oneWayDuration = 0, elapsedTime = 0;
};

}  // namespace Game

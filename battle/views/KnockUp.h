// `KnockUp`: moves a unit that a buff throws into the air: up, a pause, and down again.
#pragma once

namespace Game {

class Buff;

class KnockUp {
public:
    /// Starts the movement. It takes as long as the buff lasts on a unit with that resistance.
    void Begin(const Buff& buff, float statusResist);
    void End() { phase = Phase::None; }
    bool IsRunning() const { return phase != Phase::None; }
    /// Returns the unit's present height.
    float Advance(float timeStep);

private:
    enum class Phase : unsigned char { None, Up, Hover, Down };

    /// `part` goes from 0 to 1 on the way up, and from 1 to 2 on the way down.
    float GetHeight(float part) const { return knockUpHeight * (1 - (1 - part) * (1 - part)); }

    Phase phase = Phase::None;
    float knockUpHeight = 0, hoverDuration = 0, oneWayDuration = 0, elapsedTime = 0;
};

}  // namespace Game

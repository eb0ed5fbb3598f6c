// `Bots`: play all heroes whom nobody else plays. They go down their lanes with the minions, fight what they meet, rest
// when it hurts, and spend what they earn.
#pragma once

#include <array>

#include "engine/core/Maths.h"

namespace Peers {

class Hero;
class Match;

class Bots {
public:
    explicit Bots(Match& match) : match(match) {}
    void Step();

private:
    void Play(Hero& hero);
    void Fight(Hero& hero, const class Unit& enemy);
    void Spend(Hero& hero);
    /// Where there is something to do.
    Engine::Vec2 FindWork(const Hero& hero) const;

    Match& match;
    std::array<bool, 10> isResting{};
};

}  // namespace Peers

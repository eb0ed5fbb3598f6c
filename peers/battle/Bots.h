// `Bots`: play all heroes whom nobody else plays. They go down their lanes with the minions, fight what they meet, rest
// when it hurts, and spend what they earn. As many as the match's options say go easy on a person, unless he stands
// idle: they think less often, use only their first skill, give way earlier, buy cheap things, and leave all but the
// first towers to the minions. Those of his own team take the lane that he has left. While he is away, one plays for
// him, and leaves him his gold, his skill points and his mantras.
#pragma once

#include <array>

#include "engine/core/Maths.h"
#include "game/LaneType.h"

namespace Peers {

class Hero;
class Match;

class Bots {
public:
    explicit Bots(Match& match) : match(match) {}
    void Step();

private:
    void Play(Hero& hero);
    bool IsGentle(const Hero& hero) const;
    void Fight(Hero& hero, const class Unit& enemy);
    void Spend(Hero& hero);
    /// The target of a skill: the enemy, or the nearest friend. 0 when there is none.
    int ChooseTarget(const Hero& hero, int slot, const Unit& enemy) const;
    /// Sees where people have gone.
    void WatchPeople();
    Game::LaneType LaneOf(const Hero& hero) const;
    /// Where there is something to do.
    Engine::Vec2 FindWork(const Hero& hero) const;

    Match& match;
    /// The lanes of the heroes whom a person plays.
    std::array<std::optional<Game::LaneType>, 10> laneOfPerson{};
    std::array<bool, 10> isResting{};
};

}  // namespace Peers

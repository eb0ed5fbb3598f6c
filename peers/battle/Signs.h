// `Sign`: one of the things that clients see of a skill while it works, by its type: what flies or lies in wait, what
// marks the place where that has ended.
//
//     for (const Sign& sign : FindSigns(skill.skillId, ability)) ...
#pragma once

#include <span>

#include "engine/core/Maths.h"
#include "game/ids/SkillId.h"

namespace Peers {

struct Ability;

struct Sign {
    enum class When {
        Works,   // as long as the skill is under way
        Ends,    // where it has come to its end
        After,   // when those of the end are over
        Behind,  // again and again where its hero walks
    };
    int type;
    When when;
    /// How long it is seen, in milliseconds. A sign that `Works` ends with the skill.
    int time = 800;
    /// How far beside its place, as one looks along the skill: to the right, and ahead.
    Engine::Vec2 aside{};
    /// In degrees, away from where the skill leads.
    float turn = 0;
};

std::span<const Sign> FindSigns(Game::SkillId skill, const Ability& ability);

}  // namespace Peers

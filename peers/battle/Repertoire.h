// `Repertoire`: the skills of a unit that nobody plays. It uses them in turn, each as soon as it is ready.
//
//     if (repertoire.Cast(*this, enemy) || Attack(enemy)) return;
#pragma once

#include <memory>
#include <vector>

#include "game/abilities/Skill.h"
#include "game/units/UnitModel.h"
#include "peers/battle/Battlefield.h"

namespace Peers {

class Unit;

class Repertoire {
public:
    Repertoire(Battlefield& field, const Game::ObjectModel& owner, Game::HasSkills& slots,
               const std::vector<int>& skillIds);
    /// Once clients know of the unit.
    void Enter() const;
    /// True while it is at it.
    bool Cast(Unit& caster, const Unit& enemy);

private:
    Battlefield& field;
    Game::HasSkills& slots;
    std::vector<std::shared_ptr<Game::SkillModel>> skills;
    int busyUntil = 0;
};

}  // namespace Peers

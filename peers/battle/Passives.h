// `Passives`: what the items of a hero do by themselves, by their documents: more damage, poison, shields in need, aid
// for friends.
//
//     passives.SetItems(items);
//     passives.Notice(Passives::Moment::Critical, &target);
#pragma once

#include <map>
#include <vector>

#include "game/ids/EquipmentId.h"
#include "game/ids/EquipmentPassiveId.h"

namespace Peers {

class Hero;
class Unit;

class Passives {
public:
    /// What has just happened to the hero, or what he has done.
    /// `Hunt` is the death of a creep; `Calm` a second long after any fight.
    enum class Moment { Hit, SkillHit, Critical, Hurt, InNeed, Kill, Hunt, LevelUp, Second, Calm };

    explicit Passives(Hero& hero) : hero(hero) {}

    void SetItems(const std::vector<Game::EquipmentId>& items);
    bool Has(Game::EquipmentPassiveStackType type) const;
    /// `other`: whom it concerns besides him, if anybody; `damage`: what he suffered.
    void Notice(Moment moment, Unit* other = nullptr, float damage = 0);

private:
    struct Row;
    static const Row rows[];

    void Work(const Row& row, Game::EquipmentPassiveId passive, Unit* other, float suffered);

    Hero& hero;
    std::vector<Game::EquipmentPassiveId> passives;
    /// The times at which passives that need a pause work again.
    std::map<Game::EquipmentPassiveId, int> readyTimes;
};

}  // namespace Peers

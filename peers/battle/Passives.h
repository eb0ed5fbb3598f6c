// `Passives`: what a hero's items and his white rune do by themselves, by their documents: more damage, poison, shields
// in need, aid for friends.
//
//     passives.SetItems(items);
//     passives.Notice(Passives::Moment::Critical, &target);
#pragma once

#include <map>
#include <vector>

#include "game/ids/BuffId.h"
#include "game/ids/EquipmentId.h"
#include "game/ids/EquipmentPassiveId.h"
#include "game/ids/RuneId.h"

namespace Peers {

class Hero;
struct Hit;
class Unit;

class Passives {
public:
    /// What has just happened to the hero, or what he has done.
    /// `Dying` comes before the hit that is going to kill him; `Hunt` is the death of a creep; `Calm` a second long
    /// after any fight.
    enum class Moment { Hit, SkillHit, Critical, Hurt, InNeed, Dying, Kill, Hunt, LevelUp, Second, Calm };

    explicit Passives(Hero& hero) : hero(hero) {}

    void SetItems(const std::vector<Game::EquipmentId>& items);
    void SetRune(Game::WhiteRuneId rune);
    bool Has(Game::EquipmentPassiveStackType type) const;
    /// `other`: whom it concerns besides him, if anybody; `hit`: what he suffered.
    void Notice(Moment moment, Unit* other = nullptr, const Hit* hit = nullptr);

private:
    struct Row;
    static const Row rows[];
    struct RuneRow;
    static const RuneRow runeRows[];
    struct Passive {
        Game::EquipmentPassiveId id;
        Game::EquipmentPassiveStackType type;
        std::vector<Game::BuffId> buffs;
    };

    void Work(const Row& row, const Passive& passive, Unit* other, const Hit* hit);
    void Give(Unit& unit, const std::vector<Game::BuffId>& buffs) const;

    Hero& hero;
    std::vector<Passive> passives;
    /// The times at which passives that need a pause work again.
    std::map<Game::EquipmentPassiveId, int> readyTimes;

    const RuneRow* rune = nullptr;
    std::vector<Game::BuffId> runeBuffs;
    int runeReadyTime = 0;
};

}  // namespace Peers

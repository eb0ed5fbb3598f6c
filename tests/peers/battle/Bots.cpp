/*
 * Thinks for the heroes nobody plays, each of them once in 500 ms of match time. Play raises
 * skills and shops first, then chooses between going home, fighting and walking to where the lane
 * or the jungle needs the hero. What it decides is given to the hero as steering, attacking and
 * casting, and holds until he thinks again. Only isResting is remembered from one thought to the
 * next.
 */
#include "tests/peers/battle/Bots.h"

#include <algorithm>

#include "game/tables/GameModeData.h"
#include "tests/peers/battle/Match.h"
#include "tests/peers/battle/Troops.h"

namespace Peers {

using Engine::Vec2;
using Game::EquipmentId;
using Game::LaneType;
using Game::ObjectType;

namespace {

/// The last one grows up in the jungle before he comes to the others.
constexpr int Hunter = 4, GrownUp = 6;

/// In the end all meet in the middle, and don't give way any more.
bool IsStrong(const Hero& hero) { return hero.GetModel().level >= 12; }

/// At first every hero meets one of his kind.
LaneType LaneOf(const Hero& hero) {
    if (IsStrong(hero)) return LaneType::Middle;
    // One lane for each of a team's five places. It is written for TeamA, and the other team gets
    // the lane across.
    constexpr LaneType lanes[] = {LaneType::Top, LaneType::Bottom, LaneType::Middle, LaneType::Bottom,
                                  LaneType::Middle};
    const LaneType lane = lanes[hero.GetPlayerIndex() % 5];
    return hero.GetFaction() == Game::Faction::TeamA ? lane : LaneAcross(lane);
}

/// What they save up for, one after the other: those who fight, and those who cast.
constexpr EquipmentId Wishes[][5] = {
    {EquipmentId::EQU3101, EquipmentId::EQU0201, EquipmentId::EQU0204, EquipmentId::EQU2201, EquipmentId::EQU0206},
    {EquipmentId::EQU3101, EquipmentId::EQU1201, EquipmentId::EQU1204, EquipmentId::EQU2201, EquipmentId::EQU1206},
};

}  // namespace

void Bots::Step() {
    constexpr int thinkTime = 500;  // each at another moment
    for (Hero* hero : match.GetHeroes()) {
        // Player 3 thinks when match time divided by 500 leaves three steps over. This needs time
        // to go in whole steps, and an index whose moment reached 500 would never get a turn.
        const int moment = hero->GetPlayerIndex() * Battlefield::StepTime;
        if (!hero->IsPlayed() && match.field.now % thinkTime == moment) Play(*hero);
    }
}

void Bots::Play(Hero& hero) {
    // Slot 2 comes first, here and in Fight, so it gets a skill point before the others.
    for (const int slot : {2, 0, 1}) hero.RaiseSkill(slot);
    Spend(hero);
    // A dead hero still learns and shops, but does nothing more.
    if (!hero.IsAlive()) return;

    const Vec2 home = Game::GameModeData::GetFountainPosition(match.field.mode, hero.GetFaction());
    const float health = hero.GetHp() / hero.GetMaxHp();
    bool& isTired = isResting[std::size_t(hero.GetPlayerIndex())];
    // Two thresholds keep him from turning round at each scratch. A hero below level 12 goes to
    // rest under 30% health and stays until 90%, so at 50% he rests on if he was resting and
    // fights on if he wasn't.
    isTired = health < (isTired ? 0.9f : IsStrong(hero) ? 0.1f : 0.3f);
    // Below 60% health he also leaves when a living building has him as its target, unless he is
    // strong.
    const bool isShotAt =
        health < 0.6f && !IsStrong(hero) && std::ranges::any_of(match.field.GetUnits(), [&](const auto& unit) {
            return unit->IsBuilding() && unit->IsAlive() && unit->GetTargetId() == hero.GetId();
        });
    const Unit* enemy = hero.FindEnemy(900);
    const bool fights = enemy && !isTired && !isShotAt;
    hero.SetAttacking(fights);
    if (fights) return Fight(hero, *enemy);
    const Vec2 way = (isTired || isShotAt ? home : FindWork(hero)) - hero.GetPlace();
    // Closer than 2 to his goal he stands still, as he would otherwise keep stepping over it.
    hero.Steer(Length(way) > 2 ? way : Vec2{});
}

void Bots::Fight(Hero& hero, const Unit& enemy) {
    hero.Steer({});
    // Minions and buildings are only attacked. Skills and mantra are kept for other enemies.
    if (enemy.GetType() == ObjectType::Minion || enemy.IsBuilding()) return;
    for (const int slot : {2, 0, 1}) hero.CastSkill(slot, {}, enemy.GetId());
    hero.CastMantra(0, {}, enemy.GetId());
}

Vec2 Bots::FindWork(const Hero& hero) const {
    const LaneType lane = LaneOf(hero);
    const bool isHunting = hero.GetPlayerIndex() % 5 == Hunter && hero.GetModel().level < GrownUp;
    // The enemy's ancient is taken to stand opposite our own, mirrored at the origin.
    const Vec2 goal = -Game::GameModeData::GetAncientPosition(match.field.mode, hero.GetFaction());
    const Unit* best = nullptr;
    float smallest = 0;
    for (const auto& unit : match.field.GetUnits()) {
        const auto* soldier = dynamic_cast<const Soldier*>(unit.get());
        const bool isFriend = soldier && !soldier->IsEnemyOf(hero) && soldier->GetLane() == lane;
        if (!unit->IsAlive() || !(isHunting ? unit->GetType() == ObjectType::Creep : isFriend)) continue;
        // For a hunter the nearest creep counts. For the others it is the friendly soldier of
        // their lane who is closest to the enemy's ancient, that is, the front of the wave.
        const float distance = Distance(unit->GetPlace(), isHunting ? hero.GetPlace() : goal);
        if (best && distance >= smallest) continue;
        best = unit.get();
        smallest = distance;
    }
    // With nobody to follow, he waits at his own side's tower 2 of the lane.
    return best ? best->GetPlace() : Game::GameModeData::GetTowerPosition(match.field.mode, lane, 2, hero.GetFaction());
}

void Bots::Spend(Hero& hero) {
    const int place = hero.GetPlayerIndex() % 5;
    // Places 2 and 3 of each team take the casters' list.
    for (const EquipmentId item : Wishes[place == 2 || place == 3]) {
        // Only the first missing item is asked for, and again at each thought until he has it, so
        // later wishes can't use up the gold for earlier ones.
        if (!hero.GetModel().equipmentList.Contains(item)) return hero.Buy(item);
    }
}

}  // namespace Peers

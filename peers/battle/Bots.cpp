/*
 * Plays the heroes whom nobody plays at the moment, be it a bot's own or one whose user is away.
 * `Step` notes which lanes people walk, then lets each such hero think at its own moment. `Play`
 * decides between going home, fighting and looking for work, and gives the hero standing orders
 * that last until he thinks again. Two notes outlive a thought, both kept by player index: the
 * lane where a person was last met, and whether a hero is resting. Gentle bots go through the same
 * steps with slower thinking, fewer skills and cheaper items.
 */
#include "peers/battle/Bots.h"

#include <algorithm>
#include <ranges>

#include "game/Role.h"
#include "game/abilities/ShopAssistant.h"
#include "game/tables/GameModeData.h"
#include "game/tables/KsatriyaData.h"
#include "game/tables/SkillData.h"
#include "game/targeting/ObjectFilter.h"
#include "peers/battle/Match.h"
#include "peers/battle/Troops.h"

namespace Peers {

using Engine::Vec2;
using Game::EquipmentId;
using Game::LaneType;
using Game::ObjectType;

namespace {

/// The last one grows up in the jungle before he comes to the others. All who are strong enough want the raksasa.
constexpr int Hunter = 4, GrownUp = 6, RaksasaHunter = 10;

/// Strong heroes meet in the middle, and don't give way any more.
bool IsStrong(const Hero& hero) { return hero.GetModel().level >= 12; }

/// At first every hero meets one of his kind.
LaneType UsualLaneOf(const Hero& hero) {
    // Places 1 and 3 share the bottom lane, 2 and 4 the middle one, and 0 is alone at the top. The
    // table is written for team A; the other team's lanes go through `LaneAcross`.
    constexpr LaneType lanes[] = {LaneType::Top, LaneType::Bottom, LaneType::Middle, LaneType::Bottom,
                                  LaneType::Middle};
    const LaneType lane = lanes[hero.GetPlayerIndex() % 5];
    return hero.GetFaction() == Game::Faction::TeamA ? lane : LaneAcross(lane);
}

/// Whether the hero hunts such a beast.
bool Wants(const Hero& hero, const Unit& beast) {
    const int level = hero.GetModel().level;
    // Only the fifth place of a team hunts creeps, and only up to level 5.
    if (beast.GetType() == ObjectType::Creep) return hero.GetPlayerIndex() % 5 == Hunter && level < GrownUp;
    const bool isWell = hero.GetHp() > hero.GetMaxHp() * 0.75f;
    return beast.GetType() == ObjectType::Raksasa && level >= RaksasaHunter && isWell;
}

/// Whether a person plays the hero. He may be away for a moment.
bool IsPerson(const Hero& hero) { return hero.GetUserId() != 0 && !hero.IsLeftToServer(); }

/// The items for which bots save up, one after the other: fighters first, then casters, then the cheap ones of those who
/// go easy.
constexpr EquipmentId Wishes[][5] = {
    {EquipmentId::EQU3101, EquipmentId::EQU0201, EquipmentId::EQU0204, EquipmentId::EQU2201, EquipmentId::EQU0206},
    {EquipmentId::EQU3101, EquipmentId::EQU1201, EquipmentId::EQU1204, EquipmentId::EQU2201, EquipmentId::EQU1206},
    {EquipmentId::EQU3001, EquipmentId::EQU0001, EquipmentId::EQU2001, EquipmentId::EQU2004, EquipmentId::EQU1002},
};

}  // namespace

void Bots::Step() {
    WatchPeople();
    for (Hero* hero : match.GetHeroes()) {
        const int thinkTime = IsGentle(*hero) ? 2000 : 500;  // each at another moment
        // Player 3 thinks when `now % 500` is 150. This works because `now` moves in multiples of
        // `StepTime`, and because indices stay below 10: a tenth step would be 500, a remainder
        // that never comes up.
        const int moment = hero->GetPlayerIndex() * Battlefield::StepTime;
        if (!hero->IsPlayed() && match.field.now % thinkTime == moment) Play(*hero);
    }
}

bool Bots::IsGentle(const Hero& hero) const {
    // With `gentleBots` at 3, places 0, 1 and 2 of a team can be gentle. If no team is named, they
    // are so only while a person who is present plays against them, so the answer may change
    // during a match.
    if (hero.GetPlayerIndex() % 5 >= match.options.gentleBots) return false;
    if (match.options.gentle != Game::Faction::Neutral) return hero.GetFaction() == match.options.gentle;
    return std::ranges::any_of(match.GetHeroes(), [&](const Hero* other) {
        return other->IsEnemyOf(hero) && IsPerson(*other) && !other->isIdle && !other->hasLeft;
    });
}

void Bots::WatchPeople() {
    constexpr int interval = 2000;
    constexpr double width = 4;  // who hunts beside a lane hasn't come to it
    if (match.field.now % interval != 0) return;
    for (const Hero* hero : match.GetHeroes()) {
        if (!IsPerson(*hero) || !hero->IsAlive()) continue;
        // Carried over from lane to lane, so the closest one wins. Where none is within 4, nothing
        // is written and the person keeps the lane noted before.
        double nearest = width;
        for (const LaneType lane : Engine::ValuesOf<LaneType>()) {
            const auto way = Game::GameModeData::GetMinionPathways(match.field.mode, lane, hero->GetFaction());
            for (std::size_t i = 1; i < way.size(); ++i) {
                const double distance =
                    Game::ObjectFilter::FindDistanceToSegment(hero->GetPlace(), ToGround(way[i - 1]), ToGround(way[i]));
                if (distance >= nearest) continue;
                nearest = distance;
                laneOfPerson[std::size_t(hero->GetPlayerIndex())] = lane;
            }
        }
    }
}

LaneType Bots::LaneOf(const Hero& hero) const {
    if (IsStrong(hero) && !IsGentle(hero)) return LaneType::Middle;
    const LaneType usual = UsualLaneOf(hero);
    for (const Hero* person : match.GetHeroes()) {
        const auto& lane = laneOfPerson[std::size_t(person->GetPlayerIndex())];
        if (!lane || person == &hero || person->IsEnemyOf(hero)) continue;
        if (*lane != usual || UsualLaneOf(*person) == usual) continue;
        // A person has come to this bot's lane: the first bot of that lane goes to the one that he has left.
        const auto first = std::ranges::find_if(match.GetHeroes(), [&](const Hero* other) {
            return !other->IsEnemyOf(hero) && !other->IsPlayed() && UsualLaneOf(*other) == usual;
        });
        // `first` always points at somebody, as this bot itself fits the search; that holds only
        // while `LaneOf` is asked for heroes whom nobody plays. Say player 0 of team A leaves the
        // top for the bottom lane, where bots 1 and 3 belong: the one listed first goes to the
        // top, the other stays.
        if (*first == &hero) return UsualLaneOf(*person);
    }
    return usual;
}

void Bots::Play(Hero& hero) {
    // Skill points and gold of a user who is away are left for him to spend. A bot sees to both
    // even while dead.
    if (!IsPerson(hero)) {
        for (const int slot : {2, 0, 1}) hero.RaiseSkill(slot);
        Spend(hero);
    }
    if (!hero.IsAlive()) return;

    const Vec2 home = Game::GameModeData::GetFountainPosition(match.field.mode, hero.GetFaction());
    const float health = hero.GetHp() / hero.GetMaxHp();
    bool& isTired = isResting[std::size_t(hero.GetPlayerIndex())];
    const float patience = IsGentle(hero) ? 0.45f : IsStrong(hero) ? 0.1f : 0.3f;
    // Two limits keep him from turning back and forth. An ordinary bot goes to rest below 30%
    // health, and then stays away until he has 90%: at 50% he rests if he was resting, and fights
    // on if he wasn't. The old value is read before the new one is written.
    isTired = health < (isTired ? 0.9f : patience);
    const bool isShotAt =
        health < 0.6f && !IsStrong(hero) && std::ranges::any_of(match.field.GetUnits(), [&](const auto& unit) {
            return unit->IsBuilding() && unit->IsAlive() && unit->GetTargetId() == hero.GetId();
        });
    // Who doesn't hunt leaves camps alone, unless they come for him.
    const Unit* enemy = hero.FindEnemy(900, [&](const Unit& unit, float distance) {
        const bool isMonster = unit.GetFaction() == Game::Faction::Neutral && unit.GetTargetId() != hero.GetId();
        return isMonster && !Wants(hero, unit) ? std::numeric_limits<float>::infinity() : distance;
    });
    const bool fights = enemy && !isTired && !isShotAt;
    // Set either way, since an attack ordered by an earlier thought would otherwise go on while he
    // walks home.
    hero.SetAttacking(fights);
    if (fights) return Fight(hero, *enemy);
    const Vec2 way = (isTired || isShotAt ? home : FindWork(hero)) - hero.GetPlace();
    // Within 2 of the goal he stands still, so he doesn't run to and fro over it between two
    // thoughts.
    hero.Steer(Length(way) > 2 ? way : Vec2{});
}

void Bots::Fight(Hero& hero, const Unit& enemy) {
    hero.Steer({});
    // Minions and buildings get plain attacks only, which `Play` has already ordered; skills are
    // kept for other enemies.
    if (enemy.GetType() == ObjectType::Minion || enemy.IsBuilding()) return;
    for (const int slot : {2, 0, 1}) {
        // Gentle bots cast nothing but slot 0. A target of 0 means that the slot stays unused.
        const bool isKept = slot > 0 && IsGentle(hero);
        const int target = isKept ? 0 : ChooseTarget(hero, slot, enemy);
        if (target != 0) hero.CastSkill(slot, {}, target);
    }
    if (!IsPerson(hero) && !IsGentle(hero)) hero.CastMantra(0, {}, enemy.GetId());
}

int Bots::ChooseTarget(const Hero& hero, int slot, const Unit& enemy) const {
    const auto skill = hero.FindSkill(slot);
    if (!skill) return 0;
    const Ability ability(Game::SkillData::GetData(skill->skillId), skill->level);
    if (!ability.IsHelp()) return enemy.GetId();
    const Hero* friendly = nullptr;
    for (const Hero* other : match.GetHeroes()) {
        if (other == &hero || other->IsEnemyOf(hero) || !other->IsAlive()) continue;
        if (!friendly || other->DistanceTo(hero) < friendly->DistanceTo(hero)) friendly = other;
    }
    // A help skill of this shape needs a friend within range, or it isn't cast. Other help goes to
    // the nearest living friend however far he is, and to the caster if there is none. With a
    // range of 8 and a friend 12 away, the first kind gives 0 and the second that friend.
    const bool isChosen = ability.shape == Game::SkillTargetingShape::SingleTargetCone;
    if (friendly && (!isChosen || friendly->DistanceTo(hero) <= ability.range)) return friendly->GetId();
    return isChosen ? 0 : hero.GetId();
}

Vec2 Bots::FindWork(const Hero& hero) const {
    const Unit* prey = nullptr;
    for (const auto& unit : match.field.GetUnits()) {
        const bool isNearest = !prey || unit->DistanceTo(hero) < prey->DistanceTo(hero);
        if (isNearest && unit->IsAlive() && Wants(hero, *unit)) prey = unit.get();
    }
    // Prey comes before any lane, at whatever distance it stands.
    if (prey) return prey->GetPlace();

    const LaneType lane = LaneOf(hero);
    // The two halves of the map are taken as mirrored through its origin, so the negated place of
    // his own Ancient is the enemy's.
    const Vec2 goal = -Game::GameModeData::GetAncientPosition(match.field.mode, hero.GetFaction());
    // Bots that go easy leave all but the first tower to the minions.
    const float nearest = IsGentle(hero) ? Distance(goal, -Game::GameModeData::GetTowerPosition(
                                                              match.field.mode, LaneAcross(lane), 1, hero.GetFaction()))
                                         : 0;
    const Unit* best = nullptr;
    float smallest = 0;
    for (const auto& unit : match.field.GetUnits()) {
        const auto* soldier = dynamic_cast<const Soldier*>(unit.get());
        if (!soldier || !soldier->IsAlive() || soldier->IsEnemyOf(hero) || soldier->GetLane() != lane) continue;
        const float distance = Distance(unit->GetPlace(), goal);
        // He follows the foremost soldier of his lane, the one closest to the goal. With soldiers
        // at 25 and 40 and a limit of 30, a gentle bot goes to the one at 40, any other to the one
        // at 25.
        if ((best && distance >= smallest) || distance < nearest) continue;
        best = unit.get();
        smallest = distance;
    }
    // Without a soldier to follow he waits at a tower of his own on that lane.
    return best ? best->GetPlace() : Game::GameModeData::GetTowerPosition(match.field.mode, lane, 2, hero.GetFaction());
}

void Bots::Spend(Hero& hero) {
    using Game::Role, Game::ShopAssistant;
    const Role role = Game::KsatriyaData::GetEnum<Role>(hero.GetModel().originalId, Game::Flavor::Role);
    const bool isCaster = role == Role::Mage || role == Role::Support;
    const auto& held = hero.GetModel().equipmentList;
    for (const EquipmentId item : Wishes[IsGentle(hero) ? 2 : int(isCaster)]) {
        // Only the first item that he lacks is worked on, and the loop ends with it even if the
        // gold isn't enough. So nothing is spent on later wishes before the earlier ones are
        // complete.
        if (held.Contains(item)) continue;
        // Its parts come first, the smallest of them before the others.
        for (const EquipmentId part :
             ShopAssistant::GetEquipmentRemainingRequirement(held.GetItems(), item) | std::views::reverse) {
            hero.Buy(part);
        }
        return;
    }
}

}  // namespace Peers

/*
 * Gives each kind of unit without a player its own Act, which Unit::Step calls while the unit is
 * alive and free to act. Minions and buildings look for a target now and then, keep its id and go
 * through Unit::Attack; the fountain strikes by the clock, and a ward waits for its time to run
 * out. Targets are kept as ids and looked up anew, since a unit may have left the field meanwhile.
 */
#include "peers/battle/Troops.h"

#include <algorithm>

#include "game/protocol/Event.pb.h"
#include "game/tables/GameModeData.h"
#include "game/tables/UnitData.h"

namespace Peers {

using namespace trivanta::game;
using enum Game::Statistic;
using Engine::Vec2;
using Game::BuffType;
using Game::Faction;
using Game::ObjectState;
using Game::ObjectType;

namespace {

/// How long the dead lie about, in milliseconds.
constexpr int BodyTime = 3000;

template <class Data, class Id>
Bounty BountyOf(Id id, int level) {
    return {Data::GetInt(id, Game::Status::GoldBounty, level), Data::GetInt(id, Game::Status::ExpBounty, level)};
}

}  // namespace

// ---- Minions ----

Soldier& Soldier::Enter(Battlefield& field, Game::MinionId id, Game::LaneType lane, Faction faction, int level,
                        int place) {
    // Side by side, so that they don't hide each other.
    const Vec2 aside{(place % 3 - 1) * 1.2f, (place / 3 - 1) * 1.2f};
    // The offset goes onto the start and the waypoints alike, so the minions keep their formation
    // along the lane. Places 0 to 8 fill a grid of three by three: place 5 gives (1.2, 0). The way
    // must not be empty, as way[0] sets the first direction.
    std::vector<Vec2> way;
    for (const Engine::Vec3& point : Game::GameModeData::GetMinionPathways(field.mode, lane, faction)) {
        way.push_back(ToGround(point) + aside);
    }
    const Vec2 start = Game::GameModeData::GetMinionSpawnPosition(field.mode, lane, faction) + aside;
    const auto minion = field.Make<Game::MinionModel>(faction, start, Engine::YawOf(way[0] - start));
    minion->minionId = id;
    minion->laneType = lane;
    minion->level = level;
    return field.AddUnit<Soldier>(minion, std::move(way));
}

void Soldier::Act() {
    constexpr float sight = 700;
    if (field.now >= nextLook) {
        nextLook = field.now + 300;
        // Beasts are left alone; heroes come last, and nobody runs after them.
        const Unit* enemy = FindEnemy(sight, [this](const Unit& unit, float distance) {
            // Distances here are at most 7, so the 700 added for a hero puts him behind any other
            // candidate. Infinity rules a unit out, because FindEnemy takes only what is smaller
            // than its infinite start.
            const bool isHero = unit.GetType() == ObjectType::Ksatriya;
            const bool isLeft = unit.IsBeast() || (isHero && distance > GetAttackRange() / 100);
            return isLeft ? std::numeric_limits<float>::infinity() : distance + (isHero ? sight : 0);
        });
        enemyId = enemy ? enemy->GetId() : 0;
    }
    if (Unit* enemy = field.Find(enemyId); enemy && enemy->IsTarget()) {
        // Attack fails only when the enemy is out of reach; while it waits for the next blow it
        // returns true, and the minion stays where it is.
        if (!Attack(*enemy)) WalkTo(enemy->GetPlace());
        return;
    }
    SetTarget(nullptr);
    // Coming within 2 of a waypoint is enough, so minions needn't step on the exact spot. The last
    // waypoint stays the goal.
    if (nextPlace + 1 < way.size() && Distance(GetPlace(), way[nextPlace]) < 2) ++nextPlace;
    WalkTo(way[nextPlace]);
}

Bounty Soldier::GetBounty() const { return BountyOf<Game::MinionData>(minion->minionId, minion->level); }

void Soldier::OnDeath() {
    minion->deathTime = field.now;
    field.After(BodyTime, [&field = field, id = GetId()] { field.Remove(id); });
}

// ---- Buildings ----

bool Building::IsTarget() const {
    return Unit::IsTarget() && GetState() != ObjectState::Channeling &&
           (guards.empty() || std::ranges::any_of(guards, [](const Unit* guard) { return !guard->IsAlive(); }));
}

void Building::Suffer(Hit hit, Unit& source) {
    // Towers crumble with time, so that no match lasts forever.
    constexpr float crumbleTime = 80000;
    // A tower takes twice the damage after 80 seconds and four times after 240, before armor is
    // weighed.
    hit.damage *= field.pace * (GetType() == ObjectType::Tower ? 1 + float(field.now) / crumbleTime : 1);
    // The hero is noted before the damage: Unit::Suffer may kill the building and raise Died, and
    // a dead building is no target any more.
    if (IsTarget() && source.GetType() == ObjectType::Ksatriya) besiegers.insert(&source);
    Unit::Suffer(hit, source);
}

Bounty Building::GetBounty() const {
    const auto* tower = dynamic_cast<const Game::TowerModel*>(model.get());
    return tower ? BountyOf<Game::TowerData>(tower->towerId.GetValue(), 1) : Bounty();
}

void Building::Act() {
    if (GetState() == ObjectState::Channeling) return;
    Unit* target = field.Find(latestTargetId);
    // The old target is kept as long as it is in reach, even if a better one comes by; this lets
    // strikes grow. A new search sets it back to 0.
    if (target && target->IsTarget() && Attack(*target)) return;
    if (field.now % 200 != 0) return;
    // Heroes last.
    target = FindEnemy(GetAttackRange(), [](const Unit& unit, float distance) {
        // A hero at distance 2 counts as 102 and comes after a minion at 7.
        return distance + (unit.GetType() == ObjectType::Ksatriya ? 100.0f : 0.0f);
    });
    strikes = 0;
    latestTargetId = target ? target->GetId() : 0;
    if (target && Attack(*target)) return;
    SetTarget(nullptr);
    SetState(ObjectState::Idle);
}

void Building::Strike(Unit& target) {
    // The first blow at a target uses index 0, as the count goes up afterwards. A multiplier of
    // 150 makes it 1.5 times the strength.
    const int percentage = Game::BuildingDamage::GetDamageMultiplier(strikes++);
    Land(target, {.damage = GetStrength() * float(percentage) * 0.01f});
}

void Fountain::Act() {
    if (field.now % 1000 == 0) {
        Unit* enemy = FindEnemy(GetAttackRange());
        SetTarget(enemy);
        if (enemy) Strike(*enemy);
    }
    for (const auto& unit : field.GetUnits()) {
        if (unit->GetType() != ObjectType::Ksatriya || unit->IsEnemyOf(*this) || !unit->IsAlive()) continue;
        // The buffs are given again only once no regeneration of this type is left, not at each
        // step. The percentage buff thus stands for all three.
        if (DistanceTo(*unit) > GetAttackRange() / 100 || unit->Has(BuffType::HpRegenPercentage)) continue;
        unit->AddBuff(Game::BuffId::FOUNTAIN_HPRegenPercentage, 1, *this);
        unit->AddBuff(Game::BuffId::FOUNTAIN_ManaRegenPercentage, 1, *this);
        unit->AddBuff(Game::BuffId::FOUNTAIN_MovespeedPercentage, 1, *this);
    }
}

// ---- Wards ----

void Ward::Enter(Battlefield& field, const Unit& owner, Vec2 place, int duration) {
    const auto ward = field.Make<Game::WardModel>(owner.GetFaction(), place);
    ward->ownerId = owner.GetId();
    ward->expireTime = field.now + duration;
    field.AddUnit<Ward>(ward);
}

void Ward::Suffer(Hit hit, Unit& source) {
    hit.damage = 1;
    // Pure damage passes by armor and percentage reductions in Weigh, which could make less than 1
    // of it.
    hit.type = Game::DamageType::Pure;
    Unit::Suffer(hit, source);
}

void Ward::Act() {
    if (field.now >= ward->expireTime) field.Remove(GetId());
}

}  // namespace Peers

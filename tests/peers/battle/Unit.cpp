/*
 * Gives every unit its movement, health, fights and sight, and tells clients of each change
 * through events on the field. Step lets a living unit act; acts change the state here, and the
 * events follow from the setters. A blow runs from Attack through a delayed Strike to the target's
 * Suffer, which ends in Die when no health is left. Ranges come in hundredths of a map unit and
 * are divided by 100 before they meet a distance.
 */
#include "tests/peers/battle/Unit.h"

#include <algorithm>

#include "game/protocol/Event.pb.h"
#include "game/protocol/PackedPlaces.h"

namespace Peers {

using namespace trivanta::game;
using enum Game::Statistic;
using Engine::Vec2;
using Game::ObjectState;

namespace {

/// The map's edge, seen from its centre.
constexpr float MapEnd = 56;

}  // namespace

void Unit::Step() {
    if (IsAlive()) Act();
}

// ---- Places ----

bool Unit::WalkTo(Vec2 goal) {
    // False means that the unit cannot move; its place, yaw and state then stay as they were.
    const float speed = Get(TotalMovementSpeed);
    if (speed <= 0) return false;
    // At the goal there is no direction to face, so the old yaw stays.
    if (goal != place) yaw = Engine::YawOf(goal - place);
    // Speed is per second and StepTime in milliseconds: speed 4 over 50 milliseconds covers 0.2.
    place = Engine::MoveTowards(place, goal, speed * Battlefield::StepTime / 1000);
    place = {std::clamp(place.x, -MapEnd, MapEnd), std::clamp(place.y, -MapEnd, MapEnd)};
    SetState(ObjectState::Move);
    return true;
}

void Unit::TellPlace() {
    const std::int64_t packed = Game::PackPlace({place, yaw});
    // Compares what clients would unpack, not the exact place, so a move lost in packing sends
    // nothing. The exact place is kept apart from the model, and small moves still add up.
    const Game::MapPlace told = Game::UnpackPlace(packed);
    if (told.position == model->position && told.yaw == model->rotation) return;
    model->position = told.position;
    model->rotation = told.yaw;
    Moved& moved = field.Tell(&Event::mutable_moved);
    moved.set_object_id(GetId());
    moved.set_position_64(packed);
}

// ---- Life ----

void Unit::Suffer(Hit hit, Unit& source) {
    // Keeps a dead unit from dying twice, and passes over units that have no health at all.
    if (!IsAlive() || !hp) return;
    if (hit.type != Game::DamageType::Pure) {
        const float armor = Get(hit.type == Game::DamageType::Physical ? TotalArmor : TotalMagicDefense);
        // Armor 50 lets 100/150 through, so 90 becomes 60. Negative armor counts as 0, and Pure
        // damage skips this step.
        hit.damage *= 100 / (100 + std::max(armor, 0.0f));
    }
    Damaged& damaged = field.Tell(&Event::mutable_damaged);
    damaged.set_object_id(GetId());
    damaged.set_source_id(hit.abilityId ? hit.abilityId : source.GetId());
    // The whole blow is told, even if less health was left: 80 against 30 is told as 80.
    damaged.set_value(hit.damage);
    damaged.set_damage_type(int(hit.type));
    damaged.set_damage_source_type(int(hit.from));
    damaged.set_is_critical(hit.isCritical);
    damaged.set_time_stamp(field.now);
    damaged.set_combo_index(hit.comboIndex);
    SetHp(std::max(0.0f, GetHp() - hit.damage));
    if (GetHp() == 0) Die(&source);
}

void Unit::Heal(float amount, Unit& source) {
    // Healing neither revives the dead nor tells anything at full health.
    if (!IsAlive() || GetHp() == GetMaxHp()) return;
    Healed& healed = field.Tell(&Event::mutable_healed);
    healed.set_object_id(GetId());
    healed.set_source_id(source.GetId());
    healed.set_value(amount);
    healed.set_time_stamp(field.now);
    SetHp(std::min(GetHp() + amount, GetMaxHp()));
}

void Unit::Die(Unit* killer) {
    Death& death = field.Tell(&Event::mutable_death);
    death.set_object_id(GetId());
    death.set_source_id(killer ? killer->GetId() : 0);
    death.set_time_stamp(field.now);
    SetTarget(nullptr);
    SetState(ObjectState::Dead);
    // Nobody may go on aiming at the dead.
    for (const auto& unit : field.GetUnits()) {
        if (unit->targetId && *unit->targetId == GetId()) unit->SetTarget(nullptr);
    }
    // Raised last, so listeners find the unit already dead and no longer targeted.
    field.Died.Raise(*this, killer);
}

// ---- Fights ----

bool Unit::Attack(Unit& target) {
    constexpr float size = 0.5f;
    // Bodies add to the reach: range 600 reaches 6.5, or 7.5 against a building.
    if (DistanceTo(target) > GetAttackRange() / 100 + (target.IsBuilding() ? 3 * size : size)) return false;
    if (!IsBuilding()) yaw = Engine::YawOf(target.place - place);
    // In reach but too early: true, though no new blow starts.
    if (field.now < nextAttack) return true;
    const float haste = 1 + Get(TotalAttackSpeed);
    // Haste shortens both the pause and the wind-up: 1.5 seconds at attack speed 0.5 become 1500 /
    // 1.5 = 1000 milliseconds.
    nextAttack = field.now + int(GetAttackTime() * 1000 / haste);
    SetTarget(&target);
    SetState(ObjectState::Attack);
    field.After(int(GetAttackPoint() * 1000 / haste),
                [&field = field, id = GetId(), targetId = target.GetId(), attack = nextAttack] {
                    // Either unit may be gone by the time the blow falls, so the callback holds
                    // ids and looks both up again.
                    Unit* unit = field.Find(id);
                    Unit* struck = field.Find(targetId);
                    // The state shows whether the attacker has since walked off or died;
                    // nextAttack tells this attack from a later one.
                    const bool isGoingOn = unit && unit->state == ObjectState::Attack && unit->nextAttack == attack;
                    if (isGoingOn && struck && struck->IsAlive()) unit->Strike(*struck);
                });
    return true;
}

void Unit::Strike(Unit& target) { target.Suffer({.damage = Get(TotalAttackDamage)}, *this); }

void Unit::SetTarget(const Unit* target) {
    const int id = target ? target->GetId() : 0;
    // Does nothing for units that keep no target, or when the target is unchanged.
    if (!targetId || *targetId == id) return;
    *targetId = id;
    TargetChanged& changed = field.Tell(&Event::mutable_targetchanged);
    changed.set_object_id(GetId());
    changed.set_target_id(id);
}

Unit* Unit::FindEnemy(float range, const std::function<bool(const Unit&)>& fits) const {
    Unit* nearest = nullptr;
    float distance = range / 100;
    for (const auto& unit : field.GetUnits()) {
        // The distance shrinks to the nearest match so far, so fits isn't asked about units beyond
        // it. Of two equally near, the later one wins.
        if (!unit->hp || !unit->IsAlive() || !unit->IsEnemyOf(*this) || DistanceTo(*unit) > distance) continue;
        if (!unit->IsSeenBy(GetFaction()) || (fits && !fits(*unit))) continue;
        distance = DistanceTo(*unit);
        nearest = unit.get();
    }
    return nearest;
}

void Unit::SetState(ObjectState newState) {
    if (state == newState && newState != ObjectState::Attack) return;  // each attack is told
    state = newState;
    StateChanged& changed = field.Tell(&Event::mutable_statechanged);
    changed.set_object_id(GetId());
    changed.set_new_state(int(newState));
}

// ---- Sight ----

bool Unit::Sees(const Unit& other) const { return IsAlive() && DistanceTo(other) < Get(VisionRange) / 100; }

void Unit::SetSeen(Game::Faction team, bool isSeen, bool isTold) {
    // isTold sends the event even when nothing has changed.
    if (IsSeenBy(team) == isSeen && !isTold) return;
    (*seenBy)[team] = isSeen;
    VisionChanged& changed = field.Tell(&Event::mutable_vision_changed);
    changed.set_object_id(GetId());
    changed.set_faction(int(team));
    changed.set_seen(isSeen ? 1 : -1);
}

}  // namespace Peers

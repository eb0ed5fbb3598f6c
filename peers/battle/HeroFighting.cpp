// How a hero walks, finds an enemy, and strikes.
#include <algorithm>

#include "game/protocol/Event.pb.h"
#include "game/protocol/PackedPlaces.h"
#include "game/tables/KsatriyaData.h"
#include "game/targeting/ObjectTypeExt.h"
#include "game/targeting/Priority.h"
#include "peers/battle/Combos.h"
#include "peers/battle/Hero.h"

namespace Peers {

using namespace Game;
using namespace trivanta::game;
using Engine::Vec2;
using enum Statistic;

void Hero::Steer(Vec2 newDirection) {
    newDirection = Engine::Normalize(newDirection);
    // Compared after normalizing, so a push of another strength in the same direction sends
    // nothing.
    if (newDirection == direction) return;
    direction = newDirection;
    // Walking off cancels a stroke still owed from a tap.
    if (direction != Vec2{}) owesStroke = false;
    MovementInput& input = field.Tell(&Event::mutable_movement_input);
    input.set_object_id(GetId());
    input.set_input(PackDirection(direction));
}

void Hero::SetAttacking(bool on, AttackButtonType newPrioritize, int newTargetPriority) {
    // Only the press itself starts the chase clock and owes a stroke, so a tap released before the
    // hero gets to strike still gives one. Repeated calls while the button is held change just the
    // choice of target.
    if (on && !isAttacking) {
        owesStroke = true;
        attackingSince = chasingSince = field.now;
    }
    isAttacking = on;
    prioritize = newPrioritize;
    targetPriority = newTargetPriority;
}

// One step of the hero's behaviour. Walking goes before fighting, and he idles if there is
// neither; while he casts, charges or is moved by force, he does nothing of his own.
void Hero::Act() {
    constexpr int longestCharge = 5000;
    // Relies on the clock passing through exact multiples of 1000, and comes before the returns
    // below, so a busy hero recovers too.
    if (field.now % 1000 == 0) Recover();
    if (chargingSince != 0 && field.now > chargingSince + longestCharge) chargingSince = 0;
    if (field.now < busyUntil || chargingSince != 0 || GetState() == ObjectState::ForceMove) return;
    // A channelling goes on as long as the player wants nothing else. A direction, a held attack
    // or an owed stroke gets past this line and breaks it off.
    if (channellingSince != 0 && direction == Vec2{} && !isAttacking && !owesStroke) return;
    StopChannelling();
    if (direction != Vec2{}) {
        SetTarget(nullptr);
        WalkTo(GetPlace() + direction);
    } else if (!Fight()) {
        SetTarget(nullptr);
        SetState(ObjectState::Idle);
    }
}

// False lets Act put the hero into Idle. When no attack is wanted, a stroke already under way
// still counts as fighting.
bool Hero::Fight() {
    if (!isAttacking && !owesStroke) return IsStriking();
    constexpr int longestChase = 3000;  // a tap sends nobody after an enemy who runs home
    Unit* const target = FindTarget();
    // Only the owed stroke is given up after that time; a held button keeps the hero chasing.
    if (!target || field.now > chasingSince + longestChase) owesStroke = false;
    if (target && !Attack(*target)) WalkTo(target->GetPlace());
    return target;
}

Unit* Hero::FindTarget() const {
    const float chaseRange = KsatriyaData::GetFloat(hero->ksatriyaId, Status::ChaseRange);
    return FindEnemy(std::max(GetAttackRange(), chaseRange), [this](const Unit& unit, float distance) {
        constexpr float unwanted = 1e6f;
        const int weight = Priority::GetWeight(prioritize, AsAttackButtonType(unit.GetType()));
        const float measure = targetPriority == Priority::LeastShareOfHp ? unit.GetHp() / unit.GetMaxHp()
                              : targetPriority == Priority::FewestHp     ? unit.GetHp()
                                                                         : distance;
        // The weight outdoes every usual distance or HP: weight 2 at distance 9 measures -1999991,
        // weight 1 at distance 2 only -999998. The measure decides between units of equal weight.
        return measure - unwanted * float(weight);
    });
}

float Hero::GetAttackTime() const { return KsatriyaData::GetFloat(hero->ksatriyaId, Status::BaseAttackTime); }
float Hero::GetAttackPoint() const {
    // The combo steps count from 0, and the table's from 1.
    return KsatriyaData::GetFloat(hero->ksatriyaId, Status::AttackPoint, hero->currentComboCount + 1);
}

void Hero::BeginAttack() {
    constexpr int windowTime = 3000;
    owesStroke = false;
    // At least 1, since the remainder below can't be taken by 0.
    const int steps = std::max(KsatriyaData::GetInt(hero->ksatriyaId, Status::ComboCount), 1);
    const bool isGoingOn = float(field.now) <= hero->comboWindowTime;
    // With three steps, strokes begun within the window go 0, 1, 2, 0. After more than 3000 ms
    // without a new one, the combo starts over at 0.
    hero->currentComboCount = isGoingOn ? (hero->currentComboCount + 1) % steps : 0;
    hero->comboWindowTime = float(field.now + windowTime);
    CurrComboChanged& step = field.Tell(&Event::mutable_combochanged);
    step.set_object_id(GetId());
    step.set_combo_index(hero->currentComboCount);
    ComboTimeStampChanged& window = field.Tell(&Event::mutable_combotimestampchanged);
    window.set_object_id(GetId());
    window.set_combo_time_stamp(hero->comboWindowTime);
}

void Hero::Strike(Unit& target) {
    const int step = hero->currentComboCount;
    AttackPoint& point = field.Tell(&Event::mutable_attackpoint);
    point.set_object_id(GetId());
    point.set_target_id(target.GetId());
    point.set_combo_index(step);
    point.set_time_stamp(field.now);

    const float strength = GetStrength();
    Hit hit{.damage = strength, .comboIndex = step};
    // The chance is in percent: 25 makes about every fourth stroke critical.
    if (field.Random(0, 100) < Get(TotalCriticalChance)) {
        hit.isCritical = true;
        hit.damage *= Get(TotalCriticalDamage);
    }
    Land(target, hit);
    // The table of statistics holds hundredths, so 300 reaches 3 units. The distance is taken from
    // the target, not from the hero, and the others suffer the same hit, critical or not.
    if (const float splash = Get(TotalNormalAttackAoE) / 100; splash > 0) {
        for (std::size_t i = 0; i < field.GetUnits().size(); ++i) {
            Unit& other = *field.GetUnits()[i];
            const bool isHit = &other != &target && other.IsEnemyOf(*this) && other.DistanceTo(target) <= splash;
            if (isHit && !other.IsBuilding()) Land(other, hit);
        }
    }
    // What follows belongs to the last step of a combo. With a count of 0 or 1 each stroke is the
    // last.
    if (step + 1 < KsatriyaData::GetInt(hero->ksatriyaId, Status::ComboCount)) return;
    EndCombo(*this, target);
    // Passive skills with an HP threshold are set off in Lose instead.
    if (GetNeed() == 0) WorkPassive(target);
}

}  // namespace Peers

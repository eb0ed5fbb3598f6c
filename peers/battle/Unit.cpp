/*
 * Moves a unit, keeps its buffs and carries its fights, telling clients of each change through
 * field.Tell. Step lets the buffs work first and then calls Act, unless a buff forbids it. A blow
 * goes from Attack through a timer to Strike, and by way of Land, at once or as a missile, to
 * Suffer, which weighs it and may call Die. Buffs come in through AddBuff and leave through
 * TakeBuff, so that the hooks for both run. Places are in map units, while ranges and speeds of
 * missiles are in hundredths of them.
 */
#include "peers/battle/Unit.h"

#include <algorithm>

#include "game/protocol/Event.pb.h"
#include "game/protocol/PackedPlaces.h"
#include "game/units/Projectile.h"

namespace Peers {

using namespace trivanta::game;
using enum Game::Statistic;
using Engine::Vec2;
using Game::BuffType;
using Game::ObjectState;

namespace {

/// The map's edge, seen from its centre.
constexpr float MapEnd = 56;

/// Whether a buff keeps its unit from doing what it wants, or slows it.
bool IsControl(const Game::Buff& buff) {
    using enum BuffType;
    constexpr BuffType bonds[] = {Stun, Silence, Root, Disarm, OrderedMovement, Knockup, Leash};
    constexpr BuffType speeds[] = {MoveSpeedModifier, MoveSpeedModifierPercentage, MoveSpeedModifierPercentageStack};
    // Speed buffs count only when they slow: an amount of -30 is control, 30 is not.
    return std::ranges::count(bonds, buff.buffType) > 0 ||
           (std::ranges::count(speeds, buff.buffType) > 0 && buff.GetAmount() < 0);
}

/// Who does a buff's damage: the buffs of skills, mantras and items are numbered one after the other.
Game::DamageSourceType SourceOf(Game::BuffId buff) {
    // The order of the tests matters: the second one relies on the skills being ruled out already.
    return buff < Game::BuffId::SKI_BUFF_END   ? Game::DamageSourceType::Skill
           : buff < Game::BuffId::MAN_BUFF_END ? Game::DamageSourceType::Mantra
                                               : Game::DamageSourceType::Item;
}

}  // namespace

float Unit::GetPower(float attackShare, float powerShare) const {
    // With 100 attack damage, 200 ability power and 20 magic power, shares of 0.6 and 0.5 give 60
    // + 200 * 1.2 * 0.5 = 180.
    return Get(TotalAttackDamage) * attackShare +
           Get(TotalAbilityPower) * (1 + Get(TotalMagicPower) * 0.01f) * powerShare;
}

void Unit::Step() {
    if (!IsAlive()) return;
    if (statistics.buffList.Count() > 0) {
        LiveWithBuffs();
        // A tick may just have killed the unit, so its life is checked again before it acts.
        if (!IsAlive() || Has(BuffType::Stun) || Has(BuffType::Knockup)) return;
        if (const auto charm = statistics.buffList.Find(BuffType::OrderedMovement)) {
            constexpr float near = 1.5f;
            const Unit* leader = field.Find(charm->sourceId);
            // A charmed unit walks after the buff's source instead of acting. It stands when the
            // source is gone or within 1.5.
            return leader && DistanceTo(*leader) > near ? WalkTo(leader->place) : Stand();
        }
    }
    Act();
}

// ---- Places ----

void Unit::WalkTo(Vec2 goal) {
    const float speed = Get(TotalMovementSpeed);
    if (speed <= 0) return Stand();
    const Vec2 before = place;
    if (goal != place) yaw = Engine::YawOf(goal - place);
    PutAt(Engine::MoveTowards(place, goal, speed * Battlefield::StepTime / 1000));
    // PutAt may hold the unit back at the map's edge or on a leash. Comparing places afterwards
    // keeps it from seeming to walk on the spot.
    place == before ? Stand() : SetState(ObjectState::Move);
}

void Unit::PutAt(Vec2 newPlace) {
    place = {std::clamp(newPlace.x, -MapEnd, MapEnd), std::clamp(newPlace.y, -MapEnd, MapEnd)};
    for (const auto& buff : statistics.buffList) {
        if (buff->buffType != BuffType::Leash || buff->floats.size() < 3) continue;
        const Vec2 anchor{buff->floats[0], buff->floats[1]};
        // The third float is the square of the leash's length: 9 lets the unit go 3 away from the
        // anchor. Blinks are held back as well, since they pass through here.
        place = Engine::MoveTowards(anchor, place, std::sqrt(buff->floats[2]));
    }
}

void Unit::Push(float speed) {
    *forceMoveSpeed = speed;
    ForceMoved& moved = field.Tell(&Event::mutable_forcemoved);
    moved.set_object_id(GetId());
    moved.set_speed(speed);
    SetState(ObjectState::ForceMove);
}

void Unit::Blink(Vec2 newPlace) {
    // PutAt comes first, so that clients hear of the place where the unit really ends up, not of
    // the one asked for.
    PutAt(newPlace);
    Blinked& blinked = field.Tell(&Event::mutable_blinked);
    blinked.set_object_id(GetId());
    blinked.set_x(place.x);
    blinked.set_y(place.y);
}

void Unit::TellPlace() {
    const std::int64_t packed = Game::PackPlace({place, yaw});
    // Comparing what clients would unpack, not the exact place, saves messages that change nothing
    // for them. The exact place stays in `place`, so small steps still add up until they show.
    const Game::MapPlace told = Game::UnpackPlace(packed);
    if (told.position == model->position && told.yaw == model->rotation) return;
    model->position = told.position;
    model->rotation = told.yaw;
    Moved& moved = field.Tell(&Event::mutable_moved);
    moved.set_object_id(GetId());
    moved.set_position_64(packed);
}

// ---- Life ----

bool Unit::IsTarget() const { return hp && IsAlive() && !Has(BuffType::Banish) && !Has(BuffType::Untargetable); }

bool Unit::IsImmuneTo(Game::DamageType type) const {
    // Pure damage is stopped by Invulnerable alone.
    return Has(BuffType::Invulnerable) || (type == Game::DamageType::Physical && Has(BuffType::PhysicalImmunity)) ||
           (type == Game::DamageType::Magical && Has(BuffType::MagicImmunity));
}

float Unit::Weigh(const Hit& hit, const Unit& source) const {
    float damage = hit.damage;
    if (IsBeast()) damage *= source.Get(TotalJunglingDamageMultiplier);
    if (hit.isCritical) damage *= 1 - Get(TotalCriticalDamageReduction);
    // Pure damage leaves here, after the factors for beasts and critical hits but before armor and
    // reductions.
    if (hit.type == Game::DamageType::Pure) return damage;
    const bool isPhysical = hit.type == Game::DamageType::Physical;
    const float armor = Get(isPhysical ? TotalArmor : TotalMagicDefense) *
                        (1 - source.Get(isPhysical ? TotalArmorPierce : TotalMagicPierce));
    const float reduction = Get(isPhysical ? TotalPhysicalDamageReduction : TotalMagicDamageReduction) +
                            Sum(BuffType::DamageReductionPercentage) * 0.01f;
    // 300 physical damage against 125 armor and a pierce of 0.2 meets 100 armor and becomes 150;
    // reductions of 0.2 in all leave 120. Armor below 0 counts as 0, so it adds no damage, and
    // reductions above 1 can't turn a hit into healing.
    return damage * 100 / (100 + std::max(armor, 0.0f)) * std::max(1 - reduction, 0.0f);
}

void Unit::Suffer(Hit hit, Unit& source) {
    if (!IsTarget() || IsImmuneTo(hit.type)) return;
    hit.damage = Weigh(hit, source);
    if (const float life = GetHp() + GetShield(); hit.damage >= life) {
        // OnMortalHit is the last chance to gain a DeathPrevention, hence the second check. The
        // hit is then cut to leave 1 of hit points and shield together, or to 0 if less than that
        // was left.
        if (!Has(BuffType::DeathPrevention)) OnMortalHit();
        if (Has(BuffType::DeathPrevention)) hit.damage = std::max(life - 1, 0.0f);
    }
    Damaged& damaged = field.Tell(&Event::mutable_damaged);
    damaged.set_object_id(GetId());
    damaged.set_source_id(hit.abilityId ? hit.abilityId : source.GetId());
    damaged.set_value(hit.damage);
    damaged.set_damage_type(int(hit.type));
    damaged.set_damage_source_type(int(hit.from));
    damaged.set_is_critical(hit.isCritical);
    damaged.set_time_stamp(field.now);
    damaged.set_combo_index(hit.comboIndex);
    Lose(hit, source);
    // A value below 0 would miss this test, so Lose has to stop at exactly 0. The source's hook
    // runs after Die and may therefore meet a dead target.
    if (GetHp() == 0) Die(source);
    source.OnHarmDone(*this, hit);
}

void Unit::Heal(float amount, Unit& source) {
    // The healing factor is that of the unit healed, not of the healer.
    amount *= Get(TotalHeal);
    if (!IsAlive() || amount <= 0 || GetHp() >= GetMaxHp()) return;
    if (amount >= 1) {  // less would be read as 0
        Healed& healed = field.Tell(&Event::mutable_healed);
        healed.set_object_id(GetId());
        healed.set_source_id(source.GetId());
        // The full amount is told, even what goes beyond the maximum: 100 at 950 of 1000 is told
        // as 100 and sets 1000.
        healed.set_value(amount);
        healed.set_time_stamp(field.now);
    }
    SetHp(std::min(GetHp() + amount, GetMaxHp()));
}

void Unit::SetHp(float newHp) {
    *hp = newHp;
    HpChanged& changed = field.Tell(&Event::mutable_hp_changed);
    changed.set_object_id(GetId());
    changed.set_current_hp(newHp);
}

void Unit::Die(Unit& killer) {
    Death& death = field.Tell(&Event::mutable_death);
    death.set_object_id(GetId());
    death.set_source_id(killer.GetId());
    death.set_time_stamp(field.now);
    // The state changes first, so that IsAlive is already false for whatever the steps below set
    // off.
    SetState(ObjectState::Dead);
    SetTarget(nullptr);
    for (const auto& unit : field.GetUnits()) {
        if (unit->targetId && *unit->targetId == GetId()) unit->SetTarget(nullptr);
    }
    // Goes through a copy, because RemoveBuff changes the list. Hooks and listeners come last and
    // find only the buffs that outlast death.
    for (const auto& buff : std::vector(statistics.buffList.GetItems())) {
        if (!HasFlag(buff->GetBuffFlag(), Game::BuffFlag::PersistOnDeath)) RemoveBuff(Game::Buff(*buff));
    }
    OnDeath();
    field.Died.Raise(*this, killer);
}

// ---- Buffs ----

float Unit::Sum(BuffType type) const {
    float sum = 0;
    for (const auto& buff : statistics.buffList.GetItems()) sum += buff->buffType == type ? buff->GetAmount() : 0;
    return sum;
}

bool Unit::Accept(Game::Buff& buff, const Unit& source) const {
    const auto isFor = [&](Game::BuffFlag who) { return HasFlag(buff.GetBuffFlag(), who); };
    if (!IsAlive() && !isFor(Game::BuffFlag::PersistOnDeath)) return false;
    if (IsBuilding() && !isFor(Game::BuffFlag::AffectBuilding)) return false;
    // Immunities and resistance matter only against enemies; a buff from the unit itself or its
    // friends is taken as it is.
    if (!source.IsEnemyOf(*this)) return true;
    const bool isControl = IsControl(buff);
    if (Has(BuffType::BuffImmunity) && (isControl || buff.GetBuffDisposition() == Game::BuffDisposition::Negative)) {
        return false;
    }
    if (!isControl) return true;
    if (Has(BuffType::ControlImmunity)) return false;
    // Resistance shortens control: 2000 ms with 0.25 become 1500. With 1 nothing is left, and the
    // buff is refused.
    buff.duration = int(float(buff.duration) * (1 - Get(TotalStatusResist)));
    return buff.duration > 0;
}

void Unit::AddBuff(Game::BuffId id, int level, const Unit& source, std::initializer_list<float> floats) {
    BuffState state;
    state.set_buff_id(int(id));
    state.set_buff_level(level);
    state.set_source_id(source.GetId());
    state.set_target_id(GetId());
    state.set_start_time(field.now);
    const auto old = statistics.buffList.Find(id);
    // A buff's ticks go on when it is renewed: otherwise one that comes with each hit might never tick.
    state.set_tick_time(old ? old->tickTime : field.now);
    state.mutable_floats()->Add(floats.begin(), floats.end());
    const auto buff = std::make_shared<Game::Buff>(state);
    // Refusal must come before the old buff is touched: a renewal that fails leaves the running
    // one in place.
    if (!Accept(*buff, source)) return;
    // A buff that doesn't stack has no count: players would read it.
    buff->stackCount = std::min(old ? old->stackCount + 1 : 1, buff->GetMaxStack());
    if (old) {
        BuffRemoved& removed = field.Tell(&Event::mutable_buff_removed);
        *removed.mutable_buff() = old->ToState();
        removed.set_buffable(GetId());
        removed.set_is_replacing(true);
        // TakeBuff is called directly, as RemoveBuff would tell of an expiry and cut the hit
        // points at once.
        TakeBuff(*old);
    }
    // Step doesn't reach Act under these buffs, so nothing else would end the Move state.
    if (buff->buffType == BuffType::Stun || buff->buffType == BuffType::Knockup) Stand();
    BuffApplied& applied = field.Tell(&Event::mutable_buff_applied);
    *applied.mutable_buff() = buff->ToState();
    applied.set_buffable(GetId());
    statistics.buffList.Add(buff);
    if (buff->buffType == BuffType::ControlImmunity || buff->buffType == BuffType::BuffImmunity) ShakeOff();
    OnBuffAdded(*buff);
    if (old) KeepHpInBounds();  // only now: it isn't to lose what the new one gives back
}

void Unit::ShakeOff() {
    for (const auto& buff : std::vector(statistics.buffList.GetItems())) {
        // Control that the unit has put on itself stays.
        if (IsControl(*buff) && buff->sourceId != GetId()) RemoveBuff(*buff);
    }
}

void Unit::RemoveBuff(const Game::Buff& buff) {
    BuffExpired& expired = field.Tell(&Event::mutable_buff_expired);
    *expired.mutable_buff() = buff.ToState();
    expired.set_buffable(GetId());
    TakeBuff(buff);
    KeepHpInBounds();
}

void Unit::KeepHpInBounds() {
    if (hp && GetHp() > GetMaxHp()) SetHp(GetMaxHp());
}

void Unit::TakeBuff(const Game::Buff& buff) {
    // The copy is needed because `buff` may live in the list, and RemoveAll could destroy it
    // before OnBuffGone reads it. All entries with its id go, and the hook sees the list without
    // them.
    const Game::Buff taken = buff;
    statistics.buffList.RemoveAll([&](const Game::Buff& each) { return each.buffId == taken.buffId; });
    OnBuffGone(taken);
}

void Unit::LiveWithBuffs() {
    // Ticks and expiries change the list, so the loop runs over a copy whose shared pointers keep
    // each buff alive.
    for (const auto& buff : std::vector(statistics.buffList.GetItems())) {
        if (!IsAlive()) return;
        // Another one's tick may have ended it, or begun it anew.
        const auto isOn = [&] { return statistics.buffList.Find(buff->buffId) == buff; };
        const int interval = buff->GetTickInterval(), age = field.now - buff->tickTime;
        // A tick falls into the first step at or after each full interval: with steps of 50 ms and
        // an interval of 1000, ages 1000 to 1049 qualify. Age 0 doesn't, so the first one takes a
        // whole interval. Ticking comes before expiry, which lets a buff tick once more as it
        // ends.
        if (interval > 0 && age > 0 && age % interval < Battlefield::StepTime && isOn()) Tick(*buff);
        if (buff->duration > 0 && field.now >= buff->GetEndTime() && isOn()) RemoveBuff(*buff);
    }
}

void Unit::Tick(const Game::Buff& buff) {
    Unit* source = field.Find(buff.sourceId);
    // A buff whose source has left the field stays on but does nothing here.
    if (!source) return;
    const float amount = buff.GetAmount();
    switch (buff.buffType) {
        case BuffType::DamageOverTime:
            return Suffer({.damage = amount, .type = Game::DamageType::Magical, .from = SourceOf(buff.buffId)},
                          *source);
        case BuffType::HealOverTime:
        case BuffType::HpRegen:
            return Heal(amount, *source);
        case BuffType::HpRegenPercentage:
            // With 2000 maximum hit points an amount of 3 heals 60, before Heal applies its own
            // factor.
            return Heal(GetMaxHp() * amount * 0.01f, *source);
        case BuffType::MpRegen:
            return RestoreMana(amount);
        case BuffType::MpRegenPercentage:
            return RestoreMana(Get(TotalMaxMana) * amount * 0.01f);
        default:
            return;
    }
}

// ---- Fights ----

bool Unit::Attack(Unit& target) {
    constexpr float size = 0.5f;
    // A range of 150 reaches 1.5 + 0.5 = 2 to a unit and 3 to a building. False means out of reach
    // and tells the caller to come closer or choose another; waiting for the next blow is still
    // true.
    if (DistanceTo(target) > GetAttackRange() / 100 + (target.IsBuilding() ? 3 * size : size)) return false;
    if (!IsBuilding()) yaw = Engine::YawOf(target.place - place);
    if (field.now < nextAttack || Has(BuffType::Disarm)) {
        Stand();
        return true;
    }
    BeginAttack();
    const float haste = 1 + Get(TotalAttackSpeed);
    // Attack speed shortens the wait and the swing alike: at 0.5, an attack time of 1.5 seconds
    // becomes 1000 ms and an attack point of 0.3 becomes 200.
    nextAttack = field.now + int(GetAttackTime() * 1000 / haste);
    nextStrike = field.now + int(GetAttackPoint() * 1000 / haste);
    SetTarget(&target);
    SetState(ObjectState::Attack);
    // Only ids are kept, since either unit may be gone when the blow falls. The value of
    // nextAttack marks this very swing: a new attack or another state before then calls it off.
    field.After(nextStrike - field.now, [&field = field, id = GetId(), targetId = target.GetId(), attack = nextAttack] {
        Unit* unit = field.Find(id);
        Unit* struck = field.Find(targetId);
        const bool isGoingOn = unit && unit->state == ObjectState::Attack && unit->nextAttack == attack;
        if (isGoingOn && struck && struck->IsAlive()) unit->Strike(*struck);
    });
    return true;
}

void Unit::Land(Unit& target, const Hit& hit) {
    constexpr float longestReach = 300;
    // Ranges up to 300 hit at once; beyond that a missile carries a copy of the hit, which Suffer
    // weighs on arrival.
    if (GetAttackRange() <= longestReach) return target.Suffer(hit, *this);

    constexpr int speed = 1500;
    const auto missile = field.Make<Game::ProjectileModel>(GetFaction(), place, yaw);
    missile->ownerId = GetId();
    missile->targetId = target.GetId();
    missile->projectileSpeed = speed;
    missile->comboIndex = hit.comboIndex;
    field.Add(missile);
    field.Follow([&field = field, missile, hit] {
        Unit* owner = field.Find(missile->ownerId);
        Unit* target = field.Find(missile->targetId);
        // If the owner is gone or the target can't be hit any more, the missile vanishes without
        // harm.
        if (owner && target && target->IsTarget()) {
            // 1500 / 100 makes 15 map units a second. It is a division of whole numbers, so a
            // speed of 1550 would give 15, too.
            missile->position = Engine::MoveTowards(missile->position.GetValue(), target->place,
                                                    speed / 100 * Battlefield::StepTime / 1000.0f);
            // The exact comparison works because MoveTowards ends on the goal itself. True keeps
            // the missile flying for another step.
            if (missile->position != target->place) return true;
            target->Suffer(hit, *owner);
        }
        field.Remove(missile->GetObjectId(), false);
        return false;
    });
}

void Unit::SetTarget(const Unit* target) {
    const int id = target ? target->GetId() : 0;
    // Some units have no target to tell of. For the others 0 stands for none.
    if (!targetId || *targetId == id) return;
    *targetId = id;
    TargetChanged& changed = field.Tell(&Event::mutable_targetchanged);
    changed.set_object_id(GetId());
    changed.set_target_id(id);
    if (GetType() != Game::ObjectType::Ksatriya) return;
    // Players have their target marked, and read how much of it is left.
    TargetTrackerTargetIdChanged& tracked = field.Tell(&Event::mutable_targettracker_targetid_changed);
    tracked.set_object_id(GetId());
    tracked.set_targettracker_targetid(id);
}

Unit* Unit::FindEnemy(float range, const Measure& measure) const {
    Unit* best = nullptr;
    float smallest = std::numeric_limits<float>::infinity();
    const float reach = range / 100;
    for (const auto& unit : field.GetUnits()) {
        // Rules out most units quickly: they are far away.
        if (std::abs(unit->place.x - place.x) > reach || std::abs(unit->place.y - place.y) > reach) continue;
        const float distance = DistanceTo(*unit);
        // The cheap box test above lets the corners through, so the true distance is checked here.
        if (distance > reach || !unit->IsEnemyOf(*this) || !unit->IsTarget() || !unit->IsSeenBy(GetFaction())) continue;
        const float size = measure ? measure(*unit, distance) : distance;
        // On a tie the first unit found stays. A measure only ranks what is in range; it can't
        // extend the range.
        if (size >= smallest) continue;
        smallest = size;
        best = unit.get();
    }
    return best;
}

void Unit::SetState(ObjectState newState) {
    if (state == newState && newState != ObjectState::Attack) return;  // each attack is told
    state = newState;
    StateChanged& changed = field.Tell(&Event::mutable_statechanged);
    changed.set_object_id(GetId());
    changed.set_new_state(int(newState));
}

void Unit::Stand() {
    // Only walking is ended: an attack or another state stays as it is.
    if (state == ObjectState::Move) SetState(ObjectState::Idle);
}

// ---- Sight ----

void Unit::SetBush(int number) {
    if (!inBush) return;  // this unit can't hide
    // The number is kept even when the unit goes straight from one bush to another; clients hear
    // only whether it is in one.
    bush = number;
    if (*inBush == (number != 0)) return;
    *inBush = number != 0;
    InBushChanged& changed = field.Tell(&Event::mutable_in_bush_changed);
    changed.set_object_id(GetId());
    changed.set_in_bush(number != 0);
}

void Unit::SetSeen(Game::Faction team, bool isSeen, bool isTold) {
    // isTold sends the message even when nothing has changed.
    if (IsSeenBy(team) == isSeen && !isTold) return;
    (*seenBy)[team] = isSeen;
    VisionChanged& changed = field.Tell(&Event::mutable_vision_changed);
    changed.set_object_id(GetId());
    changed.set_faction(int(team));
    changed.set_seen(isSeen ? 1 : -1);
}

}  // namespace Peers

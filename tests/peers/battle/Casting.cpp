/*
 * Carries out skills and mantras once they are cast. Release chooses by the shape of the ability:
 * it strikes at once through AffectAll, sends something along a line with Cross, puts it on a
 * place with Drop, or moves the caster. Concerns decides whom a cast may touch, and Affect heals,
 * hurts and gives buffs. Whatever happens later keeps a copy of the cast and the ids of units, and
 * looks them up again, because a unit may be gone by then. A Thing shows clients what a skill has
 * left in the world.
 */
#include "tests/peers/battle/Casting.h"

#include <algorithm>

#include "game/abilities/Mantra.h"
#include "game/abilities/Skill.h"
#include "game/protocol/Event.pb.h"
#include "game/tables/BuffData.h"
#include "game/targeting/ObjectTypeExt.h"
#include "tests/peers/battle/Troops.h"

namespace Peers {

using namespace trivanta::game;
using enum Game::SkillTargetingShape;
using Engine::Vec2;
using Game::BuffType;
using Game::ObjectFilterFlag;
using Game::ObjectState;

// Reads the numbers of one level from the tables' document. Lengths are divided by 100, so 650
// becomes 6.5, and seconds turn into milliseconds, so 0.25 becomes 250. Delay, Duration,
// TickInterval, MaxChargeTime and ChainDelay are taken as they stand and used as milliseconds.
Ability::Ability(const Engine::Json& document, int level) : level(level) {
    const auto number = [&](const char* key) { return Game::AtLevel(document[key], level).ToFloat(); };
    const auto length = [&](const char* key) { return number(key) / 100; };
    const auto seconds = [&](const char* key) { return int(number(key) * 1000); };
    const auto text = [&](const char* key) { return document[key].ToText(); };
    // A missing or unknown shape counts as None, which Release treats as an area around the
    // caster.
    shape = Engine::ParseEnum<Game::SkillTargetingShape>(text("TargetingShape")).value_or(None);
    filter = Engine::ParseEnum<ObjectFilterFlag>(text("TargetFilter")).value_or(ObjectFilterFlag::None);
    damageType = Game::DamageType(int(number("DamageType")));
    range = length("Range");
    radius = length("Radius");
    angle = number("Angle");
    width = length("ColliderWidth");
    missileSpeed = number("ProjectileSpeed");
    damage = number("Damage");
    // Never less than the plain damage, so charging can't weaken an ability that has no charge
    // damage.
    fullDamage = std::max(damage, number("MaxChargeDamage"));
    attackShare = number("ADPercentage");
    powerShare = number("APPercentage");
    heal = number("Heal");
    healthShare = number("PercentageHPGain");
    cooldown = seconds("Cooldown");
    manaCost = number("ManaCost");
    castPoint = seconds("CastPoint");
    delay = int(number("Delay"));
    dashTime = seconds("ForceMoveDuration");
    channelTime = seconds("ChannellingTime");
    chargeTime = int(number("MaxChargeTime"));
    maxRange = std::max(range, length("MaxDistance"));
    duration = int(number("Duration"));
    tickInterval = int(number("TickInterval"));
    tickDamage = number("DamagePerTick");
    // Only circles can be traps. Zero means that the ability bursts as soon as its delay is over.
    traps = shape == Circle ? int(number("MaxCount")) : 0;
    chainLength = int(number("MaxChainTarget"));
    chainDelay = int(number("ChainDelay"));
    chainRange = length("ChainSearchRange");
}

namespace {

// An ability without any filter counts as help, just like one for allies.
bool IsHelp(const Ability& ability) {
    return HasFlag(ability.filter, ObjectFilterFlag::Ally) || ability.filter == ObjectFilterFlag::None;
}

// Help needs a target that is no enemy, harm one that is. Without type flags in the filter any
// type will do, otherwise the target's own type must be among them.
bool Concerns(const Cast& cast, const Unit& caster, const Unit& target) {
    const ObjectFilterFlag types = cast.ability.filter & ObjectFilterFlag::TypeFilter;
    return target.IsTarget() && target.IsEnemyOf(caster) != IsHelp(cast.ability) &&
           (types == ObjectFilterFlag::None || HasFlag(types, Game::AsTargetFlag(target.GetType())));
}

/// The buffs that come from a skill or mantra are called after it, and numbered so.
int FirstBuffOf(const Game::CastModel& model) {
    // A skill numbered 301 owns the buffs 3010 to 3019.
    if (const auto* skill = dynamic_cast<const Game::SkillModel*>(&model)) return int(skill->skillId) * 10;
    // The cast to a reference throws for a model that is neither skill nor mantra.
    return int(Game::BuffId::MAN_BUFF_START) + int(dynamic_cast<const Game::MantraModel&>(model).mantraId) * 10;
}

/// Those that work without rules of their own.
bool IsPlain(Game::BuffId id, Game::BuffDisposition wanted) {
    constexpr BuffType types[] = {BuffType::Stun,
                                  BuffType::Silence,
                                  BuffType::Root,
                                  BuffType::Disarm,
                                  BuffType::Knockup,
                                  BuffType::MoveSpeedModifierPercentage,
                                  BuffType::AttackSpeedModifierPercentage,
                                  BuffType::AttackDamageModifier,
                                  BuffType::AttackDamageModifierPercentage,
                                  BuffType::AttackDamageModifierStack,
                                  BuffType::AbilityPowerModifier,
                                  BuffType::AbilityPowerModifierStack,
                                  BuffType::ArmorModifier,
                                  BuffType::ArmorModifierStack,
                                  BuffType::MagicDefenseModifierStack,
                                  BuffType::MaxHpModifierStack,
                                  BuffType::MaxManaModifierStack,
                                  BuffType::MagicDefenseModifier,
                                  BuffType::BonusGoldFromMinion,
                                  BuffType::MoveSpeedModifier,
                                  BuffType::CriticalChanceModifier,
                                  BuffType::LifestealModifier,
                                  BuffType::Shield,
                                  BuffType::DamageOverTime,
                                  BuffType::HealOverTime,
                                  BuffType::HpRegenPercentage,
                                  BuffType::MpRegenPercentage};
    using enum Game::BuffParameter;
    // The type must be in the list and the disposition the wanted one. A buff must also have a
    // duration at level 1 or the flag to outlast death, so those with neither are left out.
    return std::ranges::find(types, Game::BuffData::GetEnum<BuffType>(id, Type)) != std::end(types) &&
           Game::BuffData::GetEnum<Game::BuffDisposition>(id, Disposition) == wanted &&
           (Game::BuffData::GetFloat(id, Duration, 1) > 0 ||
            HasFlag(Game::BuffData::GetEnum<Game::BuffFlag>(id, Flag), Game::BuffFlag::PersistOnDeath));
}

void AddBuffs(Unit& target, const Cast& cast, const Unit& caster, Game::BuffDisposition disposition) {
    AddBuffs(target, FirstBuffOf(*cast.model), cast.ability.level, caster, disposition);
}

// The damage carries its kind of source and the id of the ability, so the target can tell what it
// was hit by.
void Hurt(Unit& target, const Cast& cast, Unit& caster, float damage) {
    const bool isSkill = cast.model->GetObjectType() == Game::ObjectType::Skill;
    target.Suffer({.damage = damage,
                   .type = cast.ability.damageType,
                   .from = isSkill ? Game::DamageSourceType::Skill : Game::DamageSourceType::Mantra,
                   .abilityId = cast.model->GetObjectId()},
                  caster);
}

/// Again and again, for as long as the ability works on.
void Repeat(Battlefield& field, const Cast& cast, const std::function<void(Unit& caster)>& act) {
    // An interval of zero would keep the loop below from ever ending, so it is at least one step.
    const int interval = std::max(cast.ability.tickInterval, Battlefield::StepTime);
    // The first time comes after one interval, not at once. With 500 and a duration of 1800 it
    // acts at 500, 1000 and 1500, and with a duration below the interval not at all.
    for (int age = interval; age <= cast.ability.duration; age += interval) {
        field.After(age, [&field, id = cast.casterId, act] {
            // A caster who no longer exists lets the remaining times pass without effect.
            if (Unit* caster = field.Find(id)) act(*caster);
        });
    }
}

// What one cast does to one unit. The caster's attack damage and ability power add their shares
// both to healing and to damage.
void Affect(Unit& target, const Cast& cast, Unit& caster) {
    const Ability& ability = cast.ability;
    const float power = caster.Get(Game::Statistic::TotalAttackDamage) * ability.attackShare +
                        caster.Get(Game::Statistic::TotalAbilityPower) * ability.powerShare;
    if (IsHelp(ability)) {
        const float heal = ability.heal + target.GetMaxHp() * ability.healthShare;
        // The power counts only if the ability heals by itself, so one that merely gives buffs
        // doesn't heal. With 50 and a share of 0.05, a target of 2000 health gets 150 plus the
        // power.
        if (heal > 0) target.Heal(heal + power, caster);
        // The caster is left out because Release has already given him these buffs.
        if (&target != &caster) AddBuffs(target, cast, caster, Game::BuffDisposition::Positive);
        return;
    }
    // A charge of 0 gives the plain damage and 1 the full one. Between 100 and 200, a charge of
    // 0.5 makes 150.
    const float damage = std::lerp(ability.damage, ability.fullDamage, cast.charge);
    if (damage > 0) Hurt(target, cast, caster, damage + power);
    // This damage follows the unit wherever it goes. That of a circle belongs to the place, and
    // Burst deals it.
    if (ability.tickDamage > 0 && ability.shape != Circle) {  // poison
        Repeat(caster.field, cast, [cast, id = target.GetId()](Unit& caster) {
            Unit* target = caster.field.Find(id);
            if (target && target->IsTarget()) Hurt(*target, cast, caster, cast.ability.tickDamage);
        });
    }
    // The hit may have killed the target, and then no buffs are added.
    if (target.IsAlive()) AddBuffs(target, cast, caster, Game::BuffDisposition::Negative);
}

// Affects each unit that the cast concerns and that fits. The order matters to callers: fits is
// asked only about units that the cast concerns, so it may keep a record of them.
template <class Fits>
void AffectAll(Battlefield& field, const Cast& cast, Fits fits) {
    Unit* caster = field.Find(cast.casterId);
    if (!caster) return;
    // An index goes on working when an effect adds units to the list, where an iterator might not.
    for (std::size_t i = 0; i < field.GetUnits().size(); ++i) {
        Unit& unit = *field.GetUnits()[i];
        if (Concerns(cast, *caster, unit) && fits(unit)) Affect(unit, cast, *caster);
    }
}

/// Something that a skill has put into the world. Clients see it until it is over.
class Thing {
public:
    /// Nobody sees those of mantras: they would be told with all of the mantra's state only.
    Thing(Battlefield& field, const std::shared_ptr<Game::CastModel>& model, Vec2 place, float yaw = 0)
        : field(field), skill(std::dynamic_pointer_cast<Game::SkillModel>(model)) {
        // CountNewer compares these ids, so it relies on later things getting higher ones.
        state.set_id(field.MakeId());
        state.set_spawn_time_stamp(field.now);
        state.set_rotation(yaw);
        // Asking for the mutable vectors makes them present in the message, though they stay at
        // zero.
        state.mutable_vector0();
        state.mutable_vector1();
        MoveTo(place);
    }
    void MoveTo(Vec2 place) {
        state.mutable_position()->set_x(place.x);
        state.mutable_position()->set_y(place.y);
        Tell();
    }
    // A spawn time of zero tells clients that it is over.
    void End() {
        state.set_spawn_time_stamp(0);
        Tell();
    }
    /// Once for each unit.
    bool Hits(const Unit& unit) {
        // The list is part of the state, so clients learn with the next change who has been hit.
        if (std::ranges::find(state.already_hit_list(), unit.GetId()) != state.already_hit_list().end()) return false;
        state.add_already_hit_list(unit.GetId());
        return true;
    }

    /// Of the same skill.
    int CountNewer() const {
        return skill ? int(std::ranges::count_if(skill->skillEntities,
                                                 [&](const auto& each) { return each.entityID > state.id(); }))
                     : 0;
    }

private:
    void Tell() {
        // The thing of a mantra or a dash has no skill here. It still remembers whom it has hit,
        // but tells nobody.
        if (!skill) return;
        SkillEntityChanged& change = field.Tell(&Event::mutable_skill_entity_changed);
        change.set_object_id(skill->GetObjectId());
        *change.mutable_skill_entity() = state;
        // The server's own model gets the same change as the clients, and CountNewer reads it from
        // there.
        skill->UpdateSkillEntity(change);
    }

    Battlefield& field;
    const std::shared_ptr<Game::SkillModel> skill;
    SkillEntityState state;
};

/// A missile flies along a line, or the caster runs along it. Whoever stands there is hit.
void Cross(Battlefield& field, const Cast& cast, Unit& caster) {
    const Ability& ability = cast.ability;
    const Vec2 start = caster.GetPlace(), direction = Normalize(cast.aim - start);
    const bool isDash = ability.dashTime > 0;
    const float usualSpeed = ability.missileSpeed > 0 ? ability.missileSpeed : 14;
    // A dash covers its range in just the dash time: 6 in 300 ms makes a speed of 20. A missile
    // without a speed of its own flies at 14.
    const float speed = isDash ? ability.range / float(ability.dashTime) * 1000 : usualSpeed;
    if (isDash) caster.Push(speed);
    // A dash is seen by the movement of the caster himself, so its thing gets no model and stays
    // unseen.
    const auto thing = std::make_shared<Thing>(field, isDash ? nullptr : cast.model, start, Engine::YawOf(direction));
    // Runs again with each step until it returns false. The way is kept inside the lambda, which
    // is why it is mutable.
    field.Follow([=, &field, way = 0.0f]() mutable {
        // The last step is cut short, so that nothing goes beyond the range.
        way = std::min(way + speed * Battlefield::StepTime / 1000, cast.ability.range);
        const Vec2 place = start + direction * way;
        Unit* caster = field.Find(cast.casterId);
        // A dash also ends early when something else has taken the caster out of ForceMove.
        const bool isOver = way >= cast.ability.range || (isDash && caster->GetState() != ObjectState::ForceMove);
        if (isDash && caster->IsAlive()) {
            caster->PutAt(place);
            if (isOver) caster->SetState(ObjectState::Idle);
        }
        constexpr float body = 0.5f;
        // Half the width, taken as at least 1, and half a unit for the body of whoever stands
        // there. A width of 2 reaches 1.5, and none at all reaches 1.
        const float reach = std::max(cast.ability.width, 1.0f) / 2 + body;
        // The distance is tested before Hits, because Hits marks the unit as hit. The other way
        // round, units far away would be marked and then missed when the missile gets to them.
        AffectAll(field, cast,
                  [&](const Unit& unit) { return Distance(unit.GetPlace(), place) <= reach && thing->Hits(unit); });
        isOver ? thing->End() : thing->MoveTo(place);
        return !isOver;
    });
}

// The place is copied into the test, which may outlive the call. A radius below 1 counts as 1.
auto StandsAt(Vec2 place, const Ability& ability) {
    return [place, radius = std::max(ability.radius, 1.0f)](const Unit& unit) {
        return Distance(unit.GetPlace(), place) <= radius;
    };
}

/// Comes down on a place, and may go on there.
void Burst(Battlefield& field, const Cast& cast, Vec2 place, const std::shared_ptr<Thing>& sign) {
    // The first blow brings full damage and buffs to all who stand there.
    AffectAll(field, cast, StandsAt(place, cast.ability));
    if (cast.ability.tickDamage == 0) return sign->End();
    // Each time looks anew at who stands there, so units may come in or step out. They are hurt
    // directly and not through Affect, which would repeat the first damage and the buffs.
    Repeat(field, cast, [cast, place](Unit& caster) {
        const auto isThere = StandsAt(place, cast.ability);
        for (std::size_t i = 0; i < caster.field.GetUnits().size(); ++i) {
            Unit& unit = *caster.field.GetUnits()[i];
            if (Concerns(cast, caster, unit) && isThere(unit)) Hurt(unit, cast, caster, cast.ability.tickDamage);
        }
    });
    // The sign stays in the world for as long as the place goes on hurting.
    field.After(cast.ability.duration, [sign] { sign->End(); });
}

/// Waits for somebody to come, unless too many newer ones do.
void SetTrap(Battlefield& field, const Cast& cast, Vec2 place, const std::shared_ptr<Thing>& sign) {
    field.Follow([&field, cast, place, sign, end = field.now + cast.ability.duration] {
        Unit* caster = field.Find(cast.casterId);
        const auto isThere = StandsAt(place, cast.ability);
        // Without its caster a trap can't go off any more, and just waits for its end.
        const bool isSprung = caster && std::ranges::any_of(field.GetUnits(), [&](const auto& unit) {
                                  return Concerns(cast, *caster, *unit) && isThere(*unit);
                              });
        // With room for 3 traps, the oldest goes when a third newer one is there, which leaves
        // three.
        const bool isOver = field.now >= end || sign->CountNewer() >= cast.ability.traps;
        // A trap that is stepped on in its last moment still goes off. Burst then takes care of
        // ending the sign, so it isn't ended here as well.
        if (isSprung) Burst(field, cast, place, sign);
        if (!isSprung && isOver) sign->End();
        return !isSprung && !isOver;
    });
}

/// From the one that was hit last to the nearest who wasn't yet.
void Leap(Battlefield& field, const Cast& cast, std::vector<int> hit) {
    // The first target counts as well, so a chain of 3 leaps twice.
    if (int(hit.size()) >= cast.ability.chainLength) return;
    field.After(cast.ability.chainDelay, [&field, cast, hit]() mutable {
        Unit* caster = field.Find(cast.casterId);
        const Unit* from = field.Find(hit.back());
        // The chain breaks when the caster or the unit hit last no longer exists.
        if (!caster || !from) return;
        Unit* next = nullptr;
        // Beginning with the full search range means that nobody farther away can be chosen.
        float nearest = cast.ability.chainRange;
        for (const auto& unit : field.GetUnits()) {
            const float distance = unit->DistanceTo(*from);
            if (distance > nearest || std::ranges::count(hit, unit->GetId()) || !Concerns(cast, *caster, *unit))
                continue;
            nearest = distance;
            next = unit.get();
        }
        if (!next) return;
        Affect(*next, cast, *caster);
        hit.push_back(next->GetId());
        // The next leap waits for its own delay and starts from the unit just added.
        Leap(field, cast, std::move(hit));
    });
}

// The sign is seen at once, but nothing happens before the delay is over.
void Drop(Battlefield& field, const Cast& cast, Vec2 place) {
    const auto sign = std::make_shared<Thing>(field, cast.model, place);
    field.After(cast.ability.delay, [&field, cast, place, sign] {
        cast.ability.traps > 0 ? SetTrap(field, cast, place, sign) : Burst(field, cast, place, sign);
    });
}

}  // namespace

void AddBuffs(Unit& target, int firstBuff, int level, const Unit& source, Game::BuffDisposition disposition) {
    // Ten numbers belong to each ability. Those that aren't declared, need rules of their own or
    // have the other disposition are passed over.
    for (int id = firstBuff; id < firstBuff + 10; ++id) {
        const auto buff = Game::BuffId(id);
        if (IsDeclared(buff) && IsPlain(buff, disposition)) target.AddBuff(buff, level, source);
    }
}

void Release(Battlefield& field, const Cast& cast) {
    Unit* caster = field.Find(cast.casterId);
    // Nothing comes of a cast whose caster has died or gone before it is released.
    if (!caster || !caster->IsAlive()) return;
    const Ability& ability = cast.ability;
    const Vec2 start = caster->GetPlace(), direction = cast.aim - start;
    // The caster gets his own buffs whatever the shape, and even if nobody is hit.
    AddBuffs(*caster, cast, *caster, Game::BuffDisposition::Positive);
    if (const auto* mantra = dynamic_cast<const Game::MantraModel*>(cast.model.get());
        mantra && mantra->mantraId == Game::MantraId::MAN010) {
        // This mantra sets a ward for 60 seconds, no farther away than its range, and none of the
        // shapes below apply to it.
        constexpr int duration = 60000;
        return Ward::Enter(field, *caster, Engine::MoveTowards(start, cast.aim, ability.range), duration);
    }

    switch (ability.shape) {
        case None:
        case ChargingNone: {
            // The larger of the two counts, so an ability that gives just one of them still has
            // its area.
            const float radius = std::max(ability.radius, ability.range);
            return AffectAll(field, cast, [&](const Unit& unit) { return unit.DistanceTo(*caster) <= radius; });
        }
        case Circle:
        case LineWithCircle:
        case Donut:
            // An aim beyond the range is drawn back to it.
            return Drop(field, cast, Engine::MoveTowards(start, cast.aim, ability.range));
        case Line:
        case Box:
        case ChargingLine:
        case Wall:
            // With no damage and no filter there is nobody to hit, so this is a mere jump of the
            // caster, again no farther than the range.
            if (ability.damage == 0 && ability.filter == ObjectFilterFlag::None) {
                return caster->Blink(Engine::MoveTowards(start, cast.aim, ability.range));
            }
            return Cross(field, cast, *caster);
        case Cone:
        case ChargingCone:
            // The angle is that of the whole cone, so 60 allows 30 to either side of the aim.
            return AffectAll(field, cast, [&](const Unit& unit) {
                return unit.DistanceTo(*caster) <= ability.range &&
                       Engine::Angle(direction, unit.GetPlace() - start) <= ability.angle / 2;
            });
        case SingleTargetCone:
            // The chain begins with the target already on its list. The target itself is hit at
            // once below, and the others follow after the chain's delay.
            if (ability.chainLength > 0 && field.Find(cast.targetId)) Leap(field, cast, {cast.targetId});
            return AffectAll(field, cast, [&](const Unit& unit) {
                // One more than the range, so a target that has stepped back a little since the
                // cast is still hit.
                return unit.GetId() == cast.targetId && unit.DistanceTo(*caster) <= ability.range + 1;
            });
        case GlobalAlly:
        case GlobalEnemy:
        case GlobalUnit:
            // Help for a chosen unit takes the caster to it. Otherwise the unit is affected where
            // it stands, however far away.
            if (const Unit* target = field.Find(cast.targetId); target && IsHelp(ability)) {
                return caster->Blink(target->GetPlace());
            }
            return AffectAll(field, cast, [&](const Unit& unit) { return unit.GetId() == cast.targetId; });
    }
}

}  // namespace Peers

/*
 * Reads the numbers of an ability from its document and carries out one use of it on the
 * battlefield. `Release` weighs the caster's power, gives him his own buffs and then goes by the
 * targeting shape: some shapes strike at once, others hand callbacks to the battlefield that act
 * later or at every step. Both ways mostly end in `ForAll`, which picks the units concerned, and
 * in `Affect` or `Hurt`, which change them. Later callbacks keep their own copy of the cast and
 * look units up by id again, as these may be gone by then. A `Thing` shared among such callbacks
 * shows clients what is going on and remembers who was hit.
 */
#include "peers/battle/Casting.h"

#include <algorithm>

#include "game/abilities/Mantra.h"
#include "game/abilities/Skill.h"
#include "game/protocol/Event.pb.h"
#include "game/tables/BuffData.h"
#include "game/targeting/ObjectTypeExt.h"
#include "peers/battle/Hero.h"
#include "peers/battle/Signs.h"
#include "peers/battle/Troops.h"

namespace Peers {

using namespace trivanta::game;
using Shape = Game::SkillTargetingShape;
using Engine::Vec2;
using Game::BuffDisposition;
using Game::BuffId;
using Game::BuffType;
using Game::ObjectFilterFlag;
using Game::ObjectState;

// Lengths come in hundredths of a scene unit, so a Range of 650 becomes 6.5. Cooldown, CastPoint,
// ForceMoveDuration and ChannellingTime come in seconds, so 1.5 becomes 1500. Delay, Duration,
// MaxChargeTime and the tick and chain times are milliseconds already and are taken as they are.
// ProjectileSpeed isn't divided: it is in scene units per second.
Ability::Ability(const Engine::Json& document, int level) : level(level) {
    const auto number = [&](const char* key) { return Game::AtLevel(document[key], level).ToFloat(); };
    const auto length = [&](const char* key) { return number(key) / 100; };
    const auto seconds = [&](const char* key) { return int(number(key) * 1000); };
    const auto text = [&](const char* key) { return document[key].ToText(); };
    // A shape or filter that can't be parsed becomes None. That isn't neutral: `IsHelp` takes a
    // filter of None for help.
    shape = Engine::ParseEnum<Shape>(text("TargetingShape")).value_or(Shape::None);
    filter = Engine::ParseEnum<ObjectFilterFlag>(text("TargetFilter")).value_or(ObjectFilterFlag::None);
    damageType = Game::DamageType(int(number("DamageType")));
    range = length("Range");
    radius = length("Radius");
    angle = number("Angle");
    width = length("ColliderWidth");
    missileSpeed = number("ProjectileSpeed");
    damage = number("Damage");
    // Not below the plain damage, so a skill without MaxChargeDamage doesn't grow weaker while it
    // is charged.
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
    // Other shapes may have a MaxCount too, but a value above 0 here makes `Drop` set a trap
    // instead of striking.
    traps = shape == Shape::Circle ? int(number("MaxCount")) : 0;
    chainLength = int(number("MaxChainTarget"));
    chainDelay = int(number("ChainDelay"));
    chainRange = length("ChainSearchRange");
    lostHealthShare = number("LostHPPercentage");
    bypass = Engine::ParseEnum<Game::StateBypassFlag>(text("BypassType")).value_or(Game::StateBypassFlag::None);
}

bool Ability::IsForOne() const {
    return shape == Shape::GlobalAlly || shape == Shape::GlobalEnemy || shape == Shape::GlobalUnit;
}
// No filter counts as help, so that abilities which concern just their caster don't go down the
// path of damage and bad buffs.
bool Ability::IsHelp() const { return HasFlag(filter, ObjectFilterFlag::Ally) || filter == ObjectFilterFlag::None; }

namespace {

// The two sides must differ: a harmful ability wants an enemy, a helpful one wants somebody who is
// no enemy. A filter that names no type of unit lets each type pass.
bool Concerns(const Cast& cast, const Unit& caster, const Unit& target) {
    const ObjectFilterFlag types = cast.ability.filter & ObjectFilterFlag::TypeFilter;
    return target.IsTarget() && target.IsEnemyOf(caster) != cast.ability.IsHelp() &&
           (types == ObjectFilterFlag::None || HasFlag(types, Game::AsTargetFlag(target.GetType())));
}

/// None for a mantra.
Game::SkillId SkillOf(const Cast& cast) {
    const auto* skill = dynamic_cast<const Game::SkillModel*>(cast.model.get());
    return skill ? skill->skillId : Game::SkillId::NONE;
}

/// The name after which the buffs of a skill or mantra are called.
std::string_view GiverOf(const Cast& cast) {
    if (const auto skill = SkillOf(cast); skill != Game::SkillId::NONE) return NameOf(skill);
    // The cast is to a reference, so a model that is neither skill nor mantra throws std::bad_cast
    // here.
    return NameOf(dynamic_cast<const Game::MantraModel&>(*cast.model).mantraId);
}

bool IsGiven(BuffId buff, BuffDisposition disposition) {
    return Game::BuffData::GetEnum<BuffDisposition>(buff, Game::BuffParameter::Disposition) == disposition;
}

/// Gives a unit the good or the bad ones of the skill's buffs.
void AddBuffs(Unit& target, const Cast& cast, const Unit& caster, BuffDisposition disposition) {
    const int level = cast.ability.level;
    for (const BuffId buff : Game::BuffData::ListOf(GiverOf(cast))) {
        const auto type = Game::BuffData::GetEnum<BuffType>(buff, Game::BuffParameter::Type);
        if (type == BuffType::CooldownIndicator) continue;  // whoever has to wait gets it, with the time that is left
        // A burden goes to the caster alone, whichever disposition is asked for. The others go by
        // their disposition.
        if (Game::BuffData::IsBurden(buff) ? &target != &caster : !IsGiven(buff, disposition)) continue;
        if (type != BuffType::Leash) {
            target.AddBuff(buff, level, caster);
            continue;
        }
        // Chained to a place, a unit can't go far from it.
        constexpr float length = 3;
        // The place where the unit stands now, and the square of the length, 9, which can be
        // compared with a squared distance.
        target.AddBuff(buff, level, caster, {target.GetPlace().x, target.GetPlace().y, length * length});
    }
}

/// Four kinds of bullets leave a mark each; the fifth takes them all. False for all other skills.
bool Mark(Unit& target, const Cast& cast, const Unit& caster) {
    // Bullets one to four each add a mark. The fifth finds a stackCount of 4, takes the marks away
    // and paralyzes instead, so that the count starts anew with the sixth.
    constexpr int most = 4;
    if (SkillOf(cast) != Game::SkillId::SKI02001) return false;
    const auto mark = target.FindBuff(Game::BuffId::SKI02001_Mark);
    if (mark && mark->stackCount >= most) {
        // A copy is handed over, so that the argument doesn't depend on the entry that is being
        // removed.
        target.RemoveBuff(Game::Buff(*mark));
        target.AddBuff(Game::BuffId::SKI02001_Paralyze, cast.ability.level, caster);
    } else {
        target.AddBuff(Game::BuffId::SKI02001_Mark, cast.ability.level, caster);
    }
    // Tells `Affect` that the bad buffs are dealt with. Its usual `AddBuffs` would go by the
    // skill's list and not by the count of marks.
    return true;
}

// Damage alone, with no buffs. Burning ground and trails use it directly with their damage per
// tick, to which neither power nor charge is added.
void Hurt(Unit& target, const Cast& cast, Unit& caster, float damage) {
    const bool isSkill = cast.model->GetObjectType() == Game::ObjectType::Skill;
    target.Suffer({.damage = damage,
                   .type = cast.ability.damageType,
                   .from = isSkill ? Game::DamageSourceType::Skill : Game::DamageSourceType::Mantra,
                   .abilityId = cast.model->GetObjectId()},
                  caster);
}

// The whole effect of one hit on one unit. The caller must have checked with `Concerns` that the
// unit is meant, because here only the filter decides between healing and harm.
void Affect(Unit& target, const Cast& cast, Unit& caster) {
    const Ability& ability = cast.ability;
    if (auto* hero = dynamic_cast<Hero*>(&target)) hero->Remember(caster);
    if (ability.IsHelp()) {
        const float heal = ability.heal + target.GetMaxHp() * ability.healthShare;
        // Power strengthens a healing but doesn't make one: with heal 50, a share of 0.1 and 1000
        // health at most, 150 plus power is healed. An ability that has neither heals nothing,
        // however strong its caster is.
        if (heal > 0) target.Heal(heal + cast.power, caster);
        // The caster is left out because `Release` has given him these buffs already.
        if (&target != &caster) AddBuffs(target, cast, caster, BuffDisposition::Positive);
        return;
    }
    const bool isMarked = Mark(target, cast, caster);
    // A charge of 0.5 between 100 and 250 gives 175. Without a charge it is the plain damage.
    float damage = std::lerp(ability.damage, ability.fullDamage, cast.charge);
    const bool isMantraForBeasts =
        SkillOf(cast) == Game::SkillId::NONE && HasFlag(ability.filter, ObjectFilterFlag::Creep);
    // Mantras whose filter includes creeps do a quarter of their damage to a Ksatriya: 400 becomes
    // 100. Power and the share of lost health are added afterwards, and aren't reduced.
    if (isMantraForBeasts && target.GetType() == Game::ObjectType::Ksatriya) damage /= 4;
    // With 400 of 1000 health left and a share of 0.1, this adds 60. Like power, it counts only if
    // the ability has damage of its own.
    const float lost = (target.GetMaxHp() - target.GetHp()) * ability.lostHealthShare;
    if (damage > 0) Hurt(target, cast, caster, damage + cast.power + lost);
    // Asked after the damage, as that may have killed the unit.
    if (target.IsAlive() && !isMarked) AddBuffs(target, cast, caster, BuffDisposition::Negative);
}

/// Calls `act` for each unit that the ability is for and that `fits`. It may bring new ones.
template <class Fits, class Act>
void ForAll(Battlefield& field, const Cast& cast, Fits fits, Act act) {
    Unit* caster = field.Find(cast.casterId);
    if (!caster) return;
    // By index, with the size read anew each time: `act` may add units, and that would make
    // iterators invalid.
    for (std::size_t i = 0; i < field.GetUnits().size(); ++i) {
        Unit& unit = *field.GetUnits()[i];
        // `Concerns` must come first. `fits` may call `Thing::Hits`, which notes the unit as hit,
        // so it mustn't be asked about units that the ability isn't for.
        if (Concerns(cast, *caster, unit) && fits(unit)) act(unit, *caster);
    }
}

// Strikes all who fit, and for some helpful abilities a second time on the other side. `fits` is
// asked again then, but a list of those hit doesn't get in the way, as enemies weren't noted in
// the first round.
template <class Fits>
void AffectAll(Battlefield& field, const Cast& cast, Fits fits) {
    ForAll(field, cast, fits, [&cast](Unit& unit, Unit& caster) { Affect(unit, cast, caster); });
    if (!cast.ability.IsHelp() || cast.ability.filter == ObjectFilterFlag::None) return;
    // Burdens don't count here, though they may be negative: they are for the caster and say
    // nothing about enemies.
    const bool hinders = std::ranges::any_of(Game::BuffData::ListOf(GiverOf(cast)), [](BuffId buff) {
        return IsGiven(buff, BuffDisposition::Negative) && !Game::BuffData::IsBurden(buff);
    });
    if (!hinders) return;
    // What helps friends hinders the enemies beside them.
    Cast other = cast;
    // With this filter the copy is no longer help, so `Affect` takes its harmful branch and gives
    // the negative buffs.
    other.ability.filter = ObjectFilterFlag::EnemyKsatriya;
    ForAll(field, other, fits, [&other](Unit& unit, Unit& caster) { Affect(unit, other, caster); });
}

/// An entity that a skill has put into the world, as clients see it until it is over.
class Thing {
public:
    /// Entities of mantras aren't shown: they would be told with all of the mantra's state only. `way`: how far it
    /// flies.
    Thing(Battlefield& field, const Cast& cast, Sign::When when, Vec2 place, float yaw = 0, float speed = 0,
          float way = 0)
        : field(field), skill(std::dynamic_pointer_cast<Game::SkillModel>(cast.model)), yaw(yaw) {
        // A mantra leaves `parts` empty, so moving, telling and ending do nothing. `Hits` still
        // keeps its list, and a mantra's missile hits each unit once as well.
        if (!skill) return;
        for (const Sign& sign : FindSigns(skill->skillId, cast.ability)) {
            if (sign.when != when) continue;
            time = std::max(time, sign.time);
            // `right` is `ahead` turned clockwise by a quarter. Looking along (1, 0), an `aside`
            // of (1, 2) becomes (2, -1): two ahead and one to the right.
            const Vec2 ahead = Engine::DirectionOf(yaw), right{ahead.y, -ahead.x};
            Part& part = parts.emplace_back();
            part.aside = right * sign.aside.x + ahead * sign.aside.y;
            part.state.set_type(sign.type);
            part.state.set_id(field.MakeId());
            part.state.set_spawn_time_stamp(field.now);
            part.state.set_rotation(yaw + sign.turn);
            part.state.set_float0(speed);
            // The time of flight in milliseconds: a way of 7 at speed 14 gives 500. What stands
            // still has 0, which also avoids a division by zero.
            part.state.set_int0(speed > 0 ? int(way / speed * 1000) : 0);
            // Merely asking for the mutable vectors makes protobuf treat them as set, though
            // nothing is written into them.
            part.state.mutable_vector0();
            part.state.mutable_vector1();
        }
        // This also tells clients of the parts for the first time, so they must be complete by
        // now.
        MoveTo(place);
    }
    void MoveTo(Vec2 place) {
        for (Part& part : parts) {
            part.state.mutable_position()->set_x(place.x + part.aside.x);
            part.state.mutable_position()->set_y(place.y + part.aside.y);
        }
        Tell();
    }
    // A time stamp of 0 marks an entity as over. As the parts are dropped then, a second call
    // tells nothing more.
    void End() {
        for (Part& part : parts) part.state.set_spawn_time_stamp(0);
        Tell();
        parts.clear();
    }
    /// The entity does more from now on.
    void Ripen() {
        for (Part& part : parts) part.state.set_bool0(true);
        Tell();
    }
    /// Whether the unit is hit now: each one is hit once only.
    bool Hits(const Unit& unit) {
        // The question changes the answer: asking notes the unit. So it belongs last in a
        // condition, after the test of the place. The new entry reaches clients with the next
        // `Tell`.
        if (std::ranges::count(hit, unit.GetId()) > 0) return false;
        hit.push_back(unit.GetId());
        for (Part& part : parts) part.state.add_already_hit_list(unit.GetId());
        return true;
    }
    // Each change goes to clients and into the skill's own model. `CountNewer` reads the entities
    // from there, so both must stay in step.
    void Tell() {
        for (const Part& part : parts) {
            SkillEntityChanged& change = field.Tell(&Event::mutable_skill_entity_changed);
            change.set_object_id(skill->GetObjectId());
            *change.mutable_skill_entity() = part.state;
            skill->UpdateSkillEntity(change);
        }
    }

    bool IsSeen() const { return !parts.empty(); }
    float GetYaw() const { return yaw; }
    /// How long it is seen when nothing else ends it.
    int GetTime() const { return time; }
    /// How many newer entities of the same skill there are.
    int CountNewer() const {
        if (parts.empty()) return 0;
        // Relies on ids that grow with time. Each entity counts, so a newer thing with several
        // parts counts once for each of them.
        return int(std::ranges::count_if(skill->skillEntities,
                                         [&](const auto& each) { return each.entityID > parts.back().state.id(); }));
    }

private:
    struct Part {
        // Kept whole between messages, because every change sends the full state.
        SkillEntityState state;
        // Already turned into the axes of the map, so that moving needs just an addition.
        Vec2 aside;
    };
    Battlefield& field;
    // Null for a mantra. `parts` is filled only when it is set, which is why `Tell` may use it
    // unchecked.
    const std::shared_ptr<Game::SkillModel> skill;
    const float yaw;
    std::vector<Part> parts;
    std::vector<int> hit;
    // The longest time among the signs that are shown.
    int time = 0;
};

/// Marks where a skill has come to its end. False for one that has nothing to show there.
bool ShowEnd(Battlefield& field, const Cast& cast, Vec2 place, float yaw, Sign::When when = Sign::When::Ends) {
    // The callback holds the thing until its time is over. An end is followed by the signs that
    // come after it; those call nothing further, so this stops after two rounds.
    const auto thing = std::make_shared<Thing>(field, cast, when, place, yaw);
    if (!thing->IsSeen()) return false;
    field.After(thing->GetTime(), [=, &field] {
        thing->End();
        if (when == Sign::When::Ends) ShowEnd(field, cast, place, yaw, Sign::When::After);
    });
    return true;
}

/// A missile flies along a line, or the caster runs along it. Whoever stands there is hit.
void Cross(Battlefield& field, const Cast& cast, Unit& caster) {
    const Ability& ability = cast.ability;
    // The line is fixed at the start: neither a missile nor a dash turns after a target that
    // moves.
    const Vec2 start = caster.GetPlace(), direction = Normalize(cast.aim - start);
    const bool isDash = ability.dashTime > 0;
    const float usualSpeed = ability.missileSpeed > 0 ? ability.missileSpeed : 14;
    // A dash covers its range in exactly its time: 6 units in 300 ms make 20 units per second. A
    // missile without a speed of its own flies at 14.
    const float speed = isDash ? ability.range / float(ability.dashTime) * 1000 : usualSpeed;
    if (isDash) caster.Push(speed);
    const float yaw = Engine::YawOf(direction);
    const auto thing = std::make_shared<Thing>(field, cast, Sign::When::Works, start, yaw, speed, cast.ability.range);
    field.Follow([=, &field, way = 0.0f]() mutable {
        // Capped at the range, so the last step ends exactly there and its hits are still dealt
        // before the end.
        way = std::min(way + speed * Battlefield::StepTime / 1000, cast.ability.range);
        const Vec2 place = start + direction * way;
        Unit* caster = field.Find(cast.casterId);
        const bool isOver = way >= cast.ability.range || (isDash && caster->GetState() != ObjectState::ForceMove);
        if (isDash && caster->IsAlive()) {
            caster->PutAt(place);
            if (isOver) caster->SetState(ObjectState::Idle);
        }
        constexpr float body = 0.5f;
        // Half the width, at least 0.5, plus half a unit for the body of whoever stands there. A
        // width of 2 reaches 1.5 to each side of the middle.
        const float reach = std::max(cast.ability.width, 1.0f) / 2 + body;
        // Many steps may find the same unit within reach, and `Hits` lets it through just once.
        AffectAll(field, cast,
                  [&](const Unit& unit) { return Distance(unit.GetPlace(), place) <= reach && thing->Hits(unit); });
        if (!isOver) {
            thing->MoveTo(place);
            return true;
        }
        thing->End();
        ShowEnd(field, cast, place, yaw);
        return false;
    });
}

/// Whether a unit is in the area of an ability that comes down there. A wall stands across the way that it looks.
auto StandsAt(Vec2 place, float yaw, const Ability& ability) {
    // A wall is thin along the way it looks and reaches `radius` to both sides. With a radius of 3
    // and a look along (0, 1), a unit at (2.5, 0.4) from its middle is in it, one at (2.5, 0.6)
    // isn't. The test holds copies only, so later callbacks can keep it.
    constexpr float thickness = 1;
    const bool isWall = ability.shape == Shape::Wall;
    return
        [place, ahead = Engine::DirectionOf(yaw), isWall, radius = std::max(ability.radius, 1.0f)](const Unit& unit) {
            const Vec2 way = unit.GetPlace() - place;
            if (!isWall) return Length(way) <= radius;
            return std::abs(Dot(way, ahead)) <= thickness / 2 && std::abs(Dot(way, {ahead.y, -ahead.x})) <= radius;
        };
}

/// Hits whoever stands at a place, and may go on hitting there.
void Burst(Battlefield& field, const Cast& cast, Vec2 place, const std::shared_ptr<Thing>& sign) {
    const auto isThere = StandsAt(place, sign->GetYaw(), cast.ability);
    AffectAll(field, cast, [&](const Unit& unit) { return isThere(unit) && sign->Hits(unit); });
    // Tells clients whom `Hits` has just noted.
    sign->Tell();
    const bool goesOn = cast.ability.tickDamage > 0 || cast.ability.IsHelp();
    // If there is an end to show, that replaces the sign at once; otherwise the sign stays for its
    // own time. Burning ground and help keep it at least for their duration: 800 and 3000 give
    // 3000.
    const int rest = ShowEnd(field, cast, place, sign->GetYaw()) ? 0 : sign->GetTime();
    field.After(std::max(rest, goesOn ? cast.ability.duration : 0), [sign] { sign->End(); });
    if (cast.ability.tickDamage == 0) return;
    // At least one step, because an interval of 0 would keep the loop below from ending.
    const int interval = std::max(cast.ability.tickInterval, Battlefield::StepTime);
    // All ticks are planned at once. A duration of 3000 with an interval of 1000 hurts at 1000,
    // 2000 and 3000, after the first strike. `Hits` isn't asked, so whoever stays is hurt each
    // time.
    for (int age = interval; age <= cast.ability.duration; age += interval) {
        field.After(age, [&field, cast, isThere] {
            ForAll(field, cast, isThere,
                   [&cast](Unit& unit, Unit& caster) { Hurt(unit, cast, caster, cast.ability.tickDamage); });
        });
    }
}

/// Waits for somebody to come, unless too many newer ones do.
void SetTrap(Battlefield& field, const Cast& cast, Vec2 place, const std::shared_ptr<Thing>& sign) {
    field.Follow([&field, cast, place, sign, begin = field.now, end = field.now + cast.ability.duration] {
        Unit* caster = field.Find(cast.casterId);
        const auto isThere = StandsAt(place, sign->GetYaw(), cast.ability);
        const bool isSprung = caster && std::ranges::any_of(field.GetUnits(), [&](const auto& unit) {
                                  return Concerns(cast, *caster, *unit) && isThere(*unit);
                              });
        constexpr int youth = 3000;
        if (field.now == begin + youth) sign->Ripen();
        // With three traps allowed, the oldest goes when three newer entities of the skill exist.
        const bool isOver = field.now >= end || sign->CountNewer() >= cast.ability.traps;
        // A trap that is stepped on in its last moment still bursts. `Burst` then ends the sign,
        // so it isn't ended here.
        if (isSprung) Burst(field, cast, place, sign);
        if (!isSprung && isOver) sign->End();
        return !isSprung && !isOver;
    });
}

/// Leaps from the unit that was hit last to the nearest one that wasn't hit yet.
void Leap(Battlefield& field, const Cast& cast, std::vector<int> hit) {
    // The first target counts: a length of 3 allows two leaps more. Each leap plans the next one,
    // and the list grows until it is that long or nobody is near enough.
    if (int(hit.size()) >= cast.ability.chainLength) return;
    field.After(cast.ability.chainDelay, [&field, cast, hit]() mutable {
        Unit* caster = field.Find(cast.casterId);
        const Unit* from = field.Find(hit.back());
        if (!caster || !from) return;
        Unit* next = nullptr;
        // Starts as the farthest distance allowed and shrinks with each better find, so one
        // variable serves as limit and as record.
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
        Leap(field, cast, std::move(hit));
    });
}

void Drop(Battlefield& field, const Cast& cast, Vec2 start, Vec2 place) {
    // The speed is chosen so that it arrives just when the delay is over: 6 units in 500 ms make
    // 12 per second. At least 1 ms, as the way is divided by it.
    const float way = Distance(start, place), seconds = float(std::max(cast.ability.delay, 1)) / 1000;
    const auto sign = std::make_shared<Thing>(field, cast, Sign::When::Works, place, Engine::YawOf(place - start),
                                              way / seconds, way);
    // Who is hit is decided on landing, so one can still walk out of the area before.
    field.After(cast.ability.delay, [&field, cast, place, sign] {
        cast.ability.traps > 0 ? SetTrap(field, cast, place, sign) : Burst(field, cast, place, sign);
    });
}

/// While the skill works, the hero leaves a trail that hurts enemies who step on it.
void LeaveTrail(Battlefield& field, const Cast& cast) {
    const auto isLeft = [](const Sign& sign) { return sign.when == Sign::When::Behind; };
    if (std::ranges::none_of(FindSigns(SkillOf(cast), cast.ability), isLeft)) return;
    const int interval = std::max(cast.ability.tickInterval, Battlefield::StepTime);
    // Begins at once and stops before the end: a duration of 2000 with an interval of 500 leaves
    // marks at 0, 500, 1000 and 1500.
    for (int age = 0; age < cast.ability.duration; age += interval) {
        field.After(age, [&field, cast] {
            Unit* caster = field.Find(cast.casterId);
            if (!caster || !caster->IsAlive()) return;
            // Laid where the caster is at that moment, not where he cast the skill. Each mark
            // hurts once, when it is laid; afterwards it is only seen.
            const auto trail = std::make_shared<Thing>(field, cast, Sign::When::Behind, caster->GetPlace());
            ForAll(field, cast, StandsAt(caster->GetPlace(), 0, cast.ability), [&cast](Unit& unit, Unit& caster) {
                Hurt(unit, cast, caster, cast.ability.tickDamage);
                if (unit.IsAlive()) AddBuffs(unit, cast, caster, BuffDisposition::Negative);
            });
            field.After(trail->GetTime(), [trail] { trail->End(); });
        });
    }
}

/// Ends a bond between two.
void LetGo(Battlefield& field, const Cast& cast) {
    const auto skill = std::dynamic_pointer_cast<Game::SkillModel>(cast.model);
    if (!skill) return;
    // The model is changed first, as the message is made from it.
    skill->targetUnitId = 0;
    field.Tell(&Event::mutable_skill_model_changed) = skill->GenerateObjectNetworkData();
}

}  // namespace

void Release(Battlefield& field, Cast cast) {
    Unit* caster = field.Find(cast.casterId);
    if (!caster || !caster->IsAlive()) return;
    const Ability& ability = cast.ability;
    const Vec2 start = caster->GetPlace(), direction = cast.aim - start;
    if (const auto* mantra = dynamic_cast<const Game::MantraModel*>(cast.model.get());
        mantra && mantra->mantraId == Game::MantraId::MAN010) {
        // One minute. This mantra returns before any buffs or power are dealt with.
        constexpr int duration = 60000;
        return Ward::Enter(field, *caster, Engine::MoveTowards(start, cast.aim, ability.range), duration);
    }
    // Taken once and carried along, so a missile or trap strikes with the power its caster had
    // now. It comes before his buffs, which therefore don't strengthen the same cast.
    cast.power = caster->GetPower(ability.attackShare, ability.powerShare);
    AddBuffs(*caster, cast, *caster, BuffDisposition::Positive);

    const auto showEndAt = [&](const Unit* unit) {
        if (unit) ShowEnd(field, cast, unit->GetPlace(), Engine::YawOf(direction));
    };
    switch (ability.shape) {
        case Shape::None:
        case Shape::ChargingNone: {
            showEndAt(caster);
            LeaveTrail(field, cast);
            // Documents may give the reach around the caster as either of the two, so the larger
            // one counts.
            const float radius = std::max(ability.radius, ability.range);
            return AffectAll(field, cast, [&](const Unit& unit) { return unit.DistanceTo(*caster) <= radius; });
        }
        case Shape::Circle:
        case Shape::LineWithCircle:
        case Shape::Donut:
        case Shape::Wall:
            // An aim beyond the range is brought back to it: 10 away with a range of 6 lands at 6.
            return Drop(field, cast, start, Engine::MoveTowards(start, cast.aim, ability.range));
        case Shape::Line:
        case Shape::Box:
        case Shape::ChargingLine:
            // A line that neither hurts nor is for anybody is a jump of the caster himself.
            if (ability.damage == 0 && ability.filter == ObjectFilterFlag::None) {
                return caster->Blink(Engine::MoveTowards(start, cast.aim, ability.range));
            }
            return Cross(field, cast, *caster);
        case Shape::Cone:
        case Shape::ChargingCone:
            showEndAt(caster);
            return AffectAll(field, cast, [&](const Unit& unit) {
                return unit.DistanceTo(*caster) <= ability.range &&
                       Engine::Angle(direction, unit.GetPlace() - start) <= ability.angle / 2;
            });
        case Shape::SingleTargetCone:
            showEndAt(field.Find(cast.targetId));
            // A bond with a friend lasts as long as the skill, and the model must forget its
            // target then.
            if (ability.IsHelp() && ability.duration > 0)
                field.After(ability.duration, [&field, cast] { LetGo(field, cast); });
            if (ability.chainLength > 0 && field.Find(cast.targetId)) Leap(field, cast, {cast.targetId});
            return AffectAll(field, cast, [&](const Unit& unit) {
                // One unit more than the range, which leaves some room for a target that has moved
                // since it was chosen.
                return unit.GetId() == cast.targetId && unit.DistanceTo(*caster) <= ability.range + 1;
            });
        case Shape::GlobalAlly:
        case Shape::GlobalEnemy:
        case Shape::GlobalUnit:
            showEndAt(field.Find(cast.targetId));
            // Help for a chosen unit brings the caster to where that unit was last, and does
            // nothing else to it.
            if (cast.targetId != 0 && ability.IsHelp()) return caster->Blink(cast.aim);
            return AffectAll(field, cast, [&](const Unit& unit) { return unit.GetId() == cast.targetId; });
    }
}

}  // namespace Peers

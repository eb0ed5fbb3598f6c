/*
 * Carries out the last stroke of a hero's combo, with numbers looked up in the combo table by the
 * hero's own combo. `EndCombo` shows the stroke to clients, gives the hero his shield, heals
 * friends and moves him towards the target. The blow falls at once, or after its flight if it has
 * a projectile speed. Its strength is settled at the start, but who stands beside the target is
 * found out when it lands.
 */
#include "peers/battle/Combos.h"

#include <algorithm>

#include "game/protocol/Event.pb.h"
#include "game/protocol/ProtoTool.h"
#include "game/tables/SkillData.h"
#include "game/targeting/ObjectTypeExt.h"
#include "peers/battle/Hero.h"

namespace Peers {

using namespace trivanta::game;
using Engine::Vec2;
using Game::ComboId;
using Game::ComboParameter;

namespace {

/// An entity that the last stroke of a combo puts into the world, by its type: it flies there from the hero, or stays
/// there.
constexpr struct ComboThing {
    ComboId combo;
    int type;
    // What flies starts at the hero and is seen as long as the blow is on its way. What doesn't
    // fly appears at the target for a fixed time.
    bool flies;
} ComboThings[] = {
    {ComboId::CMB015, 0, true}, {ComboId::CMB015, 1, false}, {ComboId::CMB020, 0, true}, {ComboId::CMB021, 0, false}};

ComboId ComboOf(const Hero& hero) { return ComboId(int(hero.GetModel().originalId)); }
float Get(const Hero& hero, ComboParameter parameter) { return Game::ComboData::GetFloat(ComboOf(hero), parameter); }

/// The time that the blow takes to its target, in milliseconds. 0 for those that don't fly.
int GetFlight(const Hero& hero, Vec2 way) {
    // 7 units at speed 14 take 500 ms. `EndCombo` takes 0 as a blow that lands immediately.
    const float speed = Get(hero, ComboParameter::ProjectileSpeed);
    return speed > 0 ? int(Length(way) / speed * 1000) : 0;
}

void Show(Hero& hero, Vec2 place) {
    constexpr int stay = 800;
    const Vec2 way = place - hero.GetPlace();
    for (const auto& [owner, type, flies] : ComboThings) {
        if (owner != ComboOf(hero)) continue;
        ComboEntityChanged change;
        change.set_object_id(hero.GetModel().comboId);
        ComboEntityState& thing = *change.mutable_combo_entity();
        thing.set_type(type);
        thing.set_id(hero.field.MakeId());
        thing.set_spawn_time_stamp(hero.field.now);
        thing.set_rotation(Engine::YawOf(way));
        Game::ProtoTool::Fill(thing.mutable_position(), flies ? hero.GetPlace() : place);
        hero.field.Tell(&Event::mutable_combo_entity_changed) = change;
        // The same message with a time stamp of 0 ends the entity. It was sent with the real stamp
        // just before, and the callback keeps this changed copy with the same id.
        thing.set_spawn_time_stamp(0);
        hero.field.After(flies ? GetFlight(hero, way) : stay,
                         [&field = hero.field, change] { field.Tell(&Event::mutable_combo_entity_changed) = change; });
    }
}

/// The one who was struck, and the enemies beside him who are hit, too.
std::vector<Unit*> FindSwept(const Hero& hero, Unit& target) {
    // The target is hit in any case, without a test of range, angle or filter.
    std::vector<Unit*> swept{&target};
    const float radius = Get(hero, ComboParameter::Radius) / 100, angle = Get(hero, ComboParameter::Angle);
    const bool isForFriends = Get(hero, ComboParameter::BaseHealing) > 0;
    // For a healing combo the radius belongs to `HealFriends`, so nobody else is struck.
    if (isForFriends || radius == 0) return swept;
    const auto filter = Game::ComboData::GetEnum<Game::ObjectFilterFlag>(ComboOf(hero), ComboParameter::TargetFilter);
    const bool flies = Get(hero, ComboParameter::ProjectileSpeed) > 0;
    // A flying blow spreads in a circle around its target. Any other sweeps around the hero,
    // within the angle towards the target.
    const Unit& middle = flies ? target : static_cast<const Unit&>(hero);
    const Vec2 place = hero.GetPlace(), ahead = target.GetPlace() - place;
    for (const auto& other : hero.field.GetUnits()) {
        if (other.get() == &target || !other->IsEnemyOf(hero) || !other->IsTarget()) continue;
        if (other->DistanceTo(middle) > radius) continue;
        if (!HasFlag(filter, Game::AsTargetFlag(other->GetType()))) continue;
        // Half the angle to either side: 90 allows 45. An angle of 0 sets no limit.
        const bool isAside = !flies && angle > 0 && Engine::Angle(ahead, other->GetPlace() - place) > angle / 2;
        if (!isAside) swept.push_back(other.get());
    }
    return swept;
}

/// As hard as the hero is strong now.
Hit MakeHit(const Hero& hero) {
    // A base of 40 and a share of 0.05 with 1000 health at most give 90, plus the power from
    // attack and ability shares.
    return {.damage = Get(hero, ComboParameter::BaseDamage) +
                      hero.GetPower(Get(hero, ComboParameter::ADPercentage), Get(hero, ComboParameter::APPercentage)) +
                      Get(hero, ComboParameter::MaxHPPercentage) * hero.GetMaxHp(),
            .type = Game::DamageType(int(Get(hero, ComboParameter::DamageType))),
            .from = Game::DamageSourceType::Combo,
            .abilityId = hero.GetModel().comboId};
}

void Blow(Hero& hero, Unit& target, const Hit& hit) {
    // The list is complete before anybody suffers, so what a hit changes among the units can't
    // disturb the search.
    for (Unit* unit : FindSwept(hero, target)) unit->Suffer(hit, hero);
}

void HealFriends(Hero& hero) {
    const float healing = Get(hero, ComboParameter::BaseHealing), radius = Get(hero, ComboParameter::Radius) / 100;
    if (healing <= 0) return;
    for (const auto& unit : hero.field.GetUnits()) {
        // The hero himself isn't left out.
        const bool isFriend = unit->GetType() == Game::ObjectType::Ksatriya && !unit->IsEnemyOf(hero);
        if (isFriend && unit->DistanceTo(hero) <= radius) unit->Heal(healing, hero);
    }
}

/// Takes the hero nearer to his target, but not into it. Something may hold him back on his way.
void Leap(Hero& hero, const Unit& target) {
    constexpr float bodies = 0.8f;
    // Stops 0.8 before the target's middle: from 5 away the hero moves 4.2 at most, or less if the
    // combo's range is shorter. Closer than 0.8 the result is negative, and he stays where he is.
    const float distance = hero.DistanceTo(target) - bodies, seconds = Get(hero, ComboParameter::ForceMoveDuration);
    const float range = std::min(Get(hero, ComboParameter::ForceMoveRange), distance);
    if (range <= 0 || seconds <= 0) return;
    const Vec2 goal = Engine::MoveTowards(hero.GetPlace(), target.GetPlace(), range);
    // Here the duration is in seconds: 3 units in 0.25 make 12 per second.
    const float speed = range / seconds;
    hero.Push(speed);
    hero.field.Follow([&hero, goal, speed, end = hero.field.now + int(seconds * 1000)] {
        // Another state means that something else has taken hold of the hero, so it is left as it
        // is and not set to idle.
        if (hero.GetState() != Game::ObjectState::ForceMove) return false;
        hero.PutAt(Engine::MoveTowards(hero.GetPlace(), goal, speed * Battlefield::StepTime / 1000));
        // The time limit ends the leap even if he doesn't reach the goal, for example when he is
        // held back.
        if (hero.GetPlace() != goal && hero.field.now < end) return true;
        hero.SetState(Game::ObjectState::Idle);
        return false;
    });
}

}  // namespace

void EndCombo(Hero& hero, Unit& target) {
    Show(hero, target.GetPlace());
    hero.AddShield(Get(hero, ComboParameter::ShieldAmount));
    HealFriends(hero);
    Leap(hero, target);
    const int flight = GetFlight(hero, target.GetPlace() - hero.GetPlace());
    const Hit hit = MakeHit(hero);
    // Lands within this call, so the target needs no second look.
    if (flight == 0) return Blow(hero, target, hit);
    // The target is kept by id, as it may be gone or no longer a target on arrival; then the blow
    // is lost, for those beside it too. The hero is held by reference and must outlive the flight.
    hero.field.After(flight, [&hero, id = target.GetId(), hit] {
        Unit* target = hero.field.Find(id);
        if (target && target->IsTarget()) Blow(hero, *target, hit);
    });
}

}  // namespace Peers

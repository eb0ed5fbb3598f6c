// `Unit`: whoever stands on the battlefield and can act, with all that does not depend on its kind: places, fights,
// buffs, sight. Clients are told of every change.
//
//     class Soldier : public Unit {
//     public:
//         using Unit::Unit;
//
//     protected:
//         void Act() override {
//             if (Unit* enemy = FindEnemy(500); enemy && !Attack(*enemy)) WalkTo(enemy->GetPlace());
//         }
//     };
#pragma once

#include <functional>
#include <memory>

#include "game/BuffType.h"
#include "game/DamageType.h"
#include "game/units/UnitModel.h"
#include "peers/battle/Battlefield.h"

namespace Peers {

struct Hit {
    float damage = 0;
    Game::DamageType type = Game::DamageType::Physical;
    Game::DamageSourceType from = Game::DamageSourceType::NormalAttack;
    /// The object id of the skill or mantra that did it; 0 for an attack.
    int abilityId = 0;
    bool isCritical = false;
    /// The step of an attack's combo.
    int comboIndex = 0;
};

/// What the unit's enemies get when it dies.
struct Bounty {
    int gold = 0, experience = 0;
};

class Unit {
public:
    template <class Kind>
    Unit(Battlefield& field, const std::shared_ptr<Kind>& kind)
        : field(field), model(kind), statistics(*kind), state(kind->state), place(kind->position), yaw(kind->rotation) {
        if constexpr (std::derived_from<Kind, Game::HasHp>) {
            hp = &kind->currentHp;
            *hp = GetMaxHp();
        }
        if constexpr (std::derived_from<Kind, Game::HasAttack>) targetId = &kind->attackTargetId;
        if constexpr (std::derived_from<Kind, Game::HasForceMove>) forceMoveSpeed = &kind->forceMoveSpeed;
        if constexpr (std::derived_from<Kind, Game::HasBush>) inBush = &kind->inBush;
        if constexpr (std::derived_from<Kind, Game::HasVision>) {
            seenBy = &kind->seenBy;
            using enum Game::Faction;
            for (const auto team : {Neutral, TeamA, TeamB}) (*seenBy)[team] = team == GetFaction();
        }
    }
    virtual ~Unit() = default;

    Battlefield& field;
    const std::shared_ptr<Game::ObjectModel> model;

    int GetId() const { return model->GetObjectId(); }
    Game::Faction GetFaction() const { return model->GetFaction(); }
    Game::ObjectType GetType() const { return model->GetObjectType(); }
    /// Buildings are in plain sight, and stay where they are.
    bool IsBuilding() const { return !seenBy; }
    bool IsAlive() const { return state != Game::ObjectState::Dead; }
    bool IsEnemyOf(const Unit& other) const { return GetFaction() != other.GetFaction(); }
    /// A creature of the jungle, its two bosses included.
    bool IsBeast() const { return GetFaction() == Game::Faction::Neutral; }
    float Get(Game::Statistic statistic) const { return statistics.Get(statistic); }
    /// What its strength adds to an ability that takes these shares of its attack damage and its ability power.
    float GetPower(float attackShare, float powerShare) const;

    void Step();

    // ---- Places ----

    Engine::Vec2 GetPlace() const { return place; }
    float GetYaw() const { return yaw; }
    float DistanceTo(const Unit& other) const { return Engine::Distance(place, other.place); }
    /// Walks for one step, as fast as the unit is.
    void WalkTo(Engine::Vec2 goal);
    void Turn(float newYaw) { yaw = newYaw; }
    void PutAt(Engine::Vec2 newPlace);
    /// Lets something else than its feet move it from now on, at so many scene units a second.
    void Push(float speed);
    /// Moves it at once, and not on foot.
    void Blink(Engine::Vec2 newPlace);
    void TellPlace();

    // ---- Life ----

    float GetHp() const { return *hp; }
    float GetMaxHp() const { return Get(Game::Statistic::TotalMaxHp); }
    /// Whether it can be hurt at present.
    virtual bool IsTarget() const;
    /// Takes what armor, immunities and the like leave of a hit. All damage comes here.
    virtual void Suffer(Hit hit, Unit& source);
    /// All healing comes here, but for what a hero recovers by himself.
    void Heal(float amount, Unit& source);
    /// Takes mana when `amount` is below 0. Only heroes have any.
    virtual void RestoreMana(float amount) {}
    void Die(Unit& killer);

    virtual Bounty GetBounty() const { return {}; }

    // ---- Buffs ----

    bool Has(Game::BuffType type) const { return statistics.buffList.Count() > 0 && statistics.buffList.Has(type); }
    float Sum(Game::BuffType type) const;
    /// Adds a buff, unless it isn't for the dead or for buildings. One that the unit has already begins anew, with one
    /// more in its stack if it stacks. An enemy's can be refused, or end sooner.
    /// `floats`: values that are sent for this buff alone.
    void AddBuff(Game::BuffId id, int level, const Unit& source, std::initializer_list<float> floats = {});
    std::shared_ptr<Game::Buff> FindBuff(Game::BuffId id) const { return statistics.buffList.Find(id); }
    void RemoveBuff(const Game::Buff& buff);

    // ---- Fights ----

    /// Attacks as soon as it can again. False when the target is too far away.
    bool Attack(Unit& target);
    /// Between the beginning of an attack and its blow.
    bool IsStriking() const { return state == Game::ObjectState::Attack && field.now < nextStrike; }
    void SetTarget(const Unit* target);
    /// 0 for none.
    int GetTargetId() const { return targetId ? targetId->GetValue() : 0; }
    /// The visible enemy with the smallest `measure`, up to so many centimetres away.
    using Measure = std::function<float(const Unit& enemy, float distance)>;
    Unit* FindEnemy(float range, const Measure& measure = {}) const;
    void SetState(Game::ObjectState newState);
    /// Stops walking, whatever else it does.
    void Stand();
    Game::ObjectState GetState() const { return state; }

    // ---- Sight ----

    /// How far it sees.
    float GetSight() const { return Get(Game::Statistic::VisionRange) / 100; }
    bool IsSeenBy(Game::Faction team) const { return !seenBy || seenBy->at(team); }
    /// Where it can hide: the number of that bush, from 1, or 0.
    void SetBush(int number);
    int GetBush() const { return bush; }
    /// `isTold`: also when it is nothing new.
    void SetSeen(Game::Faction team, bool isSeen, bool isTold);

protected:
    /// Called in each step while the unit lives and can act.
    virtual void Act() = 0;

    // The seconds between two attacks with an attack speed of 0, and the moment of the blow in them.
    virtual float GetAttackTime() const { return 1.5f; }
    virtual float GetAttackPoint() const { return 0.5f; }
    /// In centimetres.
    virtual float GetAttackRange() const { return Get(Game::Statistic::AttackRange); }
    virtual void BeginAttack() {}
    /// The moment in which an attack lands, or a missile starts.
    virtual void Strike(Unit& target) { Land(target, {.damage = GetStrength()}); }
    /// Never quite the same.
    float GetStrength() const { return Get(Game::Statistic::TotalAttackDamage) * field.Random(0.95f, 1.05f); }
    void Land(Unit& target, const Hit& hit);

    /// Clients work it out themselves, but for heroes.
    virtual void Lose(const Hit& hit, Unit& source) { *hp = std::max(0.0f, GetHp() - hit.damage); }
    void SetHp(float newHp);
    /// When its maximum has fallen.
    void KeepHpInBounds();
    /// How much damage it takes before it loses HP.
    virtual float GetShield() const { return 0; }
    /// The last chance to do something against a hit that is going to kill it.
    virtual void OnMortalHit() {}
    virtual void OnDeath() {}
    /// The unit has hurt somebody.
    virtual void OnHarmDone(Unit& target, const Hit& hit) {}
    virtual void OnBuffAdded(const Game::Buff& buff) {}
    virtual void OnBuffGone(const Game::Buff& buff) {}

private:
    bool IsImmuneTo(Game::DamageType type) const;
    /// The damage that a hit does in the end.
    float Weigh(const Hit& hit, const Unit& source) const;
    /// False when a buff does nothing to it.
    bool Accept(Game::Buff& buff, const Unit& source) const;
    /// Ends what enemies have done to keep it from acting.
    void ShakeOff();
    void LiveWithBuffs();
    void Tick(const Game::Buff& buff);
    void TakeBuff(const Game::Buff& buff);

    Game::HasStatistics& statistics;
    Game::ObservableValue<Game::ObjectState>& state;
    // None for units that have no such thing.
    Game::ObservableValue<float>*hp = nullptr, *forceMoveSpeed = nullptr;
    Game::ObservableValue<int>* targetId = nullptr;
    std::map<Game::Faction, Game::ObservableValue<bool>>* seenBy = nullptr;
    Game::ObservableValue<bool>* inBush = nullptr;
    int bush = 0;

    /// Exactly, where the model has what clients were told.
    Engine::Vec2 place;
    float yaw;
    int nextAttack = 0, nextStrike = 0;
};

}  // namespace Peers

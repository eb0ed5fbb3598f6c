// What units can do, written once for all kinds: abilities that a controller is put together from. UnitModel.h has a
// whole example.
//
//     class MinionController : public Unit<MinionModel, Walks, TakesBuffs, Dies, IsHurt, Attacks, ShowsState> { ... };
//
// Each ability implements one or two interfaces of Capabilities.h on the parts of the model that it names. A kind that
// does something in its own way overrides that operation; its base is still there to call: `Unit::Damage(...)`.
#pragma once

#include <algorithm>
#include <memory>
#include <utility>

#include "engine/physics/NavAgent.h"
#include "engine/scene/Transform.h"
#include "game/Capabilities.h"
#include "game/mvc/Controller.h"
#include "game/mvc/GameApplication.h"
#include "game/units/Statistics.h"

namespace Game {

namespace Detail {

template <class Base, template <class> class... Abilities>
struct With {
    using Type = Base;
};
template <class Base, template <class> class First, template <class> class... Others>
struct With<Base, First, Others...> {
    using Type = typename With<First<Base>, Others...>::Type;
};

}  // namespace Detail

/// A controller with abilities: later ones may build on those before them.
template <class Model, template <class> class... Abilities>
class Unit : public Detail::With<Controller<Model>, Abilities...>::Type {};

// ---- Places ----

/// Stands where its states put it and looks that way; nothing moves it between them. For any `ObjectModel`.
template <class Base>
class IsPlaced : public Base {
protected:
    void OnModelSynchronized(typename Base::ModelType& model) override {
        Base::OnModelSynchronized(model);
        Place();
        Turn();
    }
    void Place() { this->GetTransform().SetPosition(Engine::FromGround(this->GetModel().position)); }
    void Turn() { this->GetTransform().SetRotation(Engine::FromYaw(this->GetModel().rotation)); }
};

/// Stays where the server puts it, and looks where its scene made it look.
template <class Base>
class Stands : public IsPlaced<Base>, public virtual IPosition {
public:
    Engine::Vec2 GetPosition() const override { return this->GetModel().position; }
    float GetRotation() const override { return this->GetModel().rotation; }
    void SetPosition(Engine::Vec2 position, float rotation) override {
        this->GetModel().position = position;
        this->GetModel().rotation = rotation;
        this->Place();
        this->Turn();
    }
    void SetRotation(float rotation) override {}

protected:
    void OnModelSynchronized(typename Base::ModelType& model) override {
        Base::OnModelSynchronized(model);
        this->Place();
    }
};

/// A unit that also looks where the server has it look.
template <class Base>
class Turns : public Stands<Base> {
public:
    void SetRotation(float rotation) override {
        this->GetModel().rotation = rotation;
        this->Turn();
    }

protected:
    void OnModelSynchronized(typename Base::ModelType& model) override {
        Stands<Base>::OnModelSynchronized(model);
        this->Turn();
    }
};

/// Walks as fast as its statistics say.
template <class Base>
class Walks : public Turns<Base>, public virtual IMovement {
public:
    void Fields(Engine::FieldList& f) override {
        Turns<Base>::Fields(f);
        f.Beside<Engine::NavAgent>();
    }

protected:
    void OnInitialize() override {
        Turns<Base>::OnInitialize();
        auto& speed = this->GetModel().Get(Statistic::TotalMovementSpeed);
        speed.Changed.Add(this, &Walks::SetSpeed);
        SetSpeed(speed);
        if (auto* agent = this->template Get<Engine::NavAgent>()) agent->turnsObject = false;
    }

private:
    void SetSpeed(float speed) {
        if (auto* agent = this->template Get<Engine::NavAgent>()) agent->speed = speed;
    }
};

/// For models with `HasForceMove`.
template <class Base>
class IsPushed : public Base, public virtual IForceMove {
public:
    void SetForceMoveSpeed(float speed) override { this->GetModel().forceMoveSpeed = speed; }
};

// ---- Sight ----

/// For models with `HasSeenBy`.
template <class Base>
class IsSeen : public Base, public virtual IVision {
public:
    bool SeenBy(Faction faction) const override { return this->GetModel().seenBy[faction]; }
    void Seen(Faction faction) override {
        if (this->GetModel().IsSeenBy(faction)) return;
        this->GetModel().seenBy[faction] = true;
        this->SeenEvent.Raise(*this, faction);
    }
    void Unseen(Faction faction) override {
        this->GetModel().seenBy[faction] = false;
        this->UnseenEvent.Raise(*this, faction);
    }

protected:
    /// Until the server says otherwise, the unit's own team sees it, and the other doesn't.
    void InitializeVision() {
        auto& seenBy = this->GetModel().seenBy;
        for (const Faction team : {Faction::TeamA, Faction::TeamB}) {
            if (!seenBy.contains(team)) seenBy[team] = team == this->GetFaction();
        }
    }
};

/// For models with `HasBush`. Comes after an ability to be seen.
template <class Base>
class UsesBushes : public Base, public virtual IBushUser {
public:
    void EnterBush() override { SetInBush(true); }
    void ExitBush() override { SetInBush(false); }

private:
    void SetInBush(bool isIn) {
        if (this->GetModel().inBush != isIn) this->GetModel().inBush = isIn;
    }
};

// ---- Life ----

/// For models with `HasState`.
template <class Base>
class ShowsState : public Base, public virtual IState {
public:
    ObjectState GetState() const override { return this->GetModel().state; }
    void SetState(ObjectState state) override { this->GetModel().state = state; }
};

/// For models with `HasState`. `Die` only tells of a death: the server's state makes the unit dead.
template <class Base>
class Dies : public Base, public virtual IDeath {
public:
    bool IsDead() const override { return this->GetModel().state == ObjectState::Dead; }
    void Die(int timeStamp, IObject* source) override { this->Death.Raise(*this, source, timeStamp); }
};

/// For models with `HasHp` and statistics. Comes after `Dies`. Damage takes hit points down to 0, healing up to their
/// maximum.
template <class Base>
class IsHurt : public Base, public virtual IDamageable, public virtual IHp {
public:
    IObservable<float>& GetTotalMaxHp() override { return this->GetModel().Get(Statistic::TotalMaxHp); }
    float GetCurrentHp() const override { return this->GetModel().currentHp; }
    void SyncHp(float currentHp) override {
        this->GetModel().currentHp = currentHp;
        this->HpChanged.Raise(this->GetObjectId(), GetCurrentHp());
    }
    void Heal(IObject* source, float healAmount, int timeStamp) override {
        const float maxHp = GetTotalMaxHp();
        if (GetCurrentHp() == maxHp) return;
        SyncHp(std::min(GetCurrentHp() + healAmount, maxHp));
        this->Healed.Raise(*this, source, healAmount, timeStamp);
    }
    void Damage(IObject* source, float damage, DamageType damageType, DamageSourceType damageSourceType,
                bool isCritical, int timeStamp, int comboIndex) override {
        if (this->IsDead()) return;
        this->GetModel().currentHp = std::max(0.0f, GetCurrentHp() - damage);
        this->Damaged.Raise(*this, source, damage, damageType, damageSourceType, isCritical, timeStamp, comboIndex);
    }

protected:
    /// A point above the unit, at which others aim.
    Engine::Vec3 Above(float height) const { return this->GetTransform().GetPosition() + Engine::Vec3{0, height, 0}; }
};

/// For models with `HasLevelStatistics`. Only heroes gather experience and skill points.
template <class Base>
class Grows : public Base, public virtual ILevel {
public:
    int GetLevel() const override { return this->GetModel().level; }
    void SetLevel(int level, int skillPoint) override {
        this->GetModel().level = level;
        this->LevelChanged.Raise(this->GetObjectId(), GetLevel(), 0, GameApplication::Current()->GetCurrentTimeStamp());
    }
    void SetExp(int experience) override {}
};

// ---- Fights ----

/// For models with `HasAttack`.
template <class Base>
class Attacks : public Base, public virtual IAttack {
public:
    void ChangeTarget(IDamageable* target) override {
        this->GetModel().attackTargetId = target ? target->GetObjectId() : 0;
    }
};

/// For models with `HasSkills` and statistics. Only buffs keep the unit from casting, whatever its state and the skill.
template <class Base>
class CastsSkills : public Base, public virtual ISkillHolder {
public:
    bool CanCastSkill(StateBypassFlag) const override {
        const BuffList& buffs = this->GetModel().buffList;
        return !buffs.Has(BuffType::Stun) && !buffs.Has(BuffType::Silence) && !buffs.Has(BuffType::Uncontrollable);
    }
    void SetCastingSkillSlot(int skillSlot) override { this->GetModel().castingSkillSlot = skillSlot; }
};

/// For models with statistics.
template <class Base>
class TakesBuffs : public Base, public virtual IBuffable {
public:
    float GetTotalStatusResist() const override { return 0; }
    BuffList& GetBuffList() override { return this->GetModel().buffList; }
    bool HasBuff(BuffType buffType) const override { return this->GetModel().buffList.Has(buffType); }
    bool HasBuff(BuffId buffId) const override { return this->GetModel().buffList.Has(buffId); }
    std::shared_ptr<Buff> GetBuff(BuffId buffId) const override { return this->GetModel().buffList.Find(buffId); }

    void UpdateBuffApplied(const trivanta::game::BuffState& buffState) override {
        const auto buff = std::make_shared<Buff>(buffState);
        GetBuffList().Add(buff);
        this->ApplyBuffEvent.Raise(buff, *this, GameApplication::Current()->GetCurrentTimeStamp());
    }
    void UpdateBuffRemoved(const trivanta::game::BuffState& buffState, bool isReplacing) override {
        this->RemoveBuffEvent.Raise(TakeBuff(buffState), *this, GameApplication::Current()->GetCurrentTimeStamp(),
                                    isReplacing);
    }
    void UpdateBuffExpired(const trivanta::game::BuffState& buffState) override {
        this->BuffExpired.Raise(TakeBuff(buffState), *this, GameApplication::Current()->GetCurrentTimeStamp());
    }

private:
    /// Removes the buffs with the id and the start of the one that the server calls gone. Answers that one, even if the
    /// unit didn't have it.
    std::shared_ptr<Buff> TakeBuff(const trivanta::game::BuffState& buffState) {
        auto gone = std::make_shared<Buff>(buffState);
        GetBuffList().RemoveAll(
            [&](const Buff& buff) { return buff.buffId == gone->buffId && buff.startTime == gone->startTime; });
        return gone;
    }
};

}  // namespace Game

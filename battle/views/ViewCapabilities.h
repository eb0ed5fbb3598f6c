// The interfaces of views. Code that finds a view by its object's id asks for one of these, never for the view's class.
//
//     if (auto* unit = Engine::As<IDeathView>(app->GetView(id))) unit->Death.Add(this, &UnitIcon::OnDeath);
//
// As with the abilities of units (game/Capabilities.h), a class inherits them `virtual`ly, and their events and
// observables are members: classes that implement one only have to raise them.
#pragma once

#include "game/Capabilities.h"
#include "game/units/BuffList.h"

namespace trivanta::game {
class DeathSummaryShown;
}

namespace Game {

// ---- Sight ----

/// A view that one side sees and the other may not.
class IVisionView : public virtual IView {
public:
    /// Whether it is seen from the side that the battle is drawn from.
    ObservableValue<bool> visible;
    /// Shows what that side sees from now on. `Neutral` sees everything.
    virtual void SetVision(Faction faction) = 0;
};

class IBushUserView : public virtual IVisionView {
public:
    /// With the object's id, and whether it stands in a bush. Also told when the side that sees it is set.
    Engine::Event<int, bool> InBushChanged;
};

// ---- Life ----

class IDeathView : public virtual IView {
public:
    /// With the object's id, as soon as its state is that of the dead. Who needs killer or time listens to the model's.
    Engine::Event<int> Death;
    virtual bool IsDead() const = 0;
};

class IDeathSummarizableView : public virtual IDeathView {
public:
    /// Nobody listens yet.
    Engine::Event<const trivanta::game::DeathSummaryShown&> ShowDeathSummary;
    void ReceiveDeathSummary(const trivanta::game::DeathSummaryShown& summary) { ShowDeathSummary.Raise(summary); }
};

class IHpView : public virtual IView {
public:
    virtual IObservable<float>& GetCurrentHp() = 0;
    virtual IObservable<float>& GetMaxHp() = 0;
    /// Whether the bar above the unit may show them while it lives.
    virtual bool ShowsBar() const { return true; }
};

class IManaView : public virtual IView {
public:
    virtual float GetCurrentMana() const = 0;
};

class IRespawnView : public virtual IView {
public:
    /// In whole seconds.
    virtual int GetRemainingRespawnTime() const = 0;
};

// ---- Places ----

class IPositionView : public virtual IView {
public:
    /// On the map, where the server has it.
    virtual IObservable<Engine::Vec2>& GetPosition() = 0;
    virtual float GetRotation() const = 0;
};

/// A view that also has an icon on the minimap.
class IMapIcon {
public:
    virtual ~IMapIcon() = default;
};

// ---- Buffs, skills, forms ----

class IBuffableView : public virtual IView {
public:
    EventOf<ApplyBuffEventHandler> ApplyBuffEvent;
    EventOf<RemoveBuffEventHandler> RemoveBuffEvent;
    EventOf<ExpireBuffEventHandler> BuffExpired;
    virtual BuffList& GetBuffList() = 0;
    /// How far above the unit its buffs are shown.
    virtual float GetOverheadBuffHeight() const = 0;
};

class ICooldownReductionView : public virtual IView {
public:
    /// A fraction: 0.25 for a quarter less.
    virtual float GetTotalCooldownReduction() const = 0;
};

class ISkillHolderView : public virtual IManaView,
                         public virtual IBuffableView,
                         public virtual IDeathView,
                         public virtual ICooldownReductionView {
public:
    Engine::Event<SkillId> SkillEffectCancelled;
    virtual bool CanCastSkill(StateBypassFlag stateBypassFlag) const = 0;
};

class IChangeableFormView : public virtual IView {
public:
    Engine::Event<int> ChangeFormEvent;
    virtual int GetFormId() const = 0;
    virtual void ChangeForm(int formId) = 0;
};

// ---- Camps ----

class ICampView : public virtual IView {
public:
    /// The camp has brought a monster to life; one of its monsters has died.
    Engine::Event<> SpawnedEvent, DeathEvent;
    virtual CampState GetState() const = 0;
    bool IsSpawning() const { return GetState() == CampState::Spawning; }
    bool IsSpawned() const { return GetState() == CampState::Spawned; }
    bool IsRespawning() const { return GetState() == CampState::Respawning; }
};

/// The camp of one of the jungle's bosses.
class IBossCampView : public virtual ICampView {
public:
    /// When the boss comes, in milliseconds since the match began; compare `BaseGameMode::GetGameTime`.
    virtual int GetNextSpawnTime() const = 0;
};

// The server says that the camp has brought a monster to life.
class ICreepCampView : public virtual ICampView {
public:
    virtual void CreepSpawned(int creepId) = 0;
};
class IRaksasaCampView : public virtual IBossCampView {
public:
    virtual void RaksasaSpawned(int raksasaId) = 0;
};
class IYaksaCampView : public virtual IBossCampView {
public:
    virtual void YaksaSpawned(int yaksaId) = 0;
};

// ---- Reuse ----

/// A view that is reused after its object is gone.
class IPooled {
public:
    virtual ~IPooled() = default;
    /// Whether it shows something now.
    virtual bool IsActive() const = 0;
};

}  // namespace Game

// What battle objects can do, as interfaces: nobody asks a unit for its class, only for its abilities.
//
//     if (auto* unit = Engine::As<IDamageable>(app->GetController(id))) unit->Damaged.Add(this, &HitSounds::OnDamaged);
//
//     class WardController : public Controller<WardModel>, public virtual IDamageable, public virtual IVision { ... };
//
// A class inherits them `virtual`ly. Their events are members: who implements one raises it and declares nothing. What
// the server decides arrives through `Sync...`, `Set...` and `Update...`. Time stamps are the battle clock's, in
// milliseconds; places are on the map, in scene units; angles are yaws in degrees.
#pragma once

#include <memory>
#include <vector>

#include "engine/core/Cast.h"
#include "engine/core/Event.h"
#include "engine/core/Maths.h"
#include "game/BuffType.h"
#include "game/CampState.h"
#include "game/DamageType.h"
#include "game/IObject.h"
#include "game/ObjectState.h"
#include "game/ids/BuffId.h"
#include "game/ids/EquipmentId.h"
#include "game/ids/KsatriyaId.h"
#include "game/ids/KsatriyaSkinId.h"
#include "game/ids/SkillId.h"
#include "game/ids/SpecialEventId.h"
#include "game/ids/UnitIds.h"
#include "game/mvc/ObservableList.h"

namespace Engine {
class SceneObject;
}
namespace trivanta::game {
class BuffState;
class ComboEntityChanged;
class ObjectNetworkData;
class SkillEntityChanged;
}  // namespace trivanta::game

namespace Game {

class Buff;
class BuffList;
class IBuffable;
class IDeath;
class IHp;
class IMana;
class IVision;

// ---- What the events tell ----

namespace Detail {
template <class Handler>
struct EventFor;
template <class... Args>
struct EventFor<void(Args...)> {
    using Type = Engine::Event<Args...>;
};
}  // namespace Detail

/// The event whose handlers have this type.
template <class Handler>
using EventOf = typename Detail::EventFor<Handler>::Type;

using DamageEventHandler = void(IObject& unit, IObject* source, float damage, DamageType damageType,
                                DamageSourceType damageSourceType, bool isCritical, int timeStamp, int comboIndex);
using DeathEventHandler = void(IDeath& unit, IObject* source, int timeStamp);
using HpChangeEventHandler = void(int objectId, float currentHp);
using HealingEventHandler = void(IHp& unit, IObject* source, float healAmount, int timeStamp);
using ManaChangeEventHandler = void(int objectId, float currentMana);
using RestoreManaEventHandler = void(IMana& unit, float manaAmount, int timeStamp);
using LevelGainEventHandler = void(int objectId, int newLevel, int skillPoint, int timeStamp);

using ApplyBuffEventHandler = void(const std::shared_ptr<Buff>& buff, IBuffable& unit, int timeStamp);
using RemoveBuffEventHandler = void(const std::shared_ptr<Buff>& buff, IBuffable& unit, int timeStamp,
                                    bool isReplacing);
using ExpireBuffEventHandler = void(const std::shared_ptr<Buff>& buff, IBuffable& unit, int timeStamp);

using ObjectSeenEventHandler = void(IVision& unit, Faction faction);
using ObjectUnseenEventHandler = void(IVision& unit, Faction faction);
using BlinkEventHandler = void(int objectId, float positionX, float positionY);
using AttackPointEventHandler = void(int objectId, int targetId, int comboIndex, int timeStamp);

using ChangeSkillSlotEventHandler = void(int objectId, SkillId previousSkillId, int slotIndex, int newSkillIndex);
using ChangeMantraSlotEventHandler = void(int objectId, int slotIndex, int newMantraIndex);
using ActivateSkillEventHandler = void(int casterObjectId, int skillObjectId);
using CancelSkillEventHandler = void(int casterObjectId, int skillObjectId);
using ActivateMantraEventHandler = void(int casterObjectId, int mantraObjectId);
using SpecialSkillEventHandler = void(int objectId, int targetId, SpecialSkillEventId specialSkillEventId);
using RaksasaSpawnedEventHandler = void(int objectId, int campId);
using YaksaSpawnedEventHandler = void(int objectId, int campId);

// ---- Time ----

/// Something that takes part in each frame of a battle, while the battle is in step with the server.
class IUpdate {
public:
    virtual ~IUpdate() = default;
    /// `timeStep`: the frame's length in seconds.
    virtual void Update(int timeStamp, float timeStep) = 0;
};

// ---- Places and movement ----

class IPosition : public virtual IObject {
public:
    virtual Engine::Vec2 GetPosition() const = 0;
    virtual float GetRotation() const = 0;
    virtual void SetPosition(Engine::Vec2 position, float rotation) = 0;
    virtual void SetRotation(float rotation) = 0;
};

/// A unit that the server moves.
class IMovement : public virtual IPosition {};

/// A unit that can be pushed about.
class IForceMove : public virtual IMovement {
public:
    virtual void SetForceMoveSpeed(float speed) = 0;
};

class IBlinkable : public virtual IObject {
public:
    EventOf<BlinkEventHandler> Blinked;
    virtual void Blink(Engine::Vec2 target) = 0;
};

/// A unit that players steer.
class IControllable : public virtual IObject {
public:
    virtual void InputMove(Engine::Vec2 direction) = 0;
};

// ---- Sight ----

class IVision : public virtual IObject {
public:
    // Nobody listens to these two yet.
    EventOf<ObjectSeenEventHandler> SeenEvent;
    EventOf<ObjectUnseenEventHandler> UnseenEvent;
    virtual bool SeenBy(Faction faction) const = 0;
    virtual void Seen(Faction faction) = 0;
    virtual void Unseen(Faction faction) = 0;
};

class IBushUser : public virtual IVision {
public:
    virtual void EnterBush() = 0;
    virtual void ExitBush() = 0;
};

// ---- Attacks ----

/// A unit above which projectiles start.
class IProjectileOwner {
public:
    virtual ~IProjectileOwner() = default;
    virtual float GetProjectileStartHeight() const = 0;
};

class IProjectileTarget : public virtual IObject {
public:
    /// The point in the world at which projectiles and hit effects aim.
    virtual Engine::Vec3 GetTargetPosition() const = 0;
};

/// A target that is hit from farther away than others.
class IProjectileWidth {
public:
    virtual ~IProjectileWidth() = default;
    virtual float GetProjectileWidth() const = 0;
};

class IDamageable : public virtual IProjectileTarget {
public:
    EventOf<DamageEventHandler> Damaged;
    virtual void Damage(IObject* source, float damage, DamageType damageType, DamageSourceType damageSourceType,
                        bool isCritical, int timeStamp, int comboIndex) = 0;
};

class IAttack : public virtual IProjectileOwner, public virtual IObject {
public:
    /// None: it attacks nobody.
    virtual void ChangeTarget(IDamageable* target) = 0;
};

class ITargetTracker : public virtual IObject {
public:
    virtual void SetTargetTrackerTargetId(int targetId) = 0;
};

// ---- Life, mana, growth ----

class IState : public virtual IObject {
public:
    virtual ObjectState GetState() const = 0;
    virtual void SetState(ObjectState state) = 0;
};

class IHp : public virtual IObject {
public:
    EventOf<HpChangeEventHandler> HpChanged;  // nobody listens yet
    EventOf<HealingEventHandler> Healed;
    virtual IObservable<float>& GetTotalMaxHp() = 0;
    virtual float GetCurrentHp() const = 0;
    virtual void SyncHp(float currentHp) = 0;
    virtual void Heal(IObject* source, float healAmount, int timeStamp) = 0;
};

class IShield : public virtual IObject {
public:
    virtual void SyncShield(float shieldValue) = 0;
};

class IDeath : public virtual IObject {
public:
    /// As the server tells it, with killer and time. Views have one of their own, which comes with the state.
    EventOf<DeathEventHandler> Death;
    virtual bool IsDead() const = 0;
    virtual void Die(int timeStamp, IObject* source) = 0;
};

class IMana : public virtual IObject {
public:
    EventOf<ManaChangeEventHandler> ManaChanged;  // nobody listens yet
    EventOf<RestoreManaEventHandler> ManaRestored;
    virtual IObservable<float>& GetTotalMaxMana() = 0;
    virtual float GetCurrentMana() const = 0;
    virtual void SyncMana(float currentMana) = 0;
    virtual void Restore(float manaAmount, int timeStamp) = 0;
};

class IExp : public virtual IObject {
public:
    virtual void SetExp(int experience) = 0;
};

class ILevel : public virtual IExp {
public:
    EventOf<LevelGainEventHandler> LevelChanged;
    virtual int GetLevel() const = 0;
    virtual void SetLevel(int level, int skillPoint) = 0;
};

// ---- Buffs ----

class IBuffable : public virtual IObject {
public:
    EventOf<ApplyBuffEventHandler> ApplyBuffEvent;
    EventOf<RemoveBuffEventHandler> RemoveBuffEvent;
    EventOf<ExpireBuffEventHandler> BuffExpired;
    virtual float GetTotalStatusResist() const = 0;
    virtual BuffList& GetBuffList() = 0;
    virtual bool HasBuff(BuffType buffType) const = 0;
    virtual bool HasBuff(BuffId buffId) const = 0;
    /// The first buff with that id, or none.
    virtual std::shared_ptr<Buff> GetBuff(BuffId buffId) const = 0;
    virtual void UpdateBuffApplied(const trivanta::game::BuffState& buffState) = 0;
    virtual void UpdateBuffRemoved(const trivanta::game::BuffState& buffState, bool isReplacing) = 0;
    virtual void UpdateBuffExpired(const trivanta::game::BuffState& buffState) = 0;
};

// ---- Skills, mantras, combos, items ----

class ISkillHolder : public virtual IObject {
public:
    EventOf<ChangeSkillSlotEventHandler> ChangedSkillSlot;
    virtual bool CanCastSkill(StateBypassFlag stateBypassFlag) const = 0;
    virtual void SetCastingSkillSlot(int skillSlot) = 0;
};

class IMantraHolder : public virtual IObject {
public:
    EventOf<ChangeMantraSlotEventHandler> ChangedMantraSlot;
};

/// A unit whose normal attacks add up to a combo.
class ICombo : public virtual IObject {
public:
    EventOf<AttackPointEventHandler> AttackPointReached;
    virtual void SetCombo(int comboIndex) = 0;
    virtual void SetComboWindowTime(float comboTimeStamp) = 0;
    virtual void SetComboCooldown(float comboCooldown) = 0;
    virtual void TriggerAttackPointReached(int targetId, int comboIndex, int timeStamp) = 0;
};

class ICooldownReduction : public virtual IObject {
public:
    /// A fraction: 0.25 for a quarter less.
    virtual float GetTotalCooldownReduction() const = 0;
};

class IEquipable : public virtual IObject {
public:
    virtual ObservableList<EquipmentId>& GetEquipmentList() = 0;
    virtual void UpdateEquipmentList(std::vector<EquipmentId> equipments) = 0;
};

/// A hero, who carries runes.
class IYantra : public virtual IObject {};

/// A hero who can turn into another.
class IChangeableId : public virtual IObject {
public:
    virtual void SetNewId(KsatriyaId ksatriyaId) = 0;
};

/// A skill, a combo, a mantra or an item's passive: a battle object that belongs to a unit.
class IOwned : public virtual IObject {
public:
    /// The unit, or none once it is gone.
    virtual IObject* GetOwner() const = 0;
};

class ISkillController : public virtual IOwned {
public:
    EventOf<SpecialSkillEventHandler> SpecialSkillEvent;
    virtual SkillId GetSkillId() const = 0;
    virtual void UpdateSkillModel(const trivanta::game::ObjectNetworkData& data) = 0;
    virtual void UpdateSkillEntity(const trivanta::game::SkillEntityChanged& change) = 0;
};

/// A skill that its unit casts; any other skill is passive.
class IActiveSkillController : public virtual ISkillController {
public:
    Engine::Event<int> UpdateSkillLevelEvent;  // with the skill points that its unit has left
    EventOf<ActivateSkillEventHandler> ActivateSkillEvent;
    EventOf<CancelSkillEventHandler> CancelSkillEvent;
    virtual void UpdateSkillLevel(int level, int skillPoint, int limitIndex) = 0;
};

class IMantraController : public virtual IOwned {
public:
    EventOf<ActivateMantraEventHandler> ActivateMantraEvent;
    virtual void UpdateMantraModel(const trivanta::game::ObjectNetworkData& data) = 0;
};

class IComboController : public virtual IOwned {
public:
    EventOf<SpecialSkillEventHandler> SpecialSkillEvent;
    virtual void UpdateComboModel(const trivanta::game::ObjectNetworkData& data) = 0;
    virtual void UpdateComboEntity(const trivanta::game::ComboEntityChanged& change) = 0;
};

// ---- Jungle and temples ----

class ICreepBehaviour : public virtual IObject {
public:
    virtual void SetCreepState(CreepAIState state) = 0;
    /// In seconds.
    virtual void SetCreepOutsideCampTimer(float timer) = 0;
};

class IRaksasaBehaviour : public virtual IObject {
public:
    EventOf<RaksasaSpawnedEventHandler> RaksasaSpawned;
    virtual void SetRaksasaState(SpecialCreepAIState state) = 0;
    virtual void SetRaksasaOutsideCampTimer(float timer) = 0;
};

class IYaksaBehaviour : public virtual IObject {
public:
    EventOf<YaksaSpawnedEventHandler> YaksaSpawned;
    virtual void SetYaksaState(SpecialCreepAIState state) = 0;
    virtual void SetYaksaOutsideCampTimer(float timer) = 0;
};

class IRaksasaCampController : public virtual IObject {
public:
    virtual void SetRaksasaCampState(CampState state) = 0;
};

class IYaksaCampController : public virtual IObject {
public:
    virtual void SetYaksaCampState(CampState state) = 0;
};

class ITempleController : public virtual IObject {
public:
    virtual void UpdateTempleModel(const trivanta::game::ObjectNetworkData& data) = 0;
};

/// A unit that can take a temple's artifact.
class ITempleUser : public virtual IObject {
public:
    virtual void ObtainArtifact(ArtifactId artifactId) = 0;
};

// ---- What views can do ----

/// Draws what its unit's normal attack does to a target.
class IHitEffect : public virtual IObject {
public:
    virtual void InstantiateNormalHitFX(IObject& target, int comboIndex, Engine::Vec2 sourcePosition) = 0;
};

/// Plays what its unit's skills sound like where they hit.
class ISkillHitSFX : public virtual IObject {
public:
    virtual void PlaySkillHitSound(SkillId skillId, Engine::SceneObject& hit) = 0;
};

class IKsatriyaView : public virtual IObject {
public:
    Engine::Event<> KsatriyaInterruptedEvent;
    virtual KsatriyaId GetKsatriyaId() const = 0;
    /// The hero that the player entered the battle with.
    virtual KsatriyaId GetOriginalId() const = 0;
    virtual KsatriyaSkinId GetKsatriyaSkinId() const = 0;
    virtual void ClientPlaySpawnSFX() = 0;
};

/// A hero's view that can show the raksatriya in the hero's place.
class IRaksatriyaView : public virtual IObject {
public:
    Engine::Event<int> RaksatriyaTransformed;  // with its level
    Engine::Event<> RaksatriyaReverted;
    virtual void ClientRaksatriyaTransform(int raksatriyaLevel) = 0;
    virtual void ClientRaksatriyaRevert() = 0;
    virtual bool IsRaksatriya() const = 0;
};

}  // namespace Game

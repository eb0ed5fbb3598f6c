// `GlobalEventSystem`: what happens to any unit of the battle, in one place.
//
//     auto& events = GameApplication::Current()->GetGlobalEventSystem();
//     events.DamageEvent.Add(this, &DamageNumbers::OnDamaged);
//     events.ClientBeginCharging(objectId, 1.5f);                            // raises `BeginChargingEvent`
//
// It listens to each controller that is registered, by what the controller can do, and raises the same again. Events
// that no unit has are raised by the code that learns of them.
#pragma once

#include <utility>
#include <vector>

#include "game/Capabilities.h"

namespace Game {

// Initialize takes it by reference, so the declaration is enough here; the source file includes
// the full class.
class Application;

using SpecialBuffEventHandler = void(int objectId, int targetId, SpeciallBuffEventId specialBuffEventId);
using BeginChannelingEventHandler = void(int casterObjectId, float channellingTime);
using StopChannelingEventHandler = void(int casterObjectId);
using ChannelChargeCancelSFXEventHandler = void(int casterObjectId);
using KsatriyaKilledEventHandler = void(int deadObjectId, int killerObjectId, const std::vector<int>& assistObjectIds);
using GainGoldBountyEventHandler = void(int objectId, int addedValue, int sourceObjectId);
using RaksatriyaEventHandler = void(int objectId);
using BeginChargingEventHandler = void(int objectId, float chargingTime);
using StopChargingEventHandler = void(int objectId);

/// Each event, the operation that raises it, and what its handlers are given.
#define GAME_GLOBAL_EVENTS(ROW)                                                                     \
    ROW(DamageEvent, OnDamaged, DamageEventHandler)                                                 \
    ROW(DeathEvent, OnDeath, DeathEventHandler)                                                     \
    ROW(ChangeSkillSlotEvent, OnChangedSkillSlot, ChangeSkillSlotEventHandler)                      \
    ROW(ChangeMantraSlotEvent, OnChangedMantraSlot, ChangeMantraSlotEventHandler)                   \
    ROW(RaksasaSpawnedEvent, OnRaksasaSpawned, RaksasaSpawnedEventHandler)                          \
    ROW(YaksaSpawnedEvent, OnYaksaSpawned, YaksaSpawnedEventHandler)                                \
    ROW(LevelGainEvent, OnLevelGained, LevelGainEventHandler)                                       \
    ROW(SpecialSkillEvent, OnSpecialSkillCalled, SpecialSkillEventHandler)                          \
    ROW(SpecialBuffEvent, CallSpecialBuffEvent, SpecialBuffEventHandler)                            \
    ROW(ActivateSkillEvent, OnSkillActivated, ActivateSkillEventHandler)                            \
    ROW(CancelSkillEvent, OnSkillCancelled, CancelSkillEventHandler)                                \
    ROW(BeginChannellingEvent, OnChannellingBegin, BeginChannelingEventHandler)                     \
    ROW(StopChannellingEvent, OnChannellingStop, StopChannelingEventHandler)                        \
    ROW(CancelChannelChargeSFXEvent, OnChannellChargeCancelSFX, ChannelChargeCancelSFXEventHandler) \
    ROW(ActivateMantraEvent, OnMantraActivated, ActivateMantraEventHandler)                         \
    ROW(HealingEvent, OnHealed, HealingEventHandler)                                                \
    ROW(RestoreManaEvent, OnManaRestored, RestoreManaEventHandler)                                  \
    ROW(ApplyBuffEvent, OnBuffApplied, ApplyBuffEventHandler)                                       \
    ROW(RemoveBuffEvent, OnBuffRemoved, RemoveBuffEventHandler)                                     \
    ROW(BuffExpiredEvent, OnBuffExpired, ExpireBuffEventHandler)                                    \
    ROW(BlinkEvent, OnBlinked, BlinkEventHandler)                                                   \
    ROW(KsatriyaKilledEvent, OnKsatriyaKilled, KsatriyaKilledEventHandler)                          \
    ROW(AttackPointEvent, OnAttackPointReached, AttackPointEventHandler)                            \
    ROW(ClientGoldGainBountyEvent, ClientOnGoldBountyGained, GainGoldBountyEventHandler)            \
    ROW(ClientRaksatriyaTransform, CallClientRaksatriyaTransform, RaksatriyaEventHandler)           \
    ROW(ClientRaksatriyaRevert, CallClientRaksatriyaRevert, RaksatriyaEventHandler)                 \
    ROW(BeginChargingEvent, ClientBeginCharging, BeginChargingEventHandler)                         \
    ROW(StopChargingEvent, ClientStopCharging, StopChargingEventHandler)

// Holds one event and one raising method for each row of GAME_GLOBAL_EVENTS. There are two ways
// in: events that controllers have are connected in OnControllerRegistered, and the others are
// raised by a call, so that ClientStopCharging(7) raises StopChargingEvent for object 7. As an
// Engine::Owner it can stand as the owner of the handlers that it adds to the controllers. A new
// event takes a row in the table and, if controllers raise it, a `follow` line in the source file.
class GlobalEventSystem : public Engine::Owner {
public:
// Turns a row into two members, so neither an event's nor an operation's name may occur twice in
// the table. The operation takes any arguments and forwards them, which means that a wrong call is
// reported from inside Raise and not at the operation's own signature. A bare braced list can't be
// deduced either: the assist ids of OnKsatriyaKilled have to be passed as a real vector.
#define ROW(Event, Operation, Handler)            \
    EventOf<Handler> Event;                       \
    template <class... Args>                      \
    void Operation(Args&&... args) {              \
        Event.Raise(std::forward<Args>(args)...); \
    }
    // The first row becomes the event DamageEvent, of type EventOf<DamageEventHandler>, and the
    // method OnDamaged. ROW is undefined right after, so that Clear can define its own over the
    // same table; a row added there is thus declared and cleared without further code.
    GAME_GLOBAL_EVENTS(ROW)
#undef ROW

    /// Listens to every controller that is registered from now on.
    void Initialize(Application& application);
    /// Lets go of all handlers.
    void Clear();

private:
    // Called through the application's ControllerRegistered event. One controller can match
    // several interfaces and is connected for each: an active skill's passes on its special,
    // activate and cancel events. A controller that matches none is left alone.
    void OnControllerRegistered(IController& controller);
};

}  // namespace Game

/*
 * Gathers the events of single controllers into shared ones. Initialize subscribes to
 * registrations; from then on each new controller is asked for every interface listed below, and
 * those it has are connected to an event of this object. It has to run before the first controller
 * that matters is registered.
 */
#include "game/events/GlobalEventSystem.h"

#include "game/mvc/Application.h"

namespace Game {

void GlobalEventSystem::Initialize(Application& application) {
    application.ControllerRegistered.Add(this, &GlobalEventSystem::OnControllerRegistered);
}

void GlobalEventSystem::Clear() {
#define ROW(Event, Operation, Handler) Event.Clear();
    GAME_GLOBAL_EVENTS(ROW)
#undef ROW
}

void GlobalEventSystem::OnControllerRegistered(IController& controller) {
    // Both the interface and the argument types are deduced from the member pointer, so a line
    // below compiles only if the two events carry the same arguments.
    const auto follow = [&]<class Unit, class... Args>(Engine::Event<Args...> Unit::*from, Engine::Event<Args...>& to) {
        Unit* unit = Engine::As<Unit>(&controller);
        // `to` is a member of this object, so the captured reference lasts as long as the object.
        // The cast keeps reference arguments as references instead of copying them.
        if (unit) (unit->*from).Add(this, [&to](Args... args) { to.Raise(static_cast<Args>(args)...); });
    };
    follow(&IDamageable::Damaged, DamageEvent);
    follow(&IDeath::Death, DeathEvent);
    follow(&ISkillHolder::ChangedSkillSlot, ChangeSkillSlotEvent);
    follow(&IMantraHolder::ChangedMantraSlot, ChangeMantraSlotEvent);
    follow(&IRaksasaBehaviour::RaksasaSpawned, RaksasaSpawnedEvent);
    follow(&IYaksaBehaviour::YaksaSpawned, YaksaSpawnedEvent);
    follow(&ICombo::AttackPointReached, AttackPointEvent);
    // Combos and skills share this event, so its handlers hear of both.
    follow(&IComboController::SpecialSkillEvent, SpecialSkillEvent);
    follow(&ILevel::LevelChanged, LevelGainEvent);
    follow(&ISkillController::SpecialSkillEvent, SpecialSkillEvent);
    follow(&IActiveSkillController::ActivateSkillEvent, ActivateSkillEvent);
    follow(&IActiveSkillController::CancelSkillEvent, CancelSkillEvent);
    follow(&IMantraController::ActivateMantraEvent, ActivateMantraEvent);
    follow(&IHp::Healed, HealingEvent);
    follow(&IMana::ManaRestored, RestoreManaEvent);
    follow(&IBuffable::ApplyBuffEvent, ApplyBuffEvent);
    follow(&IBuffable::RemoveBuffEvent, RemoveBuffEvent);
    follow(&IBuffable::BuffExpired, BuffExpiredEvent);
    follow(&IBlinkable::Blinked, BlinkEvent);
}

}  // namespace Game

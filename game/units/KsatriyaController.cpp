/*
 * Carries out what heroes do: it writes the results of the server's decisions into the model and
 * raises events for those who show them. Skills and mantras are separate objects that join their
 * hero in either order, by registering themselves or by being found when the hero's state arrives.
 * Slots hold object ids, which are resolved to controllers at each request. Most methods write the
 * model before they raise an event, so handlers read the new values.
 */
#include "game/units/KsatriyaController.h"

#include "engine/core/AtOrNone.h"
#include "engine/core/Log.h"
#include "engine/core/Round.h"
#include "game/mode/BaseGameMode.h"
#include "game/tables/GameModeData.h"
#include "game/tables/KsatriyaData.h"
#include "game/targeting/Target.h"

namespace Game {

ENGINE_COMPONENT(KsatriyaController);

void KsatriyaController::OnInitialize() {
    Unit::OnInitialize();
    // The first handler stops the hero's input when it loses control, the second lets go of an
    // attack target that dies. The second listens to the deaths of all units, as the target can be
    // any of them.
    ApplyBuffEvent.Add(this, &KsatriyaController::OnBuffApplied);
    GameApplication::Current()->GetGlobalEventSystem().DeathEvent.Add(this, &KsatriyaController::OnAnyDeath);
}

void KsatriyaController::OnModelSynchronized(KsatriyaModel& model) {
    Unit::OnModelSynchronized(model);
    const auto application = Application::Current();
    // Finds the abilities that existed before their hero. This runs at every synchronization,
    // which does no harm: `AbilityList::Add` refuses an ability that it has. Ids whose object
    // isn't there yet are passed over, and those abilities register themselves later.
    for (const int id : model.skillList) {
        if (auto* skill = Engine::As<ISkillController>(application->GetController(id))) SetListSkillReconnect(*skill);
    }
    for (const int id : model.mantraList) {
        if (auto* mantra = Engine::As<IMantraController>(application->GetController(id))) SetMantraReconnect(*mantra);
    }
}

// ---- Life, mana, growth ----

void KsatriyaController::Damage(IObject* source, float damage, DamageType damageType, DamageSourceType damageSourceType,
                                bool isCritical, int timeStamp, int comboIndex) {
    // Hits that arrive after death are dropped without an event. For a living hero the hit is only
    // told on, and the hit points aren't touched here.
    if (IsDead()) return;
    Damaged.Raise(*this, source, damage, damageType, damageSourceType, isCritical, timeStamp, comboIndex);
}

void KsatriyaController::Heal(IObject* source, float healAmount, int timeStamp) {
    Healed.Raise(*this, source, healAmount, timeStamp);
}

void KsatriyaController::Die(int timeStamp, IObject* source) {
    KsatriyaModel& model = GetModel();
    model.deathTime = timeStamp;
    int seconds = 0;
    if (const BaseGameMode* mode = GameApplication::Current()->GetGameMode()) {
        const float perLevel = GameModeData::GetDeathTimePerLevel(mode->GetId());
        // The wait grows with the level and is cut to whole seconds. With 2.5 per level and a
        // start of 5, level 3 gives 12.5, so 12 seconds; a death at 100000 then sets the respawn
        // to 112000, as time stamps are in milliseconds. Without a game mode the wait is 0.
        seconds = Engine::Truncate(perLevel * static_cast<float>(model.level) +
                                   GameModeData::GetDeathTimeStart(mode->GetId()));
    }
    model.respawnTime = Engine::Truncate(timeStamp + seconds * 1000.0);
    // Comes last, so that whatever the base class sets off finds the times of death and respawn in
    // the model.
    Unit::Die(timeStamp, source);
}

void KsatriyaController::SyncMana(float currentMana) {
    GetModel().currentMana = currentMana;
    ManaChanged.Raise(GetObjectId(), GetCurrentMana());
}

void KsatriyaController::Restore(float manaAmount, int timeStamp) {
    const float maxMana = GetTotalMaxMana();
    // At full mana nothing happens, not even an event.
    if (GetCurrentMana() == maxMana) return;
    // Caps the sum: 90 of 100 plus 30 gives 100. `SyncMana` raises `ManaChanged` with the new
    // value, and after it `ManaRestored` carries the 30 that were asked for, not the 10 gained.
    SyncMana(std::min(GetCurrentMana() + manaAmount, maxMana));
    ManaRestored.Raise(*this, manaAmount, timeStamp);
}

void KsatriyaController::SetLevel(int level, int skillPoint) {
    GetModel().level = level;
    GetModel().skillPoint = skillPoint;
    LevelChanged.Raise(GetObjectId(), GetLevel(), GetModel().skillPoint,
                       GameApplication::Current()->GetCurrentTimeStamp());
}

void KsatriyaController::UpdateEquipmentList(std::vector<EquipmentId> equipments) {
    GetModel().equipmentList.Replace(std::move(equipments));
}

// ---- Movement ----

void KsatriyaController::OnBuffApplied(const std::shared_ptr<Buff>& buff, IBuffable& unit, int timeStamp) {
    // `InputMove` only refuses new directions, so one that is already held must be cleared here,
    // or the hero would keep it for as long as the buff lasts. Attack input goes with it.
    if (buff->buffType != BuffType::Uncontrollable) return;
    GetModel().moveInput = Engine::Vec2{};
    GetModel().attackInput = false;
}

void KsatriyaController::InputMove(Engine::Vec2 direction) {
    // A refused direction isn't remembered: after the buff ends, the hero needs a new call to
    // move.
    if (!HasBuff(BuffType::Uncontrollable)) GetModel().moveInput = direction;
}

void KsatriyaController::Blink(Engine::Vec2 target) {
    GetModel().position = target;
    // Places the object at once along with the model, and keeps its present height, since the
    // target has only ground coordinates.
    GetTransform().SetPosition(Engine::FromGround(target, GetTransform().GetPosition().y));
    Blinked.Raise(GetObjectId(), target.x, target.y);
}

// ---- Attacks ----

int KsatriyaController::GetAttackChaseRange() const {
    return KsatriyaData::GetInt(GetKsatriyaId(), Status::ChaseRange);
}

IDamageable* KsatriyaController::FindNewTarget(AttackButtonType prioritize, int targetingType) const {
    // One search with the range and strictness left open. It looks for living, visible enemies
    // around the hero's position.
    const auto find = [&](int range, bool prioritizeOnly) {
        const auto filter = ObjectFilterFlag::Enemy | ObjectFilterFlag::Alive | ObjectFilterFlag::Visible;
        return Target::GetWithPriority(GetPosition(), static_cast<float>(range), GetFaction(), filter, prioritizeOnly,
                                       prioritize, targetingType, true);
    };
    // The first search covers the attack range and accepts only the kind that the button names. If
    // it finds none, the second covers the chase range and uses that kind as a preference, so it
    // can return another kind.
    IDamageable* target = find(Engine::Truncate(GetModel().Get(Statistic::TotalAttackRange)), true);
    return target ? target : find(GetAttackChaseRange(), false);
}

void KsatriyaController::OnAnyDeath(IDeath& unit, IObject* source, int timeStamp) {
    // 0 stands for no target. Without this the hero would go on holding the id of a dead unit.
    if (unit.GetObjectId() == GetModel().attackTargetId) GetModel().attackTargetId = 0;
}

void KsatriyaController::SetTargetTrackerTargetId(int targetId) {
    if (GetModel().targetTrackerTargetId != targetId) GetModel().targetTrackerTargetId = targetId;
}

void KsatriyaController::TriggerAttackPointReached(int targetId, int comboIndex, int timeStamp) {
    AttackPointReached.Raise(GetObjectId(), targetId, comboIndex, timeStamp);
}

// ---- Skills and mantras ----

bool KsatriyaController::CanCastSkill(StateBypassFlag stateBypassFlag) const {
    // The order decides, as the first of these buffs that is present gives the answer. No flag
    // helps against `Uncontrollable`, and a hero both stunned and silenced needs only
    // `BypassStun`.
    if (HasBuff(BuffType::Uncontrollable)) return false;
    if (HasBuff(BuffType::Stun)) return HasFlag(stateBypassFlag, StateBypassFlag::BypassStun);
    if (HasBuff(BuffType::Silence)) return HasFlag(stateBypassFlag, StateBypassFlag::BypassSilence);
    return !IsDead();
}

void KsatriyaController::SetListSkillReconnect(ISkillController& skillController) {
    auto* active = Engine::As<IActiveSkillController>(&skillController);
    if (!active) {
        // Whatever isn't an active skill takes the single passive place, and a later one replaces
        // the earlier.
        passiveSkillController = &skillController;
    } else if (listSkillController.Add(*active)) {
        // Reached only when the skill is new to the list, so repeated synchronizations don't add
        // the handler again.
        active->UpdateSkillLevelEvent.Add(this, &KsatriyaController::OnUpdateSkillLevel);
    }
}

ISkillController* KsatriyaController::FindSkillController(SkillId skillId) const {
    const auto isWanted = [=](const ISkillController& skill) { return skill.GetSkillId() == skillId; };
    if (ISkillController* skill = listSkillController.FindIf(isWanted)) return skill;
    // The passive skill is kept outside the list and has to be asked separately. Its reference can
    // be empty.
    return passiveSkillController && isWanted(*passiveSkillController) ? passiveSkillController.Get() : nullptr;
}

namespace {

template <class Ability>
std::array<Ability*, KsatriyaController::SlotCount> InSlots(const AbilityList<Ability>& list,
                                                            const std::vector<int>& slots) {
    std::array<Ability*, KsatriyaController::SlotCount> abilities{};
    // Stops at the shorter of the two, so a model with fewer slots leaves the rest null and
    // surplus ones are ignored. An id whose ability isn't in the list gives null as well.
    for (std::size_t i = 0; i < std::min(abilities.size(), slots.size()); ++i) abilities[i] = list.Find(slots[i]);
    return abilities;
}

}  // namespace

std::array<IActiveSkillController*, KsatriyaController::SlotCount> KsatriyaController::GetCurrentSkillControllers()
    const {
    return InSlots(listSkillController, GetModel().skillSlot);
}
std::array<IMantraController*, KsatriyaController::SlotCount> KsatriyaController::GetCurrentMantraControllers() const {
    return InSlots(listMantraController, GetModel().mantraSlot);
}

void KsatriyaController::ReplaceSkill(int slotIndex, int newSkillIndex) {
    constexpr int passiveIndex = 3;  // where the list of all skills has the passive one
    // `newSkillIndex` leaves out the passive skill, which `skillList` includes, so indices from 3
    // on move up by one: 2 stays 2, 3 becomes 4. The sum is made in 64 bits so that the largest
    // int can't overflow.
    const std::int64_t listIndex = std::int64_t{newSkillIndex} + (newSkillIndex < passiveIndex ? 0 : 1);
    const auto* previous = Engine::AtOrNone(GetModel().skillSlot, slotIndex);
    const IActiveSkillController* skill = previous ? listSkillController.Find(*previous) : nullptr;
    // Must be worked out before `Replace` overwrites the slot, because the event names the skill
    // that was there. An empty or unknown slot gives `NONE`.
    const SkillId previousSkillId = skill ? skill->GetSkillId() : SkillId::NONE;
    if (!Replace(GetModel().skillSlot, slotIndex, GetModel().skillList, listIndex)) return;
    // Tells the index as the caller gave it, not the shifted `listIndex`.
    ChangedSkillSlot.Raise(GetObjectId(), previousSkillId, slotIndex, newSkillIndex);
}

void KsatriyaController::ReplaceMantra(int slotIndex, int newMantraIndex) {
    // The mantra list has no passive entry to skip, so the index is used as it comes.
    if (!Replace(GetModel().mantraSlot, slotIndex, GetModel().mantraList, newMantraIndex)) return;
    ChangedMantraSlot.Raise(GetObjectId(), slotIndex, newMantraIndex);
}

bool KsatriyaController::Replace(std::vector<int>& slots, int slotIndex, const std::vector<int>& list,
                                 std::int64_t index) {
    // The slot has to exist in the model and also lie below `SlotCount`, since the getters show no
    // slots beyond that.
    int* slot = slotIndex < SlotCount ? Engine::AtOrNone(slots, slotIndex) : nullptr;
    const int* ability = Engine::AtOrNone(list, index);
    // Both places are looked up before anything is written, so a failure leaves the slots as they
    // were. The result tells the callers whether to raise their event, which a write into a plain
    // vector can't do by itself.
    if (!slot || !ability) {
        Engine::Log::Error("Hero {} can't put number {} of {} into slot {}", GetObjectId(), index, list.size(),
                           slotIndex);
        return false;
    }
    *slot = *ability;
    return true;
}

}  // namespace Game

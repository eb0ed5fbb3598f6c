// How a hero learns and casts skills and mantras, and what works by itself.
#include <algorithm>

#include "engine/core/AtOrNone.h"
#include "game/protocol/Event.pb.h"
#include "game/tables/BuffData.h"
#include "game/tables/SkillData.h"
#include "peers/battle/Hero.h"
#include "peers/battle/HeroAbilities.h"
#include "peers/battle/Sequels.h"

namespace Peers {

using namespace Game;
using namespace trivanta::game;
using Engine::Vec2;
using enum Statistic;

// Stun and silence can each be bypassed by their own flag. Ordered or forced movement, death and
// an unfinished cast stop every ability, whatever its flags.
bool Hero::CanCast(StateBypassFlag bypass) const {
    const auto isFree = [&](BuffType state, StateBypassFlag enough) { return !Has(state) || HasFlag(bypass, enough); };
    return IsAlive() && isFree(BuffType::Stun, StateBypassFlag::BypassStun) &&
           isFree(BuffType::Silence, StateBypassFlag::BypassSilence) && !Has(BuffType::OrderedMovement) &&
           field.now >= busyUntil && GetState() != ObjectState::ForceMove;
}

// Picks by the body the hero has now, not by what skillSlot shows, so a sequel shown in a slot for
// a moment doesn't change what the button casts. Null for a slot out of range and for a skill that
// isn't learned yet.
std::shared_ptr<SkillModel> Hero::FindSkill(int slot) const {
    const int first = hero->IsRaksatriya() ? FirstRaksatriyaSkill : GetFirstSkill();
    const auto* skill = slot >= 0 && slot < ActiveSkills ? Engine::AtOrNone(skills, first + slot) : nullptr;
    return skill && (*skill)->level > 0 ? *skill : nullptr;
}

// The slots hold object ids. For a slot out of range id is null, so no mantra matches and the
// result is null.
std::shared_ptr<MantraModel> Hero::FindMantra(int slot) const {
    const int* id = Engine::AtOrNone(hero->mantraSlot, slot);
    const auto mantra = std::ranges::find_if(mantras, [id](auto& each) { return id && each->GetObjectId() == *id; });
    return mantra == mantras.end() ? nullptr : *mantra;
}

void Hero::CastSkill(int slot, Vec2 aim, int targetId) {
    const auto skill = FindSkill(slot);
    if (!skill) return;
    SetCastingSlot(slot);
    const bool hasBegun = Begin(skill, Ability(SkillData::GetData(skill->skillId), skill->level), aim, targetId);
    // Must follow Begin, which reads chargingSince to work out the charge. After a cast that
    // began, chargingSince is already 0 and this does nothing; after a refused one it ends the
    // charging and its state.
    ChargeSkill(slot, false);  // whether it could be cast or not
    // The player's button waits for an answer; bots try again and again.
    if (!hasBegun && !IsLeftToServer()) TellEnd(*skill, field.Tell(&Event::mutable_skill_cancelled));
}

void Hero::CastMantra(int slot, Vec2 aim, int targetId) {
    const auto mantra = FindMantra(slot);
    if (mantra) Begin(mantra, Ability(MantraData::GetData(mantra->mantraId), hero->level), aim, targetId);
}

// Slot 0 shows either the plain mantra or the better one, depending on whether the passives now
// hold the upgrade. Called whenever the items change.
void Hero::ChooseMantra() {
    const Upgrade* upgrade = UpgradeOf(mantras[0]->mantraId);
    if (!upgrade) return;
    const int index = passives.Has(upgrade->passive) ? BetterMantra : 0;
    // The two indexes are 0 and BetterMantra, so subtracting one from BetterMantra gives the
    // other.
    MantraModel &now = *mantras[std::size_t(index)], &before = *mantras[std::size_t(BetterMantra - index)];
    if (hero->mantraSlot[0] == now.GetObjectId()) return;
    hero->mantraSlot[0] = now.GetObjectId();
    // The cooldown goes over to the mantra that takes the slot; otherwise buying or selling the
    // upgrade would make it ready at once.
    now.cooldownFinishedTimestamp = before.cooldownFinishedTimestamp.GetValue();
    Tell(now);
    ChangedMantraSlot& changed = field.Tell(&Event::mutable_changedmantraslot);
    changed.set_object_id(GetId());
    changed.set_slot_index(0);
    changed.set_new_mantra_index(index);
}

void Hero::ChargeSkill(int slot, bool on) {
    const auto skill = FindSkill(slot);
    // Turning on what is on, or off what is off, changes nothing, so chargingSince keeps the time
    // of the first press.
    if (!skill || on == (chargingSince != 0)) return;
    if (on && (!CanCast() || field.now < skill->cooldownFinishedTimestamp)) return;
    chargingSince = on ? field.now : 0;
    if (on) SetCastingSlot(slot);
    // When charging ends, the state becomes Idle only if it is still Charging, so that a state set
    // by something else in the meantime survives.
    if (on || GetState() == ObjectState::Charging) SetState(on ? ObjectState::Charging : ObjectState::Idle);
}

// Checks whether the ability can be cast, pays for it, tells the clients and leaves the effect to
// Finish, which runs later from the field's clock. False means that nothing was spent or changed;
// true only that the cast has begun, as it can still be interrupted.
template <class Model>
bool Hero::Begin(const std::shared_ptr<Model>& model, const Ability& ability, Vec2 aim, int targetId) {
    if (!CanCast(ability.bypass) || field.now < model->cooldownFinishedTimestamp ||
        hero->currentMana < ability.manaCost)
        return false;
    const Unit* target = field.Find(targetId);
    // Harmful abilities want an enemy and helping ones a unit that isn't: the two booleans must
    // differ.
    const bool isChosen = target && target->IsAlive() && target->IsEnemyOf(*this) != ability.IsHelp();
    const bool needsTarget = ability.IsForOne() || ability.shape == SkillTargetingShape::SingleTargetCone;
    if (needsTarget && !isChosen) return false;
    // The last of the checks, because it takes the charge when it succeeds. A refusal after it
    // would lose that charge.
    if constexpr (std::is_same_v<Model, SkillModel>) {
        if (!SpendCharge(model)) return false;
    }
    StopChannelling();
    owesStroke = false;
    SetMana(hero->currentMana - ability.manaCost);

    const bool isDirected = ability.shape != SkillTargetingShape::Circle && ability.shape != SkillTargetingShape::None;
    // A directed ability without an aim goes where the hero looks.
    if (aim == Vec2{} && isDirected) aim = Engine::DirectionOf(GetYaw());
    // A unit that is found gives the point, even if the ability isn't for one. Otherwise aim is a
    // share of the range: with range 8, an aim of (0.5, 0) lands 4 units away.
    Cast cast{ability, model, GetId(), target ? target->GetPlace() : GetPlace() + aim * ability.range, targetId};
    if (chargingSince != 0 && ability.chargeTime > 0) {
        // Held for 1000 ms with a chargeTime of 2000, the charge is 0.5, and a range from 6 to 10
        // becomes 8. Holding longer than chargeTime adds nothing.
        cast.charge = std::min(float(field.now - chargingSince) / float(ability.chargeTime), 1.0f);
        cast.ability.range = std::lerp(ability.range, ability.maxRange, cast.charge);
    }
    chargingSince = 0;
    // An aim at the hero's own place gives no direction to turn to.
    if (cast.aim != GetPlace()) Turn(Engine::YawOf(cast.aim - GetPlace()));

    model->casting = true;
    model->castTimeStamp = field.now;
    // The cooldown runs from the start of the cast, not from its effect. With a reduction of 0.2,
    // 10000 ms become 8000.
    model->cooldownFinishedTimestamp = field.now + int(float(ability.cooldown) * (1 - Get(TotalCooldownReduction)));
    model->targetPosition = cast.aim;
    model->direction = Engine::Normalize(cast.aim - GetPlace());
    model->targetUnitId = targetId;
    Tell(*model);

    if (ability.channelTime > 0) {
        channellingSince = field.now;
        BeginChannelling& begin = field.Tell(&Event::mutable_begin_channelling);
        begin.set_caster_object_id(GetId());
        begin.set_channeling_time(float(ability.channelTime) / 1000);
        SetState(ObjectState::Channeling);
        // Looks at the channelling again and again until it returns false. It works on its own
        // copies of the cast and the model's pointer, and is mutable because the aim moves along
        // with a single target.
        field.Follow([this, model, cast, since = field.now]() mutable {
            // Only the follower of the newest cast may finish the model; an older one leaves
            // without calling Finish.
            if (model->castTimeStamp != since) return false;  // broken off, and begun again since
            const Unit* target = cast.ability.IsForOne() ? field.Find(cast.targetId) : nullptr;
            // If the target is no longer found, the last known place stays the aim.
            if (target) cast.aim = target->GetPlace();
            if (field.now < since + cast.ability.channelTime) return true;
            // StopChannelling sets channellingSince to 0 and a new channelling gives it another
            // time, so equality means that nothing broke this one off. Either way Finish waits for
            // the full channelling time, and a broken one is then told as cancelled.
            const bool isThrough = channellingSince == since;
            if (isThrough) StopChannelling();
            Finish(model, cast, isThrough);
            return false;
        });
        return true;
    }
    constexpr int usualCastPoint = 200;
    const int castPoint = ability.castPoint > 0 ? ability.castPoint : usualCastPoint;
    // Until the cast point the hero can't begin another cast, and Act leaves him standing.
    busyUntil = field.now + castPoint;
    SetState(std::is_same_v<Model, SkillModel> ? ObjectState::Skill : ObjectState::Mantra);
    field.After(castPoint, [this, model, cast] {
        // Only the moment of the cast point counts: a stun that has come and gone in between stops
        // nothing, and neither does a silence.
        const bool isStopped = Has(BuffType::Stun) && !HasFlag(cast.ability.bypass, StateBypassFlag::BypassStun);
        Finish(model, cast, IsAlive() && !isStopped);
    });
    return true;
}

template <class Ending>
void Hero::TellEnd(const SkillModel& skill, Ending& event) {
    event.set_caster_object_id(GetId());
    event.set_skill_object_id(skill.GetObjectId());
}

// The common end of channelled casts, casts with a cast point, and sequels. It clears the casting
// mark and tells the outcome, and only a cast that got through has its effect and what follows
// from it.
template <class Model>
void Hero::Finish(const std::shared_ptr<Model>& model, const Cast& cast, bool isThrough) {
    model->casting = false;
    // A mantra that was interrupted isn't spent.
    if (std::is_same_v<Model, MantraModel> && !isThrough) model->cooldownFinishedTimestamp = field.now;
    Tell(*model);
    if constexpr (std::is_same_v<Model, SkillModel>) {
        isThrough ? TellEnd(*model, field.Tell(&Event::mutable_skill_activated))
                  : TellEnd(*model, field.Tell(&Event::mutable_skill_cancelled));
    } else if (isThrough) {
        MantraActivated& activated = field.Tell(&Event::mutable_mantra_activated);
        activated.set_caster_object_id(GetId());
        activated.set_mantra_object_id(model->GetObjectId());
    }
    // Released before Continue and ChangeForm, so the effect starts while the hero still has the
    // body he cast it with.
    if (isThrough) Release(field, cast);
    if constexpr (std::is_same_v<Model, SkillModel>) {
        if (isThrough) Continue(*model);
        // Slots hold object ids, so this asks whether the skill is the one now in the last active
        // slot. Casting that one through switches between the two forms; ChangeForm ignores heroes
        // who have just one.
        const bool isThird = model->GetObjectId() == hero->skillSlot[ActiveSkills - 1];
        if (isThrough && isThird && !hero->IsRaksatriya()) ChangeForm(hero->formId == 0);
    }
}

// Casts the skills that follow from this one by themselves, without mana, charges or the checks in
// Begin.
void Hero::Continue(const SkillModel& first) {
    for (const Sequel& sequel : Sequels) {
        if (sequel.first != first.skillId) continue;
        const auto next = *std::ranges::find(skills, sequel.next, &SkillModel::skillId);
        // The sequel is raised to the level of the skill that starts it, as its numbers are read
        // by its own level.
        next->level = first.level.GetValue();
        // If the first skill is in no slot, this is the number of slots, which ShowCast turns
        // away; the sequel still works, unseen.
        const int slot = int(std::ranges::find(hero->skillSlot, first.GetObjectId()) - hero->skillSlot.begin());
        for (int i = 1; i <= sequel.times; ++i) {
            // Counted from the first cast: with a pause of 400 and three times, the sequels come
            // after 400, 800 and 1200 ms.
            field.After(i * sequel.pause, [this, next, slot] {
                if (!IsAlive()) return;
                ShowCast(*next, slot);
                next->casting = true;
                next->castTimeStamp = field.now;
                Tell(*next);
                const Ability ability(SkillData::GetData(next->skillId), next->level);
                // Sought anew each time, so a sequel can go to another enemy than the first cast
                // did. With nobody near, it goes straight ahead.
                const Unit* target = FindTarget();
                const Vec2 aim =
                    target ? target->GetPlace() : GetPlace() + Engine::DirectionOf(GetYaw()) * ability.range;
                // Finish calls Continue again, so a sequel that is itself the first of another
                // entry goes on from there.
                Finish(next, Cast{ability, next, GetId(), aim, target ? target->GetId() : 0}, true);
            });
        }
    }
}

// Shows a sequel in the slot of its first skill for a short time. This is only the look of it:
// when it returns early, the caller releases the skill all the same.
void Hero::ShowCast(const SkillModel& skill, int slot) {
    constexpr int duration = 300;
    const bool canAct = !Has(BuffType::Stun) && GetState() != ObjectState::ForceMove && !hero->IsRaksatriya();
    if (slot >= ActiveSkills || !canAct) return;
    const auto index = std::ranges::find(skills, &skill, [](const auto& each) { return each.get(); }) - skills.begin();
    PutIntoSlot(slot, int(index));
    SetCastingSlot(slot);
    StopChannelling();
    // Never shortens a longer wait that is already running.
    busyUntil = std::max(busyUntil, field.now + duration);
    SetState(ObjectState::Skill);
    field.After(duration, [this, slot, id = skill.GetObjectId()] {
        // A change of form, a transformation or the next sequel may have refilled the slot
        // meanwhile; then it is left alone.
        if (hero->skillSlot[std::size_t(slot)] == id) PutIntoSlot(slot, GetFirstSkill() + slot);
    });
}

// The HP below which the passive skill works, from a share in the table: 0.3 of 1000 HP gives 300.
// With 0 it doesn't wait for low HP, and Strike sets it off at the end of a combo instead.
float Hero::GetNeed() const {
    const SkillModel& passive = *skills[ActiveSkills];
    return SkillData::GetFloat(passive.skillId, SkillParameter::HPThreshold, passive.level) * GetMaxHp();
}

// Sets off the passive skill, which stands in the list right after the active ones, unless it is
// cooling down or the hero is a raksatriya. Lose passes the hero himself as other, Strike the unit
// he hit.
void Hero::WorkPassive(const Unit& other) {
    const auto& skill = skills[ActiveSkills];
    if (hero->IsRaksatriya() || field.now < skill->cooldownFinishedTimestamp) return;
    Ability ability(SkillData::GetData(skill->skillId), skill->level);
    // Replaces the shape from the table on this copy only.
    ability.shape = SkillTargetingShape::GlobalEnemy;
    Release(field, {ability, skill, GetId(), other.GetPlace(), other.GetId()});
    if (ability.cooldown == 0) return;
    // Unlike in Begin, the cooldown isn't shortened by the hero's statistics.
    skill->cooldownFinishedTimestamp = field.now + ability.cooldown;
    Tell(*skill);
    for (const BuffId buff : BuffData::ListOf(NameOf(skill->skillId))) {
        // Of the buffs listed for the skill, just the one that shows the cooldown is added here,
        // lasting as long as the cooldown.
        const bool isClock = BuffData::GetEnum<BuffType>(buff, BuffParameter::Type) == BuffType::CooldownIndicator;
        if (isClock) AddBuff(buff, skill->level, *this, {float(ability.cooldown)});
    }
}

bool Hero::SpendCharge(const std::shared_ptr<SkillModel>& skill) {
    const int most = SkillData::GetInt(skill->skillId, SkillParameter::MaxCharges, skill->level);
    // A skill without charges in the table can be cast as often as its cooldown allows.
    if (most == 0) return true;
    if (skill->currentChargeAmount == 0) return false;
    skill->currentChargeAmount = skill->currentChargeAmount - 1;
    // Only the step down from the full number starts recharging. With three charges, going from 3
    // to 2 starts it, and going from 2 to 1 finds it running; starting it again would give charges
    // back twice as fast.
    if (skill->currentChargeAmount == most - 1) Recharge(skill);
    return true;
}

/// Gives a skill back one charge after the other, until it has all.
void Hero::Recharge(const std::shared_ptr<SkillModel>& skill) {
    const int time = SkillData::GetInt(skill->skillId, SkillParameter::RechargeTime, skill->level);
    skill->rechargeFinishedTimestamp = field.now + time;
    field.After(time, [this, skill] {
        skill->currentChargeAmount = skill->currentChargeAmount + 1;
        // The most is read again at the present level, so a level gained meanwhile counts.
        // Recharge comes before Tell, so that the message holds the new finishing time.
        if (skill->currentChargeAmount < SkillData::GetInt(skill->skillId, SkillParameter::MaxCharges, skill->level)) {
            Recharge(skill);
        }
        Tell(*skill);
    });
}

void Hero::Tell(SkillModel& skill) {
    field.Tell(&Event::mutable_skill_model_changed) = skill.GenerateObjectNetworkData();
}
void Hero::Tell(MantraModel& mantra) {
    field.Tell(&Event::mutable_mantra_model_changed) = mantra.GenerateObjectNetworkData();
}

void Hero::SetCastingSlot(int slot) {
    if (hero->castingSkillSlot == slot) return;
    hero->castingSkillSlot = slot;
    ChangedCastingSkillSlot& changed = field.Tell(&Event::mutable_casting_skillslot_changed);
    changed.set_object_id(GetId());
    changed.set_slot_index(slot);
}

// Only clears the time and tells the clients. The follower in Begin notices the change and
// finishes the cast as cancelled. Can be called when nothing is channelled.
void Hero::StopChannelling() {
    if (channellingSince == 0) return;
    channellingSince = 0;
    field.Tell(&Event::mutable_stop_channelling).set_caster_object_id(GetId());
}

// Spends a skill point on an active skill. It goes through the first body's skills, and the same
// skill of the other form is brought to the same level.
void Hero::RaiseSkill(int slot) {
    const auto* found = Engine::AtOrNone(skills, slot);
    if (!found || slot >= ActiveSkills || hero->skillPoint == 0) return;
    SkillModel& skill = **found;
    const auto* other = FormOf(hero->originalId) ? Engine::AtOrNone(skills, FirstSkillOfOtherForm + slot) : nullptr;
    const int level = skill.level;
    const bool isUltimate = SkillData::GetBool(skill.skillId, SkillParameter::Ultimate);
    // An ultimate needs hero levels 4, 8, 12 for its levels 1, 2, 3; another skill needs 1, 3, 5.
    const int neededLevel = isUltimate ? 4 * (level + 1) : 2 * level + 1;
    if (level >= SkillData::GetInt(skill.skillId, SkillParameter::MaxLevel) || hero->level < neededLevel) return;
    skill.level = level + 1;
    hero->skillPoint = hero->skillPoint - 1;
    // Told after the point is taken, because the message also carries the points left.
    TellLevel(skill);
    if (isUltimate) {  // the passive skill grows with it
        skills[ActiveSkills]->level = skill.level.GetValue();
        Tell(*skills[ActiveSkills]);
    }
    if (other) {
        (*other)->level = skill.level.GetValue();
        TellLevel(**other);
    }
    const int charges = SkillData::GetInt(skill.skillId, SkillParameter::MaxCharges, skill.level);
    // The first level fills the charges; later ones leave them as they are.
    if (level > 0 || charges == 0) return;
    skill.currentChargeAmount = charges;
    Tell(skill);
}

void Hero::TellLevel(const SkillModel& skill) {
    SkillLevelChanged& changed = field.Tell(&Event::mutable_skill_level_changed);
    changed.set_object_id(skill.GetObjectId());
    changed.set_owner_object_id(GetId());
    changed.set_new_level(skill.level);
    changed.set_skill_point(hero->skillPoint);
}

void Hero::RefreshMantras() {
    for (const auto& mantra : mantras) {
        // Mantras that are ready already are skipped, so nothing is told about them.
        if (mantra->cooldownFinishedTimestamp <= field.now) continue;
        mantra->cooldownFinishedTimestamp = field.now;
        Tell(*mantra);
    }
}

}  // namespace Peers

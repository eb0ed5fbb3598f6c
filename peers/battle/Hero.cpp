#include "peers/battle/Hero.h"

#include <algorithm>

#include "engine/core/AtOrNone.h"
#include "game/abilities/Combo.h"
#include "game/abilities/ShopAssistant.h"
#include "game/protocol/BattleSetup.pb.h"
#include "game/protocol/Event.pb.h"
#include "game/protocol/PackedPlaces.h"
#include "game/protocol/ProtoTool.h"
#include "game/protocol/SynchronizedData.pb.h"
#include "game/tables/BuffData.h"
#include "game/tables/GameModeData.h"
#include "game/tables/KsatriyaData.h"
#include "game/tables/SkillData.h"
#include "game/tables/YantraData.h"
#include "game/targeting/ObjectTypeExt.h"
#include "game/targeting/Priority.h"
#include "peers/battle/Combos.h"
#include "peers/battle/Sequels.h"

namespace Peers {

using namespace Game;
using namespace trivanta::game;
using Engine::Vec2;
using enum Statistic;

namespace {

constexpr int ActiveSkills = 3;
/// Behind the three and the passive one come those of the raksatriya, then those of the hero's other body.
constexpr int FirstRaksatriyaSkill = 4, FirstSkillOfOtherForm = FirstRaksatriyaSkill + ActiveSkills;

/// The heroes with a second body. The third skill of either leads to the other.
constexpr struct Form {
    KsatriyaId hero, actsAs;
    SkillId firstSkill;
    /// How long they stay in it, in milliseconds; 0: as long as they like.
    int duration;
} Forms[] = {
    {KsatriyaId::KSA005, KsatriyaId::KSA005Alter, SkillId::SKI00511, 0},
    {KsatriyaId::KSA022, KsatriyaId::KSA022, SkillId::SKI02211, 8000},
};

const Form* FormOf(KsatriyaId hero) {
    const auto form = std::ranges::find(Forms, hero, &Form::hero);
    return form == std::end(Forms) ? nullptr : form;
}

/// The better mantra into which an item turns another one. It stands behind the three that every hero has.
constexpr struct Upgrade {
    MantraId plain, better;
    EquipmentPassiveStackType passive;
} Upgrades[] = {
    {MantraId::MAN001, MantraId::MAN201, EquipmentPassiveStackType::UpgradeToArrival},
    {MantraId::MAN002, MantraId::MAN202, EquipmentPassiveStackType::UpgradeToSubzero},
};
constexpr int BetterMantra = 3;

const Upgrade* UpgradeOf(MantraId mantra) {
    const auto upgrade = std::ranges::find(Upgrades, mantra, &Upgrade::plain);
    return upgrade == std::end(Upgrades) ? nullptr : upgrade;
}

/// The hero's own skills, the raksatriya's, those of his other body, and those that come by themselves.
std::vector<int> ListSkills(KsatriyaId hero) {
    std::vector<int> skills = KsatriyaData::GetIntArray(hero, Status::Skill);
    skills.resize(FirstRaksatriyaSkill);
    const auto others = KsatriyaData::GetIntArray(KsatriyaId::RAKSATRIYA, Status::Skill);
    skills.insert(skills.end(), others.begin(), others.end());
    if (const Form* form = FormOf(hero)) {
        for (int i = 0; i < ActiveSkills; ++i) skills.push_back(int(form->firstSkill) + i);
    }
    for (const Sequel& sequel : Sequels) {
        if (std::ranges::count(skills, int(sequel.first))) skills.push_back(int(sequel.next));
    }
    return skills;
}

/// Buffs that add gold to what such a unit yields.
constexpr std::pair<ObjectType, BuffType> GoldBonuses[] = {{ObjectType::Ksatriya, BuffType::BonusGoldFromKsatriya},
                                                           {ObjectType::Minion, BuffType::BonusGoldFromMinion},
                                                           {ObjectType::Creep, BuffType::BonusGoldFromCreep},
                                                           {ObjectType::Raksasa, BuffType::BonusGoldFromCreep},
                                                           {ObjectType::Yaksa, BuffType::BonusGoldFromCreep}};

/// The coloured runes of the player's page add to the hero's figures. Gives back the white one.
WhiteRuneId WearRunes(KsatriyaModel& hero, const PlayerSetup& setup) {
    WhiteRuneId white{};
    std::vector<RuneId> runes;
    for (const auto& slot : setup.yantra_rune_slot()) {
        if (slot.key() == 0) {
            white = WhiteRuneId(slot.value());
        } else if (IsDeclared(RuneId(slot.value()))) {
            runes.push_back(RuneId(slot.value()));
        }
    }
    const YantraPage page("", white, runes);
    const float speed = hero.Get(BaseMovementSpeed);
    for (std::size_t i = 0; i < page.RuneParameters().size(); ++i) {
        const RuneParameter parameter = page.RuneParameters()[i];
        // Runes say how many percent faster he walks.
        const float unit = parameter == RuneParameter::MovementSpeed ? speed * 0.01f : 1;
        hero.GetTotalYantra(parameter) = page.ParametersValue()[i] * unit;
    }
    return white;
}

}  // namespace

// ---- Arrival ----

Hero& Hero::Enter(Battlefield& field, const PlayerSetup& setup) {
    const auto faction = setup.player_index() < 5 ? Faction::TeamA : Faction::TeamB;
    const Vec2 place = GameModeData::GetKsariyaPosition(field.mode, setup.player_index() % 5) * MirrorFor(faction);
    const auto model = field.Make<KsatriyaModel>(faction, place, Engine::YawOf(-place));
    model->originalId = KsatriyaId(setup.ksatriya_id());
    model->ksatriyaId = model->originalId;
    model->ksatriyaSkinId = KsatriyaSkinId(setup.ksatriya_skin());
    model->ksatriyaSkinPart.assign(setup.ksatriya_skin_part().begin(), setup.ksatriya_skin_part().end());
    model->level = 1;
    model->skillPoint = 1;
    model->equipmentList.Replace(std::vector<EquipmentId>(6, EquipmentId::NONE));
    const WhiteRuneId whiteRune = WearRunes(*model, setup);
    model->currentMana = model->Get(TotalMaxMana);

    std::vector<std::shared_ptr<SkillModel>> skills;
    for (const int id : ListSkills(model->originalId)) {
        const auto skill = skills.emplace_back(field.Make<SkillModel>(faction));
        skill->skillId = SkillId(id);
        skill->ownerId = model->GetObjectId();
        const int index = int(skills.size()) - 1;
        const bool isKnown = index >= FirstRaksatriyaSkill && index < FirstSkillOfOtherForm;
        skill->level = isKnown || SkillData::GetBool(skill->skillId, SkillParameter::Passive) ? 1 : 0;
        model->skillList.push_back(skill->GetObjectId());
    }
    model->skillSlot.assign(model->skillList.begin(), model->skillList.begin() + ActiveSkills);

    std::vector<std::shared_ptr<MantraModel>> mantras;
    std::vector<MantraId> mantraIds{MantraId(setup.mantra_id()), MantraId::MAN102, MantraId::MAN101};
    if (const Upgrade* upgrade = UpgradeOf(mantraIds[0])) mantraIds.push_back(upgrade->better);
    for (const MantraId id : mantraIds) {
        const auto mantra = mantras.emplace_back(field.Make<MantraModel>(faction));
        mantra->mantraId = id;
        mantra->ownerId = model->GetObjectId();
        model->mantraList.push_back(mantra->GetObjectId());
    }
    model->mantraSlot.assign(model->mantraList.begin(), model->mantraList.begin() + BetterMantra);

    const auto combo = field.Make<ComboModel>(faction);
    combo->comboId = ComboId(setup.ksatriya_id());
    combo->ownerId = model->GetObjectId();
    model->comboId = combo->GetObjectId();

    Hero& hero = field.AddUnit<Hero>(model, setup);
    for (const auto& skill : skills) field.Add(skill);
    for (const auto& mantra : mantras) field.Add(mantra);
    field.Add(combo);
    hero.skills = std::move(skills);
    hero.mantras = std::move(mantras);
    hero.passives.SetRune(whiteRune);
    return hero;
}

Hero::Hero(Battlefield& field, std::shared_ptr<KsatriyaModel> hero, const PlayerSetup& setup)
    : Unit(field, hero),
      hero(std::move(hero)),
      setup(std::make_unique<PlayerSetup>(setup)),
      gold(GameModeData::GetStartingGold(field.mode)),
      netWorth(gold) {}

Hero::~Hero() = default;

// ---- Moving and fighting ----

void Hero::Steer(Vec2 newDirection) {
    newDirection = Engine::Normalize(newDirection);
    if (newDirection == direction) return;
    direction = newDirection;
    if (direction != Vec2{}) owesStroke = false;
    MovementInput& input = field.Tell(&Event::mutable_movement_input);
    input.set_object_id(GetId());
    input.set_input(PackDirection(direction));
}

void Hero::SetAttacking(bool on, AttackButtonType newPrioritize, int newTargetPriority) {
    if (on && !isAttacking) {
        owesStroke = true;
        attackingSince = field.now;
    }
    isAttacking = on;
    prioritize = newPrioritize;
    targetPriority = newTargetPriority;
}

void Hero::Act() {
    constexpr int longestCharge = 5000;
    if (field.now % 1000 == 0) Recover();
    if (chargingSince != 0 && field.now > chargingSince + longestCharge) chargingSince = 0;
    if (field.now < busyUntil || chargingSince != 0 || GetState() == ObjectState::ForceMove) return;
    if (channellingSince != 0 && direction == Vec2{} && !isAttacking && !owesStroke) return;
    StopChannelling();
    if (direction != Vec2{}) {
        SetTarget(nullptr);
        WalkTo(GetPlace() + direction);
    } else if (!Fight()) {
        SetTarget(nullptr);
        SetState(ObjectState::Idle);
    }
}

bool Hero::Fight() {
    if (!isAttacking && !owesStroke) return IsStriking();
    Unit* const target = FindTarget();
    if (!target) owesStroke = false;
    if (target && !Attack(*target)) WalkTo(target->GetPlace());
    return target;
}

Unit* Hero::FindTarget() const {
    const float chaseRange = KsatriyaData::GetFloat(hero->ksatriyaId, Status::ChaseRange);
    return FindEnemy(std::max(GetAttackRange(), chaseRange), [this](const Unit& unit, float distance) {
        constexpr float unwanted = 1e6f;
        const int weight = Priority::GetWeight(prioritize, AsAttackButtonType(unit.GetType()));
        const float measure = targetPriority == Priority::LeastShareOfHp ? unit.GetHp() / unit.GetMaxHp()
                              : targetPriority == Priority::FewestHp     ? unit.GetHp()
                                                                         : distance;
        return measure - unwanted * float(weight);
    });
}

float Hero::GetAttackTime() const { return KsatriyaData::GetFloat(hero->ksatriyaId, Status::BaseAttackTime); }
float Hero::GetAttackPoint() const {
    return KsatriyaData::GetFloat(hero->ksatriyaId, Status::AttackPoint, hero->currentComboCount + 1);
}

void Hero::BeginAttack() {
    constexpr int windowTime = 3000;
    owesStroke = false;
    const int steps = std::max(KsatriyaData::GetInt(hero->ksatriyaId, Status::ComboCount), 1);
    const bool isGoingOn = float(field.now) <= hero->comboWindowTime;
    hero->currentComboCount = isGoingOn ? (hero->currentComboCount + 1) % steps : 0;
    hero->comboWindowTime = float(field.now + windowTime);
    CurrComboChanged& step = field.Tell(&Event::mutable_combochanged);
    step.set_object_id(GetId());
    step.set_combo_index(hero->currentComboCount);
    ComboTimeStampChanged& window = field.Tell(&Event::mutable_combotimestampchanged);
    window.set_object_id(GetId());
    window.set_combo_time_stamp(hero->comboWindowTime);
}

void Hero::Strike(Unit& target) {
    const int step = hero->currentComboCount;
    AttackPoint& point = field.Tell(&Event::mutable_attackpoint);
    point.set_object_id(GetId());
    point.set_target_id(target.GetId());
    point.set_combo_index(step);
    point.set_time_stamp(field.now);

    const float strength = GetStrength();
    Hit hit{.damage = strength, .comboIndex = step};
    if (field.Random(0, 100) < Get(TotalCriticalChance)) {
        hit.isCritical = true;
        hit.damage *= Get(TotalCriticalDamage);
    }
    Land(target, hit);
    if (const float splash = Get(TotalNormalAttackAoE) / 100; splash > 0) {
        for (std::size_t i = 0; i < field.GetUnits().size(); ++i) {
            Unit& other = *field.GetUnits()[i];
            const bool isHit = &other != &target && other.IsEnemyOf(*this) && other.DistanceTo(target) <= splash;
            if (isHit && !other.IsBuilding()) Land(other, hit);
        }
    }
    if (step + 1 < KsatriyaData::GetInt(hero->ksatriyaId, Status::ComboCount)) return;
    EndCombo(*this, target);
    if (GetNeed() == 0) WorkPassive(target);
}

float Hero::GetNeed() const {
    const SkillModel& passive = *skills[ActiveSkills];
    return SkillData::GetFloat(passive.skillId, SkillParameter::HPThreshold, passive.level) * GetMaxHp();
}

void Hero::WorkPassive(const Unit& other) {
    const auto& skill = skills[ActiveSkills];
    if (hero->IsRaksatriya() || field.now < skill->cooldownFinishedTimestamp) return;
    Ability ability(SkillData::GetData(skill->skillId), skill->level);
    ability.shape = SkillTargetingShape::GlobalEnemy;
    Release(field, {ability, skill, GetId(), other.GetPlace(), other.GetId()});
    if (ability.cooldown == 0) return;
    skill->cooldownFinishedTimestamp = field.now + ability.cooldown;
    Tell(*skill);
    for (const BuffId buff : BuffData::ListOf(NameOf(skill->skillId))) {
        const bool isClock = BuffData::GetEnum<BuffType>(buff, BuffParameter::Type) == BuffType::CooldownIndicator;
        if (isClock) AddBuff(buff, skill->level, *this, {float(ability.cooldown)});
    }
}

// ---- Skills and mantras ----

bool Hero::CanCast(StateBypassFlag bypass) const {
    const auto isFree = [&](BuffType state, StateBypassFlag enough) { return !Has(state) || HasFlag(bypass, enough); };
    return IsAlive() && isFree(BuffType::Stun, StateBypassFlag::BypassStun) &&
           isFree(BuffType::Silence, StateBypassFlag::BypassSilence) && !Has(BuffType::OrderedMovement) &&
           field.now >= busyUntil && GetState() != ObjectState::ForceMove;
}

std::shared_ptr<SkillModel> Hero::FindSkill(int slot) const {
    const int first = hero->IsRaksatriya() ? FirstRaksatriyaSkill : GetFirstSkill();
    const auto* skill = slot >= 0 && slot < ActiveSkills ? Engine::AtOrNone(skills, first + slot) : nullptr;
    return skill && (*skill)->level > 0 ? *skill : nullptr;
}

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
    ChargeSkill(slot, false);  // whether it could be cast or not
    // The player's button waits for an answer; bots try again and again.
    if (!hasBegun && !IsLeftToServer()) TellEnd(*skill, field.Tell(&Event::mutable_skill_cancelled));
}

void Hero::CastMantra(int slot, Vec2 aim, int targetId) {
    const auto mantra = FindMantra(slot);
    if (mantra) Begin(mantra, Ability(MantraData::GetData(mantra->mantraId), hero->level), aim, targetId);
}

void Hero::ChooseMantra() {
    const Upgrade* upgrade = UpgradeOf(mantras[0]->mantraId);
    if (!upgrade) return;
    const int index = passives.Has(upgrade->passive) ? BetterMantra : 0;
    MantraModel &now = *mantras[std::size_t(index)], &before = *mantras[std::size_t(BetterMantra - index)];
    if (hero->mantraSlot[0] == now.GetObjectId()) return;
    hero->mantraSlot[0] = now.GetObjectId();
    now.cooldownFinishedTimestamp = before.cooldownFinishedTimestamp.GetValue();
    Tell(now);
    ChangedMantraSlot& changed = field.Tell(&Event::mutable_changedmantraslot);
    changed.set_object_id(GetId());
    changed.set_slot_index(0);
    changed.set_new_mantra_index(index);
}

void Hero::ChargeSkill(int slot, bool on) {
    const auto skill = FindSkill(slot);
    if (!skill || on == (chargingSince != 0)) return;
    if (on && (!CanCast() || field.now < skill->cooldownFinishedTimestamp)) return;
    chargingSince = on ? field.now : 0;
    if (on) SetCastingSlot(slot);
    if (on || GetState() == ObjectState::Charging) SetState(on ? ObjectState::Charging : ObjectState::Idle);
}

template <class Model>
bool Hero::Begin(const std::shared_ptr<Model>& model, const Ability& ability, Vec2 aim, int targetId) {
    if (!CanCast(ability.bypass) || field.now < model->cooldownFinishedTimestamp ||
        hero->currentMana < ability.manaCost)
        return false;
    const Unit* target = field.Find(targetId);
    const bool isChosen = target && target->IsAlive() && target->IsEnemyOf(*this) != ability.IsHelp();
    const bool needsTarget = ability.IsForOne() || ability.shape == SkillTargetingShape::SingleTargetCone;
    if (needsTarget && !isChosen) return false;
    if constexpr (std::is_same_v<Model, SkillModel>) {
        if (!SpendCharge(model)) return false;
    }
    StopChannelling();
    owesStroke = false;
    SetMana(hero->currentMana - ability.manaCost);

    const bool isDirected = ability.shape != SkillTargetingShape::Circle && ability.shape != SkillTargetingShape::None;
    if (aim == Vec2{} && isDirected) aim = Engine::DirectionOf(GetYaw());
    Cast cast{ability, model, GetId(), target ? target->GetPlace() : GetPlace() + aim * ability.range, targetId};
    if (chargingSince != 0 && ability.chargeTime > 0) {
        cast.charge = std::min(float(field.now - chargingSince) / float(ability.chargeTime), 1.0f);
        cast.ability.range = std::lerp(ability.range, ability.maxRange, cast.charge);
    }
    chargingSince = 0;
    if (cast.aim != GetPlace()) Turn(Engine::YawOf(cast.aim - GetPlace()));

    model->casting = true;
    model->castTimeStamp = field.now;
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
        field.Follow([this, model, cast, since = field.now]() mutable {
            const Unit* target = cast.ability.IsForOne() ? field.Find(cast.targetId) : nullptr;
            if (target) cast.aim = target->GetPlace();
            if (field.now < since + cast.ability.channelTime) return true;
            const bool isThrough = channellingSince == since;
            if (isThrough) StopChannelling();
            Finish(model, cast, isThrough);
            return false;
        });
        return true;
    }
    constexpr int usualCastPoint = 200;
    const int castPoint = ability.castPoint > 0 ? ability.castPoint : usualCastPoint;
    busyUntil = field.now + castPoint;
    SetState(std::is_same_v<Model, SkillModel> ? ObjectState::Skill : ObjectState::Mantra);
    field.After(castPoint, [this, model, cast] {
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
    if (isThrough) Release(field, cast);
    if constexpr (std::is_same_v<Model, SkillModel>) {
        if (isThrough) Continue(*model);
        const bool isThird = model->GetObjectId() == hero->skillSlot[ActiveSkills - 1];
        if (isThrough && isThird && !hero->IsRaksatriya()) ChangeForm(hero->formId == 0);
    }
}

void Hero::Continue(const SkillModel& first) {
    for (const Sequel& sequel : Sequels) {
        if (sequel.first != first.skillId) continue;
        const auto next = *std::ranges::find(skills, sequel.next, &SkillModel::skillId);
        next->level = first.level.GetValue();
        const int slot = int(std::ranges::find(hero->skillSlot, first.GetObjectId()) - hero->skillSlot.begin());
        for (int i = 1; i <= sequel.times; ++i) {
            field.After(i * sequel.pause, [this, next, slot] {
                if (!IsAlive()) return;
                ShowCast(*next, slot);
                next->casting = true;
                next->castTimeStamp = field.now;
                Tell(*next);
                const Ability ability(SkillData::GetData(next->skillId), next->level);
                const Unit* target = FindTarget();
                const Vec2 aim =
                    target ? target->GetPlace() : GetPlace() + Engine::DirectionOf(GetYaw()) * ability.range;
                Finish(next, Cast{ability, next, GetId(), aim, target ? target->GetId() : 0}, true);
            });
        }
    }
}

void Hero::ShowCast(const SkillModel& skill, int slot) {
    constexpr int duration = 300;
    const bool canAct = !Has(BuffType::Stun) && GetState() != ObjectState::ForceMove && !hero->IsRaksatriya();
    if (slot >= ActiveSkills || !canAct) return;
    const auto index = std::ranges::find(skills, &skill, [](const auto& each) { return each.get(); }) - skills.begin();
    PutIntoSlot(slot, int(index));
    SetCastingSlot(slot);
    StopChannelling();
    busyUntil = std::max(busyUntil, field.now + duration);
    SetState(ObjectState::Skill);
    field.After(duration, [this, slot, id = skill.GetObjectId()] {
        if (hero->skillSlot[std::size_t(slot)] == id) PutIntoSlot(slot, GetFirstSkill() + slot);
    });
}

bool Hero::SpendCharge(const std::shared_ptr<SkillModel>& skill) {
    const int most = SkillData::GetInt(skill->skillId, SkillParameter::MaxCharges, skill->level);
    if (most == 0) return true;
    if (skill->currentChargeAmount == 0) return false;
    skill->currentChargeAmount = skill->currentChargeAmount - 1;
    if (skill->currentChargeAmount == most - 1) Recharge(skill);
    return true;
}

/// Gives a skill back one charge after the other, until it has all.
void Hero::Recharge(const std::shared_ptr<SkillModel>& skill) {
    const int time = SkillData::GetInt(skill->skillId, SkillParameter::RechargeTime, skill->level);
    skill->rechargeFinishedTimestamp = field.now + time;
    field.After(time, [this, skill] {
        skill->currentChargeAmount = skill->currentChargeAmount + 1;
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

void Hero::StopChannelling() {
    if (channellingSince == 0) return;
    channellingSince = 0;
    field.Tell(&Event::mutable_stop_channelling).set_caster_object_id(GetId());
}

void Hero::RaiseSkill(int slot) {
    const auto* found = Engine::AtOrNone(skills, slot);
    if (!found || slot >= ActiveSkills || hero->skillPoint == 0) return;
    SkillModel& skill = **found;
    const auto* other = FormOf(hero->originalId) ? Engine::AtOrNone(skills, FirstSkillOfOtherForm + slot) : nullptr;
    const int level = skill.level;
    const bool isUltimate = SkillData::GetBool(skill.skillId, SkillParameter::Ultimate);
    const int neededLevel = isUltimate ? 4 * (level + 1) : 2 * level + 1;
    if (level >= SkillData::GetInt(skill.skillId, SkillParameter::MaxLevel) || hero->level < neededLevel) return;
    skill.level = level + 1;
    hero->skillPoint = hero->skillPoint - 1;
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

// ---- Other bodies ----

void Hero::ShowSkills(int firstIndex) {
    for (int slot = 0; slot < ActiveSkills; ++slot) PutIntoSlot(slot, firstIndex + slot);
}

void Hero::PutIntoSlot(int slot, int skillIndex) {
    constexpr int passive = 3;  // goes into no slot, and isn't counted
    hero->skillSlot[std::size_t(slot)] = hero->skillList[std::size_t(skillIndex)];
    ChangedSkillSlot& changed = field.Tell(&Event::mutable_changedskillslot);
    changed.set_object_id(GetId());
    changed.set_slot_index(slot);
    changed.set_new_skill_index(skillIndex - (skillIndex > passive ? 1 : 0));
}

void Hero::ActAs(KsatriyaId id) {
    hero->ksatriyaId = id;
    KsatriyaIdChanged& changed = field.Tell(&Event::mutable_ksatriyaidchanged);
    changed.set_object_id(GetId());
    changed.set_ksatriya_id(int(id));
    changed.set_time_stamp(field.now);
}

int Hero::GetFirstSkill() const { return hero->formId == 0 ? 0 : FirstSkillOfOtherForm; }

void Hero::ChangeForm(bool isOther) {
    const Form* form = FormOf(hero->originalId);
    if (!form || isOther == (hero->formId != 0)) return;
    hero->formId = isOther ? 1 : 0;
    FormChanged& changed = field.Tell(&Event::mutable_form_changed);
    changed.set_object_id(GetId());
    changed.set_form_id(hero->formId);
    if (!hero->IsRaksatriya()) TakeOwnBody();
    formSince = field.now;
    if (!isOther || form->duration == 0) return;
    field.After(form->duration, [this, since = formSince] {
        if (formSince == since) ChangeForm(false);
    });
}

void Hero::TakeOwnBody() {
    const KsatriyaId id = hero->formId == 0 ? hero->originalId : FormOf(hero->originalId)->actsAs;
    if (hero->ksatriyaId != id) ActAs(id);
    ShowSkills(GetFirstSkill());
    KeepHpInBounds();
}

void Hero::Transform() {
    constexpr int duration = 60000;
    if (!IsAlive() || hero->IsRaksatriya()) return;
    StopChannelling();
    RaksatriyaTransformed& transformed = field.Tell(&Event::mutable_raksatriya_transformed);
    transformed.set_object_id(GetId());
    transformed.set_raksatriya_level(hero->level);
    hero->raksatriyaLevel = hero->level.GetValue();
    ActAs(KsatriyaId::RAKSATRIYA);
    ShowSkills(FirstRaksatriyaSkill);
    SetHp(GetMaxHp());
    field.After(duration, [this] { Revert(); });
}

void Hero::Revert() {
    if (!hero->IsRaksatriya()) return;
    field.Tell(&Event::mutable_raksatriya_reverted).set_object_id(GetId());
    TakeOwnBody();
}

// ---- Life ----

void Hero::Lose(const Hit& hit, Unit& source) {
    Remember(source);
    damageTaken += hit.damage;
    lastFight = field.now;
    StopChannelling();
    const float absorbed = std::min<float>(hero->shield, hit.damage);
    if (absorbed > 0) SetShield(hero->shield - absorbed);
    SetHp(std::max(0.0f, GetHp() - (hit.damage - absorbed)));
    if (GetHp() > 0) {
        constexpr float need = 0.3f;
        passives.Notice(Passives::Moment::Hurt, &source, &hit);
        if (GetHp() < need * GetMaxHp()) passives.Notice(Passives::Moment::InNeed, &source);
        if (GetHp() < GetNeed()) WorkPassive(*this);
    }
    for (const auto& buff : std::vector(hero->buffList.GetItems())) {
        if (HasFlag(buff->GetBuffFlag(), BuffFlag::RemoveOnHit)) RemoveBuff(*buff);
    }
}

void Hero::OnHarmDone(Unit& target, const Hit& hit) {
    using enum Passives::Moment;
    damageDealt += hit.damage;
    lastFight = field.now;
    if (!target.IsAlive()) {
        passives.Notice(Kill, &target);
        if (target.IsBeast()) passives.Notice(Hunt, &target);
    }
    if (hit.from == DamageSourceType::Item || hit.from == DamageSourceType::Mantra) return;
    const float stolen = Get(hit.from == DamageSourceType::Skill ? TotalSpellVamp : TotalLifesteal);
    if (!target.IsBuilding()) Heal(hit.damage * stolen, *this);
    if (!target.IsAlive()) return;
    passives.Notice(hit.from == DamageSourceType::Skill ? SkillHit : Hit, &target);
    if (hit.isCritical) passives.Notice(Critical, &target);
}

void Hero::Remember(const Unit& other) {
    if (other.GetType() == ObjectType::Ksatriya && &other != this) remembered[other.GetId()] = field.now;
}

std::vector<Hero*> Hero::FindRemembered(Faction team) const {
    constexpr int memory = 10000;
    std::vector<Hero*> list;
    for (const auto& [id, time] : remembered) {
        auto* const other = dynamic_cast<Hero*>(field.Find(id));
        if (field.now - time <= memory && other->GetFaction() == team) list.push_back(other);
    }
    std::ranges::sort(list, {}, [this](const Hero* hero) { return remembered.at(hero->GetId()); });
    return list;
}

void Hero::SetMana(float mana) {
    if (hero->currentMana == mana) return;
    hero->currentMana = mana;
    ManaChanged& changed = field.Tell(&Event::mutable_mana_changed);
    changed.set_object_id(GetId());
    changed.set_current_mana(mana);
}

void Hero::RestoreMana(float amount) {
    const float most = Get(TotalMaxMana);
    if (most <= 0) return;  // the raksatriya needs none, and gives the hero back what he had
    SetMana(std::clamp<float>(hero->currentMana + amount, 0, most));
}
float Hero::GetMissingMana() const { return std::max(Get(TotalMaxMana) - hero->currentMana, 0.0f); }

void Hero::SetShield(float shield) {
    hero->shield = shield;
    ShieldValueChanged& changed = field.Tell(&Event::mutable_shield_value_changed);
    changed.set_object_id(GetId());
    changed.set_shield_value(shield);
}

void Hero::AddShield(float amount) {
    if (amount > hero->shield) SetShield(amount);
}

void Hero::OnBuffAdded(const Buff& buff) {
    if (buff.buffType == BuffType::Shield) SetShield(hero->shield + buff.GetAmount());
}
void Hero::OnBuffGone(const Buff& buff) {
    if (buff.buffType != BuffType::Shield) return;
    // What others give stays.
    const float others = std::min<float>(Sum(BuffType::Shield), hero->shield);
    SetShield(std::max(hero->shield - buff.GetAmount(), others));
}

/// What a hero gets back in each second.
void Hero::Recover() {
    constexpr float seconds = 5;  // in which the table's numbers come back
    const float hp = std::min(GetHp() + Get(TotalHpRegen) / seconds, GetMaxHp());
    if (hp != GetHp()) SetHp(hp);
    RestoreMana(Get(TotalManaRegen) / seconds);
    passives.Notice(Passives::Moment::Second);
    constexpr int rest = 5000;
    if (field.now - lastFight >= rest) passives.Notice(Passives::Moment::Calm);
}

void Hero::OnDeath() {
    ++deaths;
    killStreak = shortKillStreak = 0;
    chargingSince = 0;
    owesStroke = false;
    StopChannelling();
    Revert();
    ChangeForm(false);
    const float seconds = GameModeData::GetDeathTimePerLevel(field.mode) * float(hero->level) +
                          GameModeData::GetDeathTimeStart(field.mode);
    hero->deathTime = field.now;
    hero->respawnTime = field.now + int(seconds) * 1000;
    field.After(int(seconds) * 1000, [this, death = field.now] {
        if (!IsAlive() && hero->deathTime == death) Respawn();
    });
}

void Hero::Respawn() {
    PutAt(home);
    SetHp(GetMaxHp());
    SetMana(Get(TotalMaxMana));
    SetState(ObjectState::Idle);
    remembered.clear();
}

void Hero::BuyBack() {
    constexpr int pause = 180000;
    if (IsAlive() || buybacks == 0 || field.now < buybackTime) return;
    --buybacks;
    buybackTime = field.now + pause;
    Respawn();
    field.Tell(&Event::mutable_buyback_notif).set_object_id(GetId());
}

// ---- Growth ----

void Hero::EarnGold(int amount, const Unit* source) {
    for (const auto& [type, bonus] : GoldBonuses) {
        if (source && source->GetType() == type) amount += int(Sum(bonus) * field.pace);
    }
    gold += amount;
    netWorth += amount;
    if (!source) return;
    GoldGained& gained = field.Tell(&Event::mutable_goldgained);
    gained.set_object_id(GetId());
    gained.set_received_gold(amount);
    gained.set_gold_source_id(source->GetId());
}

void Hero::GainExperience(float points, const Unit* source) {
    const int highest = GameModeData::GetMaxLevel(field.mode);
    if (source && source->IsBeast()) points *= 1 + Get(TotalJunglingExpBonusMultiplier);
    experience += points;
    for (int needed; hero->level < highest; experience -= float(needed)) {
        needed = GameModeData::GetRequiredExperience(field.mode, hero->level);
        if (experience < float(needed)) break;
        const float maxHp = GetMaxHp();
        hero->level = hero->level + 1;
        hero->skillPoint = hero->skillPoint + 1;
        LevelChanged& changed = field.Tell(&Event::mutable_lvlchanged);
        changed.set_object_id(GetId());
        changed.set_new_level(hero->level);
        changed.set_skill_point(hero->skillPoint);
        if (IsAlive()) SetHp(GetHp() + GetMaxHp() - maxHp);
        if (IsAlive()) passives.Notice(Passives::Moment::LevelUp);
    }
    if (hero->level == highest) experience = 0;
    const float told = std::trunc(experience);
    if (hero->experience == told) return;
    hero->experience = told;
    ExpGained& gained = field.Tell(&Event::mutable_expgained);
    gained.set_object_id(GetId());
    gained.set_received_exp(int(told));
}

void Hero::Buy(EquipmentId item) {
    std::vector<EquipmentId> items = hero->equipmentList.GetItems();
    const int price = ShopAssistant::CalculateRemainingPrice(items, item);
    if (!IsDeclared(item) || item == EquipmentId::NONE || price > gold) return;
    for (const EquipmentId part : ShopAssistant::GetEquipmentOwnedRequirement(items, item)) {
        *std::ranges::find(items, part) = EquipmentId::NONE;
    }
    const auto slot = std::ranges::find(items, EquipmentId::NONE);
    if (slot == items.end()) return;
    *slot = item;
    gold -= price;
    SetItems(std::move(items));
}

void Hero::Sell(int slot) {
    std::vector<EquipmentId> items = hero->equipmentList.GetItems();
    EquipmentId* item = Engine::AtOrNone(items, slot);
    if (!item || *item == EquipmentId::NONE) return;
    gold += int(float(ShopAssistant::CalculateTotalPrice(*item)) * ShopAssistant::SellPriceCut);
    *item = EquipmentId::NONE;
    SetItems(std::move(items));
}

void Hero::SetItems(std::vector<EquipmentId> items) {
    EquipmentChanged& changed = field.Tell(&Event::mutable_equipment_changed);
    changed.set_object_id(GetId());
    for (const EquipmentId item : items) changed.add_equipment_id(int(item));
    changed.set_goldcount(gold);
    passives.SetItems(items);
    ChooseMantra();
    hero->equipmentList.Replace(std::move(items));
    KeepHpInBounds();
}

void Hero::TakeArtifact(ArtifactId artifact) {
    hero->artifactId = artifact;
    ArtifactObtained& obtained = field.Tell(&Event::mutable_artifact_obtained);
    obtained.set_object_id(GetId());
    obtained.set_artifact_id(int(artifact));
}

void Hero::RefreshMantras() {
    for (const auto& mantra : mantras) {
        if (mantra->cooldownFinishedTimestamp <= field.now) continue;
        mantra->cooldownFinishedTimestamp = field.now;
        Tell(*mantra);
    }
}

// ---- Results ----

int Hero::GetPlayerIndex() const { return setup->player_index(); }
int Hero::GetUserId() const { return setup->user_id(); }
bool Hero::IsLeftToServer() const { return setup->bot(); }
void Hero::SetUser(int userId, const std::string& name) {
    setup->set_user_id(userId);
    setup->set_bot(false);
    setup->set_username(name);
}

PlayerInfo Hero::GetInfo() const {
    const auto offsetByOne = [](int value) { return value + 1; };
    const auto triState = [](bool value) { return value ? 1 : -1; };
    PlayerInfo info;
    info.set_player_index(setup->player_index());
    info.set_user_id(offsetByOne(setup->user_id()));
    info.set_username(setup->username());
    info.set_bot(triState(isAway || (setup->bot() && setup->user_id() == 0)));
    info.set_afk(triState(isAway || isIdle));
    info.set_faction(int(GetFaction()));
    info.set_ksatriya_object_id(GetId());
    info.set_mantra_id(setup->mantra_id());
    info.set_vahana_skin_id(setup->vahana_skin_id());
    info.set_kill(offsetByOne(kills));
    info.set_assist(offsetByOne(assists));
    info.set_death(offsetByOne(deaths));
    info.set_killstreak(offsetByOne(killStreak));
    info.set_shortkillstreak(offsetByOne(shortKillStreak));
    info.set_tower_destroyed(offsetByOne(towersDestroyed));
    info.set_rakshasa_killed(offsetByOne(raksasaKills));
    info.set_yaksha_killed(offsetByOne(yaksaKills));
    info.set_gold(gold);
    info.set_gold_net_worth(netWorth);
    info.set_buybackcount(offsetByOne(buybacks));
    info.set_buyback_timer(buybackTime);
    info.set_win_match(int(result));
    return info;
}

}  // namespace Peers

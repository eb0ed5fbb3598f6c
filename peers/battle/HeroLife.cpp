// What hurts and mends a hero: HP, mana and shields, death and return.
#include <algorithm>

#include "game/protocol/Event.pb.h"
#include "game/tables/GameModeData.h"
#include "peers/battle/Hero.h"

namespace Peers {

using namespace Game;
using namespace trivanta::game;
using enum Statistic;

// Takes a hit: the shield first, then HP, then whatever reacts to being hurt. It breaks off a
// channelling even when the shield absorbs everything.
void Hero::Lose(const Hit& hit, Unit& source) {
    Remember(source);
    damageTaken += hit.damage;
    lastFight = field.now;
    StopChannelling();
    // A shield of 50 against 80 damage absorbs 50 and leaves 30 for HP. The counter above takes
    // the full 80.
    const float absorbed = std::min<float>(hero->shield, hit.damage);
    if (absorbed > 0) SetShield(hero->shield - absorbed);
    SetHp(std::max(0.0f, GetHp() - (hit.damage - absorbed)));
    if (GetHp() > 0) {
        constexpr float need = 0.3f;
        passives.Notice(Passives::Moment::Hurt, &source, &hit);
        if (GetHp() < need * GetMaxHp()) passives.Notice(Passives::Moment::InNeed, &source);
        // A threshold of 0 is never undercut here, because HP is above 0.
        if (GetHp() < GetNeed()) WorkPassive(*this);
    }
    // Goes through a copy, because removing a buff changes the list.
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
    // Harm from items and mantras ends here: it steals no life and sets off none of the hit
    // moments, so an item that does harm on a hit can't set itself off again.
    if (hit.from == DamageSourceType::Item || hit.from == DamageSourceType::Mantra) return;
    const float stolen = Get(hit.from == DamageSourceType::Skill ? TotalSpellVamp : TotalLifesteal);
    // Before the check below, so a killing blow heals as well.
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
    // Sorted by time, so whoever was met longest ago comes first.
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
    // Stays between 0 and the maximum, whatever the sign of amount.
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
    // Doesn't add up: 100 on a shield of 60 makes 100, and on 150 changes nothing. Shields from
    // buffs do add up, in OnBuffAdded.
    if (amount > hero->shield) SetShield(amount);
}

void Hero::OnBuffAdded(const Buff& buff) {
    if (buff.buffType == BuffType::Shield) SetShield(hero->shield + buff.GetAmount());
}
void Hero::OnBuffGone(const Buff& buff) {
    // The time the hero couldn't move isn't held against his chase.
    if (buff.buffType == BuffType::Stun || buff.buffType == BuffType::Knockup) chasingSince = field.now;
    if (buff.buffType != BuffType::Shield) return;
    // What others give stays.
    const float others = std::min<float>(Sum(BuffType::Shield), hero->shield);
    SetShield(std::max(hero->shield - buff.GetAmount(), others));
}

/// What a hero gets back in each second.
void Hero::Recover() {
    constexpr float seconds = 5;  // in which the table's numbers come back
    // A regeneration of 25 gives 5 HP in each second.
    const float hp = std::min(GetHp() + Get(TotalHpRegen) / seconds, GetMaxHp());
    if (hp != GetHp()) SetHp(hp);
    RestoreMana(Get(TotalManaRegen) / seconds);
    passives.Notice(Passives::Moment::Second);
    constexpr int rest = 5000;
    // Noticed again every second for as long as the hero neither takes nor does harm.
    if (field.now - lastFight >= rest) passives.Notice(Passives::Moment::Calm);
}

void Hero::OnDeath() {
    ++deaths;
    killStreak = shortKillStreak = 0;
    chargingSince = 0;
    owesStroke = false;
    StopChannelling();
    // Revert goes back to the form he had before the transformation, which may be the second;
    // ChangeForm then ends that one too.
    Revert();
    ChangeForm(false);
    const float seconds = GameModeData::GetDeathTimePerLevel(field.mode) * float(hero->level) +
                          GameModeData::GetDeathTimeStart(field.mode);
    hero->deathTime = field.now;
    // The fraction of a second is cut off: 12.8 seconds become 12000 ms.
    hero->respawnTime = field.now + int(seconds) * 1000;
    field.After(int(seconds) * 1000, [this, death = field.now] {
        // He may have bought himself back, and even died again since. The time of death ties the
        // timer to this death, so it can't shorten the next one.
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
    // Needs a death, a buyback left, and three minutes since the last one. The respawn timer from
    // OnDeath still runs out, but finds him alive or with another time of death.
    if (IsAlive() || buybacks == 0 || field.now < buybackTime) return;
    --buybacks;
    buybackTime = field.now + pause;
    Respawn();
    field.Tell(&Event::mutable_buyback_notif).set_object_id(GetId());
}

}  // namespace Peers

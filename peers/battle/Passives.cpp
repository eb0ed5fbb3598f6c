/*
 * Makes a hero's items and white rune act on their own. SetItems and SetRune work out which
 * passives he has and which buffs belong to them. From then on Notice is told what happens in the
 * battle and looks for rows whose type and moment match. A match that isn't pausing goes to Work,
 * which gathers the units, gives them buffs through Give and deals damage. The tables here say
 * when and to whom, while the amounts for items come from the game's data. Pauses are kept as
 * times on the field's clock, in milliseconds.
 */
#include "peers/battle/Passives.h"

#include <algorithm>
#include <optional>

#include "game/tables/BuffData.h"
#include "game/tables/EquipmentData.h"
#include "game/tables/YantraData.h"
#include "peers/battle/Hero.h"

namespace Peers {

using Game::BuffId;
using Game::EquipmentPassiveData;
using Game::EquipmentPassiveId;
using PassiveType = Game::EquipmentPassiveStackType;
using enum Game::EquipmentPassiveParameter;

// Says when passives of one type act, and on whom. What they do then is settled in Work.
struct Passives::Row {
    /// The units that get its buffs and its damage.
    enum class Whom { Himself, Other, EnemiesNear, FriendsNear };

    PassiveType type;
    Moment moment;
    Whom whom;
};

// Notice goes through all rows, so a type may have several: AntiRegen acts on a Hit as well as on
// a SkillHit. A type without a row is still found by Has, but Notice does nothing for it.
const Passives::Row Passives::rows[] = {
    {PassiveType::BackStab, Moment::Hit, Row::Whom::Other},
    {PassiveType::Poison, Moment::Hit, Row::Whom::Other},
    {PassiveType::AntiRegen, Moment::Hit, Row::Whom::Other},
    {PassiveType::AntiRegen, Moment::SkillHit, Row::Whom::Other},
    {PassiveType::MagicPoison, Moment::SkillHit, Row::Whom::Other},
    {PassiveType::SkillSlow, Moment::SkillHit, Row::Whom::Other},
    {PassiveType::AmplifyBoom, Moment::SkillHit, Row::Whom::Other},
    {PassiveType::AmplifyNextSkill, Moment::SkillHit, Row::Whom::Himself},
    {PassiveType::PostSkillAtkBonus, Moment::SkillHit, Row::Whom::Himself},
    {PassiveType::PostCritASPD, Moment::Critical, Row::Whom::Himself},
    {PassiveType::PostCritChance, Moment::Critical, Row::Whom::Himself},
    {PassiveType::ShivaGift, Moment::Hurt, Row::Whom::Himself},
    {PassiveType::SlowAttacker, Moment::Hurt, Row::Whom::Other},
    {PassiveType::OpenWound, Moment::InNeed, Row::Whom::Himself},
    {PassiveType::Guardian, Moment::InNeed, Row::Whom::Himself},
    {PassiveType::ExplodingShield, Moment::InNeed, Row::Whom::Himself},
    {PassiveType::ControlImmunity, Moment::InNeed, Row::Whom::Himself},
    {PassiveType::PostKillSpeed, Moment::Kill, Row::Whom::Himself},
    {PassiveType::LvlUpRegen, Moment::LevelUp, Row::Whom::Himself},
    {PassiveType::Burn, Moment::Second, Row::Whom::EnemiesNear},
    {PassiveType::Blessing, Moment::Second, Row::Whom::FriendsNear},
    {PassiveType::MidasAura, Moment::Second, Row::Whom::FriendsNear},
    {PassiveType::Predator, Moment::Kill, Row::Whom::Himself},
    {PassiveType::Gift, Moment::Second, Row::Whom::Himself},
    {PassiveType::Jungling, Moment::Hunt, Row::Whom::Himself},
    {PassiveType::ManaBurn, Moment::Hit, Row::Whom::Other},
    {PassiveType::ManaCashback, Moment::SkillHit, Row::Whom::Himself},
    {PassiveType::PhysicalReflect, Moment::Hurt, Row::Whom::Other},
    {PassiveType::ExitBattleRegen, Moment::Calm, Row::Whom::Himself},
    {PassiveType::ExitBattleSpeed, Moment::Calm, Row::Whom::Himself},
};

/// White runes without a moment work all the time. The pause is in seconds.
struct Passives::RuneRow {
    Game::WhiteRuneId rune;
    // Without a value it equals no moment, so Notice passes over the rune.
    std::optional<Moment> moment;
    int pause = 0;
};

const Passives::RuneRow Passives::runeRows[] = {
    {Game::WhiteRuneId::RUN9010, Moment::Hit},
    {Game::WhiteRuneId::RUN9020, Moment::InNeed, 60},
    {Game::WhiteRuneId::RUN9030, Moment::Kill},
    {Game::WhiteRuneId::RUN9040, Moment::SkillHit},
    {Game::WhiteRuneId::RUN9050},
    {Game::WhiteRuneId::RUN9060},
    {Game::WhiteRuneId::RUN9070},
    {Game::WhiteRuneId::RUN9080, Moment::Calm, 5},
    {Game::WhiteRuneId::RUN9090, Moment::Calm, 5},
    {Game::WhiteRuneId::RUN9100},
    {Game::WhiteRuneId::RUN9110},
    {Game::WhiteRuneId::RUN9120},
    {Game::WhiteRuneId::RUN9130, Moment::Hurt},
    {Game::WhiteRuneId::RUN9140},
    {Game::WhiteRuneId::RUN9150, Moment::Dying, 180},
};

namespace {

/// The buffs of an item are called after it. These passives have only some of their item's, or those of another item.
constexpr struct {
    EquipmentPassiveId passive;
    // Both ends belong to the range; a single buff stands in both places.
    BuffId first, last;
} Exceptions[] = {
    {EquipmentPassiveId::EPAS0203_HealingReduction, BuffId::EPAS2210_HealingReduction,
     BuffId::EPAS2210_HealingReduction},
    {EquipmentPassiveId::EPAS1206_LevelUpRegen, BuffId::EPAS1206_LevelUpHPRegen, BuffId::EPAS1206_LevelUpManaRegen},
    {EquipmentPassiveId::EPAS1206_Gift, BuffId::EPAS1206_GradualAPBonus, BuffId::EPAS1206_GradualManaBonus},
    {EquipmentPassiveId::EPAS1209_HealingReduction, BuffId::EPAS2210_HealingReduction,
     BuffId::EPAS2210_HealingReduction},
    {EquipmentPassiveId::EPAS4001_JungleKillStack, BuffId::EPAS4101_JungleStackAD, BuffId::EPAS4101_JungleStackAD},
};

std::vector<BuffId> FindBuffs(int first, int last) {
    std::vector<BuffId> buffs;
    for (int id = first; id <= last; ++id) {
        // Ids may have gaps, so numbers that name no buff are left out.
        if (IsDeclared(BuffId(id))) buffs.push_back(BuffId(id));
    }
    return buffs;
}

// The table above comes first. Otherwise the name up to the underscore finds the buffs: a passive
// called EPAS1234_Burn would get those listed for EPAS1234. A name without an underscore is used
// whole.
std::vector<BuffId> BuffsOf(EquipmentPassiveId passive) {
    const auto* exception = std::ranges::find(Exceptions, passive, [](const auto& row) { return row.passive; });
    if (exception != std::end(Exceptions)) return FindBuffs(int(exception->first), int(exception->last));
    const std::string_view name = NameOf(passive);
    return Game::BuffData::ListOf(name.substr(0, name.find('_')));
}

}  // namespace

void Passives::SetItems(const std::vector<Game::EquipmentId>& items) {
    // readyTimes stays as it is, so putting an item off and on again doesn't shorten its pause.
    passives.clear();
    for (const Game::EquipmentId item : items) {
        for (const EquipmentPassiveId id : Game::EquipmentData::GetPassives(item)) {
            if (std::ranges::count(passives, id, &Passive::id)) continue;  // two don't do more than one
            passives.push_back({id, EquipmentPassiveData::GetEnum<PassiveType>(id, StackType), BuffsOf(id)});
        }
    }
    // What he has earned with an item goes with it, unless a better one of its kind takes its place.
    for (const EquipmentPassiveId id : Engine::ValuesOf<EquipmentPassiveId>()) {
        // The type counts, not the id: when an item gives way to another with the same type of
        // passive, this keeps the buffs earned with the first.
        if (Has(EquipmentPassiveData::GetEnum<PassiveType>(id, StackType))) continue;
        for (const BuffId buff : BuffsOf(id)) {
            const auto worn = hero.FindBuff(buff);
            // Buffs that come from somebody else stay. The copy holds, whatever the removal does
            // to worn.
            if (worn && worn->sourceId == hero.GetId()) hero.RemoveBuff(Game::Buff(*worn));
        }
    }
}

void Passives::SetRune(Game::WhiteRuneId id) {
    rune = std::ranges::find(runeRows, id, &RuneRow::rune);
    if (rune == std::end(runeRows)) {
        // Null means no rune to Notice, which then doesn't read runeBuffs either.
        rune = nullptr;
        return;
    }
    // One white rune may give several buffs, numbered after its own.
    const int first = int(Game::YantraData::GetEnum<BuffId>(id, Game::RuneParameter::Buff));
    // Ten numbers are tried: if first is 500, those from 500 to 509.
    runeBuffs = FindBuffs(first, first + 9);
    // A rune without a moment gets its buffs here, as Notice never picks it.
    if (!rune->moment) Give(hero, runeBuffs);
}

bool Passives::Has(PassiveType type) const { return std::ranges::count(passives, type, &Passive::type) > 0; }

void Passives::Notice(Moment moment, Unit* other, const Hit* hit) {
    if (rune && rune->moment == moment && hero.field.now >= runeReadyTime) {
        // A pause of 60 that begins at 100000 ends at 160000, and the rune works again from that
        // very millisecond.
        runeReadyTime = hero.field.now + rune->pause * 1000;
        Give(hero, runeBuffs);
    }
    for (const Passive& passive : passives) {
        for (const Row& row : rows) {
            // readyTimes makes a 0 for a new id, so a passive is ready at first. Its rows share
            // that time: once AntiRegen has worked on a Hit, a SkillHit has to wait out the same
            // pause.
            if (row.type != passive.type || row.moment != moment || hero.field.now < readyTimes[passive.id]) continue;
            // What friends get lasts for some time, and so does what comes after a rest.
            const bool isLasting = row.whom == Row::Whom::FriendsNear || moment == Moment::Calm;
            const float pause = isLasting ? 5 : EquipmentPassiveData::GetFloat(passive.id, Cooldown);
            // Set before Work, so that if Work leads to another Notice, a passive with a pause is
            // already resting.
            readyTimes[passive.id] = hero.field.now + int(pause * 1000);
            Work(row, passive, other, hit);
        }
    }
}

void Passives::Give(Unit& unit, const std::vector<BuffId>& buffs) const {
    using enum Game::BuffParameter;
    for (const BuffId buff : buffs) {
        const auto disposition = Game::BuffData::GetEnum<Game::BuffDisposition>(buff, Disposition);
        const bool isHarm = disposition == Game::BuffDisposition::Negative;
        const bool isSign = Game::BuffData::GetEnum<Game::BuffType>(buff, Type) == Game::BuffType::CooldownIndicator;
        // Enemies get only the harmful buffs of the list and others only the rest, so one passive
        // can hold both kinds. A CooldownIndicator is given to nobody.
        if (isHarm == unit.IsEnemyOf(hero) && !isSign) unit.AddBuff(buff, 1, hero);
    }
}

// The units are gathered before anything is done to them, so whatever a hit changes in the field's
// list cannot upset the walk through it. ManaCashback, ManaBurn and PhysicalReflect have steps of
// their own; the other types get by with buffs and plain damage.
void Passives::Work(const Row& row, const Passive& passive, Unit* other, const Hit* hit) {
    const auto get = [&](Game::EquipmentPassiveParameter key) {
        return EquipmentPassiveData::GetFloat(passive.id, key);
    };
    std::vector<Unit*> reached;
    const bool isForFriends = row.whom == Row::Whom::FriendsNear;
    if (row.whom == Row::Whom::Himself) {
        reached = {&hero};
    } else if (row.whom == Row::Whom::Other) {
        if (other) reached = {other};
    } else {
        for (const auto& unit : hero.field.GetUnits()) {
            // Radius is in hundredths of the field's unit: 350 reaches 3.5.
            const bool isNear = unit->DistanceTo(hero) <= get(Radius) / 100 && unit->IsTarget() && !unit->IsBuilding();
            // For friends the flag is true and keeps those who aren't enemies; otherwise it is
            // false and keeps those who are. Nothing here rules out the hero himself.
            if (isNear && unit->IsEnemyOf(hero) != isForFriends) reached.push_back(unit.get());
        }
    }
    // The share is of what is missing: 0.1 with 400 missing gives back 40.
    if (row.type == PassiveType::ManaCashback) hero.RestoreMana(get(MissingManaPercentage) * hero.GetMissingMana());
    if (row.type == PassiveType::ManaBurn && other) {
        constexpr float longestMelee = 300;
        // The amount is negated to take mana instead of giving it. A range of exactly 300 still
        // counts as melee.
        other->RestoreMana(
            -get(hero.Get(Game::Statistic::TotalAttackRange) > longestMelee ? ManaBurnRanged : ManaBurnMelee));
    }
    float damage = 0;
    if (row.type == PassiveType::PhysicalReflect) {
        // Only an attack's: so two who reflect come to an end.
        const bool isAttack = hit && hit->from <= Game::DamageSourceType::Combo;
        // With 0.2, a hit of 150 sends back 30.
        damage = isAttack ? get(DamagePercentage) * hit->damage : 0;
    } else if (row.moment == Moment::Second || get(TickInterval) == 0) {  // else a buff does it again and again
        // A passive that acts each Second hurts here even if it has a TickInterval.
        damage = get(Damage) + hero.GetPower(get(ADPercentage), get(APPercentage));
    }
    for (Unit* unit : reached) {
        // Buffs come before the damage, so they are given by the time the unit suffers.
        Give(*unit, passive.buffs);
        if (!unit->IsEnemyOf(hero) || damage <= 0) continue;
        unit->Suffer(
            {.damage = damage, .type = Game::DamageType(int(get(DamageType))), .from = Game::DamageSourceType::Item},
            hero);
    }
}

}  // namespace Peers

#include "peers/battle/Passives.h"

#include <algorithm>

#include "game/ids/BuffId.h"
#include "game/tables/EquipmentData.h"
#include "peers/battle/Casting.h"
#include "peers/battle/Hero.h"

namespace Peers {

using Game::EquipmentPassiveData;
using Game::EquipmentPassiveId;
using PassiveType = Game::EquipmentPassiveStackType;
using enum Game::EquipmentPassiveParameter;

struct Passives::Row {
    /// The units that get its buffs and its damage.
    enum class Whom { Himself, Other, EnemiesNear, FriendsNear };

    PassiveType type;
    Moment moment;
    Whom whom;
};

const Passives::Row Passives::rows[] = {
    {PassiveType::BackStab, Moment::Hit, Row::Whom::Other},
    {PassiveType::Poison, Moment::Hit, Row::Whom::Other},
    {PassiveType::AntiRegen, Moment::Hit, Row::Whom::Other},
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

void Passives::SetItems(const std::vector<Game::EquipmentId>& items) {
    passives.clear();
    for (const Game::EquipmentId item : items) {
        for (const EquipmentPassiveId passive : Game::EquipmentData::GetPassives(item)) {
            if (!std::ranges::count(passives, passive)) passives.push_back(passive);  // two don't do more than one
        }
    }
}

bool Passives::Has(PassiveType type) const {
    return std::ranges::any_of(passives, [type](EquipmentPassiveId passive) {
        return EquipmentPassiveData::GetEnum<PassiveType>(passive, StackType) == type;
    });
}

void Passives::Notice(Moment moment, Unit* other, float damage) {
    for (const EquipmentPassiveId passive : std::vector(passives)) {
        const auto type = EquipmentPassiveData::GetEnum<PassiveType>(passive, StackType);
        for (const Row& row : rows) {
            if (row.type != type || row.moment != moment || hero.field.now < readyTimes[passive]) continue;
            // What friends get lasts for some time, and so does what comes after a rest.
            const bool isLasting = row.whom == Row::Whom::FriendsNear || moment == Moment::Calm;
            const float pause = isLasting ? 5 : EquipmentPassiveData::GetFloat(passive, Cooldown);
            readyTimes[passive] = hero.field.now + int(pause * 1000);
            Work(row, passive, other, damage);
        }
    }
}

void Passives::Work(const Row& row, EquipmentPassiveId passive, Unit* other, float suffered) {
    const auto get = [&](Game::EquipmentPassiveParameter key) { return EquipmentPassiveData::GetFloat(passive, key); };
    std::vector<Unit*> reached;
    const bool isForFriends = row.whom == Row::Whom::FriendsNear;
    if (row.whom == Row::Whom::Himself) {
        reached = {&hero};
    } else if (row.whom == Row::Whom::Other) {
        if (other) reached = {other};
    } else {
        for (const auto& unit : hero.field.GetUnits()) {
            const bool isNear = unit->DistanceTo(hero) <= get(Radius) / 100 && unit->IsTarget() && !unit->IsBuilding();
            if (isNear && unit->IsEnemyOf(hero) != isForFriends) reached.push_back(unit.get());
        }
    }
    if (row.type == PassiveType::ManaCashback) hero.RestoreMana(get(MissingManaPercentage) * hero.GetMissingMana());
    if (row.type == PassiveType::ManaBurn && other) {
        constexpr float longestMelee = 300;
        other->RestoreMana(
            -get(hero.Get(Game::Statistic::TotalAttackRange) > longestMelee ? ManaBurnRanged : ManaBurnMelee));
    }
    // Damage that comes again and again is done by a buff.
    const float damage = row.type == PassiveType::PhysicalReflect ? get(DamagePercentage) * suffered
                         : row.moment == Moment::Second || get(TickInterval) == 0
                             ? get(Damage) + get(ADPercentage) * hero.Get(Game::Statistic::TotalAttackDamage) +
                                   get(APPercentage) * hero.Get(Game::Statistic::TotalAbilityPower)
                             : 0;
    // The buffs of an item are numbered by it.
    constexpr int BuffsOfItems = 2'000'000;
    const int firstBuff = BuffsOfItems + int(passive) / 10 * 10;
    for (Unit* unit : reached) {
        const bool isEnemy = unit->IsEnemyOf(hero);
        AddBuffs(*unit, firstBuff, 1, hero,
                 isEnemy ? Game::BuffDisposition::Negative : Game::BuffDisposition::Positive);
        if (!isEnemy || damage < 1) continue;  // two who reflect come to an end
        unit->Suffer(
            {.damage = damage, .type = Game::DamageType(int(get(DamageType))), .from = Game::DamageSourceType::Item},
            hero);
    }
}

}  // namespace Peers

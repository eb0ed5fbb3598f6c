#include "peers/battle/Passives.h"

#include <algorithm>

#include "game/ids/BuffId.h"
#include "game/tables/EquipmentData.h"
#include "peers/battle/Casting.h"
#include "peers/battle/Hero.h"

namespace Peers {

using Game::EquipmentPassiveData;
using Game::EquipmentPassiveId;
using enum Game::EquipmentPassiveStackType;
using enum Game::EquipmentPassiveParameter;

struct Passives::Row {
    /// The units that get its buffs and its damage.
    enum class Whom { Himself, Other, EnemiesNear, FriendsNear };

    Game::EquipmentPassiveStackType type;
    Moment moment;
    Whom whom;
};

const Passives::Row Passives::rows[] = {
    {BackStab, Moment::Hit, Row::Whom::Other},
    {Poison, Moment::Hit, Row::Whom::Other},
    {AntiRegen, Moment::Hit, Row::Whom::Other},
    {MagicPoison, Moment::SkillHit, Row::Whom::Other},
    {SkillSlow, Moment::SkillHit, Row::Whom::Other},
    {AmplifyBoom, Moment::SkillHit, Row::Whom::Other},
    {AmplifyNextSkill, Moment::SkillHit, Row::Whom::Himself},
    {PostSkillAtkBonus, Moment::SkillHit, Row::Whom::Himself},
    {PostCritASPD, Moment::Critical, Row::Whom::Himself},
    {PostCritChance, Moment::Critical, Row::Whom::Himself},
    {ShivaGift, Moment::Hurt, Row::Whom::Himself},
    {SlowAttacker, Moment::Hurt, Row::Whom::Other},
    {OpenWound, Moment::InNeed, Row::Whom::Himself},
    {Guardian, Moment::InNeed, Row::Whom::Himself},
    {ExplodingShield, Moment::InNeed, Row::Whom::Himself},
    {ControlImmunity, Moment::InNeed, Row::Whom::Himself},
    {PostKillSpeed, Moment::Kill, Row::Whom::Himself},
    {LvlUpRegen, Moment::LevelUp, Row::Whom::Himself},
    {Burn, Moment::Second, Row::Whom::EnemiesNear},
    {Blessing, Moment::Second, Row::Whom::FriendsNear},
    {MidasAura, Moment::Second, Row::Whom::FriendsNear},
    {Predator, Moment::Kill, Row::Whom::Himself},
    {Gift, Moment::Second, Row::Whom::Himself},
    {Jungling, Moment::Hunt, Row::Whom::Himself},
    {ManaBurn, Moment::Hit, Row::Whom::Other},
    {ManaCashback, Moment::SkillHit, Row::Whom::Himself},
    {PhysicalReflect, Moment::Hurt, Row::Whom::Other},
    {ExitBattleRegen, Moment::Calm, Row::Whom::Himself},
    {ExitBattleSpeed, Moment::Calm, Row::Whom::Himself},
};

void Passives::SetItems(const std::vector<Game::EquipmentId>& items) {
    passives.clear();
    for (const Game::EquipmentId item : items) {
        for (const EquipmentPassiveId passive : Game::EquipmentData::GetPassives(item)) {
            if (!std::ranges::count(passives, passive)) passives.push_back(passive);  // two don't do more than one
        }
    }
}

bool Passives::Has(Game::EquipmentPassiveStackType type) const {
    return std::ranges::any_of(passives, [type](EquipmentPassiveId passive) {
        return EquipmentPassiveData::GetEnum<Game::EquipmentPassiveStackType>(passive, StackType) == type;
    });
}

void Passives::Notice(Moment moment, Unit* other, float damage) {
    for (const EquipmentPassiveId passive : std::vector(passives)) {
        const auto type = EquipmentPassiveData::GetEnum<Game::EquipmentPassiveStackType>(passive, StackType);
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
    if (row.type == ManaCashback) hero.RestoreMana(get(MissingManaPercentage) * hero.GetMissingMana());
    if (row.type == ManaBurn && other) {
        constexpr float longestMelee = 300;
        other->RestoreMana(
            -get(hero.Get(Game::Statistic::TotalAttackRange) > longestMelee ? ManaBurnRanged : ManaBurnMelee));
    }
    // Damage that comes again and again is done by a buff.
    const float damage = row.type == PhysicalReflect ? get(DamagePercentage) * suffered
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

// `HasStatistics`: a unit's figures, from its table, its buffs and whatever else its kind counts.
//
//     const float range = unit.Get(Statistic::TotalAttackRange);
//     unit.Get(Statistic::TotalArmor).Changed.Add(this, &ArmorText::SetArmor);
//
// Each is computed when it is first asked for, and from then on whenever something it is made of changes; it tells only
// results that differ. What nobody asks for costs nothing.
//
// A kind says where its table is and what its totals leave out; how terms and totals come about is the same for all:
//
//     float ReadTable(Status key, int level) const override { return MinionData::GetFloat(minionId, key, level); }
//     std::vector<IObservable<>*> GetTableInputs() override { return {&level}; }
//     StatisticRules GetStatisticRules() const override { return UnitRules; }
#pragma once

#include <array>
#include <functional>
#include <memory>
#include <span>
#include <vector>

#include "game/Parameters.h"
#include "game/mvc/CachedValue.h"
#include "game/units/BuffList.h"

namespace Game {

class StateFields;

/// Percentages are whole (15 for 15 %), lengths are in centimetres and speeds in hundredths, as tables have them; what
/// totals are in stands beside them.
enum class Statistic : std::uint8_t {
    None,

    // From the unit's table, at its level
    BaseAbilityPower,
    BaseArmor,
    BaseAttackDamage,
    BaseAttackRange,
    BaseAttackSpeed,
    BaseHpRegen,
    BaseMagicDefense,
    BaseManaRegen,
    BaseMaxHp,
    BaseMaxMana,
    BaseMovementSpeed,
    BaseNormalAttackAoE,
    // From the unit's table, at its first level: read once
    AttackDamage,
    AttackRange,
    VisionRange,

    // From buffs
    BuffAbilityPowerFlat,
    BuffAbilityPowerPercentage,
    BuffAbilityPowerFlatStack,
    BuffAbilityPowerFinalMultiplier,
    BuffArmorFlat,
    BuffArmorPercentage,
    BuffArmorFinalMultiplier,
    BuffAttackDamageFlat,
    BuffAttackDamagePercentage,
    BuffAttackDamageObserving,
    BuffAttackDamageFinalMultiplier,
    BuffAttackRangeFlat,
    BuffAttackSpeedFlat,
    BuffAttackSpeedPercentage,
    BuffCooldownReductionFlat,
    BuffCriticalChanceFlat,
    BuffCriticalDamageFlat,
    BuffHeal,
    BuffMaxHpFlat,
    BuffMaxHPPercentage,
    BuffMaxHpFinalMultiplier,
    BuffMaxHpOverride,
    BuffHPRegenFlat,
    BuffHPRegenPercentage,
    BuffHPRegenFinalMultiplier,
    BuffLifestealFlat,
    BuffMagicDamageReduction,
    BuffMagicDefenseFlat,
    BuffMagicDefenseFinalMultiplier,
    BuffMaxManaFlat,
    BuffMaxManaFinalMultiplier,
    BuffManaRegenFinalMultiplier,
    BuffMovementSpeedFlat,
    BuffMovementSpeedPercentage,
    BuffMovementSpeedFinalMultiplier,
    BuffMovementSpeedOverride,
    BuffNormalAttackAoE,
    BuffPhysicalDamageReduction,
    BuffSpellVampFlat,
    /// 1 when its items' percentage doesn't count.
    BuffNegatesEquipmentAttackSpeed,
    /// How many buffs hold the unit in its place.
    BuffRoots,

    // From items
    EquipmentAbilityPowerFlat,
    EquipmentArmorFlat,
    EquipmentAttackDamageFlat,
    EquipmentAttackSpeedFlat,
    EquipmentAttackSpeedPercentage,
    EquipmentCooldownReductionFlat,
    EquipmentCriticalChanceFlat,
    EquipmentCriticalDamageFlat,
    EquipmentHpRegenFlat,
    EquipmentLifestealFlat,
    EquipmentMagicDefenseFlat,
    EquipmentMagicPierceFlat,
    EquipmentManaRegenFlat,
    EquipmentMaxHpFlat,
    EquipmentMaxManaFlat,
    EquipmentMovementSpeedFlat,
    // From items of which only the best counts
    UniqueEquipmentArmorPierceP1,
    UniqueEquipmentArmorPierceP2,
    UniqueEquipmentCriticalDamage,
    UniqueEquipmentCriticalDamageReduction,
    UniqueEquipmentJunglingDamageMultiplier,
    UniqueEquipmentJunglingExpBonusMultiplier,
    UniqueEquipmentMagicPierce1,
    UniqueEquipmentMagicPierce2,
    UniqueEquipmentMagicPower1,
    UniqueEquipmentMagicPower2,
    UniqueEquipmentMovementSpeed,
    UniqueEquipmentSpellVamp,
    UniqueEquipmentStatusResist1,
    UniqueEquipmentStatusResist2,
    UniqueEquipmentStatusResist3,
    UniquePhysicalDamageReduction,

    // From runes
    YantraAbilityPowerFlat,
    YantraArmorFlat,
    YantraArmorPierceFlat,
    YantraAttackDamageFlat,
    YantraAttackSpeedFlat,
    YantraCooldownReductionFlat,
    YantraCriticalChanceFlat,
    YantraCriticalDamageFlat,
    YantraHpRegenFlat,
    YantraLifestealFlat,
    YantraMagicDefenseFlat,
    YantraMagicPierceFlat,
    YantraMaxHpFlat,
    YantraMaxManaFlat,
    YantraMovementSpeedFlat,
    YantraMpRegenFlat,
    YantraSpellVampFlat,

    // Totals in points and centimetres
    TotalAbilityPower,
    TotalArmor,
    TotalAttackDamage,
    TotalAttackRange,
    TotalHpRegen,
    TotalMagicDefense,
    TotalMagicPower,
    TotalManaRegen,
    TotalMaxHp,
    TotalMaxMana,
    TotalNormalAttackAoE,
    // per second
    TotalAttackSpeed,
    TotalMovementSpeed,
    // as fractions: 0.25 for 25 %
    TotalArmorPierce,
    TotalMagicPierce,
    TotalCooldownReduction,
    TotalCriticalDamageReduction,
    TotalLifesteal,
    TotalSpellVamp,
    TotalMagicDamageReduction,
    TotalPhysicalDamageReduction,
    TotalStatusResist,
    TotalJunglingExpBonusMultiplier,
    // as factors
    TotalHeal,
    TotalJunglingDamageMultiplier,
    TotalCriticalDamage,
    // in whole percent
    TotalCriticalChance,

    Count
};

/// What the totals of a kind of unit leave out, though those of others count it.
struct StatisticRules {
    std::span<const Statistic> ignoredTerms = {};
    std::span<const BuffType> ignoredBuffs = {};
    bool ignoresAllBuffs = false;
    /// The server's states have no buffs for it either.
    bool hasNoBuffs = false;
    /// `AttackDamage` follows its level, too.
    bool growsInDamage = false;
    /// Whether the table's values are taken as whole numbers.
    bool countsWhole = false;
};
/// Creeps, minions and summoned units.
extern const StatisticRules UnitRules;
/// Towers and ancients.
extern const StatisticRules BuildingRules;
extern const StatisticRules MegaAncientRules;
/// Raksasas and yaksas.
extern const StatisticRules BossRules;

// Totals that only add their terms up; the second one those in whole percent.
float SumOfAll(std::span<const float> terms);
float SumAsFraction(std::span<const float> terms);

class HasStatistics {
public:
    BuffList buffList;

    virtual ~HasStatistics() = default;
    IObservable<float>& Get(Statistic statistic);

protected:
    void Fields(StateFields& f);

    // Each kind of unit overrides these.
    virtual float ReadTable(Status key, int level) const = 0;
    /// The level at which the unit reads its table.
    virtual int GetTableLevel() const { return 0; }
    /// The values on which the table's answers depend.
    virtual std::vector<IObservable<>*> GetTableInputs() { return {}; }
    virtual StatisticRules GetStatisticRules() const { return {}; }

    // Heroes override these, too.
    struct Recipe {
        CachedValueFormula<float> formula = [] { return 0.0f; };
        std::vector<IObservable<>*> inputs;
    };
    struct Total {
        Statistic statistic;
        std::vector<Statistic> terms;
        /// Gets the terms' values in their order, with 0 for terms that don't count.
        float (*formula)(std::span<const float> terms);
    };
    virtual Recipe MakeRecipe(Statistic statistic);
    Recipe MakeRecipe(const Total& total);
    /// Whether a term counts in totals at present.
    virtual bool Counts(Statistic term) const { return true; }
    /// The values on which `Counts` depends.
    virtual std::vector<IObservable<>*> GetTotalInputs() { return {}; }

    /// The result of terms that are a base, its percentage, a multiplier for all of it, and whatever is added to the
    /// base.
    static float Scale(std::span<const float> terms);

private:
    static const Total totals[];

    std::array<std::unique_ptr<CachedValue<float>>, std::size_t(Statistic::Count)> statistics;
};

}  // namespace Game

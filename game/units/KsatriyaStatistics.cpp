// The statistics that only heroes have: from items and runes, and those that the game mode limits.
#include <algorithm>

#include "game/mode/BaseGameMode.h"
#include "game/mvc/GameApplication.h"
#include "game/tables/EquipmentData.h"
#include "game/tables/GameModeData.h"
#include "game/tables/KsatriyaData.h"
#include "game/units/KsatriyaModel.h"

namespace Game {

using enum Statistic;

namespace {

// Each item counts, so two copies of one item add twice; an empty list gives 0.
float SumOf(const ObservableList<EquipmentId>& items, EquipmentParameter parameter) {
    float sum = 0;
    for (const EquipmentId item : items) sum += static_cast<float>(EquipmentData::GetInt(item, parameter));
    return sum;
}
// Only the largest amount counts: items of 20, 35 and 35 give 35. As the search starts at 0, an
// empty list gives 0 and a negative amount never shows.
float BestOf(const ObservableList<EquipmentId>& items, EquipmentParameter parameter) {
    float best = 0;
    for (const EquipmentId item : items) {
        best = std::max(best, static_cast<float>(EquipmentData::GetInt(item, parameter)));
    }
    return best;
}

// Turns percent into a fraction of at most one: 40 gives 0.4 and 130 gives 1. Without the ceiling,
// 1 - term in Pierce could fall below zero and flip the sign of the product.
float AsShare(float percentage) { return std::min(100.0f, percentage) * 0.01f; }

// Tells how each item term is gathered from the equipment. MakeRecipe takes the first row that
// matches, so a second row for the same statistic would have no effect.
// UniqueEquipmentMagicPierce2 is not a share, because EquipmentMagicPierceFlat first adds it to
// other percents.
constexpr struct {
    Statistic statistic;
    EquipmentParameter parameter;
    float (*combine)(const ObservableList<EquipmentId>& items, EquipmentParameter parameter) = SumOf;
    bool isShare = false;
} ItemTerms[] = {
    {EquipmentAbilityPowerFlat, EquipmentParameter::AbilityPower},
    {EquipmentArmorFlat, EquipmentParameter::Armor},
    {EquipmentAttackDamageFlat, EquipmentParameter::AttackDamage},
    {EquipmentAttackSpeedFlat, EquipmentParameter::AttackSpeed},
    {EquipmentAttackSpeedPercentage, EquipmentParameter::AttackSpeedPercentage},
    {EquipmentCooldownReductionFlat, EquipmentParameter::CooldownReduction},
    {EquipmentCriticalChanceFlat, EquipmentParameter::CriticalChance},
    {EquipmentCriticalDamageFlat, EquipmentParameter::CriticalDamage},
    {EquipmentHpRegenFlat, EquipmentParameter::HpRegen},
    {EquipmentLifestealFlat, EquipmentParameter::Lifesteal},
    {EquipmentMagicDefenseFlat, EquipmentParameter::MagicDefense},
    {EquipmentManaRegenFlat, EquipmentParameter::ManaRegen},
    {EquipmentMaxHpFlat, EquipmentParameter::Hp},
    {EquipmentMaxManaFlat, EquipmentParameter::Mana},
    {EquipmentMovementSpeedFlat, EquipmentParameter::MovementSpeed},

    {UniqueEquipmentArmorPierceP1, EquipmentParameter::Unique_ArmorPiercePercentage1, BestOf, true},
    {UniqueEquipmentArmorPierceP2, EquipmentParameter::Unique_ArmorPiercePercentage2, BestOf, true},
    {UniqueEquipmentCriticalDamage, EquipmentParameter::Unique_CriticalDamage, BestOf},
    {UniqueEquipmentCriticalDamageReduction, EquipmentParameter::Unique_CriticalDamageReduction, BestOf},
    {UniqueEquipmentJunglingDamageMultiplier, EquipmentParameter::Unique_JunglingDamageMultiplier, BestOf},
    {UniqueEquipmentJunglingExpBonusMultiplier, EquipmentParameter::Unique_JunglingExpMultiplier, BestOf},
    {UniqueEquipmentMagicPierce1, EquipmentParameter::Unique_MagicPierce1, BestOf, true},
    {UniqueEquipmentMagicPierce2, EquipmentParameter::Unique_MagicPierce2, BestOf},
    {UniqueEquipmentMagicPower1, EquipmentParameter::Unique_MagicPower1, BestOf},
    {UniqueEquipmentMagicPower2, EquipmentParameter::Unique_MagicPower2, BestOf},
    {UniqueEquipmentMovementSpeed, EquipmentParameter::Unique_MovementSpeedBoots, BestOf},
    {UniqueEquipmentSpellVamp, EquipmentParameter::Unique_SpellVamp, BestOf},
    {UniqueEquipmentStatusResist1, EquipmentParameter::Unique_StatusResistance1, BestOf},
    {UniqueEquipmentStatusResist2, EquipmentParameter::Unique_StatusResistance2, BestOf},
    {UniqueEquipmentStatusResist3, EquipmentParameter::Unique_StatusResistance3, BestOf},
    {UniquePhysicalDamageReduction, EquipmentParameter::Unique_PhysicalReduction, BestOf},
};

// The model already holds one sum for each parameter, so nothing is combined here. The two pierces
// become shares because Pierce multiplies fractions; the other rows pass their amount on as it is.
constexpr struct {
    Statistic statistic;
    RuneParameter parameter;
    bool isShare = false;
} RuneTerms[] = {
    {YantraAbilityPowerFlat, RuneParameter::AbilityPower},
    {YantraArmorFlat, RuneParameter::Armor},
    {YantraArmorPierceFlat, RuneParameter::ArmorPierce, true},
    {YantraAttackDamageFlat, RuneParameter::AttackDamage},
    {YantraAttackSpeedFlat, RuneParameter::AttackSpeed},
    {YantraCooldownReductionFlat, RuneParameter::CooldownReduction},
    {YantraCriticalChanceFlat, RuneParameter::CriticalChance},
    {YantraCriticalDamageFlat, RuneParameter::CriticalDamage},
    {YantraHpRegenFlat, RuneParameter::HpRegen},
    {YantraLifestealFlat, RuneParameter::LifeSteal},
    {YantraMagicDefenseFlat, RuneParameter::MagicDefense},
    {YantraMagicPierceFlat, RuneParameter::MagicPierce, true},
    {YantraMaxHpFlat, RuneParameter::MaxHp},
    {YantraMaxManaFlat, RuneParameter::MaxMana},
    {YantraMovementSpeedFlat, RuneParameter::MovementSpeed},
    {YantraMpRegenFlat, RuneParameter::ManaRegen},
    {YantraSpellVampFlat, RuneParameter::SpellVamp},
};

using Terms = std::span<const float>;

/// One of the mode's limits, in whole percent. Outside of a battle, those of an ordinary match hold.
float LimitOf(const auto& limit) {
    // The mode is looked up at each computation, so no formula holds a pointer to a battle that
    // may have ended.
    const auto battle = GameApplication::Current();
    const BaseGameMode* mode = battle ? battle->GetGameMode() : nullptr;
    return limit(mode ? mode->GetId() : GameModeId::MOD001);
}
template <auto& limit>
float LimitedSum(Terms terms) {
    // Limit and terms are both whole percents and become fractions before they are compared: 10,
    // 20 and 15 under a limit of 40 give 0.4, not 0.45. There is no lower bound.
    return std::min(LimitOf(limit) * 0.01f, SumAsFraction(terms));
}
/// Several pierces together: each takes its share of what the others leave.
float Pierce(Terms terms) {
    // Shares of 0.4 and 0.2 leave 0.6 * 0.8 = 0.48, so together they pierce 0.52 and not 0.6. A
    // term of 0 changes nothing.
    float rest = 1;
    for (const float term : terms) rest *= 1 - term;
    return std::min(1 - rest, LimitOf(GameModeData::GetMaxArmorPiercePercentage) * 0.01f);
}

}  // namespace

// A formula reads its terms by position, so a list and its formula must change together.
// MakeRecipe looks here before it turns to the shared table, so this TotalAttackSpeed replaces the
// one there. Units differ: critical chance stays a plain sum, cooldown reduction becomes a
// fraction, and critical damage starts from 2, so bonuses of 50 give 2.5.
const HasStatistics::Total KsatriyaModel::totals[] = {
    {TotalAttackSpeed,
     {BaseAttackSpeed, BuffAttackSpeedPercentage, EquipmentAttackSpeedPercentage, BuffNegatesEquipmentAttackSpeed,
      YantraAttackSpeedFlat, EquipmentAttackSpeedFlat, BuffAttackSpeedFlat},
     [](Terms terms) {
         // The negating buff takes away only the items' percentage; their flat attack speed in
         // terms[5] still counts.
         const float ofItems = terms[3] != 0 ? 0 : terms[2];
         // The limit holds for the percentages alone. With a base of 80, 20 from buffs, 30 from
         // items, a limit of 100 and 10 flat, the result is (80 * 1.5 + 10) * 0.01 = 1.3.
         const float percentage = std::min(LimitOf(GameModeData::GetMaxAttackSpeedPercentage), ofItems + terms[1]);
         return (terms[0] * (1 + percentage * 0.01f) + terms[4] + terms[5] + terms[6]) * 0.01f;
     }},
    {TotalAttackRange, {BaseAttackRange, BuffAttackRangeFlat}, SumOfAll},
    {TotalNormalAttackAoE, {BaseNormalAttackAoE, BuffNormalAttackAoE}, SumOfAll},
    {TotalMagicPower, {UniqueEquipmentMagicPower1, UniqueEquipmentMagicPower2}, SumOfAll},
    {TotalArmorPierce, {UniqueEquipmentArmorPierceP1, UniqueEquipmentArmorPierceP2, YantraArmorPierceFlat}, Pierce},
    {TotalMagicPierce, {EquipmentMagicPierceFlat, UniqueEquipmentMagicPierce1, YantraMagicPierceFlat}, Pierce},
    {TotalCooldownReduction,
     {YantraCooldownReductionFlat, EquipmentCooldownReductionFlat, BuffCooldownReductionFlat},
     LimitedSum<GameModeData::GetMaxCooldownReductionPercentage>},
    {TotalLifesteal,
     {YantraLifestealFlat, EquipmentLifestealFlat, BuffLifestealFlat},
     LimitedSum<GameModeData::GetMaxLifeStealPercentage>},
    {TotalSpellVamp, {YantraSpellVampFlat, UniqueEquipmentSpellVamp, BuffSpellVampFlat}, SumAsFraction},
    {TotalCriticalDamageReduction, {UniqueEquipmentCriticalDamageReduction}, SumAsFraction},
    {TotalStatusResist,
     {UniqueEquipmentStatusResist1, UniqueEquipmentStatusResist2, UniqueEquipmentStatusResist3},
     SumAsFraction},
    {TotalJunglingExpBonusMultiplier, {UniqueEquipmentJunglingExpBonusMultiplier}, SumAsFraction},
    {TotalCriticalDamage,
     {YantraCriticalDamageFlat, BuffCriticalDamageFlat, EquipmentCriticalDamageFlat, UniqueEquipmentCriticalDamage},
     [](Terms terms) { return SumAsFraction(terms) + 2; }},
    {TotalCriticalChance, {YantraCriticalChanceFlat, BuffCriticalChanceFlat, EquipmentCriticalChanceFlat}, SumOfAll},
};

float KsatriyaModel::ReadTable(Status key, int level) const {
    // Uses the present hero, not originalId, so a transformation changes the base figures;
    // GetTableInputs names ksatriyaId for that reason.
    return static_cast<float>(KsatriyaData::GetInt(ksatriyaId, key, level));
}

// This compares positions in the Statistic enum, so moving an entry there can change what the
// raksatriya keeps. A term that does not count reaches the formula as 0. BuffRoots still counts,
// so a root stops the raksatriya too.
bool KsatriyaModel::Counts(Statistic term) const {
    // The raksatriya has its own strength, whatever its hero carries.
    return !IsRaksatriya() || term < BuffAbilityPowerFlat || term == BuffRoots || term == BuffHeal;
}

// Tries the hero's own tables and two special terms first, and leaves the rest to HasStatistics.
// The formulas may keep pointers to rows because the tables are static and outlive the models.
HasStatistics::Recipe KsatriyaModel::MakeRecipe(Statistic statistic) {
    const auto isWanted = [=](const auto& row) { return row.statistic == statistic; };
    if (const auto* row = std::ranges::find_if(ItemTerms, isWanted); row != std::end(ItemTerms)) {
        const auto read = [this, row] {
            const float value = row->combine(equipmentList, row->parameter);
            return row->isShare ? AsShare(value) : value;
        };
        return {read, {&equipmentList}};
    }
    if (const auto* row = std::ranges::find_if(RuneTerms, isWanted); row != std::end(RuneTerms)) {
        auto& total = GetTotalYantra(row->parameter);
        return {[row, &total] { return row->isShare ? AsShare(total) : total.GetValue(); }, {&total}};
    }
    if (const auto* row = std::ranges::find_if(totals, isWanted); row != std::end(totals)) {
        // The call must be qualified, since this override hides the base's overload that takes a
        // Total.
        Recipe recipe = HasStatistics::MakeRecipe(*row);
        if (statistic == TotalStatusResist) {
            // The raksatriya resists in full, whatever the sum gives. The old formula is moved
            // into sum before the new one takes its place, so the lambda does not call itself.
            recipe.formula = [this, sum = std::move(recipe.formula)] { return IsRaksatriya() ? 1 : sum(); };
        }
        return recipe;
    }
    if (statistic == EquipmentMagicPierceFlat) {
        // Asked for while the recipe is made, so that the unique term listens to equipmentList
        // before this one does and has changed when this one is computed. The percents are added
        // first and capped after: 70 and 45 give 1.
        auto& unique = Get(UniqueEquipmentMagicPierce2);
        return {[this, &unique] { return AsShare(SumOf(equipmentList, EquipmentParameter::MagicPierce) + unique); },
                {&equipmentList, &unique}};
    }
    // Terms are floats, so the flag travels as 1 or 0. It listens to the whole buff list because
    // it looks for one buff by id, not by type.
    if (statistic == BuffNegatesEquipmentAttackSpeed) {
        return {[this] { return buffList.Has(BuffId::SKI02304_NegateEquipmentAttackSpeed) ? 1.0f : 0.0f; },
                {&buffList}};
    }
    return HasStatistics::MakeRecipe(statistic);
}

}  // namespace Game

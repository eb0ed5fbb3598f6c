/*
 * Computes a unit's figures on demand and keeps each one until something that it depends on
 * changes. Get makes a statistic at its first use: it turns a Recipe, a formula with the
 * observables that it reads, into a CachedValue. MakeRecipe finds the recipe in one of three
 * tables: base terms from the unit's level table, terms folded from the buff list, and totals that
 * combine other terms. A total asks Get for its terms, so one request can build a whole tree. The
 * unit's StatisticRules decide which terms and buffs are left out.
 */
#include "game/units/Statistics.h"

#include <algorithm>
#include <cmath>

#include "engine/core/Round.h"
#include "game/mvc/StateFields.h"

namespace Game {

using enum Statistic;

namespace {

enum class Number : std::uint8_t { Real, Whole };

// BaseAttackDamage and AttackDamage share a key but differ in life: the first follows the level,
// while a row with isReadOnce is normally read at level 0 and never again.
constexpr struct {
    Statistic statistic;
    Status key;
    Number number = Number::Real;
    bool isReadOnce = false;
} TableTerms[] = {
    {BaseAbilityPower, Status::AbilityPower},
    {BaseArmor, Status::Armor, Number::Whole},
    {BaseAttackDamage, Status::AttackDamage},
    {BaseAttackRange, Status::AttackRange},
    {BaseAttackSpeed, Status::AttackSpeed},
    {BaseHpRegen, Status::HpRegen, Number::Whole},
    {BaseMagicDefense, Status::MagicDefense, Number::Whole},
    {BaseManaRegen, Status::ManaRegen, Number::Whole},
    {BaseMaxHp, Status::MaxHp},
    {BaseMaxMana, Status::MaxMana},
    {BaseMovementSpeed, Status::MovementSpeed, Number::Whole},
    {BaseNormalAttackAoE, Status::NormalAttackSplashAoe},
    {AttackDamage, Status::AttackDamage, Number::Real, true},
    {AttackRange, Status::AttackRange, Number::Whole, true},
    {VisionRange, Status::VisionRange, Number::Whole, true},
};

float Sum(float sum, const Buff& buff) { return sum + buff.GetAmount(); }
// Each amount is truncated before it is added: two buffs of 1.5 give 2, not 3.
float SumOfWhole(float sum, const Buff& buff) { return sum + static_cast<float>(Engine::Truncate(buff.GetAmount())); }
// The fold starts at 0, so a negative amount is never the largest, and 0 also stands for no buff
// at all.
float Largest(float largest, const Buff& buff) { return std::max(largest, buff.GetAmount()); }
float CountOf(float count, const Buff&) { return count + 1; }

// A row folds the buffs of its types into one number, starting from 0. One type may feed several
// rows: HealingModifier counts for both BuffHeal and BuffHPRegenPercentage, and AllStatusModifier
// for all the final multipliers.
const struct {
    Statistic statistic;
    std::vector<BuffType> types;
    float (*add)(float, const Buff&) = Sum;
} BuffTerms[] = {
    {BuffAbilityPowerFlat, {BuffType::AbilityPowerModifier}},
    {BuffAbilityPowerPercentage, {BuffType::AbilityPowerModifierPercentage}},
    {BuffAbilityPowerFlatStack, {BuffType::AbilityPowerModifierStack}},
    {BuffAbilityPowerFinalMultiplier, {BuffType::AllStatusModifier}},
    {BuffArmorFlat, {BuffType::ArmorModifier, BuffType::ArmorModifierStack}},
    {BuffArmorPercentage, {BuffType::ArmorModifierPercentage, BuffType::ArmorModifierPercentageStack}},
    {BuffArmorFinalMultiplier, {BuffType::AllStatusModifier}},
    {BuffAttackDamageFlat, {BuffType::AttackDamageModifier, BuffType::AttackDamageModifierStack}},
    {BuffAttackDamagePercentage,
     {BuffType::AttackDamageModifierPercentage, BuffType::AttackDamageModifierPercentageStack}},
    {BuffAttackDamageObserving, {BuffType::AttackDamageModifierObservering}},
    {BuffAttackDamageFinalMultiplier, {BuffType::AllStatusModifier}},
    {BuffAttackRangeFlat, {BuffType::AttackRangeModifier}, SumOfWhole},
    {BuffAttackSpeedFlat, {BuffType::AttackSpeedModifier}},
    {BuffAttackSpeedPercentage, {BuffType::AttackSpeedModifierPercentage}},
    {BuffCooldownReductionFlat, {BuffType::CooldownReductionModifier}},
    {BuffCriticalChanceFlat, {BuffType::CriticalChanceModifier}},
    {BuffCriticalDamageFlat, {BuffType::CriticalDamageModifier}},
    {BuffHeal, {BuffType::HealingModifier}},
    {BuffMaxHpFlat, {BuffType::MaxHpModifier, BuffType::MaxHpModifierObservering, BuffType::MaxHpModifierStack}},
    {BuffMaxHPPercentage, {BuffType::MaxHpModifierPercentage}},
    {BuffMaxHpFinalMultiplier, {BuffType::AllStatusModifier}},
    {BuffMaxHpOverride, {BuffType::MaxHpOverride}, Largest},
    {BuffHPRegenFlat, {BuffType::RegenModifier}},
    {BuffHPRegenPercentage, {BuffType::RegenModifierPercentage, BuffType::HealingModifier}},
    {BuffHPRegenFinalMultiplier, {BuffType::AllStatusModifier}},
    {BuffLifestealFlat, {BuffType::LifestealModifier}},
    {BuffMagicDamageReduction, {BuffType::AllDamageReductionPercentage}},
    {BuffMagicDefenseFlat, {BuffType::MagicDefenseModifier, BuffType::MagicDefenseModifierStack}},
    {BuffMagicDefenseFinalMultiplier, {BuffType::AllStatusModifier}},
    {BuffMaxManaFlat, {BuffType::MaxManaModifierStack}},
    {BuffMaxManaFinalMultiplier, {BuffType::AllStatusModifier}},
    {BuffManaRegenFinalMultiplier, {BuffType::AllStatusModifier}},
    {BuffMovementSpeedFlat, {BuffType::MoveSpeedModifier}},
    {BuffMovementSpeedPercentage, {BuffType::MoveSpeedModifierPercentage, BuffType::MoveSpeedModifierPercentageStack}},
    {BuffMovementSpeedFinalMultiplier, {BuffType::AllStatusModifier}},
    {BuffMovementSpeedOverride, {BuffType::MoveSpeedOverride}, Largest},
    {BuffNormalAttackAoE, {BuffType::NormalAttackAoEModifier}, SumOfWhole},
    {BuffPhysicalDamageReduction, {BuffType::AllDamageReductionPercentage}},
    {BuffSpellVampFlat, {BuffType::SpellVamp}},
    {BuffRoots, {BuffType::Root}, CountOf},
};

}  // namespace

float SumOfAll(std::span<const float> terms) {
    float sum = 0;
    for (const float term : terms) sum += term;
    return sum;
}
// Terms of 25 and 15 percent give 0.4.
float SumAsFraction(std::span<const float> terms) { return SumOfAll(terms) * 0.01f; }

// The order of the terms is part of each formula. Scale expects the base, its percentage, the
// final multiplier and then the flat amounts, so None fills a place for which there is no term.
// Max hp and movement speed put their overrides in front and hand Scale the rest.
const HasStatistics::Total HasStatistics::totals[] = {
    {TotalAbilityPower,
     {BaseAbilityPower, BuffAbilityPowerPercentage, BuffAbilityPowerFinalMultiplier, BuffAbilityPowerFlat,
      BuffAbilityPowerFlatStack, YantraAbilityPowerFlat, EquipmentAbilityPowerFlat},
     Scale},
    {TotalAttackDamage,
     {BaseAttackDamage, BuffAttackDamagePercentage, BuffAttackDamageFinalMultiplier, EquipmentAttackDamageFlat,
      BuffAttackDamageFlat, BuffAttackDamageObserving, YantraAttackDamageFlat},
     Scale},
    {TotalArmor,
     {BaseArmor, BuffArmorPercentage, BuffArmorFinalMultiplier, BuffArmorFlat, EquipmentArmorFlat, YantraArmorFlat},
     Scale},
    {TotalMagicDefense,
     {BaseMagicDefense, None, BuffMagicDefenseFinalMultiplier, BuffMagicDefenseFlat, EquipmentMagicDefenseFlat,
      YantraMagicDefenseFlat},
     Scale},
    {TotalMaxHp,
     {BuffMaxHpOverride, BaseMaxHp, BuffMaxHPPercentage, BuffMaxHpFinalMultiplier, EquipmentMaxHpFlat, YantraMaxHpFlat,
      BuffMaxHpFlat},
     [](std::span<const float> terms) { return terms[0] != 0 ? terms[0] : Scale(terms.subspan(1)); }},
    {TotalMaxMana,
     {BaseMaxMana, None, BuffMaxManaFinalMultiplier, EquipmentMaxManaFlat, YantraMaxManaFlat, BuffMaxManaFlat},
     Scale},
    {TotalHpRegen,
     {BaseHpRegen, BuffHPRegenPercentage, BuffHPRegenFinalMultiplier, EquipmentHpRegenFlat, BuffHPRegenFlat,
      YantraHpRegenFlat},
     Scale},
    {TotalManaRegen,
     {BaseManaRegen, None, BuffManaRegenFinalMultiplier, EquipmentManaRegenFlat, YantraMpRegenFlat},
     Scale},
    {TotalAttackSpeed,
     {BaseAttackSpeed, BuffAttackSpeedPercentage, None, BuffAttackSpeedFlat},
     [](std::span<const float> terms) { return Scale(terms) * 0.01f; }},
    {TotalMovementSpeed,
     {BuffRoots, BuffMovementSpeedOverride, BaseMovementSpeed, BuffMovementSpeedPercentage,
      BuffMovementSpeedFinalMultiplier, BuffMovementSpeedFlat, EquipmentMovementSpeedFlat, YantraMovementSpeedFlat,
      UniqueEquipmentMovementSpeed},
     [](std::span<const float> terms) {
         // A root is tested first, so it wins even over a movement speed override.
         if (terms[0] > 0) return 0.0f;
         // An override other than 0 replaces base, percentages and flat amounts alike. Otherwise a
         // base of 350 with 20 percent and 30 flat gives 450, which is 4.5 after the last factor.
         return (terms[1] != 0 ? terms[1] : Scale(terms.subspan(2))) * 0.01f;
     }},
    {TotalMagicDamageReduction, {BuffMagicDamageReduction}, SumAsFraction},
    {TotalPhysicalDamageReduction, {UniquePhysicalDamageReduction, BuffPhysicalDamageReduction}, SumAsFraction},
    {TotalHeal, {BuffHeal}, [](std::span<const float> terms) { return std::max(0.0f, 1 + terms[0] * 0.01f); }},
    {TotalJunglingDamageMultiplier,
     {UniqueEquipmentJunglingDamageMultiplier},
     [](std::span<const float> terms) { return (terms[0] + 100) * 0.01f; }},
};

// These terms enter a total as 0, but can still be read through Get by themselves.
static constexpr Statistic TermsIgnoredByUnits[] = {BuffAttackDamageObserving, BuffMaxHpFlat, BuffMaxHPPercentage,
                                                    BuffMaxHpFinalMultiplier, BuffMaxHpOverride};
// Unlike other units, these keep the flat max hp buffs and the final multiplier on max hp.
static constexpr Statistic TermsIgnoredByMegaAncients[] = {BuffAttackDamageObserving, BuffMaxHPPercentage,
                                                           BuffMaxHpOverride};
// An ignored buff type is taken out of its term, not the term out of the total:
// MoveSpeedModifierPercentage still counts.
static constexpr BuffType BuffsIgnoredByUnits[] = {BuffType::MoveSpeedModifierPercentageStack};
static constexpr BuffType BuffsIgnoredByBuildings[] = {
    BuffType::MagicDefenseModifierStack, BuffType::MaxHpModifierStack, BuffType::MaxHpModifierObservering};
constinit const StatisticRules UnitRules{TermsIgnoredByUnits, BuffsIgnoredByUnits};
constinit const StatisticRules BuildingRules{TermsIgnoredByUnits, BuffsIgnoredByBuildings};
// With countsWhole, the table values are truncated, AttackDamage excepted.
constinit const StatisticRules MegaAncientRules{
    .ignoredTerms = TermsIgnoredByMegaAncients, .ignoredBuffs = BuffsIgnoredByBuildings, .countsWhole = true};
// With growsInDamage, AttackDamage follows the level instead of being read once.
constinit const StatisticRules BossRules{.ignoresAllBuffs = true, .growsInDamage = true};

// The place stays empty until MakeRecipe returns, so a total that led back to itself would recurse
// without end. MakeRecipe is virtual, which lets a model such as the hero's put its own recipes
// first. Later calls return the same object, so listeners may stay on it.
IObservable<float>& HasStatistics::Get(Statistic statistic) {
    auto& place = statistics[std::size_t(statistic)];
    if (!place) {
        Recipe recipe = MakeRecipe(statistic);
        place = std::make_unique<CachedValue<float>>(std::move(recipe.formula), recipe.inputs);
    }
    return *place;
}

HasStatistics::Recipe HasStatistics::MakeRecipe(Statistic statistic) {
    const auto isWanted = [=](const auto& row) { return row.statistic == statistic; };
    if (const auto* row = std::ranges::find_if(TableTerms, isWanted); row != std::end(TableTerms)) {
        const StatisticRules rules = GetStatisticRules();
        const bool isReadOnce = row->isReadOnce && !(statistic == AttackDamage && rules.growsInDamage);
        const bool isWhole = row->number == Number::Whole || (rules.countsWhole && statistic != AttackDamage);
        const auto read = [this, key = row->key, isReadOnce, isWhole] {
            const float value = ReadTable(key, isReadOnce ? 0 : GetTableLevel());
            // Truncation goes towards zero: 12.7 gives 12.
            return isWhole ? std::trunc(value) : value;
        };
        // Without inputs, nothing prompts a value that is read once to be computed again.
        return {read, isReadOnce ? std::vector<IObservable<>*>() : GetTableInputs()};
    }
    if (const auto* row = std::ranges::find_if(BuffTerms, isWanted); row != std::end(BuffTerms)) {
        std::vector<BuffType> types = row->types;
        // Ignored types are dropped before the inputs are gathered, so such a buff neither counts
        // nor causes a new computation. If no type is left, the term is 0.
        std::erase_if(types, [ignored = GetStatisticRules().ignoredBuffs](BuffType type) {
            return std::ranges::find(ignored, type) != ignored.end();
        });
        Recipe recipe;
        // This loop must come before the formula, which moves types away.
        for (const BuffType type : types) recipe.inputs.push_back(&buffList.Observable(type));
        recipe.formula = [this, types = std::move(types), add = row->add] {
            float result = 0;
            for (const auto& buff : buffList) {
                if (std::ranges::find(types, buff->buffType) != types.end()) result = add(result, *buff);
            }
            return result;
        };
        return recipe;
    }
    if (const auto* row = std::ranges::find_if(totals, isWanted); row != std::end(totals)) return MakeRecipe(*row);
    // Totals also ask for terms that a unit may lack, such as EquipmentArmorFlat on a unit without
    // items. They end here, so a default Recipe has to serve as a value.
    return {};
}

HasStatistics::Recipe HasStatistics::MakeRecipe(const Total& total) {
    const StatisticRules rules = GetStatisticRules();
    const auto isIgnored = [&](Statistic term) {
        // This is a range of enum positions, both ends included, so a new buff term must be
        // declared between them for ignoresAllBuffs to reach it.
        const bool isOfBuffs = term >= BuffAbilityPowerFlat && term <= BuffRoots;
        return term == None || (isOfBuffs && rules.ignoresAllBuffs) ||
               std::ranges::find(rules.ignoredTerms, term) != rules.ignoredTerms.end();
    };
    struct Term {
        Statistic statistic;
        const IObservable<float>* value;
    };
    std::vector<Term> terms;
    Recipe recipe;
    // The terms are made before the total listens to their inputs: so they have changed when the total is computed.
    for (const Statistic term : total.terms) {
        // An ignored term is not even made, but keeps its place with a null value, because the
        // formulas go by position.
        IObservable<float>* value = isIgnored(term) ? nullptr : &Get(term);
        terms.push_back({term, value});
        if (value) recipe.inputs.push_back(value);
    }
    // These are for what Counts depends on: a hero names ksatriyaId here, so its totals are
    // computed anew when it transforms.
    for (IObservable<>* input : GetTotalInputs()) recipe.inputs.push_back(input);
    recipe.formula = [this, terms = std::move(terms), formula = total.formula] {
        // The array bounds a total at 12 terms; the longest in the tables has nine. Places that
        // are not filled below stay 0.
        std::array<float, 12> values{};
        for (std::size_t i = 0; i < terms.size(); ++i) {
            // Counts is asked at each computation and not when the recipe is made, so a term can
            // drop out and come back during the unit's life.
            if (terms[i].value && Counts(terms[i].statistic)) values[i] = *terms[i].value;
        }
        return formula(std::span(values).first(terms.size()));
    };
    return recipe;
}

// The percentage raises the base alone, while the final multiplier raises the flat amounts too.
// Terms of 100, 20, 10, 30 and 5 give (100 * 1.2 + 35) * 1.1 = 170.5. At least three terms must be
// passed, as the first three are read unchecked.
float HasStatistics::Scale(std::span<const float> terms) {
    float sum = terms[0] * (1 + terms[1] * 0.01f);
    for (const float flat : terms.subspan(3)) sum += flat;
    return sum * (1 + terms[2] * 0.01f);
}

void HasStatistics::Fields(StateFields& f) {
    if (GetStatisticRules().hasNoBuffs) {
        f.Unsent(buffList);
    } else {
        f(GAME_FIELD(buffs), buffList);
    }
    // Places that Get has not filled yet are null and are passed over, so which statistics are
    // listed depends on what was asked for before.
    for (const auto& statistic : statistics) {
        if (statistic) f.Unsent(*statistic);
    }
}

}  // namespace Game

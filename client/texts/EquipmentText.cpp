/*
 * Builds the text of an item's card from the equipment tables and the localized words. Figures
 * come first, each on a line with its label, amount and unit; passives follow with name and
 * description. The label table also serves lists that place name and value apart.
 */
#include "client/texts/EquipmentText.h"

#include "client/texts/LocalizedData.h"
#include "client/texts/PropertyText.h"
#include "engine/core/Format.h"
#include "engine/ui/PlainLayout.h"
#include "game/tables/EquipmentData.h"

namespace Client {

using Game::EquipmentParameter;

// Null for a figure without a label. Otherwise the pointer leads into a static table, so it stays
// valid and nobody frees it.
const FigureLabel* FindFigureLabel(EquipmentParameter figure) {
    using enum EquipmentParameter;
    // Flat and percentage figures share a name and differ in the unit alone: 5 of HPPercentage
    // reads "HP +5%", 5 of Hp "HP +5".
    static constexpr FigureLabel Labels[] = {
        {Hp, "HP"},
        {HPPercentage, "HP", "%"},
        {Mana, "MP"},
        {ManaPercentage, "MP", "%"},
        {HpRegen, "HP Regeneration"},
        {HPRegenPercentage, "HP Regeneration", "%"},
        {ManaRegen, "MP Regeneration"},
        {AttackDamage, "Attack Damage"},
        {AbilityPower, "Ability Power"},
        {Armor, "Armor"},
        {ArmorPierce, "Armor Pierce"},
        {ArmorPiercePercentage, "Armor Pierce", "%"},
        {MagicDefense, "Magic Defense"},
        {MagicPierce, "Magic Pierce"},
        {MagicPiercePercentage, "Magic Pierce", "%"},
        {StatusResistance, "Status Resistance"},
        {AttackSpeed, "Attack Speed"},
        {AttackSpeedPercentage, "Attack Speed", "%"},
        {CooldownReduction, "CD Reduction", "%"},
        {CriticalChance, "Critical Chance", "%"},
        {CriticalDamage, "Critical Damage"},
        {MovementSpeed, "Movement Speed"},
        {MovementSpeedPercentage, "Movement Speed", "%"},
        {Lifesteal, "Lifesteal", "%"},
        {SpellVamp, "Spell Vamp", "%"},
    };
    const auto found = std::ranges::find(Labels, figure, &FigureLabel::figure);
    return found == std::end(Labels) ? nullptr : found;
}

std::string DescribeFigures(Game::EquipmentId item) {
    using Game::EquipmentData;
    std::string text;
    for (const EquipmentParameter figure : EquipmentData::GetParameters(item)) {
        const FigureLabel* label = FindFigureLabel(figure);
        // A figure without a label is still shown, under a name made from its enumerator and
        // without a unit.
        text += Engine::Format("{0} +{1}{2}\n", label ? GetPropertyName(label->name) : Engine::LabelOf(TextOf(figure)),
                               EquipmentData::GetFloat(item, figure), label ? label->unit : "");
    }
    return text;
}

std::string DescribePassives(Game::EquipmentId item, std::string_view name) {
    using enum LocalizedParameter;
    std::string text;
    for (const Game::EquipmentPassiveId passive : Game::EquipmentData::GetPassives(item)) {
        // The break goes before each passive but the first, so the text has none at its end and is
        // empty for an item without passives.
        text += (text.empty() ? "" : "\n") +
                Engine::Format(name, LocalizedData::GetEquipmentPassiveString(passive, Name)) + " : " +
                LocalizedData::GetEquipmentPassiveString(passive, Description);
    }
    return text;
}

std::string DescribeEquipment(Game::EquipmentId item) {
    const std::string passives = DescribePassives(item, "<color=#88E95D>{0}</color>");
    // The figures already end with a line break; the one added here leaves an empty line before
    // the passives.
    return "<color=#FADF9F>" + DescribeFigures(item) + "</color>" + (passives.empty() ? "" : "\n") + passives;
}

}  // namespace Client

/*
 * Turns a skill's description into coloured text with the numbers of a level. Expand hands each
 * piece to ExpandPiece, which sorts it by its marks: lists with "/" carry their own numbers, "^"
 * points to buffs or another skill, and the rest are names of table values or plain words. With a
 * hero, shares are multiplied by his statistics; without one they stay shares. Pieces that can't
 * be resolved mostly come out as written. The last two functions name and format single parameters
 * apart from any description.
 */
#include "client/texts/SkillDescriptionDecoder.h"

#include <algorithm>

#include "client/texts/DescriptionText.h"
#include "client/texts/LocalizedData.h"
#include "client/texts/Translation.h"
#include "engine/core/ParseNumber.h"
#include "engine/ui/PlainLayout.h"
#include "game/tables/SkillData.h"
#include "game/units/KsatriyaModel.h"

namespace Client::SkillDescriptionDecoder {

using namespace DescriptionText;
using Game::BuffParameter;
using Game::KsatriyaModel;
using Game::SkillData;
using Game::SkillId;
using Game::SkillParameter;
using Game::Statistic;

namespace {

// ---- Numbers that the text itself has for each level ----

/// Numbers for ranges of the hero's level, by the highest level of each range but the last.
int GetBracket(int heroLevel, std::initializer_list<int> highest) {
    // Counts from 1. With {5, 11}, levels up to 5 give 1, levels 6 to 11 give 2, and higher ones
    // 3. The limits must be the highest level of their range, since the comparison is strict.
    int bracket = 1;
    for (const int level : highest) bracket += heroLevel > level;
    return bracket;
}

// How a list whose first part is a name is shown. The result is also the index of the number,
// because the name itself takes index 0.
struct ListRow {
    std::string_view name;
    const char* colour;
    /// The statistic of which the numbers are shares, if they are. Without a hero they are shown as percentages.
    Statistic shareOf = Statistic::None;
    // What follows the number: `after` for plain numbers and for shares worked out with a hero,
    // `afterShare` for shares shown without one.
    const char *after = " ", *afterShare = " ";
    /// Chooses the number by the hero's level; without it the skill's level chooses.
    int (*numberFor)(int heroLevel) = nullptr;
};
// Names must match the first part of a list exactly. Any other list is taken as bare numbers.
constexpr ListRow Lists[] = {
    {"AD", Physical, Statistic::TotalAttackDamage, " ", "% "},
    {"KsaMoveSpeedPercentage", Physical, Statistic::TotalMovementSpeed, "", "%"},
    {"KsaMaxHP", Physical, Statistic::TotalMaxHp},
    {"KsaLevel", Physical, Statistic::None, " ", " ", [](int level) { return level; }},
    {"KsaMoveSpeedPerKsaLevel", Physical, Statistic::TotalMovementSpeed, " ", " ",
     [](int level) {
         return GetBracket(level, {5, 11});
     }},
    {"KsaAttackSpeedPerKsaLevel", Physical, Statistic::TotalAttackSpeed, " ", "% ",
     [](int level) {
         // Four ranges: up to 3, 4 to 7, 8 to 11, and above, so the list needs four numbers after
         // its name.
         return GetBracket(level, {3, 7, 11});
     }},
    {"DamageAoE", Physical},
    {"TotalDamage", Physical},
    {"StatusUp", Normal, Statistic::None, "% "},
};

// "AD/0.25/0.5" at level 2 takes 0.5. Without a hero this reads "50% "; for a hero with 200 attack
// damage it reads "100 ".
std::string ExpandList(std::string_view piece, int level, KsatriyaModel* hero) {
    const auto parts = Split(piece, '/');
    // Parts are views into the piece. An index outside the list gives an empty view instead of
    // reading past the end.
    const auto at = [&](int index) {
        return index >= 0 && std::size_t(index) < parts.size() ? parts[std::size_t(index)] : std::string_view();
    };
    const auto* row = std::ranges::find(Lists, parts[0], &ListRow::name);
    if (row == std::end(Lists)) {
        // Bare numbers start at index 0, so level 1 takes the first; level 0 does as well.
        // "10/20/30" at level 2 shows 20.
        const std::string_view number = at(std::max(level, 1) - 1);
        return number.empty() ? std::string(piece) : Coloured(Physical, std::string(number) + " ");
    }
    // The hero's level can choose only when there is a hero; in menus the skill's level chooses
    // even for lists that go by hero level.
    const auto number =
        Engine::ParseNumber<float>(at(hero && row->numberFor ? row->numberFor(hero->level) : std::max(level, 1)));
    // A list too short for the level, or with something else in that place, is left as written
    // rather than shown with a wrong number.
    if (!number) return std::string(piece);
    if (row->shareOf == Statistic::None) return Coloured(row->colour, Number(*number) + row->after);
    if (!hero) return Coloured(row->colour, Number(*number * 100) + row->afterShare);
    return Coloured(row->colour, Number(*number * hero->Get(row->shareOf)) + row->after);
}

// ---- Values of tables ----

using Row = Value<SkillParameter>;
// The final true makes Show read an integer, which isn't scaled.
constexpr Row Whole(std::string_view name, SkillParameter key) { return {name, key, Physical, 1, " ", "", true}; }
// A table value of 1500 is shown as 1.5.
constexpr Row Seconds(std::string_view name, SkillParameter key) { return {name, key, Normal, 0.001f}; }
// The table has fractions: 0.25 is shown as "25% ".
constexpr Row Percent(std::string_view name, SkillParameter key) { return {name, key, Normal, 100, "% "}; }
// Scale and endings are left neutral because Show hands such a row to ShowShare with the table's
// raw value, and neither is used.
constexpr Row Share(std::string_view name, SkillParameter key, const char* colour, Statistic of, const char* unit) {
    return {name, key, colour, 1, "", "", false, of, unit};
}
// Two names may read the same parameter in different ways: "AD" becomes an amount for a hero,
// while "ADDirect" stays a percentage even with one.
constexpr Row Values[] = {
    Share("AD", SkillParameter::ADPercentage, Physical, Statistic::TotalAttackDamage, "AD"),
    Share("AP", SkillParameter::APPercentage, Magical, Statistic::TotalAbilityPower, "AP"),
    Share("Armor", SkillParameter::ArmorPercentage, Magical, Statistic::TotalArmor, "Armor"),
    Share("HP", SkillParameter::MaxHPPercentage, Health, Statistic::TotalMaxHp, "max HP"),
    {"ADDirect", SkillParameter::ADPercentage, Physical, 100, "% "},
    Percent("MaxHPPercentage", SkillParameter::MaxHPPercentage),
    Percent("ReduceCooldownPercentage", SkillParameter::ReduceCooldownPercentage),
    Percent("DamageReduction", SkillParameter::DamageReduction),
    {"HPThreshold", SkillParameter::HPThreshold, Normal, 100, "%"},
    Whole("DamagePerTick", SkillParameter::DamagePerTick),
    Whole("Heal", SkillParameter::Heal),
    Whole("Shield", SkillParameter::ShieldAmount),
    Whole("MaxCount", SkillParameter::MaxCount),
    Whole("MaxCharges", SkillParameter::MaxCharges),
    Whole("MaxChargeDamage", SkillParameter::MaxChargeDamage),
    Whole("MaxChainTarget", SkillParameter::MaxChainTarget),
    Whole("ChainDamage", SkillParameter::ChainInitialDamage),
    {"MaxChargeTime", SkillParameter::MaxChargeTime, Physical, 0.001f},
    {"Cooldown", SkillParameter::Cooldown, Magical},
    {"Range", SkillParameter::Range},
    {"ColliderRadius", SkillParameter::ColliderRadius},
    {"Channeling", SkillParameter::ChannellingTime},
    Seconds("Duration", SkillParameter::Duration),
    Seconds("Delay", SkillParameter::Delay),
    Seconds("Grace", SkillParameter::GraceTime),
    Seconds("TickInterval", SkillParameter::TickInterval),
};

// Handles the names that a row can't express, then looks the others up in Values. The skill need
// not be the described one: a "^S" piece passes another.
std::string ExpandStatus(std::string_view name, SkillId skill, int level, KsatriyaModel* hero) {
    const auto whole = [&](const char* colour, SkillParameter key, int atLevel) {
        return Coloured(colour, std::to_string(SkillData::GetInt(skill, key, atLevel)) + " ");
    };
    if (name == "Damage" || name == "InitialDamage") {
        const auto key = name == "Damage" ? SkillParameter::Damage : SkillParameter::InitialDamage;
        // The colour depends on the skill's damage type, which a row with its fixed colour
        // couldn't follow.
        return whole(ColourOfDamage(SkillData::GetInt(skill, SkillParameter::DamageType, level)), key, level);
    }
    if (name == "DamagePerKsaLevel") return whole(Physical, SkillParameter::Damage, GetBracket(level, {5, 11}));
    if (name == "MaxStack") return whole(Physical, SkillParameter::MaxStack, level + 1);
    if (name == "SkillName") {
        return Coloured(SkillName, LocalizedData::GetSkillString(skill, LocalizedParameter::Name) + " ");
    }
    const auto* row = std::ranges::find(Values, name, &Row::name);
    // An unknown name is returned as it is. This is how the ordinary words between the values get
    // through.
    return row == std::end(Values) ? std::string(name) : Show<SkillData>(*row, skill, level, hero);
}

// Several names read the same parameter and differ in colour and ending. Percentages have scale 1
// here, unlike those of skills: 20 in the table is meant to read "20% ".
constexpr Value<BuffParameter> BuffValues[] = {
    {"AD", BuffParameter::Value, Physical, 1, "% "},
    {"ValuePercentage", BuffParameter::Value, Normal, 1, "% "},
    {"Value", BuffParameter::Value},
    {"Range", BuffParameter::Value},
    {"Duration", BuffParameter::Duration},
    {"TickInterval", BuffParameter::TickInterval},
    {"MaxStack", BuffParameter::MaxStack},
};

/// The buffs of this skill are those of another one.
constexpr SkillId Borrower{1104};
// A whole buff id, used for that skill whatever digits its "^B" pieces have.
constexpr const char* Borrowed = "11033";

// The order of the tests matters. A slash makes any piece a list, and "^BS" has to be tried before
// "^B", which it contains.
std::string ExpandPiece(std::string_view piece, SkillId skill, int level, KsatriyaModel* hero) {
    if (piece.find('/') != std::string_view::npos) return ExpandList(piece, level, hero);
    const auto has = [&](const char* mark) { return piece.find(mark) != std::string_view::npos; };
    const auto parts = Split(piece, '^');
    if (has("^BS")) {
        if (parts.size() < 4) return std::string(piece);
        // The piece names the skill itself: "Duration^BS^1103^2" reads the duration of buff 11032.
        return ShowBuff(parts[0], std::string(parts[2]) + std::string(parts[3]), level, BuffValues);
    }
    if (has("^B")) {
        if (parts.size() < 3) return std::string(piece);
        // The described skill's number comes before the digits of the piece: "Value^B^1" in skill
        // 1101 means buff 11011.
        const std::string own = std::to_string(int(skill)) + std::string(parts[2]);
        return ShowBuff(parts[0], skill == Borrower ? Borrowed : own, level, BuffValues);
    }
    if (has("^S")) {
        // "Damage^S^1102" shows the damage of skill 1102 at the same level. Without a readable
        // number the piece stays as written.
        const auto other = parts.size() < 3 ? std::nullopt : Engine::ParseNumber<int>(parts[2]);
        return other ? ExpandStatus(parts[0], SkillId(*other), level, hero) : std::string(piece);
    }
    return ExpandStatus(piece, skill, level, hero);
}

}  // namespace

std::string GetSkillDescription(std::string_view text, SkillId skill, int level, KsatriyaModel* hero) {
    return Expand(text, [&](std::string_view piece) { return ExpandPiece(piece, skill, level, hero); });
}

// Takes the text in the player's language; GetSkillDescription is for callers that already have
// one.
std::string Describe(SkillId skill, int level, KsatriyaModel* hero) {
    return GetSkillDescription(LocalizedData::GetSkillString(skill, LocalizedParameter::Description), skill, level,
                               hero);
}

// Two parameters have translated names of their own; the others get a label made from the
// enumerator.
std::string GetParameterName(SkillParameter parameter) {
    switch (parameter) {
        case SkillParameter::ADPercentage:
            return Translate("AD Percentage");
        case SkillParameter::DamagePerTick:
            return Translate("DMG per Tick");
        default:
            return Engine::LabelOf(TextOf(parameter));
    }
}

std::string GetParameterValueString(SkillParameter parameter, float value) {
    switch (parameter) {
        case SkillParameter::TickInterval:
            return Number(value / 1000);
        case SkillParameter::ADPercentage:
        case SkillParameter::ADPercentagePerTick:
        case SkillParameter::APPercentage:
        case SkillParameter::APPercentageInitial:
        case SkillParameter::MaxHPPercentage:
        case SkillParameter::MaxManaPercentage:
        case SkillParameter::AttackSpeedPercentage:
            return Number(value * 100) + "%";
        // A new parameter that holds a fraction lands here and shows as the bare fraction until it
        // is listed above.
        default:
            return Number(value);
    }
}

}  // namespace Client::SkillDescriptionDecoder

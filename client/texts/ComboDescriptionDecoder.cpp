/*
 * Turns a combo's description into rich text. `Describe` fetches the localized text, `Expand` cuts
 * it at the bars, and `ExpandPiece` replaces each piece. A piece is tried as a buff's value, then
 * as the damage, then as a row of `Values`; what matches none of them stays as it is written.
 */
#include "client/texts/ComboDescriptionDecoder.h"

#include <algorithm>

#include "client/texts/DescriptionText.h"
#include "client/texts/LocalizedData.h"
#include "game/tables/SkillData.h"

namespace Client::ComboDescriptionDecoder {

using namespace DescriptionText;
using Game::BuffParameter;
using Game::ComboData;
using Game::ComboId;
using Game::ComboParameter;
using Game::KsatriyaModel;
using Game::Statistic;

namespace {

using Row = Value<ComboParameter>;
// A name has to equal the whole piece, so a plain word between bars that reads "HP" is replaced as
// well.
constexpr Row Values[] = {
    {"AD", ComboParameter::ADPercentage, Physical, 1, "", "", false, Statistic::TotalAttackDamage, "AD"},
    {"AP", ComboParameter::APPercentage, Magical, 1, "", "", false, Statistic::TotalAbilityPower, "AP"},
    {"HP", ComboParameter::MaxHPPercentage, Health, 1, "", "", false, Statistic::TotalMaxHp, "max HP"},
    {"DamageReduction", ComboParameter::DamageReduction, Normal, 100, "% "},
    {"DamagePercentage", ComboParameter::DamagePercentage, Normal, 100, " % "},
    {"Radius", ComboParameter::Radius},
    {"ForceMoveRange", ComboParameter::ForceMoveRange, Normal, 100},
    {"ForceMoveDuration", ComboParameter::ForceMoveDuration},
    {"ProcChance", ComboParameter::ProcChance, Magical, 100, "%) ", "("},
    {"BaseHealing", ComboParameter::BaseHealing, Magical, 1, ""},
    {"MaxCount", ComboParameter::MaxCount, Physical, 1, " ", "", true},
    {"ShieldAmount", ComboParameter::ShieldAmount, Physical, 1, " ", "", true},
};
constexpr Value<BuffParameter> BuffValues[] = {
    {"Duration", BuffParameter::Duration},
    {"ValuePercentage", BuffParameter::Value, Normal, 1, "% "},
};

std::string ExpandPiece(std::string_view piece, ComboId combo, KsatriyaModel* hero) {
    if (piece.find("^B") != std::string_view::npos) {
        // "Duration^B^1" gives the name, the mark and the last digits of the buff's id. For combo
        // 12 these make "12091". With fewer than three parts there are no digits, and the piece is
        // shown unchanged.
        const auto parts = Split(piece, '^');
        if (parts.size() < 3) return std::string(piece);
        return ShowBuff(parts[0], fmt::format("{}09{}", int(combo), parts[2]), 0, BuffValues);
    }
    // Not a row of the table, because it takes two values: the amount, and the damage type that
    // decides its colour.
    if (piece == "Damage") {
        const int damage = ComboData::GetInt(combo, ComboParameter::BaseDamage, 0);
        return Coloured(ColourOfDamage(ComboData::GetInt(combo, ComboParameter::DamageType, 0)),
                        std::to_string(damage) + " ");
    }
    const auto* row = std::ranges::find(Values, piece, &Row::name);
    // Plain text comes through here too: "Deals |Damage|to all" arrives as three pieces, and the
    // first and last find no row.
    return row == std::end(Values) ? std::string(piece) : Show<ComboData>(*row, combo, 0, hero);
}

}  // namespace

// The hero may be null and is handed on as such; the damage and the buffs' values don't depend on
// it.
std::string GetComboDescription(std::string_view text, ComboId combo, KsatriyaModel* hero) {
    return Expand(text, [&](std::string_view piece) { return ExpandPiece(piece, combo, hero); });
}

std::string Describe(ComboId combo, KsatriyaModel* hero) {
    return GetComboDescription(LocalizedData::GetComboString(combo, LocalizedParameter::Description), combo, hero);
}

}  // namespace Client::ComboDescriptionDecoder

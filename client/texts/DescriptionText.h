// What the descriptions of skills and combos have in common: a text whose pieces stand between "|", and some of whose
// pieces name a value instead of stating it.
//
// Values of a hero's own take his model; menus have none, and show shares instead.
#pragma once

#include <functional>
#include <optional>
#include <string>
#include <string_view>
#include <vector>

#include "game/ids/BuffId.h"
#include "game/tables/BuffData.h"
#include "game/units/Statistics.h"

namespace Game {
class KsatriyaModel;
}

namespace Client::DescriptionText {

inline constexpr const char *Normal = "#FFCB00", *Physical = "#5beef3", *Magical = "#e279e1", *Health = "#37DD47",
                            *SkillName = "#7effb2";

/// The colour of a damage type, as the tables number it.
const char* ColourOfDamage(int damageType);
/// The number with at most seven digits, and without zeros at its end.
std::string Number(float value);
std::string Coloured(std::string_view colour, std::string_view text);

std::vector<std::string_view> Split(std::string_view text, char at);

/// Puts a text together from its expanded pieces.
std::string Expand(std::string_view text, const std::function<std::string(std::string_view piece)>& expandPiece);

/// A value of a table that descriptions call by a name.
template <class Key>
struct Value {
    std::string_view name;
    Key key;
    const char* colour = Normal;
    float scale = 1;
    const char* after = " ";
    const char* before = "";
    bool isWhole = false;
    /// The statistic that the value is a share of: shown with "% " and the unit when there is no hero.
    Game::Statistic shareOf = Game::Statistic::None;
    const char* unit = "";
};

/// `value` as it stands in the table.
std::string ShowShare(const char* colour, float value, Game::Statistic of, const char* unit, Game::KsatriyaModel* hero);

template <class Table, class Id, class Key>
std::string Show(const Value<Key>& row, Id id, int level, Game::KsatriyaModel* hero) {
    if (row.shareOf != Game::Statistic::None) {
        return ShowShare(row.colour, Table::GetFloat(id, row.key, level), row.shareOf, row.unit, hero);
    }
    const std::string number = row.isWhole ? std::to_string(Table::GetInt(id, row.key, level))
                                           : Number(Table::GetFloat(id, row.key, level) * row.scale);
    return Coloured(row.colour, row.before + number + row.after);
}

/// One of a buff's values, whose id is given by its digits. An unknown buff is shown in red.
std::string ShowBuff(std::string_view name, const std::string& digits, int level,
                     std::span<const Value<Game::BuffParameter>> values);

}  // namespace Client::DescriptionText

// The names that properties have for players: one list for heroes, items and runes.
//
//     statusName->SetText(GetPropertyName("Attack Damage"));    // in the player's language
#pragma once

#include <string>
#include <string_view>

namespace Client {

/// The word's key is made of the English name's letters: "property_attackdamage".
std::string GetPropertyName(std::string_view english);

}  // namespace Client

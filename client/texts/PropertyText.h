// What properties are called, of heroes, items, runes: one list of words for all that names them.
//
//     statusName->SetText(GetPropertyName("Attack Damage"));    // in the player's language
#pragma once

#include <string>
#include <string_view>

namespace Client {

/// The word's key is made of the English name's letters: "property_attackdamage".
std::string GetPropertyName(std::string_view english);

}  // namespace Client

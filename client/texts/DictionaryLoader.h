// The common words of a language, from a comma-separated text: a header, then a key and its text in each line.
//
//     key,text
//     shop_buy,Buy
//     shop_empty,"Sorry, nothing left"          // quotes keep a comma inside
//
// Line breaks and tabs inside a text are written as \n and \t. Columns after the second, lines without a comma, and
// keys that came before don't count.
#pragma once

#include <functional>
#include <map>
#include <string>
#include <string_view>

#include "client/ids/LanguageId.h"

namespace Client::DictionaryLoader {

using Dictionary = std::map<std::string, std::string, std::less<>>;

/// Throws when the content has none for this language.
Dictionary LoadFile(LanguageId language);
/// \n and \t stay as they are written.
Dictionary GetDictionaryValues(std::string_view text);

}  // namespace Client::DictionaryLoader

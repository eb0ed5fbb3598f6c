// What code says in English, in the player's language: labels, values of enumerations, patterns, dates.
//
//     buttonLabel->SetText(Translate("Unbind"));
//     levelText->SetText(Say("Level {0}", level));                  // the pattern is translated as a whole
//     roleText->SetText(WordOf(FaveRole::Tank));
//     date->SetText(SayDate(received.ToLocal(), "yyyy, MMM d"));
//
// In English the text stays as it is, and so does what nobody has translated.
#pragma once

#include <string>
#include <string_view>

#include "engine/core/DateTime.h"
#include "engine/core/Enum.h"
#include "engine/core/Format.h"

namespace Client {

/// The word's key, of the English text's letters and digits: "label_unbind", "label_level0".
inline std::string KeyOf(std::string_view english) {
    std::string key = "label_";
    for (const char c : english) {
        if (std::isalnum(static_cast<unsigned char>(c))) key += static_cast<char>(std::tolower(c));
    }
    return key;
}
/// Empty for a text without a translation.
std::string FindTranslation(std::string_view english);
std::string Translate(std::string_view english);

template <class... Values>
std::string Say(std::string_view english, const Values&... values) {
    return Engine::Format(Translate(english), values...);
}

template <Engine::NamedEnum Id>
std::string WordOf(Id id) {
    return Translate(DescriptionOf(id));
}

/// With the names of days and months, in the order that the language wants: patterns are translated, too.
std::string SayDate(Engine::DateTime date, std::string_view pattern);

}  // namespace Client

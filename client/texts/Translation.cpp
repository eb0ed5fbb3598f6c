/*
 * Looks words up by the key of their English text and falls back to that text.
 */
#include "client/texts/Translation.h"

#include "client/ids/LanguageId.h"
#include "client/texts/LocalizedData.h"

namespace Client {

std::string FindTranslation(std::string_view english) {
    const std::string* word = LocalizedData::FindLocalizedValue(KeyOf(english));
    // In English even a word that is found counts as missing, so the text from the code wins.
    return word && LocalizedData::GetLanguage() != LanguageId::English ? *word : "";
}

std::string Translate(std::string_view english) {
    std::string word = FindTranslation(english);
    return word.empty() ? std::string(english) : word;
}

std::string SayDate(Engine::DateTime date, std::string_view pattern) {
    using Engine::DateLanguage;
    const bool isIndonesian = LocalizedData::GetLanguage() == LanguageId::Indonesia;
    // The pattern has a key as well: "yyyy, MMM d" becomes "label_yyyymmmd".
    return date.ToText(Translate(pattern), isIndonesian ? DateLanguage::Indonesian : DateLanguage::English);
}

}  // namespace Client

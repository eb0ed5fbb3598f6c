#include "client/texts/Translation.h"

#include "client/texts/LocalizedData.h"

namespace Client {

std::string KeyOf(std::string_view english) {
    std::string key = "label_";
    for (const char c : english) {
        if (std::isalnum(static_cast<unsigned char>(c))) key += static_cast<char>(std::tolower(c));
    }
    return key;
}

std::string FindTranslation(std::string_view english) {
    const std::string* word = LocalizedData::FindLocalizedValue(KeyOf(english));
    return word && LocalizedData::GetLanguage() != LanguageId::English ? *word : "";
}

std::string Translate(std::string_view english) {
    std::string word = FindTranslation(english);
    return word.empty() ? std::string(english) : word;
}

std::string SayDate(Engine::DateTime date, std::string_view pattern) {
    using Engine::DateLanguage;
    const bool isIndonesian = LocalizedData::GetLanguage() == LanguageId::Indonesia;
    return date.ToText(Translate(pattern), isIndonesian ? DateLanguage::Indonesian : DateLanguage::English);
}

}  // namespace Client

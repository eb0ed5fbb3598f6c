/*
 * Makes a dictionary key from the letters of an English name, dropping spaces and all else: "CD
 * Reduction" asks for "property_cdreduction".
 */
#include "client/texts/PropertyText.h"

#include "client/texts/LocalizedData.h"

namespace Client {

std::string GetPropertyName(std::string_view english) {
    std::string key = "property_";
    for (const char c : english) {
        if (std::isalpha(static_cast<unsigned char>(c))) key += static_cast<char>(std::tolower(c));
    }
    return LocalizedData::GetLocalizedValue(key);
}

}  // namespace Client

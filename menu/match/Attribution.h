// The attribution service's tokens for the events of a match. They are settings of the build; events with an empty
// token aren't sent.
#pragma once

#include <string>

namespace Menu::Match {

struct AttributionTokens {
    /// The beginning of a draft: any; that of a custom room; of a match that was found; of a ranked one.
    std::string drafting, customDrafting, classicDrafting, rankedDrafting;
    /// The result screen had to ask for the result.
    std::string result;
};
inline AttributionTokens attributionTokens;

}  // namespace Menu::Match

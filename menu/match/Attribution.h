// What the attribution service calls the moments of a match, in tokens of the game's makers. Settings of the build;
// empty ones aren't sent.
#pragma once

#include <string>

namespace Menu::Match {

struct AttributionTokens {
    /// The beginning of a draft: any; that of a custom room; of a match that was found; of a ranked one.
    std::string drafting, customDrafting, classicDrafting, rankedDrafting;
    /// A result that its screen had to ask for.
    std::string result;
};
inline AttributionTokens attributionTokens;

}  // namespace Menu::Match

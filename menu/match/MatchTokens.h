// What the attribution service calls the steps of a match, in tokens of the game's makers.
#pragma once

#include <string>

#include "engine/device/Analytics.h"
#include "engine/device/Device.h"

namespace Menu::Match {

/// Settings of the build: see app/BuildSettings.cpp. Empty ones aren't sent.
struct MatchTokens {
    /// The beginning of a draft: of any, in a custom room, for a match that was found, for a ranked one.
    std::string drafting, customDrafting, classicDrafting, rankedDrafting;
    /// A result that its screen had to ask for.
    std::string result;
};
inline MatchTokens matchTokens;

inline void Track(const std::string& token) {
    if (!token.empty()) Engine::Device::Current().analytics.Track(token);
}

}  // namespace Menu::Match

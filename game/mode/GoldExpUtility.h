// How heroes near a kill share its gold and experience. Nothing uses this yet.
#pragma once

#include <algorithm>

#include "game/ObjectFilterFlag.h"

namespace Game::GoldExpUtility {

/// The heroes who share.
inline constexpr ObjectFilterFlag GoldnExpFlag = ObjectFilterFlag::EnemyKsatriya | ObjectFilterFlag::Alive;

/// Each hero's share when so many are near.
constexpr float GetSharePercentage(int ksatriyasWithinBountyRange) {
    switch (ksatriyasWithinBountyRange) {
        case 2:
            return 0.5f;
        case 3:
            return 0.33f;
        case 4:
            return 0.25f;
        case 5:
            return 0.2f;
        default:
            return 1;
    }
}

/// A reward that is scaled at all is at least 1.
constexpr float AdjustMultiplier(int source, float multiplier) {
    return multiplier == 1 ? float(source) : std::max(1.0f, float(source) * multiplier);
}

}  // namespace Game::GoldExpUtility

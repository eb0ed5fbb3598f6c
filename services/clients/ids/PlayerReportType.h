// What a player can be reported for.
#pragma once

#include "engine/core/Enum.h"

namespace Services {

// Packs several reasons for a report into one number, a bit for each: Afk 1, Throwing 2, Cheating
// 4, Feeding 8, Lls 16, IaprName 32 and IaprProfilePic 64. The other names are sums, so
// AfkCheatingFeeding is 1 + 4 + 8 = 13. Some sums, such as 15, have no name, so a combined value
// may match no enumerator.
ENGINE_ENUM(PlayerReportType, std::int32_t, Afk = 1, Throwing = 2, AfkThrowing = 3, Cheating = 4, AfkCheating = 5,
            ThrowingCheating = 6, AfkThrowingCheating = 7, Feeding = 8, AfkFeeding = 9, ThrowingFeeding = 10,
            AfkThrowingFeeding = 11, CheatingFeeding = 12, AfkCheatingFeeding = 13, ThrowingCheatingFeeding = 14,
            Lls = 16, AfkLls = 17, ThrowingLls = 18, AfkThrowingLls = 19, CheatingLls = 20, AfkCheatingLls = 21,
            ThrowingCheatingLls = 22, FeedingLls = 24, AfkFeedingLls = 25, ThrowingFeedingLls = 26,
            CheatingFeedingLls = 28, IaprName = 32, IaprNameAfk = 33, IaprNameThrowing = 34, IaprNameAfkThrowing = 35,
            IaprNameCheating = 36, IaprNameAfkCheating = 37, IaprNameThrowingCheating = 38, IaprNameFeeding = 40,
            IaprNameAfkFeeding = 41, IaprNameThrowingFeeding = 42, IaprNameCheatingFeeding = 44, IaprNameLls = 48,
            IaprNameAfkLls = 49, IaprNameThrowingLls = 50, IaprNameCheatingLls = 52, IaprNameFeedingLls = 56,
            IaprProfilePic = 64, IaprNameIaprProfilePic = 96);
ENGINE_ENUM_FLAGS(PlayerReportType);

}  // namespace Services

// `AchievementTier`: one of the three goals of an achievement, and what it gives.
#pragma once

#include <vector>

#include "client/ids/AchievementId.h"
#include "client/tables/ItemData.h"

namespace Menu::Rewards {

struct AchievementTier {
    Client::AchievementId id;
    std::vector<Client::QuantitativeItem> rewards;
};

/// 1 to 3; 0 for ids without a tier.
constexpr int TierOf(Client::AchievementId id) { return static_cast<int>(id) % 100; }

}  // namespace Menu::Rewards

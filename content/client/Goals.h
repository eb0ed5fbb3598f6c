// How much missions and achievements ask for: their texts tell it, and their progress ends there.
#pragma once

#include <array>
#include <cstddef>

namespace Content {

/// Of the missions of a family, one after the other, and of their tiers.
inline constexpr std::array GoalsOfMissions{1, 3, 5, 10, 20, 30, 50};
constexpr int GoalOfMission(std::size_t place) { return GoalsOfMissions.at(place % GoalsOfMissions.size()); }

/// Of a new player's first steps.
inline constexpr std::array GoalsOfFirstSteps{1, 3, 5, 10, 20, 3, 30, 1, 3, 5};

/// Of each achievement's three tiers.
inline constexpr std::array GoalsOfAchievements{10, 50, 200};

}  // namespace Content

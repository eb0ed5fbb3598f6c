// The ten places of a match: 0 to 4 are the first team's, the blue one's, 5 to 9 the second one's, the red one's.
//
//     if (IsPlace(slot.slot_index())) team[InTeam(slot.slot_index())] = ...;      // it comes from outside
#pragma once

namespace Menu::Match {

inline constexpr int TeamSize = 5, Places = 2 * TeamSize;

/// What a player's result says when his team has won.
inline constexpr int Win = 1;

constexpr bool IsPlace(int place) { return place >= 0 && place < Places; }
constexpr int TeamOf(int place) { return place / TeamSize; }
constexpr int InTeam(int place) { return place % TeamSize; }
constexpr bool AreOneTeam(int a, int b) { return TeamOf(a) == TeamOf(b); }

}  // namespace Menu::Match

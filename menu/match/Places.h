// The ten places of a match: 0 to 4 are those of the first, blue team, 5 to 9 those of the second, red one.
//
//     if (IsPlace(slot.slot_index())) team[InTeam(slot.slot_index())] = ...;      // it may be invalid
#pragma once

namespace Menu::Match {

inline constexpr int TeamSize = 5, Places = 2 * TeamSize;

/// The value of a player's result when his team has won.
inline constexpr int Win = 1;

constexpr bool IsPlace(int place) { return place >= 0 && place < Places; }
constexpr int TeamOf(int place) { return place / TeamSize; }
constexpr int InTeam(int place) { return place % TeamSize; }
constexpr bool AreOneTeam(int a, int b) { return TeamOf(a) == TeamOf(b); }

}  // namespace Menu::Match

// The search for a match, for all who show it: the lobby, and the strip on the home screen.
#pragma once

#include <optional>
#include <string>

namespace Client::SessionData {

// Refusals of a search, or of its end, of which the screen tells the player.
inline constexpr int CancelTooFast = 132, StartTooFast = 133, MemberIsPenalized = 104;
/// There is no search to end: a match was found just now. The player needs his eyes for that.
inline constexpr int NotSearching = 102;

/// The longest time that a search may take.
inline constexpr int MinutesToSearch = 4;
/// "03:59"; nothing once it has lasted too long.
std::optional<std::string> ShowSearchTime(int searchTime);
/// Whether the player is ending it already.
bool IsCancelingMatch();

/// The screen of a party that plays this mode.
constexpr const char* LobbyOf(int gameMode) { return gameMode == 1 ? "lobbyclassic" : "lobbyranked"; }

}  // namespace Client::SessionData

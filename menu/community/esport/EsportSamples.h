// The competitions that the esport pages tell of, until there are real ones.
#pragma once

#include <string>
#include <vector>

namespace Menu::Community {

/// A line of an esport list.
struct EsportEntry {
    int id = 0;
    std::string name, detail, note;
    /// The player's id, when the entry is a player's.
    int playerId = 0;
};
using EsportEntries = std::vector<EsportEntry>;

// ---- Overview ----
EsportEntries GetOngoingEvent();
EsportEntries GetEsportNews();
EsportEntries GetRecommendedEvents();
/// The matches of the player's team.
EsportEntries GetTeamSchedule(bool isIndonesian);

// ---- Schedule ----
EsportEntries GetMatches();
EsportEntries GetRegistrations();

// ---- News and leaderboards ----
EsportEntries GetEvents();
EsportEntries GetResults();
EsportEntries GetWinners();
EsportEntries GetTeams();
EsportEntries GetBestPlayers();

}  // namespace Menu::Community

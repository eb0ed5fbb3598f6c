/*
 * Builds the lists for the esport pages from values written here. Each function makes a new list
 * on every call and puts its wording through Say or Translate at that moment, so the entries hold
 * finished strings. The ids belong to their own list: the same number stands for different things
 * in different lists. What note holds also changes, from a date in the match lists to a number for
 * teams and players.
 */
#include "menu/community/esport/EsportSamples.h"

#include "client/texts/Translation.h"
#include "engine/core/DateTime.h"

namespace Menu::Community {

using Client::Say, Client::Translate;
using Engine::DateLanguage, Engine::DateTime;

namespace {

// GetTeamSchedule and GetMatches both take their date from here, so it doesn't depend on the
// current day.
const DateTime Day(2021, 2, 2);

/// The same line `count` times, with numbers from 0.
EsportEntries Repeat(int count, std::string_view name, std::string_view detail) {
    EsportEntries entries;
    // The detail gets no number. With a count of 0 the list is empty.
    for (int id = 0; id < count; ++id) entries.push_back({id, Say(name, id), Translate(detail)});
    return entries;
}

}  // namespace

EsportEntries GetOngoingEvent() { return {{3, "Weekend Cup", Translate("Open to all teams of five")}}; }
EsportEntries GetEsportNews() {
    EsportEntries news;
    for (const char* story :
         {"Teams can sign up for the Guild League.", "The last finals were decided in the last minute.",
          "How champions choose their heroes.", "The Weekend Cup has begun.", "Five friends, one cup: a team tells.",
          "The rules of the new season.", "A night for players without a team."}) {
        // Read before the push, so the size is the index of the new entry: 0 for the first story,
        // 6 for the last. Stories can be added or removed without renumbering.
        const int id = int(news.size());
        news.push_back({id, Say("News {0}", id), Translate(story)});
    }
    return news;
}
EsportEntries GetRecommendedEvents() { return Repeat(3, "Open Cup {0}", "Find a team and join"); }

EsportEntries GetTeamSchedule(bool isIndonesian) {
    const auto language = isIndonesian ? DateLanguage::Indonesian : DateLanguage::English;
    // The flag affects the date alone; Say isn't told of it.
    const std::string date = Day.ToText("dddd, dd MMMM yyyy", language);
    EsportEntries entries;
    for (int id = 0; id < 5; ++id) {
        // The own team is one letter ahead: id 0 gives Team B VS Team A, id 4 gives Team F VS Team
        // E.
        const std::string enemy(1, char('A' + id)), own(1, char('B' + id));
        entries.push_back({id, Say("Team {0} VS Team {1}", own, enemy), Say("Weekend Cup {0}, Final Match", id), date});
    }
    return entries;
}

EsportEntries GetMatches() {
    const std::string time = Day.ToText();
    const auto versus = [](const char* left, const char* right) {
        // Each team's name is looked up by itself and VS is joined on as it stands, while
        // GetTeamSchedule uses one text for the whole line.
        return Say("Team {0}", left) + " VS " + Say("Team {0}", right);
    };
    return {{0, Say("Match {0}", "A"), versus("A", "B"), time},
            {1, Say("Match {0}", "B"), versus("C", "D"), time},
            {2, Say("Match {0}", "C"), versus("E", "F"), time}};
}
EsportEntries GetRegistrations() { return Repeat(5, "Open Cup {0}", "Registration is open"); }

EsportEntries GetEvents() { return Repeat(5, "Open Cup {0}", "All about the event"); }
EsportEntries GetResults() { return Repeat(3, "Results of week {0}", "See who won"); }
EsportEntries GetWinners() { return Repeat(7, "Winner {0}", "Open Cup"); }

EsportEntries GetTeams() {
    constexpr const char* Cities[] = {"Jakarta", "Bandung", "Surabaya", "Medan", "Denpasar"};
    EsportEntries entries;
    // The bound must not exceed the number of Cities, as i indexes them. Member counts fall from 5
    // for Team A to 1 for Team E.
    for (int i = 0; i < 5; ++i) {
        const char letter = char('A' + i);
        entries.push_back(
            {i, Say("Team {0}", std::string(1, letter)),
             Say("{0}, led by {1}, members: {2}", Cities[i], Say("Leader {0}", std::string(1, letter)), 5 - i), "100"});
    }
    return entries;
}

EsportEntries GetBestPlayers() {
    const auto describe = [](const char* city, int winRate) { return Say("{0}, {1}% won", city, winRate); };
    // The name stays empty: the player is told by playerId, which differs from the entry's id.
    return {{.id = 0, .detail = describe("Jakarta", 100), .note = "100", .playerId = 101},
            {.id = 1, .detail = describe("Bandung", 90), .note = "90", .playerId = 102},
            {.id = 2, .detail = describe("Surabaya", 50), .note = "80", .playerId = 103}};
}

}  // namespace Menu::Community

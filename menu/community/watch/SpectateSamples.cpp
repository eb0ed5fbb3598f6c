/*
 * Builds sample matches and puts the age of a match into words. The samples are numbered from 0,
 * each with a title made by NameSample and the same ten player names.
 */
#include "menu/community/watch/SpectateSamples.h"

#include "client/texts/Translation.h"

namespace Menu::Community {

using Client::Say;
using Engine::DateTime, Engine::TimeSpan;

std::string NameSample(std::string_view kind, int place) {
    // The doubled braces come out of the first format as {0}, so "Popular" gives the text "Popular
    // {0}", which Say fills with the letter: place 2 is C. Places from 0 to 25 stay within the
    // alphabet.
    return Say(fmt::format("{} {{0}}", kind), std::string(1, char('A' + place)));
}

std::vector<SpectateThumbnailData> MakeSpectateSamples(std::string_view kind) {
    constexpr int Matches = 8, Players = 10, Views = 2500, MinutesAgo = 20;
    std::vector<std::string> players;
    for (int i = 0; i < Players; ++i) players.push_back(NameSample("Player", i));
    std::vector<SpectateThumbnailData> matches;
    for (int id = 0; id < Matches; ++id) {
        matches.push_back(
            {id, NameSample(kind, id), DateTime::UtcNow() - TimeSpan::FromMinutes(MinutesAgo), Views, players});
    }
    return matches;
}

std::string DescribeAge(DateTime startTime) {
    const TimeSpan age = DateTime::UtcNow() - startTime;
    // The largest unit that fits wins and the cast drops the rest: 90 minutes fail the test for
    // days and read "1h ago."
    if (age.TotalDays() >= 1) return Say("{0}d ago.", int(age.TotalDays()));
    if (age.TotalHours() >= 1) return Say("{0}h ago.", int(age.TotalHours()));
    if (age.TotalMinutes() >= 1) return Say("{0}m ago.", int(age.TotalMinutes()));
    return Say("{0}s ago.", int(age.TotalSeconds()));
}

}  // namespace Menu::Community

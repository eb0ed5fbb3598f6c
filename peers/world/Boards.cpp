// The leaderboards: all players, by their victories or by their ranks, of the world or of one country.
#include <map>

#include "peers/world/Answers.h"
#include "peers/world/People.h"
#include "services/schemas/LeaderboardServiceModel.pb.h"

namespace Peers {

namespace LeaderboardModel = trivanta::services::leaderboard::model;
using Request = BackEnd::Request;

namespace {

// Also what Id gives for a country that isn't a number, as atoi answers 0 then.
constexpr int Everywhere = 0;

/// Everybody, or all of one country, with their places in the world and in their country; and the player himself.
template <class Board>
Board Rank(const People& people, int country, auto measure) {
    std::vector<const Person*> all;
    for (const Person& person : people.GetAll()) all.push_back(&person);
    // Highest first. The sort is stable, so players with equal measures stay in the order of
    // GetAll, and each still gets a place of his own.
    std::ranges::stable_sort(all, std::ranges::greater(), [&](const Person* each) { return measure(*each); });
    std::map<int, int> countryPlaces;
    Board board;
    int place = 0;
    for (const Person* person : all) {
        // Both places are counted before the filter, so a country's board keeps the world places.
        // If the first and third of the world are from the country asked for and the second isn't,
        // the rows say 1 and 3 for the world, 1 and 2 for the country.
        ++place;
        const int countryPlace = ++countryPlaces[person->country];
        if (country != Everywhere && person->country != country) continue;
        auto& row = *board.add_leaderboard();
        Introduce(*person, row);
        row.set_win_count(person->wins);
        row.set_match_count(person->matches);
        row.set_rank(place);
        row.set_country_rank(countryPlace);
        // Compiled only for boards whose rows have this field.
        if constexpr (requires { row.set_ranked_rank(0); }) row.set_ranked_rank(person->standing.rank);
        // Stays unset when the player is from another country than the one asked for.
        if (person->id == People::MyId) *board.mutable_player() = row;
    }
    return board;
}

void ServeBoards(BackEnd& backEnd) {
    auto& people = backEnd.Know<People>();
    // The Global path has no {}, so its requests come without parts.
    const auto countryOf = [](const Request& request) { return request.parts.empty() ? Everywhere : Id(request); };
    for (const char* where : {"Global", "Country/{}"}) {
        backEnd.Answer(fmt::format("GET api/leaderboard/Victory/{}", where),
                       [&people, countryOf](const Request& request) {
                           return Rank<LeaderboardModel::LeaderboardVictoryResult>(
                               people, countryOf(request), [](const Person& each) { return each.wins; });
                       });
        backEnd.Answer(fmt::format("GET api/leaderboard/Rank/{}", where), [&people, countryOf](const Request& request) {
            return Rank<LeaderboardModel::LeaderboardRankResult>(people, countryOf(request), [](const Person& each) {
                // Tuples compare from left to right: tier matters only between equal ranks, stars
                // only between equal tiers.
                return std::tuple(each.standing.rank, each.standing.tier, each.standing.stars);
            });
        });
    }
}
PEERS_SERVE(ServeBoards);

}  // namespace
}  // namespace Peers

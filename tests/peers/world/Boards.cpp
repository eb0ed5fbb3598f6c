// The leaderboards: all players, by their victories or by their ranks, of the world or of one country.
#include "services/schemas/LeaderboardServiceModel.pb.h"
#include "tests/peers/world/Answers.h"
#include "tests/peers/world/People.h"

namespace Peers {

namespace Model = trivanta::services::leaderboard::model;
using Request = BackEnd::Request;

namespace {

// Stands for the whole world in the filter of Rank, so a country numbered 0 could not have a board
// of its own.
constexpr int Everywhere = 0;

/// The best hundred, and the player himself wherever he stands.
template <class Board>
Board Rank(const People& people, int country, auto measure) {
    std::vector<const Person*> all;
    for (const Person& person : people.GetAll()) {
        if (country == Everywhere || person.country == country) all.push_back(&person);
    }
    // Biggest measure first. The sort is stable, so players with equal measures keep the order in
    // which People holds them.
    std::ranges::stable_sort(all, std::ranges::greater(), [&](const Person* each) { return measure(*each); });
    Board board;
    for (std::size_t i = 0; i < all.size(); ++i) {
        auto& row = *board.add_leaderboard();
        Introduce(*all.at(i), row);
        row.set_win_count(all.at(i)->wins);
        row.set_match_count(all.at(i)->matches);
        // Places count from 1 and are not shared: two players with the same measure get, say, 4
        // and 5.
        row.set_rank(int(i) + 1);
        row.set_country_rank(int(i) + 1);
        // The two boards have different row types, and this is compiled only for one that has the
        // field.
        if constexpr (requires { row.set_ranked_rank(0); }) row.set_ranked_rank(all.at(i)->standing.rank);
        // Copied last, when the row is complete. On the board of another country the player has no
        // row, and the field stays unset.
        if (all.at(i)->id == People::MyId) *board.mutable_player() = row;
    }
    return board;
}

// Both boards go through Rank and differ in the message and the measure. The path without a
// country has no parts, which countryOf turns into Everywhere.
void ServeBoards(BackEnd& backEnd) {
    auto& people = backEnd.Know<People>();
    const auto countryOf = [](const Request& request) { return request.parts.empty() ? Everywhere : Id(request); };
    for (const char* where : {"Global", "Country/{}"}) {
        backEnd.Answer(fmt::format("GET api/leaderboard/Victory/{}", where),
                       [&people, countryOf](const Request& request) {
                           return Rank<Model::LeaderboardVictoryResult>(people, countryOf(request),
                                                                        [](const Person& each) { return each.wins; });
                       });
        backEnd.Answer(fmt::format("GET api/leaderboard/Rank/{}", where), [&people, countryOf](const Request& request) {
            return Rank<Model::LeaderboardRankResult>(people, countryOf(request), [](const Person& each) {
                // Tuples compare from left to right, so tier matters only at equal rank and stars
                // only at equal tier: (5, 1, 0) stands above (4, 3, 5).
                return std::tuple(each.standing.rank, each.standing.tier, each.standing.stars);
            });
        });
    }
}
PEERS_SERVE(ServeBoards);

}  // namespace
}  // namespace Peers

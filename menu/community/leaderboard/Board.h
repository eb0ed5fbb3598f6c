// `Board`: the best players of the game or of one country, as the back end ranks them, and the player himself.
//
//     const Board board = Board::Of(co_await GetSeasonRank());
#pragma once

#include <string>
#include <vector>

#include "client/session/Found.h"
#include "menu/widgets/players/RankLadder.h"

namespace Menu::Community {

struct BoardEntry {
    int userId = 0;
    std::string name;
    int avatar = 0, frame = 0, gender = 1, country = 0;
    /// The ranks among all players, and among those of the country; 0 for none.
    int place = 0, countryPlace = 0;
    /// The player's roles, as a sum of `Game::FaveRole`.
    int role = 0;
    int wins = 0, matches = 0;
    /// Only on the leaderboard of ranks.
    RankPlace rank;

    template <class Item>
    static BoardEntry Of(const Item& item) {
        BoardEntry entry{.userId = item.user_id(),
                         .name = item.username(),
                         .avatar = item.avatar(),
                         .frame = item.frame(),
                         .gender = item.gender(),
                         .country = item.country(),
                         .place = item.rank(),
                         .countryPlace = item.country_rank(),
                         .role = item.role(),
                         .wins = item.win_count(),
                         .matches = item.match_count()};
        if constexpr (requires { item.ranked_rank(); }) {
            entry.rank = {item.ranked_rank(), item.tier(), item.star_count()};
        }
        return entry;
    }
};

struct Board {
    /// Whether the board could be read.
    bool isKnown = false;
    std::vector<BoardEntry> entries;
    BoardEntry own;

    /// Creates a board from the back end's result; an empty one when that couldn't be read.
    template <class Result>
    static Board Of(const Client::SessionData::Found<Result>& result) {
        Board board;
        if (!result) return board;
        board.isKnown = true;
        for (const auto& item : result->leaderboard()) board.entries.push_back(BoardEntry::Of(item));
        board.own = BoardEntry::Of(result->player());
        return board;
    }
};

}  // namespace Menu::Community

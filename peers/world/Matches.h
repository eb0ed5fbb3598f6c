// `Matches`: the battles, each on a server of its own, their results, and what they earn.
//
//     auto& matches = backEnd.Know<Matches>();
//     matches.options.pace = 20;                                   // for the next one
//     matches.FindServer(roomId)->match->End(Game::Faction::TeamA);
//     matches.Ended.Add(&missions, &Missions::OnMatchEnded);
#pragma once

#include <list>

#include "engine/core/Event.h"
#include "peers/battle/BattleServer.h"
#include "peers/world/Ladder.h"
#include "peers/world/Others.h"
#include "peers/world/Purse.h"
#include "peers/world/Rooms.h"

namespace Peers {

class Keeper;

bool IsRanked(const trivanta::game::BattleResult& result);

class Matches : public Engine::Owner {
public:
    explicit Matches(BackEnd& backEnd) : backEnd(backEnd) {}
    ~Matches() override { EndTasks(); }

    /// The battle waits for the player to come.
    void Begin(Room& room, const trivanta::game::BattleSetup& setup);
    /// Settles the matches that are over.
    void Continue();
    /// A match of ten other people, for somebody to watch.
    Room& ShowMatchOf(int userId);

    /// None before the battle, and a while after it.
    BattleServer* FindServer(int roomId);
    using Result = std::shared_ptr<const trivanta::game::BattleResult>;
    /// None before the end.
    Result FindResult(int roomId) const;
    /// The latest first.
    const std::list<Result>& GetResults() const { return results; }
    /// Those of one player. Others have a past, too.
    std::vector<Result> FindResultsOf(int userId);
    /// Adds to the player's profile and history, and has him rewarded, unless he left it.
    void Settle(const trivanta::game::BattleResult& result);

    /// The player has been in it to its end.
    Engine::Event<const trivanta::game::BattleResult&> Ended;
    MatchOptions options;
    /// Rewards that the player hasn't fetched yet.
    std::vector<Thing> rewards;

    /// How a ranked match moved him, and where he stood before it.
    struct Move {
        Ladder before;
        std::vector<RankChange> changes;
    };
    std::map<int, Move> moves;

    /// How often the player has taken a hero into a match, and won.
    struct Record {
        int matches = 0, wins = 0;

        void Keep(auto& keep) { keep("matches", matches)("wins", wins); }
    };
    std::map<int, Record> withHeroes;

    void Keep(Keeper& keep);

private:
    struct Battle {
        int roomId;
        std::unique_ptr<BattleServer> server;
        /// The player's defeat, if it never ends, as it stood at that time; none in matches without him.
        Result forfeit;
        double forfeitAt = Now();
        /// When it ended, in seconds of the clock.
        double endedAt = 0;
        /// It goes on without the player, for whom it is over.
        bool wasLeft = false;
    };

    void Leave(int roomId, int userId);
    /// Battles end with the program that plays them.
    Engine::Task<> Forfeit(std::list<Result> unfinished);

    void CountMatch(int hero, bool hasWon);
    /// What somebody has played without the player. It is the same each time.
    const std::vector<Result>& ImaginePast(const Person& person);

    BackEnd& backEnd;
    std::list<Battle> battles;
    std::list<Result> results;
    std::map<int, std::vector<Result>> pasts;
};

}  // namespace Peers

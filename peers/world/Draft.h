// `Draft`: how the players of a room choose their heroes, all at once or in turns with bans. Then it writes the
// battle's setup and hands it to `Matches`.
//
//     backEnd.Know<Draft>().Begin(room);
//     Room& room = backEnd.Know<Draft>().Gather(ServerGameMode::RANK_DRAFTING);       // of the player and nine others
#pragma once

#include <vector>

#include "peers/world/Luck.h"
#include "peers/world/Rooms.h"

namespace trivanta::game {
class BattleSetup;
}

namespace Peers {

class Draft {
public:
    explicit Draft(BackEnd& backEnd) : backEnd(backEnd) {}

    /// Computers take the places that are free.
    void Begin(Room& room);
    /// Begins one of that mode at once, with the player at that place.
    Room& Gather(Game::ServerGameMode mode, std::size_t place = 0);
    /// A room for a match that was found, in which all have chosen already. The player sits at `place`.
    Room& Skip(Game::ServerGameMode mode, std::size_t place = 0);
    /// Lets the others choose, and ends what is due.
    void Continue();

    /// In seconds; in the last ten of the first, heroes can be changed but not locked.
    double timeToChoose = 60, timeOfTurn = 30;

    /// In a draft with bans: who is at it.
    struct Turn {
        /// 1 and 2 are bans, then come the picks; 0 is the pause before the battle.
        int phase = 0;
        std::vector<std::size_t> places;
        int banned = 0;
    };
    struct Table {
        int roomId = 0;
        double since = 0, ends = 0;
        /// None when all choose at once.
        std::vector<Turn> turns;
        std::size_t turn = 0;
        /// Of its own, so that what others choose doesn't hang on who asks when.
        Luck luck = {};

        bool HasTurns() const { return !turns.empty(); }
        const Turn& GetTurn() const { return turns.at(turn); }
        bool IsBanning() const { return HasTurns() && GetTurn().phase >= 1 && GetTurn().phase <= 2; }
        /// Is it this place's turn?
        bool IsAtIt(std::size_t place) const;
        /// Can its player choose now?
        bool IsOpenFor(std::size_t place) const;
        /// In seconds, as players are told: ten less than they have.
        int GetTimeLeft() const;
    };
    /// None when the room isn't drafting.
    Table* Find(int roomId);
    /// Can the player at that place take the hero?
    bool CanTake(const Room& room, const Table& table, std::size_t place, int hero) const;
    /// Bans the hero when it is time for that.
    static void Lock(Room& room, Table& table, std::size_t place);

private:
    void ActFor(Room& room, Table& table, std::size_t place);
    int ChooseHero(const Room& room, Table& table, std::size_t place);
    void EndTurn(Room& room, Table& table);
    void End(Room& room);
    trivanta::game::BattleSetup MakeSetup(const Room& room);

    BackEnd& backEnd;
    std::vector<Table> tables;
};

}  // namespace Peers

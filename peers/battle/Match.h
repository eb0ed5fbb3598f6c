// `Match`: a five-versus-five match by the game's own rules: who plays, what comes when, what kills earn, who wins.
//
//     Match match(MakeBotSetup(), {.seed = 7, .pace = 5});
//     while (!match.IsOver()) match.Step();
//
// The rules are those of the game's tables.
#pragma once

#include <array>
#include <map>
#include <string>

#include "engine/core/Owner.h"
#include "game/GameState.h"
#include "game/LaneType.h"
#include "peers/battle/Battlefield.h"
#include "peers/battle/Bots.h"
#include "peers/battle/Finds.h"
#include "peers/battle/Hero.h"
#include "peers/battle/Jungle.h"
#include "peers/battle/Stone.h"
#include "peers/battle/SurrenderVote.h"

namespace trivanta::game {
class BattleResult;
class BattleSetup;
class SynchronizedData;
}  // namespace trivanta::game

namespace Peers {

/// Ten bots with the heroes that were made first.
trivanta::game::BattleSetup MakeBotSetup();

struct MatchOptions {
    /// Equal seeds give equal matches.
    std::uint32_t seed = 1;
    /// How many times faster than by the rules heroes grow and buildings fall: 1 gives a match of some seven to sixteen
    /// minutes.
    float pace = 1;
    /// The side whose bots go easy on the other. `Neutral`: the side that faces a person.
    Game::Faction gentle = Game::Faction::Neutral;
    /// How many of its bots do.
    int gentleBots = 5;
    /// How long it has run before anybody comes, in seconds.
    int age = 0;
};

class Match : public Engine::Owner {
public:
    explicit Match(const trivanta::game::BattleSetup& setup, MatchOptions options = {});
    ~Match() override;

    Battlefield field;
    const MatchOptions options;

    const std::array<Hero*, 10>& GetHeroes() const { return heroes; }
    Game::GameState GetState() const { return state; }
    bool IsOver() const { return state == Game::GameState::End; }
    void End(Game::Faction winner);
    void Vote(const Hero& hero, bool value) { surrender.Vote(hero, value); }
    /// All monsters of the jungle come at once.
    void FillJungle() { jungle.Fill(); }
    void UseArtifact(Hero& hero, int targetId) { finds.UseArtifact(hero, targetId); }
    void ChooseRaksatriya(const Hero& holder, int targetId) { stone.Choose(holder, targetId); }
    /// From each team's ancient a mega ancient arises. One of them ends the match. Its time brings this, too.
    void RaiseMegaAncients();

    /// When something happens that the rules have so many seconds after the beginning.
    int TimeOf(float seconds) const;
    int LevelAfter(int interval) const;

    /// Plays the next 50 milliseconds and tells what happened in them.
    std::unique_ptr<trivanta::game::IncrementalFrame> Step();
    trivanta::game::GameState MakeSnapshot() const;

    /// The players' results up to now; the match's result once it is over.
    trivanta::game::BattleResult GetResult() const;

private:
    void BuildBase(Game::Faction faction);
    void Schedule();
    void SendMinions();

    void OnDied(Unit& dead, Unit& killer);
    void Reward(const Unit& dead, Unit& killer);
    void CountKill(Hero& dead, Unit& killer);
    std::vector<Hero*> HeroesOf(Game::Faction faction) const;

    /// All of the match's own state but the players'.
    trivanta::game::SynchronizedData DescribeState() const;
    void TellState(trivanta::game::IncrementalFrame& frame);

    const std::unique_ptr<trivanta::game::BattleSetup> setup;
    const std::int64_t startDate;
    Game::GameState state = Game::GameState::PreparationTime;
    const int startTime = field.now;
    int frameId = 1;  // a client that comes back takes no 0
    std::array<Hero*, 10> heroes{};
    int nextWave = 0;
    bool isFirstBlood = true;
    /// The lanes that lie open for a team's super minions, and whether the first of them have come.
    std::map<Game::Faction, std::map<Game::LaneType, bool>> openLanes;
    bool isWarned = false;  // of the mega ancients
    SurrenderVote surrender{*this};
    Stone stone{*this};
    Jungle jungle{*this};
    Finds finds{*this};
    Bots bots{*this};
    // The state that was told to the clients last.
    std::string toldState;
    std::array<std::string, 10> toldPlayers;
};

}  // namespace Peers

// `Match`: a five-versus-five match by the game's own rules: who plays, what comes when, who wins.
//
//     Match match(MakeBotSetup(), {.seed = 7, .pace = 5});
//     while (!match.IsOver()) match.Step();
//
// The rules are those of the game's tables. `pace` says how many times faster heroes grow and buildings fall: at 1 a
// match takes twenty minutes.
#pragma once

#include <array>
#include <string>

#include "engine/core/Owner.h"
#include "game/GameState.h"
#include "tests/peers/battle/Battlefield.h"
#include "tests/peers/battle/Hero.h"

namespace trivanta::game {
class BattleSetup;
class SynchronizedData;
}  // namespace trivanta::game

namespace Peers {

/// Ten bots with the heroes that were made first.
trivanta::game::BattleSetup MakeBotSetup();

struct MatchOptions {
    std::uint32_t seed = 1;
    float pace = 1;
};

class Match : public Engine::Owner {
public:
    explicit Match(const trivanta::game::BattleSetup& setup, MatchOptions options = {});

    Battlefield field;

    const std::array<Hero*, 10>& GetHeroes() const { return heroes; }
    Game::GameState GetState() const { return state; }
    bool IsOver() const { return state == Game::GameState::End; }

    /// Plays the next 50 milliseconds and tells what happened in them.
    std::unique_ptr<trivanta::game::IncrementalFrame> Step();
    trivanta::game::GameState MakeSnapshot() const;

private:
    /// All of the match's own state but the players'.
    trivanta::game::SynchronizedData DescribeState() const;

    const MatchOptions options;
    Game::GameState state = Game::GameState::PreparationTime;
    const int startTime = field.now;
    int frameId = 1;  // a client that comes back takes no 0
    std::array<Hero*, 10> heroes{};
    // What clients know.
    std::string toldState;
    std::array<std::string, 10> toldPlayers;
};

}  // namespace Peers

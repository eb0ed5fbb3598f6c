// `LocalMatch`: a whole match in this program: the battle client, and a server of its own with bots for the other nine
// heroes. The back end, which screens ask before and after it, is there as well. For samples.
//
//     const auto match = co_await BeginBattle(3);
//     match->GetHero().Blink({10, 0});                  // the server's own
#pragma once

#include "engine/core/Task.h"
#include "engine/net/SimulatedNetwork.h"
#include "engine/scene/Component.h"
#include "game/mode/IBattleClient.h"
#include "tests/peers/BackEnd.h"
#include "tests/peers/battle/BattleServer.h"

/// Plays on for as long as the program runs, whatever scenes come and go.
class LocalMatch : public Engine::Component {
public:
    Engine::SimulatedNetwork network;
    Peers::BackEnd backEnd{network};
    std::unique_ptr<Peers::BattleServer> server;

    Peers::Match& GetMatch() const { return *server->match; }
    /// The player's.
    Peers::Hero& GetHero() const { return *GetMatch().GetHeroes()[0]; }
};

/// `pace`: how many times faster than by the rules heroes grow and buildings fall. The player has the hero at
/// `playerIndex`, or another one in his place. Others than players only watch.
Engine::Task<Engine::Ref<LocalMatch>> BeginBattle(float pace, int playerIndex = 0, int heroId = 0,
                                                  Game::UserRole role = Game::UserRole::Player,
                                                  Game::GameModeId mode = Game::GameModeId::MOD001);

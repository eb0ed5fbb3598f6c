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
#include "peers/BackEnd.h"
#include "peers/battle/BattleServer.h"

/// Runs the match until the program ends, also when scenes change.
class LocalMatch : public Engine::Component {
public:
    Engine::SimulatedNetwork network;
    Peers::BackEnd backEnd{network};
    std::unique_ptr<Peers::BattleServer> server;

    Peers::Match& GetMatch() const { return *server->match; }
    /// The player's own hero, as the server has it.
    Peers::Hero& GetHero() const { return *GetMatch().GetHeroes()[0]; }
};

/// `pace`: how many times faster than usual heroes gain levels and buildings fall. The player sits at `playerIndex`,
/// and plays `heroId` in place of the hero there unless that is 0. With any other role than `Player` he only watches.
Engine::Task<Engine::Ref<LocalMatch>> BeginBattle(float pace, int playerIndex = 0, int heroId = 0,
                                                  Game::UserRole role = Game::UserRole::Player,
                                                  Game::GameModeId mode = Game::GameModeId::MOD001);

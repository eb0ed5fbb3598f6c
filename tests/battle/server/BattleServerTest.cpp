// The battle server that other tests play against.
#include "tests/peers/battle/BattleServer.h"

#include <gmock/gmock.h>

#include "battle/net/ServerConnection.h"
#include "engine/core/App.h"
#include "game/protocol/GameState.pb.h"
#include "game/protocol/Incremental.pb.h"

namespace Peers {
namespace {

using namespace trivanta::game;
using Game::Message;
using Game::PacketType;

TEST(BattleServer, LetsAClientIn) {
    Engine::App app;
    Engine::SimulatedNetwork network;
    BattleServer server({"10.0.0.1", 7000});
    Game::ServerConnection client;
    client.SetServer(server.GetAddress(), 0, Game::UserRole::Player);
    client.SetCredential(5, 99);
    Forget(client.ConnectAndAuthenticate());
    int objects = 0, frames = 0;
    for (int i = 0; i < 200; ++i) {
        app.RunFrames(1);
        client.OnFrame();
        while (auto message = client.TakeMessage()) {
            if (const auto* state =
                    message->GetType() == PacketType::GameState ? message->Read<GameState>() : nullptr) {
                if (client.BeginGameState(state->incremental_id())) objects = state->object_network_data_size();
                client.OnGameStateReceived();
            } else if (message->GetType() == PacketType::Incremental) {
                frames += message->Read<IncrementalUpdate>()->incremental_frames_size();
            }
        }
        client.OnStep();
    }
    EXPECT_EQ(objects, 90);
    EXPECT_GT(frames, 50);
}

}  // namespace
}  // namespace Peers

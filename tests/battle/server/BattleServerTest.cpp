// The battle server that other tests play against, and its clients of all kinds.
#include "peers/battle/BattleServer.h"

#include <gmock/gmock.h>

#include <cstdio>
#include <filesystem>

#include "battle/net/ReplayGameClient.h"
#include "battle/net/ServerConnection.h"
#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "game/protocol/BattleResult.pb.h"
#include "tests/battle/server/Listener.h"
#include "tests/support/ProgramBeside.h"
#include "tests/support/TempFolder.h"

namespace Peers {
namespace {

using namespace trivanta::game;
using Game::PacketType;

/// A client that applies what it gets.
struct Client {
    // Credential 99 is the same for each client. A spectator made with the default userId shares 5
    // with the default player, and only the role tells them apart.
    explicit Client(const Engine::NetAddress& server, Game::UserRole role = Game::UserRole::Player, int userId = 5) {
        connection.SetServer(server, 0, role);
        connection.SetCredential(userId, 99);
    }
    void OnFrame() {
        // Takes messages until none is waiting, so several frames of the server may be applied in
        // one frame of the client.
        while (auto message = connection.TakeMessage()) {
            if (message->GetType() == PacketType::GameState) {
                const auto* state = message->Read<GameState>();
                // A refused snapshot is dropped before it touches battle, so what was heard so far
                // stays.
                if (!connection.BeginGameState(state->incremental_id())) continue;
                // Builds a new Listener instead of merging, so nothing from before the snapshot
                // survives, such as objects that have been removed since.
                battle.emplace(*state);
                connection.OnGameStateReceived();
            } else if (message->GetType() == PacketType::Incremental) {
                const auto* update = message->Read<IncrementalUpdate>();
                if (!connection.BeginUpdate(update->incremental_id())) continue;
                // An update may bring frames that were heard already. Hearing one twice would
                // subtract its damage twice and add its buffs twice, so IsNewFrame sorts them out.
                // Battle must be set by now, which counts on BeginUpdate turning updates down
                // until a snapshot was taken.
                for (const auto& frame : update->incremental_frames()) {
                    if (connection.IsNewFrame(frame.incremental_id())) battle->Hear(frame);
                }
                connection.EndUpdate(update->incremental_id());
            }
        }
        connection.OnFrame();
        connection.OnStep();
    }

    Game::ServerConnection connection;
    std::optional<Listener> battle;
};

// Holds a server on a simulated network together with the app that drives it, so tests pass time
// through Play and look straight into the server's match. The order of the members matters: server
// is made after app, log and network and destroyed before them, and hero refers into the server's
// match.
struct BattleServerTest : testing::Test {
    template <class... Clients>
    void Play(double seconds, Clients&... clients) {
        // The 50 is 1 / frameLength, or 1 / 0.02, so both must change together. Play(1.5) runs 75
        // frames.
        for (int i = 0; i < int(seconds * 50); ++i) {
            app.RunFrames(1);
            (clients.OnFrame(), ...);
        }
    }

    Engine::App app{{.frameLength = 0.02}};
    Engine::Log::Capture log;
    Engine::SimulatedNetwork network;
    BattleServer server{{"10.0.0.1", 7000}, {.pace = 20}};
    Hero& hero = *server.match->GetHeroes()[0];
};

// Three live clients on a bad line and one that reads the replay must all end with the same battle
// as the server.
TEST_F(BattleServerTest, KeepsClientsOfAllKindsInStep) {
    const TempFolder folder;
    std::filesystem::create_directory(folder.path);
    const std::string path = folder.path + "/replay";
    // Set before the first frame runs, so that the file has the match from its start.
    server.replay = std::make_unique<ReplayFile>(path, *server.match);
    const Engine::NetAddress& address = server.GetAddress();
    Client player(address), other(address, Game::UserRole::Player, 6), spectator(address, Game::UserRole::Spectator);
    for (Client* client : {&player, &other, &spectator}) Forget(client->connection.ConnectAndAuthenticate());
    // Messages now come late, twice or not at all. The clients have begun to connect before this,
    // and the comparison at the end must hold all the same.
    server.line.faults = {.delay = 0.03, .jitter = 0.1, .loss = 0.05, .doubling = 0.1};
    server.line.longest = 200;
    Play(8, player, other, spectator);
    // Either player may get the first hero, so the sum is checked and not the order. The
    // spectator, who also has id 5, must not take a hero.
    EXPECT_EQ(hero.GetUserId() + server.match->GetHeroes()[1]->GetUserId(), 5 + 6);

    server.match->End(Game::Faction::TeamB);
    // The replay is let go only after the match has ended, and before a client reads the same
    // path.
    server.replay.reset();
    Client replay(server.GetAddress());
    // Must come before connecting, so that this client plays from the file and not from the server
    // whose address it was given.
    replay.connection.SetGameClient(std::make_unique<Game::ReplayGameClient>(path));
    Forget(replay.connection.ConnectAndAuthenticate());
    // Longer than the 8 seconds played above, as the replay starts from the beginning while the
    // others only have to catch up.
    Play(12, player, other, spectator, replay);
    for (const Client* client : {&player, &other, &spectator, &replay}) {
        // CompareWith is called through the optional, so a client that got no snapshot has to stop
        // the test here.
        ASSERT_TRUE(client->battle);
        EXPECT_EQ(client->battle->CompareWith(server.match->MakeSnapshot()), "");
    }
    EXPECT_TRUE(spectator.connection.MatchHasEnded());
}

// Sends inputs through a client and checks their effect on the server's own hero.
TEST_F(BattleServerTest, DoesWhatPlayersWant) {
    Client client(server.GetAddress());
    Forget(client.connection.ConnectAndAuthenticate());
    Play(1, client);
    Game::PlayerInputs& inputs = client.connection.inputs;

    const Engine::Vec2 start = hero.GetPlace();
    inputs.SendMovementInput(0, 130);
    Play(1, client);
    // A zero direction makes him stand still again before the place is checked.
    inputs.SendMovementInput(0, 0);
    Play(0.5, client);
    EXPECT_GT(hero.GetPlace().y, start.y + 2);
    EXPECT_EQ(hero.GetPlace().x, start.x);

    inputs.SendEquipmentBuyInput(Game::EquipmentId::EQU0001);
    inputs.SendSkillInputLevelUp(0);
    Play(0.5, client);
    EXPECT_EQ(hero.GetModel().equipmentList[0], Game::EquipmentId::EQU0001);
    // He had one point to spend, and raising skill 0 has used it up.
    EXPECT_EQ(hero.GetModel().skillPoint, 0);
    const float mana = hero.GetModel().currentMana;
    inputs.SendSkillInput(0);
    // Slot 0 is where the purchase above was put, so it has to be empty afterwards.
    inputs.SendEquipmentSellInput(0);
    Play(0.5, client);
    EXPECT_LT(hero.GetModel().currentMana, mana);
    EXPECT_EQ(hero.GetModel().equipmentList[0], Game::EquipmentId::NONE);

    Play(10, client);
    constexpr int Fortune = 100000;
    server.match->GetHeroes()[9]->EarnGold(Fortune);  // bots agree while their side is behind
    inputs.SendSurrenderGameInput(true);
    // After 1.5 seconds some votes are still open, and 5 seconds later the side has given up.
    Play(1.5, client);
    EXPECT_FALSE(server.match->IsOver()) << "they vote one after the other";
    Play(5, client);
    EXPECT_EQ(hero.result, Game::MatchResultType::Lose);
}

// A paused player is replaced by a bot that moves his hero but spends nothing of his, and he gets
// the hero back when he returns.
TEST_F(BattleServerTest, LetsBotsPlayForWhoIsAway) {
    Client client(server.GetAddress());
    Forget(client.connection.ConnectAndAuthenticate());
    Play(5, client);
    const Engine::Vec2 start = hero.GetPlace();
    EXPECT_TRUE(hero.IsPlayed());
    client.connection.OnPaused(true);
    // Play still calls the client's OnFrame, so it is the pause of the connection that hands over
    // the hero, not a client that stopped running.
    Play(8, client);
    EXPECT_FALSE(hero.IsPlayed());
    EXPECT_FALSE(server.match->GetResult().players(0).afk()) << "he may come back";
    EXPECT_GT(Distance(hero.GetPlace(), start), 3);
    EXPECT_EQ(hero.GetModel().equipmentList[0], Game::EquipmentId::NONE) << "the gold is his";
    // As many points as levels means that the bot has spent none.
    EXPECT_EQ(hero.GetModel().skillPoint, hero.GetModel().level);
    client.connection.OnPaused(false);
    Play(2, client);
    EXPECT_TRUE(hero.IsPlayed());
}

// Without any input the player is asked first and loses the hero to a bot later, while his
// connection stays up the whole time.
TEST_F(BattleServerTest, AsksWhoStandsIdleBeforeABotTakesOver) {
    Client client(server.GetAddress());
    Forget(client.connection.ConnectAndAuthenticate());
    const auto isAsked = [&] { return hero.GetInfo().afk() == 1; };
    // The question must come between 58 and 62 seconds, and the bot has the hero by 82 seconds.
    Play(58, client);
    EXPECT_FALSE(isAsked());
    Play(4, client);
    EXPECT_TRUE(isAsked());
    EXPECT_TRUE(hero.IsPlayed());
    Play(20, client);
    EXPECT_FALSE(hero.IsPlayed());
    EXPECT_EQ(hero.GetInfo().bot(), 1);
    // Even an input that moves nobody shows that he is there, gives the hero back and withdraws
    // the question.
    client.connection.inputs.SendMovementInput(0, 0);
    Play(0.5, client);
    EXPECT_TRUE(hero.IsPlayed());
    EXPECT_FALSE(isAsked());
    client.connection.inputs.SendLeaveGameInput();
    Play(0.5, client);
    // Leaving on purpose counts in the result, unlike the pause in the test above.
    EXPECT_TRUE(server.match->GetResult().players(0).afk());
}

TEST(BattleServerProgram, PlaysOverRealSockets) {
    const ProgramBeside server("battle_server", {"0"});
    unsigned port = 0;
    // The port is read from what the program prints. sscanf gives 1 only if the text before the
    // port matches and a number follows.
    ASSERT_EQ(std::sscanf(server.says.c_str(), "The battle server listens at 127.0.0.1:%u", &port), 1);
    const Engine::NetAddress address{"127.0.0.1", std::uint16_t(port)};
    // The server is a process with its own clock, so the frames here have to take real time.
    Engine::App app{{.realTime = true, .frameLength = 0.01}};
    const Engine::Log::Capture log;
    Client player(address), spectator(address, Game::UserRole::Spectator);
    const auto play = [&](auto condition) {
        // The condition is asked after both clients have taken their messages, so it sees the
        // newest state.
        app.RunUntil([&] {
            player.OnFrame();
            spectator.OnFrame();
            return condition();
        });
    };
    Forget(player.connection.ConnectAndAuthenticate());
    Forget(spectator.connection.ConnectAndAuthenticate());
    // Both snapshots must be there, since the next condition looks into the spectator's battle
    // unchecked.
    play([&] { return player.battle && spectator.battle; });
    player.connection.inputs.SendMovementInput(1, 0);
    // The spectator sees the move only if the input went from the player to the server and on to
    // the other client.
    play([&] { return spectator.battle->GetFirstHero().state() == int(Game::ObjectState::Move); });
    player.connection.Reconnect();
    play([&] { return player.connection.IsSynchronized(); });
    // Contains compares whole lines, so this fails on a line that is exactly this text, as when
    // the second login is refused.
    EXPECT_THAT(log.Lines(), testing::Not(testing::Contains("Not Authorized")));
}

}  // namespace
}  // namespace Peers

// The session with the battle server, over networks and through breakdowns of all kinds.
#include "battle/net/ServerConnection.h"

#include <gmock/gmock.h>

#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "engine/net/SimulatedNetwork.h"
#include "tests/battle/net/PacketMutator.h"
#include "tests/battle/net/ScriptedServer.h"

namespace Game {
namespace {

using Engine::SimulatedNetwork;

/// A battle as the client sees it: the numbers of the frames that it has applied since the last snapshot.
struct Battle {
    Engine::App app;
    Engine::Log::Capture log;
    // Stays empty on the real network. It stands before peer and server because the sockets they
    // open must already find it.
    std::optional<SimulatedNetwork> network;
    std::optional<ScriptedServer> peer;
    ServerConnection server;
    std::vector<int> frames;

    explicit Battle(SimulatedNetwork::Conditions conditions) : app({.frameLength = 0.02}) {
        network.emplace(7).conditions = conditions;
        Start({"10.0.0.1", 7000});
    }
    /// On the real network, in real time.
    Battle() : app({.realTime = true, .frameLength = 0.002}) { Start({"127.0.0.1", 0}); }

    void Start(Engine::NetAddress address) {
        peer.emplace(std::move(address));
        // The peer's own address, not the argument: with port 0 the real port is known only once
        // the socket is bound.
        server.SetServer(peer->address, 3, UserRole::Player);
        server.SetCredential(5, 99);
    }
    // Fifty steps make a second, and Play(0.02) is a single one. Each step does a game's work in a
    // fixed order: packets arrive, the server sends, messages are applied, then the connection
    // does its own work. It's this loop that calls Reconnect when the server is silent.
    void Play(double seconds) {
        for (int i = 0; i < int(seconds * 50); ++i) {
            app.RunFrames(1);
            peer->Step();
            while (auto message = server.TakeMessage()) Apply(*message);
            server.OnStep();
            if (server.IsServerSilent()) server.Reconnect();
            // The server counts 20 ms to a frame and makes one frame a step, so the clock advances
            // by the same amount, but only once it has been synchronized.
            if (server.IsSynchronized()) server.clock.Advance(0.02f);
            server.OnFrame();
        }
    }
    void Apply(Message& message) {
        using namespace trivanta::game;
        if (message.GetType() == PacketType::GameState) {
            const auto* state = message.Read<trivanta::game::GameState>();
            // A snapshot that can't be read, or that the connection refuses, leaves the frames as
            // they were. An accepted one starts the list anew with its own number.
            if (!state || !server.BeginGameState(state->incremental_id())) return;
            frames = {state->incremental_id()};
            server.OnGameStateReceived();
        } else if (message.GetType() == PacketType::Incremental) {
            const auto* update = message.Read<IncrementalUpdate>();
            if (!update || !server.BeginUpdate(update->incremental_id())) return;
            for (const auto& frame : update->incremental_frames()) {
                // The server repeats frames until they are acknowledged, so an update may hold
                // some that were applied before. Those are left out here, and EndUpdate follows
                // when all frames are through.
                if (server.IsNewFrame(frame.incremental_id())) frames.push_back(frame.incremental_id());
            }
            server.EndUpdate(update->incremental_id());
        } else if (const auto* time = message.Read<SendTime>()) {
            server.clock.ProcessPing(*time);
        }
    }

    /// One command of each kind that is repeated.
    void Command(int value) {
        // Nine kinds, each carrying the value. Called with 1, 2, 3 and so on, the value is also
        // the number of the command, which the test below relies on.
        PlayerInputs& inputs = server.inputs;
        inputs.SendMovementInput(float(value), 0);
        inputs.SendAttackInput(true, AttackButtonType::Ksatriya, value);
        inputs.SendSkillInput(value);
        inputs.SendSkillInputLevelUp(value);
        inputs.SendMantraInput(value);
        inputs.SendArtifactInput(value);
        inputs.SendEquipmentBuyInput(EquipmentId(value));
        inputs.SendEquipmentSellInput(value);
        inputs.SendQuickChatInput(1, QuickChatId(value));
    }
};

/// Over the second one answers come within the frame.
constexpr SimulatedNetwork::Conditions networks[] = {{.delay = 0.05, .jitter = 0.1, .loss = 0.2, .doubling = 0.05}, {}};

/// Whether the battle has all that the server has, but for what is on its way.
void ExpectInStep(const Battle& battle) {
    // Ends only this function, before front() is reached; the caller goes on.
    ASSERT_TRUE(battle.server.IsSynchronized());
    std::vector<int> all(battle.frames.size());
    // Counts up from the snapshot's number, so 1010, 1011, 1012 passes, and a gap, a repeated
    // frame or a wrong order doesn't.
    std::iota(all.begin(), all.end(), battle.frames.front());
    EXPECT_EQ(battle.frames, all);
    // Less than 50 frames, or one second, behind the server. The clock may be off by 100 ms, which
    // is 5 frames.
    EXPECT_GT(battle.frames.back(), battle.peer->frame - 50);
    EXPECT_NEAR(battle.server.clock.GetTimeStamp(), battle.peer->frame * 20, 100);
}

TEST(ServerConnection, GoesOnAfterEveryBreakdownInEveryPhase) {
    struct Breakdown {
        const char* name;
        void (*begin)(Battle&);
        void (*end)(Battle&);
    };
    // Restart sets the server's count back to 0, so the client has to accept snapshots with lower
    // numbers than it has seen. Without a battle the server still answers the login but sends no
    // snapshot, and when the battle begins it has forgotten the client.
    const Breakdown breakdowns[] = {
        {"none", [](Battle&) {}, [](Battle&) {}},
        {"silence", [](Battle& b) { b.peer->isSilent = true; }, [](Battle& b) { b.peer->isSilent = false; }},
        {"closed port", [](Battle& b) { b.peer->Close(); }, [](Battle& b) { b.peer->Open(); }},
        {"restart", [](Battle& b) { b.peer->Restart(); }, [](Battle&) {}},
        {"restart between login and battle", [](Battle& b) { b.peer->hasBattle = false; },
         [](Battle& b) {
             b.peer->Restart();
             b.peer->hasBattle = true;
         }},
        {"no network", [](Battle& b) { b.network->SetConnected(false); },
         [](Battle& b) { b.network->SetConnected(true); }},
        {"another network", [](Battle& b) { b.network->ChangeNetwork(); }, [](Battle&) {}},
        {"pause", [](Battle& b) { b.server.OnPaused(true); }, [](Battle& b) { b.server.OnPaused(false); }},
        {"pause in a reconnection",
         [](Battle& b) {
             b.server.Reconnect();
             b.server.OnPaused(true);
         },
         [](Battle& b) { b.server.OnPaused(false); }},
    };
    const auto play = [](const Breakdown& breakdown, const SimulatedNetwork::Conditions& network) {
        // The breakdown comes before the login, twice shortly after it, when answers may still be
        // on their way, and once in the middle of the battle.
        for (const double after : {0.0, 0.1, 0.3, 3.0}) {
            SCOPED_TRACE(fmt::format("{} after {} s, delay {} s", breakdown.name, after, network.delay));
            Battle battle(network);
            if (after == 0) breakdown.begin(battle);
            // The result isn't waited for: frames run in Play, and with some breakdowns no answer
            // comes until they end.
            Forget(battle.server.ConnectAndAuthenticate());
            battle.Play(after);
            if (after > 0) breakdown.begin(battle);
            battle.Play(3);
            breakdown.end(battle);
            battle.Play(7);
            ExpectInStep(battle);

            const int last = 20;
            for (int value = 1; value <= last; ++value) {
                battle.Command(value);
                // Three steps between commands, less than a packet may take on the slow network,
                // so new ones are sent while older ones are unanswered. Only the last of each kind
                // has to arrive.
                battle.Play(0.06);
            }
            battle.Play(2);
            ASSERT_EQ(battle.peer->commands.size(), 9);
            for (const auto& [type, commands] : battle.peer->commands) {
                EXPECT_EQ(commands.back().id, last) << int(type);
                EXPECT_THAT(commands.back().Text(), testing::HasSubstr(std::to_string(last)));
            }
            // This number counts repeated commands too, so it stands still only if the client has
            // stopped sending them.
            const int received = battle.peer->received;
            battle.Play(1);
            EXPECT_EQ(battle.peer->received, received) << "acknowledged commands are still repeated";
            ExpectInStep(battle);
        }
    };
    // Nine breakdowns, two networks and four moments make 72 battles, each with an app and a
    // server of its own.
    for (const Breakdown& breakdown : breakdowns) {
        for (const auto& network : networks) play(breakdown, network);
    }
}

TEST(ServerConnection, WhatWasToHappenBeforeAnOutageDoesntHappenAfterIt) {
    Battle battle(SimulatedNetwork::Conditions{});
    Forget(battle.server.ConnectAndAuthenticate());
    battle.Play(2);
    battle.peer->isSilent = true;
    // Sent while the server hears nothing, so whatever arrives later has been kept through the
    // outage and sent again.
    battle.Command(7);
    battle.Play(4);
    battle.peer->isSilent = false;
    battle.Play(4);
    std::vector<PacketType> heard;
    for (const auto& [type, commands] : battle.peer->commands) heard.push_back(type);
    using enum PacketType;
    // The map is sorted by type, hence the order. Movement, attack, level-up, buying and selling
    // still arrive; the skill, mantra, artifact and quick chat are dropped.
    EXPECT_THAT(heard, testing::ElementsAre(InputPosition, InputAttack, InputLevelUpSkill, InputEquipmentBuy,
                                            InputEquipmentSell));
}

TEST(ServerConnection, DamagedPacketsCostNothingButThemselves) {
    Battle battle(SimulatedNetwork::Conditions{});
    Forget(battle.server.ConnectAndAuthenticate());
    battle.Play(2);
    std::string nested;
    // The same five bytes 200,000 times, a million in all. Code that called itself once for each
    // would go 200,000 calls deep, so this has to be worked through without recursion. The size is
    // given because of the zeros.
    for (int i = 0; i < 200'000; ++i) nested.append("\x07\0\0\x01\0", 5);
    Message partOfPartOfPart(nested);
    EXPECT_TRUE(battle.server.ProcessImmediatePackage(partOfPartOfPart));

    PacketMutator mutator(battle.peer->recording);
    for (int i = 0; i < 20'000; ++i) {
        Message message(mutator.Next(1'000'000 + i));
        // The same path as for real packets: what the connection doesn't deal with itself goes on
        // to the battle.
        if (!battle.server.ProcessImmediatePackage(message)) battle.Apply(message);
        // One step for every 100 damaged packets, so the real session goes on among them, for 200
        // steps in all.
        if (i % 100 == 0) battle.Play(0.02);
        battle.log.Clear();
    }
    // Time to recover if a damaged packet was taken for a real one and upset the numbers or the
    // clock.
    battle.Play(8);
    ExpectInStep(battle);
}

TEST(ServerConnection, KeepsOnlyWhatIsStillWanted) {
    Battle battle(SimulatedNetwork::Conditions{});
    Forget(battle.server.ConnectAndAuthenticate());
    // True if the message is left for the game, false if the connection has used it up or thrown
    // it away.
    const auto receive = [&](PacketType type, auto message, int id) {
        message.set_incremental_id(id);
        Message received(ConvertToCompressedPacket(type, message));
        return !battle.server.ProcessImmediatePackage(received);
    };
    using namespace trivanta::game;
    // The server takes no step here, so no snapshot of its own gets in between.
    battle.app.RunFrames(2);
    EXPECT_FALSE(receive(PacketType::Incremental, IncrementalUpdate(), 3)) << "there is no snapshot yet";
    EXPECT_TRUE(receive(PacketType::GameState, trivanta::game::GameState(), 5));
    // Number 5 has been neither taken nor applied, and yet it already keeps out older ones.
    EXPECT_FALSE(receive(PacketType::GameState, trivanta::game::GameState(), 4)) << "a newer one waits";
}

TEST(ServerConnection, PlaysOverRealSocketsToo) {
    Battle battle;
    Forget(battle.server.ConnectAndAuthenticate());
    // Real time gives no fixed number of steps for an answer, so each stage runs until its
    // condition holds.
    battle.app.RunUntil([&] {
        battle.Play(0.02);
        return battle.frames.size() > 50;
    });
    battle.Command(6);
    battle.app.RunUntil([&] {
        battle.Play(0.02);
        return battle.peer->commands.size() == 9;
    });
    battle.peer->Close();
    battle.app.RunUntil([&] {
        battle.Play(0.02);
        return !battle.server.IsSynchronized();
    });
    // The server kept the port it was given at first, so it opens at the address the client
    // already knows.
    battle.peer->Open();
    battle.app.RunUntil([&] {
        battle.Play(0.02);
        return battle.server.IsSynchronized();
    });
}

}  // namespace
}  // namespace Game

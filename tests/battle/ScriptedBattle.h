// A battle whose server is the test, which says what happens in the text form of messages.
//
//     ScriptedBattle battle;
//     battle.Show("object_network_data { object_id: 7 object_type: 2 minion_id: 1 position {} }");    // a snapshot
//     battle.Tell("hp_changed { object_id: 7 current_hp: 55 }");                                      // an event
#pragma once

#include <google/protobuf/text_format.h>

#include "battle/ClientGameManager.h"
#include "engine/core/App.h"
#include "engine/core/Log.h"
#include "foundation/ResourceManager.h"
#include "game/protocol/GameState.pb.h"
#include "game/protocol/Incremental.pb.h"

namespace Game {

class ScriptedBattle {
public:
    /// Hands the manager what the test says, and keeps what the manager sends.
    class Line final : public IGameClient {
    public:
        Engine::Task<bool> Connect() override { return Engine::Task<bool>::Of(true); }
        void Reconnect() override {}
        void Disconnect() override {}
        void Send(std::string packet) override { sent.push_back(std::move(packet)); }
        bool MatchHasEnded() override { return hasEnded; }
        void OnIncrementalError() override { ++errors; }

        std::vector<std::string> sent;
        bool hasEnded = false;
        int errors = 0;
    };

    explicit ScriptedBattle(UserRole role = UserRole::Player, GameModeId mode = GameModeId::MOD001) {
        using namespace Foundation;
        app.Await(ResourceManager::LoadScene(AssetSource::AssetBundle, "scene/game"));
        manager = ClientGameManager::Current();
        manager->SetServer("10.0.0.1", 7000, 0, mode, role);
        log.Clear();
        auto client = std::make_unique<Line>();
        line = client.get();
        manager->server.SetGameClient(std::move(client));
        bool isReady = false;
        const Engine::Owner waiting;
        manager->Initialized.Add(&waiting, [&isReady] { isReady = true; });
        app.RunUntil([&isReady] { return isReady; });
        app.Run(0.1);
    }

    void Show(const std::string& text) {
        auto state = std::make_shared<trivanta::game::GameState>(Read<trivanta::game::GameState>(text));
        state->set_incremental_id(++latestId);
        line->pendingMessages.Add(Message(PacketType::GameState, std::move(state)));
        app.RunFrames(1);
    }
    /// Sends one frame of the battle: several events, or changes of the match in `synchronized_data`.
    void TellFrame(const std::string& text) {
        auto update = std::make_shared<trivanta::game::IncrementalUpdate>();
        *update->add_incremental_frames() = Read<trivanta::game::IncrementalFrame>(text);
        update->mutable_incremental_frames(0)->set_incremental_id(++latestId);
        update->set_incremental_id(latestId);
        line->pendingMessages.Add(Message(PacketType::Incremental, std::move(update)));
        app.RunFrames(1);
    }
    void Tell(const std::string& event) { TellFrame("event { " + event + " }"); }
    /// Time passes in the battle. Clients leave a server that says nothing for long.
    void Play(double seconds) {
        constexpr double Step = 0.5;
        for (; seconds > 0; seconds -= Step) {
            TellFrame("");
            app.Run(std::min(seconds, Step));
        }
    }

    Engine::Log::Capture log;
    Engine::App app{{.frameLength = 0.02}};
    Engine::Ref<ClientGameManager> manager;
    Line* line = nullptr;
    int latestId = 0;

private:
    template <class M>
    static M Read(const std::string& text) {
        M message;
        if (!google::protobuf::TextFormat::ParseFromString(text, &message)) throw std::invalid_argument(text);
        return message;
    }
};

}  // namespace Game

// A battle of 250 objects, headless: what a snapshot, an update and a frame of it take.
#include "battle/ClientGameManager.h"
#include "engine/core/App.h"
#include "engine/scene/Scene.h"
#include "foundation/ResourceManager.h"
#include "game/protocol/GameState.pb.h"
#include "game/protocol/Incremental.pb.h"
#include "game/protocol/PackedPlaces.h"
#include "tests/bench/Goal.h"

namespace Game {

namespace {

/// What the battle hears comes from the benchmark.
class Line final : public IGameClient {
public:
    // Answers with a finished task, so there is no network to wait for.
    Engine::Task<bool> Connect() override { return Engine::Task<bool>::Of(true); }
    void Reconnect() override {}
    void Disconnect() override {}
    void Send(std::string) override {}
};

struct Battle {
    // Size counts abilities too: ten heroes with six each make 70 objects, and 180 minions and
    // creeps fill the rest.
    static constexpr int Heroes = 10, Size = 250;

    Battle() {
        using namespace Foundation;
        // Awaited, because the manager is looked up on the next line and comes with the scene.
        app.Await(ResourceManager::LoadScene(AssetSource::AssetBundle, "scene/game"));
        manager = ClientGameManager::Current();
        manager->SetServer("10.0.0.1", 7000, 0, GameModeId::MOD001, UserRole::Player);
        auto client = std::make_unique<Line>();
        // The plain pointer has to be taken before the move: afterwards the server owns the
        // client, and Show still needs to reach its messages.
        line = client.get();
        manager->server.SetGameClient(std::move(client));
        app.Run(1);
    }

    /// Ten heroes with six abilities each, all of them at work, and minions and creeps.
    static std::shared_ptr<trivanta::game::GameState> MakeSnapshot(int id) {
        auto state = std::make_shared<trivanta::game::GameState>();
        state->set_incremental_id(id);
        auto& match = *state->add_synchronized_data();
        match.set_game_state(int(GameState::Main));
        const auto add = [&](ObjectType type) -> auto& {
            auto& object = *state->add_object_network_data();
            // Read after the object is added, so ids run from 1 to 250 without gaps. MakeUpdate
            // counts on that when it works out which ids are units.
            const int number = state->object_network_data_size();
            object.set_object_id(number);
            object.set_object_type(int(type));
            object.set_faction(1 + number % 2);
            // x runs from -50 to 48 and y from -37 to 35, in steps of 2. As 50 and 37 share no
            // factor, the pair repeats only after 1850 objects, so no two of the 250 start at one
            // place.
            object.mutable_position()->set_position_x(float(number % 50) * 2 - 50);
            object.mutable_position()->set_position_y(float(number % 37) * 2 - 37);
            object.mutable_target_position();
            object.mutable_direction();
            object.set_current_hp(300);
            object.set_level(3);
            return object;
        };
        for (int i = 0; i < Heroes; ++i) {
            auto& hero = add(ObjectType::Ksatriya);
            // Each hero is followed by his six abilities, so heroes have the ids 1, 8, 15 up to
            // 64. The kinds are 6 to 15, and the first hero's skills thus get the ids 601 to 604.
            const int heroId = hero.object_id(), kind = 6 + i;
            hero.set_original_id(kind);
            hero.set_ksatriya_id(kind);
            auto& player = *match.add_players();
            player.set_player_index(i);
            player.set_ksatriya_object_id(heroId);
            player.set_faction(i < Heroes / 2 ? 1 : 2);
            for (int skill = 1; skill <= 4; ++skill) {
                auto& ability = add(ObjectType::Skill);
                ability.set_owner_id(heroId);
                ability.set_skill_id(kind * 100 + skill);
                ability.set_casting(true);
                auto& entity = *ability.add_skill_entities();
                entity.set_id(1);
                // Skills 1 and 3 get an entity of type 1, skills 2 and 4 one of type 0, so both
                // sorts are at work.
                entity.set_type(skill % 2);
                entity.set_spawn_time_stamp(1);
                entity.mutable_position()->set_x(float(i));
            }
            for (int mantra = 1; mantra <= 2; ++mantra) {
                auto& ability = add(ObjectType::Mantra);
                ability.set_owner_id(heroId);
                ability.set_mantra_id(mantra);
                auto& entity = *ability.add_mantra_entities();
                entity.set_id(1);
                entity.set_spawn_time_stamp(1);
                entity.mutable_position()->set_y(float(i));
            }
        }
        // Goes on from 70 objects. A creep is added at 72, 76 and so on to 248, which makes 45
        // creeps and 135 minions.
        while (state->object_network_data_size() < Size) {
            if (state->object_network_data_size() % 4 == 0) {
                add(ObjectType::Creep).set_creep_id(1 + state->object_network_data_size() % 5);
            } else {
                add(ObjectType::Minion).set_minion_id(1 + state->object_network_data_size() % 3);
            }
        }
        return state;
    }
    /// Two thirds of them are moves, as in a battle.
    static std::shared_ptr<trivanta::game::IncrementalUpdate> MakeUpdate(int id) {
        auto update = std::make_shared<trivanta::game::IncrementalUpdate>();
        update->set_incremental_id(id);
        auto& frame = *update->add_incremental_frames();
        frame.set_incremental_id(id);
        for (int i = 0; i < 100; ++i) {
            // Picks ids from 71 to 250, past the heroes and their abilities. 7 and 180 share no
            // factor, so the 100 events reach 100 different units: i = 1 gives 78, i = 26 gives 71
            // + 182 % 180 = 73.
            const int unit = Heroes * 7 + 1 + (i * 7) % (Size - Heroes * 7);
            auto& event = *frame.add_event();
            // Of 100 events 66 are moves. The 34 multiples of 3 are split by parity: 17 odd ones
            // change health, 17 even ones do damage.
            if (i % 3 > 0) {
                event.mutable_moved()->set_object_id(unit);
                // x follows the update's id, so the same unit is sent somewhere else by the next
                // update.
                event.mutable_moved()->set_position_64(PackPlace({{float(id % 40), float(i % 40)}, 90}));
            } else if (i % 2 > 0) {
                event.mutable_hp_changed()->set_object_id(unit);
                event.mutable_hp_changed()->set_current_hp(float(100 + id % 100));
            } else {
                event.mutable_damaged()->set_object_id(unit);
                event.mutable_damaged()->set_source_id(1);
                event.mutable_damaged()->set_value(1);
            }
        }
        return update;
    }
    // Puts the message among the pending ones and steps the manager by hand, so that handling it
    // can be timed without a whole frame around it.
    void Show(PacketType type, std::shared_ptr<const google::protobuf::Message> message) {
        line->pendingMessages.Add(Message(type, std::move(message)));
        manager->OnStep();
    }

    // Declared first, so that it exists before the constructor loads the scene and is destroyed
    // after the members below.
    Engine::App app;
    Engine::Ref<ClientGameManager> manager;
    // Not owned: the manager's server holds the client.
    Line* line = nullptr;
};

void TheFirstSnapshotOf250Objects(benchmark::State& state) {
    Battle battle;
    for (int id = 0; auto _ : state) {
        // Built before the clock starts, so only the handling counts.
        const auto snapshot = Battle::MakeSnapshot(++id);
        const auto start = std::chrono::steady_clock::now();
        battle.Show(PacketType::GameState, snapshot);
        state.SetIterationTime(std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count());
        if (battle.manager->GetViews().size() != Battle::Size) state.SkipWithError("an object lacks");
        // An empty snapshot takes all objects away, so the next pass has to make 250 new ones
        // instead of updating old ones. It needs an id of its own, hence two ids for each pass.
        const auto nothing = std::make_shared<trivanta::game::GameState>();
        nothing->set_incremental_id(++id);
        battle.Show(PacketType::GameState, nothing);
        // Lets the removal finish outside the measured time.
        battle.app.RunFrames(2);
    }
}
// Without UseManualTime the times set by SetIterationTime would be ignored and building the
// snapshots would count too.
GOAL(TheFirstSnapshotOf250Objects, 30ms)->UseManualTime();

void AnUpdateWith100Events(benchmark::State& state) {
    Battle battle;
    battle.Show(PacketType::GameState, Battle::MakeSnapshot(1));
    battle.app.RunFrames(2);
    // Starts at the snapshot's id, so the first update carries 2 and the rest follow without gaps.
    for (int id = 1; auto _ : state) {
        const auto update = Battle::MakeUpdate(++id);
        const auto start = std::chrono::steady_clock::now();
        battle.Show(PacketType::Incremental, update);
        state.SetIterationTime(std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count());
        battle.app.RunFrames(3);
    }
}
GOAL(AnUpdateWith100Events, 300us)->UseManualTime();

void AFrameWith250Objects(benchmark::State& state) {
    Battle battle;
    battle.Show(PacketType::GameState, Battle::MakeSnapshot(1));
    for (int id = 1; auto _ : state) {
        // Every third pass also builds and handles an update. Here the time isn't set by hand, so
        // the figure is a mean that includes both.
        if (++id % 3 == 0) battle.Show(PacketType::Incremental, Battle::MakeUpdate(id));
        battle.app.RunFrames(1);
    }
}
GOAL(AFrameWith250Objects, 2ms);

}  // namespace
}  // namespace Game

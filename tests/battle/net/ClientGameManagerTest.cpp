// The battle as a whole: what snapshots do to it, how it ends, and that it keeps in step with a server.
#include "battle/ClientGameManager.h"

#include <gmock/gmock.h>

#include <climits>
#include <random>

#include "battle/ObjectFactories.h"
#include "battle/hud/chat/QuickChatInGamePanel.h"
#include "battle/hud/minimap/MinimapPingControl.h"
#include "battle/hud/settings/GeneralSettingsController.h"
#include "battle/hud/shop/ShopManager.h"
#include "battle/hud/status/DeadUIManager.h"
#include "battle/input/ArtifactInput.h"
#include "battle/input/AttackInput.h"
#include "battle/input/MantraInput.h"
#include "battle/input/MovementJoystick.h"
#include "battle/input/SkillInput.h"
#include "battle/input/buttons/RaksatriyaChooserButton.h"
#include "battle/views/KsatriyaView.h"
#include "client/figures/Finish.h"
#include "client/session/Matches.h"
#include "client/settings/PersistentLocalData.h"
#include "engine/scene/Scene.h"
#include "game/mode/GameRoomData.h"
#include "game/protocol/BattleResult.pb.h"
#include "game/protocol/BattleSetup.pb.h"
#include "game/units/Minion.h"
#include "peers/BackEnd.h"
#include "peers/battle/BattleServer.h"
#include "tests/battle/ScriptedBattle.h"
#include "tests/battle/net/Commands.h"
#include "tests/battle/net/PacketMutator.h"

namespace Game {
namespace {

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;

/// A hero of the player's, and others of whom it matters only that they are there.
constexpr const char* player =
    "synchronized_data { game_state: 10 players { ksatriya_object_id: 1 faction: 1 } }"
    "object_network_data { object_id: 1 object_type: 1 original_id: 7 ksatriya_id: 7 faction: 1 position {} }";
// One object entry of a snapshot's text, for a minion of faction 1. The doubled braces are how fmt
// writes a single one. It suits Show(); an event wraps the same fields in object_created instead.
std::string Minion(int id, float x = 0) {
    return fmt::format(
        "object_network_data {{ object_id: {} object_type: 2 minion_id: 1 faction: 1 position {{ position_x: {} }} }}",
        id, x);
}
// The ids come in the order in which GetModels() yields them, and the tests compare them with
// ElementsAre, so that order is part of what they check.
std::vector<int> GetIds(const Application& battle) {
    std::vector<int> ids;
    for (const auto& model : battle.GetModels()) ids.push_back(model->GetObjectId());
    return ids;
}

// The choice is stored before the battle is constructed, since the scene is opened with it.
// MAP001_01 has a light that differs from a default Color and MAP001_00 has just that default, so
// this order also shows that the first map's light doesn't stay for the second.
TEST(ClientGameManager, OpensTheMapThatThePlayerHasChosen) {
    using Client::MapSkinId;
    for (const MapSkinId map : {MapSkinId::MAP001_01, MapSkinId::MAP001_00}) {
        Client::PersistentLocalData::SetUsedMap(map);
        const ScriptedBattle battle;
        EXPECT_EQ(Client::GetMapLight() != Engine::Color{}, map == MapSkinId::MAP001_01);
    }
}

// Follows one battle through two snapshots and two single events. A snapshot is the whole truth:
// what it leaves out ends, what it repeats is updated in place, what is new is made.
TEST(ClientGameManager, SnapshotsMakeUpdateAndEndObjects) {
    ScriptedBattle battle;
    Engine::Owner listener;
    int synchronized = 0;
    std::vector<KsatriyaView*> heroes;
    // Both listeners are added before the first snapshot, or its events would be missed and the
    // counts below would come out one short.
    battle.manager->server.Synchronized.Add(&listener, [&] { ++synchronized; });
    battle.manager->PlayerKsatriyaChanged.Add(&listener, [&](KsatriyaView* hero) { heroes.push_back(hero); });

    battle.Show(player + Minion(2) + Minion(3) + Minion(4));
    battle.Tell("object_created { object_id: 5 object_type: 2 minion_id: 1 position {} }");
    EXPECT_THAT(GetIds(*battle.manager), ElementsAre(1, 2, 3, 4, 5));
    // Holding a reference keeps the model's memory in use, so the later comparison of pointers
    // can't succeed by a new model that happens to lie at the same address.
    const Engine::Ref<Model> kept = battle.manager->GetModel(4);

    // Objects 2, 3 and 5 are missing here, 4 has moved to x = 9 and 6 is new, which leaves 1, 4
    // and 6. That 5 came by an event and not by a snapshot doesn't save it.
    battle.Show(player + Minion(4, 9) + Minion(6));
    EXPECT_THAT(GetIds(*battle.manager), ElementsAre(1, 4, 6));
    // Controllers and views have to go along with their models; a count above 3 would mean that
    // some of an ended object was left behind.
    EXPECT_EQ(battle.manager->GetControllers().size(), 3);
    EXPECT_EQ(battle.manager->GetViews().size(), 3);
    EXPECT_EQ(battle.manager->GetModel(4), kept.Get());
    EXPECT_EQ(Engine::As<MinionModel>(kept.Get())->position.GetValue().x, 9);

    battle.Tell("object_removed { object_id: 6 }");
    EXPECT_THAT(GetIds(*battle.manager), ElementsAre(1, 4));
    // Two snapshots were shown, but the battle became synchronized just once, and the hero was
    // announced once because the second snapshot kept the same one.
    EXPECT_EQ(synchronized, 1);
    EXPECT_THAT(heroes, ElementsAre(battle.manager->GetPlayerKsatriya().Get()));
    EXPECT_THAT(battle.log.Lines(), IsEmpty());
}

// One bad entry must not take the rest of its snapshot with it. The good minion stands last, so it
// is reached only if the reading goes on after each failure.
TEST(ClientGameManager, WhatCannotBeAppliedCostsItselfAndALine) {
    ScriptedBattle battle;
    // In turn: a player that doesn't exist, synchronized data with an unknown id, an unknown
    // object type, a minion without a position, and a hero whose original_id is unknown.
    battle.Show(
        "synchronized_data { players { player_index: 10 } } synchronized_data { id: 99 }"
        "object_network_data { object_id: 2 object_type: 99 }"
        "object_network_data { object_id: 3 object_type: 2 }"
        "object_network_data { object_id: 4 object_type: 1 original_id: 5555 position {} }" +
        Minion(5));
    EXPECT_THAT(GetIds(*battle.manager), ElementsAre(5));
    // ElementsAre demands exactly these four lines in the order of the entries. The synchronized
    // data with id 99 is therefore passed over without a line.
    EXPECT_THAT(battle.log.Lines(),
                ElementsAre(HasSubstr("There is no player 10"), "No Model factory for object type 99",
                            HasSubstr("an object on the map has a position"), HasSubstr("there is no such hero")));
    EXPECT_TRUE(battle.manager->server.IsSynchronized()) << "whoever has no hero still sees the battle";
    // Object 5 exists, but this entry lacks a position and can't be applied. The object is then
    // removed and not left in its old state.
    battle.Show("object_network_data { object_id: 5 object_type: 2 }");
    EXPECT_THAT(GetIds(*battle.manager), IsEmpty()) << "nobody knows how it is now";
}

// Without a choice the spectator follows the first hero. After SetCurrentPlayer() the same
// snapshot is shown again, and it must not put him back to hero 1.
TEST(ClientGameManager, ASpectatorStaysWithTheHeroOfHisChoice) {
    ScriptedBattle battle(UserRole::Spectator);
    const std::string heroes =
        "synchronized_data { players { ksatriya_object_id: 1 faction: 1 }"
        "                    players { player_index: 5 ksatriya_object_id: 2 faction: 2 } }"
        "object_network_data { object_id: 1 object_type: 1 original_id: 7 ksatriya_id: 7 faction: 1 position {} }"
        "object_network_data { object_id: 2 object_type: 1 original_id: 3 ksatriya_id: 3 faction: 2 position {} }";
    battle.Show(heroes);
    EXPECT_EQ(battle.manager->GetPlayerKsatriya()->GetObjectId(), 1);
    // The argument is the index of a player, not an object's id: player 5 has the hero with object
    // id 2, which is what the check below expects.
    battle.manager->SetCurrentPlayer(*battle.manager->GetGameMode()->GetPlayer(5));
    battle.Show(heroes);
    EXPECT_EQ(battle.manager->GetPlayerKsatriya()->GetObjectId(), 2);
    battle.Tell("playerLeaveGame { player_index: 2 }");
    EXPECT_TRUE(ClientGameManager::Current()) << "who watches doesn't leave with the player";
}

TEST(ClientGameManager, ControlsBecomeCommands) {
    using enum PacketType;
    // Each row raises an event of a control in the scene and names the packet that has to follow.
    // The lambdas capture nothing, so they fit a plain function pointer. The fields are a piece of
    // the message's text and must stand in its order; fields with default values are left out
    // there, which is why the end of an attack shows no button_state between input_id and
    // prioritize.
    const struct {
        void (*use)();
        PacketType type;
        const char* fields;
    } cases[] = {
#define USE(Control, Event, ...) [] { Engine::Scenes::FindFirst<Control>(true)->Event.Raise(__VA_ARGS__); }
        {USE(MovementJoystick, JoystickMoved, 1, 0), InputPosition, "dir_x: 1"},
        {USE(AttackInput, AttackInputStart, AttackButtonType::Building), InputAttack,
         "button_state: true prioritize: 2"},
        {USE(AttackInput, AttackInputEnd, AttackButtonType::Building), InputAttack, "input_id: 3 prioritize: 2"},
        {USE(SkillInput, SkillInputPressed, 1, true), InputSkillPress, "slot_index: 1"},
        {USE(SkillInput, SkillInputCanceled, 1, true), InputSkillCancel, "slot_index: 1"},
        {USE(SkillInput, SkillInputReleased, 2), InputSkill, "slot_index: 2"},
        {USE(SkillInput, SkillInputDirected, 2, 3, 4), InputSkill, "slot_index: 2 dir_x: 3 dir_y: 4"},
        {USE(SkillInput, SkillInputDirectedTarget, 2, 3, 4, 5), InputSkill,
         "slot_index: 2 dir_x: 3 dir_y: 4 target_id: 5"},
        {USE(SkillInput, SkillInputSelected, 2, 5), InputSkill, "slot_index: 2 target_id: 5"},
        {USE(SkillInput, SkillLevelUp, 2), InputLevelUpSkill, "slot_index: 2"},
        {USE(MantraInput, Released, 2), InputMantra, "mantra_index: 2"},
        {USE(MantraInput, Directed, 2, 3, 4), InputMantra, "mantra_index: 2 dir_x: 3 dir_y: 4"},
        {USE(MantraInput, DirectedTarget, 2, 3, 4, 5), InputMantra, "mantra_index: 2 dir_x: 3 dir_y: 4 target_id: 5"},
        {USE(MantraInput, Selected, 2, 5), InputMantra, "mantra_index: 2 target_id: 5"},
        {USE(ArtifactInput, SelectedTarget, 5), InputArtifact, "target_id: 5"},
        {USE(ArtifactInput, Selected), InputArtifact, "input_id: 2"},
        {USE(RaksatriyaChooserButton, RaksatriyaChooseEvent, 5, 6), InputRaksatriyaChoose,
         "chooser_id: 5 target_id: 6"},
        {USE(ShopManager, EquipmentBuy, EquipmentId(7)), InputEquipmentBuy, "equipment_id: 7"},
        {USE(ShopManager, EquipmentSell, 3), InputEquipmentSell, "slot_index: 3"},
        {USE(DeadUIManager, BuybackEvent, 5), InputBuyback, "object_id: 5"},
        {USE(QuickChatInGamePanel, ShowQuickChatEvent, 5, QuickChatId(3)), InputQuickChat,
         "sender_id: 5 quick_chat_id: 3"},
        {USE(MinimapPingControl, MapPinged, 5, {1, 2}, PingState::Gather), InputMapPing,
         "pos_x: 1 pos_y: 2 ping_state: 2"},
        {USE(GeneralSettingsController, SurrenderGameEvent, true), InputSurrender, "voteValue: true"},
        {USE(GeneralSettingsController, LeaveGameEvent), InputLeaveGame, ""},
#undef USE
    };
    // All rows share this battle, so the numbers of the commands run on from row to row: the first
    // artifact command uses up 1, and the second expects input_id: 2. Moving or adding rows can
    // change such numbers.
    ScriptedBattle battle;
    battle.Show(player);
    for (const auto& [use, type, fields] : cases) {
        // Drops what earlier rows and the frames before them have sent, so that the one packet
        // counted below is the answer to this event.
        battle.line->sent.clear();
        use();
        // This one has to stop the test on failure, as the next lines read the first packet.
        ASSERT_EQ(battle.line->sent.size(), 1) << fields;
        EXPECT_EQ(PacketType(battle.line->sent[0][0]), type) << fields;
        EXPECT_THAT(Command(battle.line->sent[0]).message->ShortDebugString(), HasSubstr(fields));
    }
}

// Once the server falls silent, the client asks the back end whether there is a result. A 404
// means that it has to go on asking; a result makes it leave with the room's id handed over.
TEST(ClientGameManager, LeavesForTheResultWhenTheServerIsGoneAndTheMatchIsOver) {
    Engine::SimulatedNetwork network;
    ScriptedBattle battle;
    Peers::BackEnd backEnd{network};
    // This id fills the placeholder of the route, as the request for MatchResult/12 shows, and is
    // the one handed over at the end.
    GameRoomData::currentRoomId = 12;
    backEnd.Answer("GET api/room/MatchResult/{}", 404);
    battle.Show(player);
    battle.app.Run(1.9);
    EXPECT_THAT(backEnd.requests, IsEmpty());
    // Now 8.9 seconds have passed since the snapshot, so the requests fell at 2, 4, 6 and 8
    // seconds.
    battle.app.Run(7);
    EXPECT_EQ(backEnd.requests.size(), 4) << "one every two seconds";

    // News from the server starts the waiting anew. The next request is then due 2 seconds from
    // here, between the 1.9 and 2.9 seconds that the last run covers. Had the old count gone on,
    // requests would be due at 10 and 12 seconds, and none between 10.8 and 11.8.
    battle.Show(player);
    battle.app.Run(1.9);
    backEnd.requests.clear();
    backEnd.Answer("GET api/room/MatchResult/{}", trivanta::game::BattleResult());
    battle.app.Run(1);
    ASSERT_EQ(backEnd.requests.size(), 1);
    EXPECT_EQ(backEnd.requests[0].line, "GET api/room/MatchResult/12");
    EXPECT_EQ(Client::SessionData::GetHandOver().roomId, 12);
}

// The end can come in an update, in a snapshot or, for a spectator, with the end of his line. Each
// way has to raise GameFinished exactly once, and an ordinary snapshot before it must not raise
// it.
TEST(ClientGameManager, TellsThatTheMatchIsOver) {
    const struct {
        UserRole role;
        void (*end)(ScriptedBattle&);
    } cases[] = {
        {UserRole::Player, [](auto& b) { b.TellFrame("synchronized_data { players { win_match: 1 } }"); }},
        {UserRole::Player, [](auto& b) { b.Show("synchronized_data { players { win_match: 1 } }"); }},
        {UserRole::Spectator,
         [](auto& b) {
             // The flag alone does nothing until the battle looks at it, so one frame has to run
             // before the check.
             b.line->hasEnded = true;
             b.app.RunFrames(1);
         }},
    };
    for (const auto& [role, end] : cases) {
        ScriptedBattle battle(role);
        Engine::Owner listener;
        int finished = 0;
        battle.manager->GameFinished.Add(&listener, [&] { ++finished; });
        battle.Show(player);
        EXPECT_EQ(finished, 0);
        end(battle);
        EXPECT_EQ(finished, 1);
        EXPECT_TRUE(battle.manager->IsGameFinished());
    }
}

/// The parts of a unit's state that the server tells at each change.
trivanta::game::ObjectNetworkData GetState(const trivanta::game::ObjectNetworkData& all) {
    // Copies just the fields to be compared, so that two states can be compared as text. The
    // position is left out because it needs a tolerance, which the caller applies.
    trivanta::game::ObjectNetworkData state;
    state.set_object_id(all.object_id());
    state.set_state(all.state());
    state.set_current_hp(all.current_hp());
    state.set_level(all.level());
    return state;
}

// Plays against a simulated server over a line that delays, reorders, loses and doubles packets,
// and then compares the client's objects with the server's own.
TEST(ClientGameManager, EndsEqualToTheServerOverABadNetwork) {
    Engine::App app({.frameLength = 0.02});
    Engine::SimulatedNetwork network;
    Peers::BattleServer server({"10.0.0.1", 7000});
    // With a delay of 0.05 and a jitter of 0.1, packets can overtake each other at a frame length
    // of 0.02, and about one in five is lost.
    server.line.faults = {.delay = 0.05, .jitter = 0.1, .loss = 0.2, .doubling = 0.05};
    using namespace Foundation;
    // The manager comes with the scene, so Current() is of use only after the loading has been
    // awaited.
    app.Await(ResourceManager::LoadScene(AssetSource::AssetBundle, "scene/game"));
    const auto battle = ClientGameManager::Current();
    battle->SetServer("10.0.0.1", 7000, 0, GameModeId::MOD001, UserRole::Player);
    battle->SetCredential(5, 99);
    app.Run(30);
    // The line is made good before the comparison, and a second is left for late packets and for
    // whatever has to be sent again. Without it, a loss just before the end would look like a
    // lasting difference.
    server.line.faults = {};
    app.Run(1);

    // The snapshot is taken first and the client gets two frames more, 0.04 seconds, because what
    // the server knows at this moment still has to reach it.
    const auto snapshot = server.match->MakeSnapshot();
    app.RunFrames(2);
    // Equal counts, together with finding each of the server's ids below, mean that the client has
    // no object of its own that the server doesn't know.
    ASSERT_EQ(snapshot.object_network_data_size(), battle->GetModels().size());
    for (const auto& data : snapshot.object_network_data()) {
        Model* model = battle->GetModel(data.object_id());
        ASSERT_TRUE(model) << data.ShortDebugString();
        const auto& own = model->GenerateObjectNetworkData();
        EXPECT_EQ(GetState(own).ShortDebugString(), GetState(data).ShortDebugString());
        EXPECT_NEAR(own.position().position_x(), data.position().position_x(), 0.02) << data.ShortDebugString();
        EXPECT_NEAR(own.position().position_y(), data.position().position_y(), 0.02) << data.ShortDebugString();
    }
}

/// By seed, so that they run beside each other.
struct DamagedPackets : testing::TestWithParam<std::uint32_t> {};
// Range leaves out its end, so the seeds are 1, 2, 3 and 4. Each goes to the PacketMutator, which
// makes the same packets again for the same seed.
INSTANTIATE_TEST_SUITE_P(Some, DamagedPackets, testing::Range(1u, 5u));

// First records what the server sends in 40 seconds, then throws 5000 damaged copies at the client
// in the middle of the match, and finally checks that it finds its way back to the server's state.
TEST_P(DamagedPackets, LeaveTheBattleAsItWas) {
    Engine::App app({.frameLength = 0.02});
    Engine::SimulatedNetwork network;
    Peers::BattleServer server({"10.0.0.1", 7000});
    std::vector<std::string> recording;
    Engine::NetAddress player;
    server.line.sent = [&](const Engine::NetAddress& to, const std::string& packet) {
        player = to;
        recording.push_back(packet);
    };
    using namespace Foundation;
    app.Await(ResourceManager::LoadScene(AssetSource::AssetBundle, "scene/game"));
    const auto battle = ClientGameManager::Current();
    battle->SetServer("10.0.0.1", 7000, 0, GameModeId::MOD001, UserRole::Player);
    battle->SetCredential(5, 99);
    app.Run(40);
    // Stops the recording before the packets are moved into the mutator, but goes on noting the
    // client's address, which the damaged packets need after each reconnection.
    server.line.sent = [&](const Engine::NetAddress& to, const std::string&) { player = to; };  // the port changes

    PacketMutator mutator(std::move(recording), GetParam());
    // The ids start far above those that the match reaches in 40 seconds, so the client takes the
    // packets for news and reads them.
    for (int id = 1'000'000; id < 1'005'000; ++id) {
        // Takes up the log lines that this round's damage brings and ends with the round.
        const Engine::Log::Capture log;
        if (!battle->server.IsNewFrame(id)) battle->server.Reconnect();  // a damaged id lies far ahead
        // Waits for a fresh snapshot after a reconnection; otherwise the following packets would
        // meet a client that has no state to be damaged.
        app.RunUntil([&] { return battle->server.IsSynchronized(); });
        server.line.Send(player, mutator.Next(id));
        // A frame runs only at every tenth id, so the client mostly meets the packets in bunches
        // of ten.
        if (id % 10 == 0) app.RunFrames(1);
    }
    app.Run(1);  // until the last one has arrived
    if (battle->server.IsMatchFinished()) GTEST_SKIP() << "one of them told believably of the match's end";
    battle->server.Reconnect();  // their ids lay far ahead
    app.Run(10);
    std::set<int> known;
    // An object is looked for only if it is in both snapshots, half a second apart: it is then old
    // enough for the client to have heard of it, and still there on the server.
    const auto before = server.match->MakeSnapshot();
    for (const auto& data : before.object_network_data()) known.insert(data.object_id());
    app.Run(0.5);
    const auto after = server.match->MakeSnapshot();
    for (const auto& data : after.object_network_data()) {
        if (data.object_type() == int(ObjectType::Projectile)) continue;  // missiles end when the client sees them hit
        if (!known.contains(data.object_id())) continue;                  // its news may still be on the way
        EXPECT_TRUE(battle->GetModel(data.object_id())) << data.ShortDebugString();
    }
}

// A snapshot and single events are limited differently: a snapshot with too many objects is
// refused as a whole, while events are applied until the battle is full.
TEST(ClientGameManager, TakesNoMoreThanAMatchHas) {
    ScriptedBattle battle;
    std::string minions, events;
    for (int id = 1; id <= int(ObjectFactories::MostObjects) + 200; ++id) {
        minions += Minion(id);
        events +=
            fmt::format("event {{ object_created {{ object_id: {} object_type: 2 minion_id: 1 position {{}} }} }}", id);
    }
    battle.Show(minions);
    EXPECT_THAT(GetIds(*battle.manager), IsEmpty());
    // An empty snapshot is a valid one. It synchronizes the battle with no objects in it, so that
    // the events start from zero.
    battle.Show("");
    battle.log.Clear();
    battle.TellFrame(events);
    EXPECT_EQ(battle.manager->GetModels().size(), ObjectFactories::MostObjects);
    // Of the events, 200 go beyond the limit. Fewer than 110 lines mean that the refusals don't
    // each write one, so a flood of them can't fill the log.
    EXPECT_LT(battle.log.Lines().size(), 110);
    std::string others;
    for (std::size_t i = 1; i <= ObjectFactories::MostObjects; ++i) others += Minion(5000 + int(i));
    // The battle is full at this moment. The new objects find room only if those that the snapshot
    // leaves out aren't counted against them.
    battle.Show(others);
    EXPECT_EQ(battle.manager->GetModels().size(), ObjectFactories::MostObjects) << "all are new, and all come";
    battle.Show("");
    EXPECT_THAT(GetIds(*battle.manager), IsEmpty());
}

/// Fills messages with anything that fits their fields, likely or not.
struct Chance {
    // Has its default seed, so each run of the test makes the same messages and a failure can be
    // repeated.
    std::mt19937 random;

    template <class T>
    T Pick(std::initializer_list<T> values) {
        // The list must not be empty. A value given several times is drawn more often.
        return values.begin()[random() % values.size()];
    }
    void Fill(google::protobuf::Message& message) {
        const auto* type = message.GetDescriptor();
        // Fields of a oneof replace each other, so filling them in turn would leave just the last
        // one set. One is drawn instead, which gives each kind an equal chance.
        if (const auto* oneof = type->oneof_decl_count() > 0 ? type->oneof_decl(0) : nullptr) {
            return Fill(message, oneof->field(int(random() % std::uint32_t(oneof->field_count()))));
        }
        for (int i = 0; i < type->field_count(); ++i) {
            // Each field is filled in three of four cases, so messages with missing parts come up
            // as well.
            if (random() % 4 != 0) Fill(message, type->field(i));
        }
    }
    void Fill(google::protobuf::Message& message, const google::protobuf::FieldDescriptor* field) {
        using Field = google::protobuf::FieldDescriptor;
        const auto* access = message.GetReflection();
        // Reflection has separate methods for single and repeated fields. This takes both and
        // calls the one that fits; a repeated field gets one entry.
        const auto set = [&](auto one, auto another, auto value) {
            field->is_repeated() ? (access->*another)(&message, field, value) : (access->*one)(&message, field, value);
        };
        using Access = google::protobuf::Reflection;
        switch (field->cpp_type()) {
            case Field::CPPTYPE_INT32: {
                const int small = int(random() % 100);
                // The small number stands three times among seven values: it often hits a real id
                // or index, while the others try the borders.
                return set(&Access::SetInt32, &Access::AddInt32, Pick({small, small, small, 0, -1, INT_MAX, INT_MIN}));
            }
            case Field::CPPTYPE_INT64:
                return set(&Access::SetInt64, &Access::AddInt64, std::int64_t(random()) << 32 | random());
            case Field::CPPTYPE_FLOAT:
                return set(&Access::SetFloat, &Access::AddFloat, Pick({0.0f, 1.5f, 300.0f, -1e30f, 1e30f, NAN}));
            case Field::CPPTYPE_BOOL:
                return set(&Access::SetBool, &Access::AddBool, random() % 2 == 0);
            case Field::CPPTYPE_MESSAGE:
                return Fill(field->is_repeated() ? *access->AddMessage(&message, field)
                                                 : *access->MutableMessage(&message, field));
            // Texts, enums, unsigned numbers and doubles keep their defaults.
            default:
                return;
        }
    }
};

// Feeds 500 frames of random events to one battle, with a partly random snapshot before every
// twentieth. Reaching the end is the main check; the last lines show that an ordinary battle can
// still follow.
TEST(ClientGameManager, SurvivesWhateverTheServerSays) {
    ScriptedBattle battle;
    const trivanta::game::GameState start = Peers::Match(Peers::MakeBotSetup()).MakeSnapshot();
    Chance chance;
    for (int i = 0; i < 500; ++i) {
        if (i % 20 == 0) {
            trivanta::game::GameState state = start;
            for (auto& data : *state.mutable_object_network_data()) {
                // About one object in eight is filled over its real values, so the others keep
                // giving the random events something to act on.
                if (chance.random() % 8 == 0) chance.Fill(data);
            }
            chance.Fill(*state.add_synchronized_data());
            battle.Show(state.DebugString());
        }
        trivanta::game::IncrementalFrame frame;
        // Counts the events that are kept, not the attempts: one that is taken away again is
        // replaced, and each frame has 30.
        while (frame.event_size() < 30) {
            chance.Fill(*frame.add_event());
            if (frame.event().rbegin()->has_playerleavegame()) frame.mutable_event()->RemoveLast();  // ends the battle
        }
        battle.TellFrame(frame.DebugString());
        battle.log.Clear();
    }
    // The empty snapshot ends whatever the random data has made. The hero then has to come up
    // alone and without a log line, so nothing from before may linger.
    battle.Show("");
    battle.Show(player);
    EXPECT_THAT(GetIds(*battle.manager), ElementsAre(1));
    EXPECT_TRUE(battle.manager->GetPlayerKsatriya());
    EXPECT_THAT(battle.log.Lines(), IsEmpty());
}

}  // namespace
}  // namespace Game

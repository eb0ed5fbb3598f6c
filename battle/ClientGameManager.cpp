/*
 * Runs one battle on the client: loads its scenes, connects to the battle server and turns the
 * packets that arrive into changes of the battle's objects. Initialize reads the mode and role
 * that SetServer has stored, and frames pass only once it is through. OnStep takes the packets: a
 * snapshot settles which objects exist, and incremental updates then change them frame by frame.
 * Between packets, OnFrame advances the clock and the objects. When the connection is lost, a poll
 * asks the back end for the result until the match proves to be over or the server speaks again.
 */
#include "battle/ClientGameManager.h"

#include <unordered_set>

#include "battle/BattleEvents.h"
#include "battle/ObjectFactories.h"
#include "battle/PlayerControls.h"
#include "battle/hud/Page.h"
#include "battle/input/AttackInput.h"
#include "battle/views/KsatriyaView.h"
#include "battle/views/world/EffectSystem.h"
#include "battle/views/world/GameCamera.h"
#include "battle/views/world/SoundSystem.h"
#include "battle/views/world/VisionSystem.h"
#include "battle/views/world/WorldTextSystem.h"
#include "client/ShowBattleResult.h"
#include "client/figures/BodyShelf.h"
#include "client/figures/Finish.h"
#include "client/session/Matches.h"
#include "client/settings/PersistentLocalData.h"
#include "engine/core/Log.h"
#include "engine/core/Message.h"
#include "engine/scene/Scene.h"
#include "foundation/ResourceManager.h"
#include "game/mode/Classic.h"
#include "game/mode/GameRoomData.h"
#include "game/protocol/Command.pb.h"
#include "game/protocol/GameState.pb.h"
#include "game/protocol/Incremental.pb.h"
#include "game/tables/EquipmentData.h"

namespace Game {

using Engine::As;
using Engine::Task;
using Foundation::AssetSource;
namespace ResourceManager = Foundation::ResourceManager;

ENGINE_COMPONENT(ClientGameManager);

struct ClientGameManager::Systems {
    SoundSystem sound;
    VisionSystem vision;
    EffectSystem effects;
    WorldTextSystem texts;

    explicit Systems(ClientGameManager& battle) {
        sound.Initialize(battle);
        vision.Initialize(battle);
        effects.Initialize(battle.GetGlobalEventSystem());
        texts.Initialize(battle.GetGlobalEventSystem());
    }
};

// Subscribed before Initialize starts the connection, so that a loss while connecting is heard
// too.
ClientGameManager::ClientGameManager() { server.Disconnected.Add(this, &ClientGameManager::AskForResult); }
// Defined here because the unique_ptrs to ObjectFactories and Systems need the complete types to
// delete them, and the header only declares those.
ClientGameManager::~ClientGameManager() = default;

void ClientGameManager::Fields(Engine::FieldList& f) {
    f.Link("gameCamera", gameCamera).Link("bgm", bgm).Link("bgmAdaptive", bgmAdaptive);
    f.Link("audioListener", audioListener).Optional("mapSkin", mapSkin);
}

// ---- Who plays ----

Engine::Ref<ClientGameManager> ClientGameManager::Current() {
    return As<ClientGameManager>(Application::Current().Get());
}

// Looks the player up by his index on every call, so a new index takes effect at once. Null as
// well while Initialize hasn't yet set the game mode.
Player* ClientGameManager::CurrentPlayer() {
    const auto battle = Current();
    return battle && battle->GetGameMode() ? battle->GetGameMode()->GetPlayer(battle->GetPlayerIndex()) : nullptr;
}

int ClientGameManager::GetPlayerKsatriyaObjectId() {
    const Player* player = CurrentPlayer();
    const auto* hero = player ? player->GetKsatriya<IObject>() : nullptr;
    return hero ? hero->GetObjectId() : 0;
}

void ClientGameManager::SetCurrentPlayer(const Player& player) {
    // The index has to change first: the next line finds the hero through it, and would otherwise
    // get the previous player's.
    server.inputs.playerIndex = player.GetPlayerIndex();
    SetPlayerKsatriya(GetPlayerKsatriyaObjectId());
}

void ClientGameManager::SetPlayerKsatriya(int objectId) {
    const Engine::Ref<KsatriyaView> view = As<KsatriyaView>(GetView(objectId));
    // Every snapshot ends with this call. Without the test, listeners would hear of a change
    // though the view is still the same.
    if (view == playerKsatriya) return;
    playerKsatriya = view;
    PlayerKsatriyaChanged.Raise(view.Get());
}

AttackInput* ClientGameManager::GetAttackInput() {
    // A failed search isn't remembered: the next call searches again, so asking before the
    // interface is loaded spoils nothing.
    if (!attackInput) attackInput = Engine::Scenes::FindFirst<AttackInput>();
    return attackInput.Get();
}

// ---- The beginning ----

void ClientGameManager::SetServer(const std::string& ip, int port, int playerIndex, GameModeId newGameMode,
                                  UserRole newUserRole) {
    Engine::Log::Info("server set");
    // The port is cut to 16 bits, so it has to lie within 0 to 65535.
    server.SetServer({ip, std::uint16_t(port)}, playerIndex, newUserRole);
    gameMode = newGameMode;
    userRole = newUserRole;
}

void ClientGameManager::SetSounding(bool on) {
    for (const auto& component : {bgm, bgmAdaptive, audioListener}) {
        if (component) component->SetEnabled(on);
    }
}

namespace {

const char* GetInterface(UserRole role) {
    switch (role) {
        case UserRole::Spectator:
            return "scene/uispectate";
        case UserRole::Referee:
            return "scene/uireferee";
        default:
            return "scene/ui";
    }
}

// Null for an id without a case. Initialize dereferences the result, so a newly declared mode
// needs its case here.
std::shared_ptr<BaseGameMode> MakeGameMode(GameModeId id) {
    switch (id) {
        case GameModeId::MOD001:
            return Engine::Make<Classic>();
        case GameModeId::TUTORIAL:
            return Engine::Make<Tutorial>();
        case GameModeId::TUTORIAL002:
            return Engine::Make<Tutorial002>();
    }
    return nullptr;
}

}  // namespace

std::string ClientGameManager::FindMapSkin() const {
    // Only the last two digits of the player's choice count: 1203 gives 3, and so
    // "scene/mod001_03". A skin set in the scene goes first and is used as it is. Where no bundle
    // is found for the name, "scene/mod001_00" steps in.
    const int chosen = int(Client::PersistentLocalData::GetUsedMapSkin(int(GameModeId::MOD001))) % 100;
    const std::string scene = fmt::format("scene/mod001_{:02}", mapSkin != 0 ? mapSkin : chosen);
    return ResourceManager::GetAssetBundlePath(scene).empty() ? "scene/mod001_00" : scene;
}

Task<void> ClientGameManager::Initialize() {
    // Leaves before `initialized` is set, so OnFrame does nothing from then on.
    if (!IsDeclared(gameMode)) {
        Engine::Log::Error("Invalid GameMode");
        co_return;
    }
    const std::string skin = FindMapSkin();
    Client::SetNight(ResourceManager::Exists(AssetSource::AssetBundle, skin, "night"));
    // All modes are played on the one map there is.
    for (const std::string& scene : {std::string(GetInterface(userRole)), std::string("scene/mod001"), skin}) {
        // Loaded one after the other, the interface first and the look of the map last. Frames may
        // run during the waits; `initialized` holds OnFrame back until the objects below exist.
        co_await ResourceManager::LoadSceneAdditive(AssetSource::AssetBundle, scene).scene;
    }
    EquipmentData::Initialize();
    const auto mode = MakeGameMode(gameMode);
    SetGameMode(mode);
    Register(*mode);
    if (userRole == UserRole::Player) {
        ConnectControls(server.inputs);
        server.Synchronized.Add(&server.inputs, &PlayerInputs::TellHeld);
    }
    gameCamera->Initialize(GetPlayerIndex());
    factories = std::make_unique<ObjectFactories>();
    systems = std::make_unique<Systems>(*this);
    // Not awaited: Initialized is raised while the connection is still being made. The factories
    // have to exist by now, since the first snapshot creates its objects with them.
    Forget(server.ConnectAndAuthenticate());
    initialized = true;
    backKey = Engine::BackKey(Engine::BackKey::Screens, &Page::HideLatest);
    Initialized.Raise(*this);
}

void ClientGameManager::OnDestroyed() {
    GameApplication::OnDestroyed();
    // Let go in the reverse of the order in which Initialize made them.
    systems = nullptr;
    factories = nullptr;
    Client::BodyShelf::Clear();
}

// ---- As long as it runs ----

template <class T>
void ClientGameManager::UpdateAll(const std::vector<Engine::Ref<T>>& objects, float dt) {
    // A copy of the list: objects come and go while others are updated.
    updated.clear();
    // The list is a member that both calls in OnFrame share, so an object's Update must not lead
    // back into UpdateAll: that would clear the list under the running loop. Objects added
    // meanwhile wait for the next frame.
    for (const auto& object : objects) {
        if (auto* each = As<IUpdate>(object.Get())) updated.push_back(each);
    }
    for (const auto& each : updated) {
        // Tested again right before its turn, since an earlier update may have removed the object.
        if (each) Engine::Loop::Call("the update of a battle object", [&] { each->Update(GetCurrentTimeStamp(), dt); });
    }
}

void ClientGameManager::OnFrame(float dt) {
    if (!initialized) return;
    if (server.IsSynchronized()) {
        // The clock goes first, so that the objects see this frame's time. Controllers come before
        // views, which can then show what the controllers have just changed.
        server.clock.Advance(dt);
        UpdateAll(GetControllers(), dt);
        UpdateAll(GetViews(), dt);
    }
    server.OnFrame();
}

void ClientGameManager::OnStep() {
    if (!server.IsConnected()) return;
    // Others arrive meanwhile, and the picture has to go on.
    for (std::size_t i = 0; i < ServerConnection::MostPending; ++i) {
        auto message = server.TakeMessage();
        if (!message) break;
        Engine::Loop::Call("a packet of the battle server", [&] { Apply(*message); });
    }
    // Read once, so that both tests below go by the same answer, whatever FinishMatch and the
    // server's own step change in between.
    const bool isPlayedOut = server.MatchHasEnded();
    if (isPlayedOut) FinishMatch();
    server.OnStep();
    // After a match that is played out, silence is no reason to reconnect. Otherwise a new
    // connection is tried and the back end is asked as well, as either may settle the matter.
    if (isPlayedOut || !server.IsServerSilent()) return;
    server.Reconnect();
    AskForResult();
}

void ClientGameManager::FinishDecidedMatch() {
    const Player* player = CurrentPlayer();
    // Runs after each synchronized record, so the end can be told repeatedly: if the result comes
    // with record 3 of 5 in a frame, GameFinished is raised three times. Its listeners have to
    // bear that.
    if (player && player->matchWin != MatchResultType::None) FinishMatch();
}

void ClientGameManager::FinishMatch() {
    server.FinishMatch();
    Engine::Loop::Call("the end of the match", [this] { GameFinished.Raise(); });
}

void ClientGameManager::LeaveMatch() { server.IsSynchronized() ? server.inputs.SendLeaveGameInput() : OpenMenus(); }

void ClientGameManager::OpenMenus() { Forget(ResourceManager::LoadScene(AssetSource::AssetBundle, SceneNames::Menu)); }

void ClientGameManager::AskForResult() {
    constexpr double Pause = 2;
    const bool takesPart = userRole == UserRole::Player || userRole == UserRole::Referee;
    // Disconnections and silent steps both lead here, so a running poll is left alone instead of
    // being started anew. The comparison relies on the order of GameState: End and whatever
    // follows it count as over.
    if (!takesPart || resultCheck.IsRunning() || GetGameMode()->GetGameState() >= GameState::End) return;
    resultCheck.Start(Pause, [this] { return LeaveWhenOver(); });
}

Task<void> ClientGameManager::LeaveWhenOver() {
    // One round of the poll. Being synchronized isn't enough, as the server may have fallen silent
    // since. When neither branch applies, the poll goes on.
    if (server.IsSynchronized() && !server.IsServerSilent()) {
        resultCheck.Stop();
    } else if (co_await Client::SessionData::IsMatchOver(GameRoomData::currentRoomId)) {
        Engine::Log::Info("The match is over: its result follows");
        // Stopped before the result is shown, so that no later round shows it again.
        resultCheck.Stop();
        ResultFollows.Raise();
        Client::ShowBattleResult(userRole, {GameRoomData::currentRoomId});
    }
}

// ---- What the server tells ----

namespace {

/// Applies one record. An exception costs only this record, and one line in the log.
template <class F>
bool Try(const google::protobuf::Message& record, F apply) {
    try {
        // Checked before anything is applied, so a NaN or an infinity never reaches the objects.
        // When `apply` itself throws halfway, what it has changed until then stays.
        if (!Engine::IsFinite(record)) throw std::invalid_argument("A number in it is none");
        apply();
        return true;
    } catch (const std::exception& error) {
        Engine::Log::Error("{}{}", Engine::MessageText(record), error.what());
        return false;
    }
}

bool Synchronize(const trivanta::game::SynchronizedData& data) {
    return Try(data, [&] {
        auto* synchronized = Application::Current()->GetSynchronized(data.id());
        // A record for an unknown id changes nothing but still counts as applied, so it doesn't
        // add to an update's errors.
        if (synchronized) synchronized->SetSynchronizationData(data);
    });
}

}  // namespace

void ClientGameManager::Apply(Message& message) {
    switch (message.GetType()) {
        case PacketType::GameState: {
            const auto* state = message.Read<trivanta::game::GameState>();
            // Refused before BeginGameState, so the connection never takes up the id of a snapshot
            // that isn't applied.
            if (state && std::size_t(state->object_network_data_size()) > ObjectFactories::MostObjects) {
                return Engine::Log::Error("A snapshot of {} objects is refused", state->object_network_data_size());
            }
            if (!state || !server.BeginGameState(state->incremental_id())) return;
            Engine::Loop::Call("a snapshot", [&] { SetGameData(*state); });
            server.OnGameStateReceived();
            FinishDecidedMatch();  // it may have ended while there was no connection
            return;
        }
        case PacketType::Incremental:
            if (const auto* update = message.Read<trivanta::game::IncrementalUpdate>()) Apply(*update);
            return;
        case PacketType::Synchronization: {
            const auto* time = message.Read<trivanta::game::SendTime>();
            if (!time || !server.IsSynchronized()) return;
            server.clock.ProcessPing(*time);
            if (userRole == UserRole::Player) PingUpdated.Raise(server.clock.GetPing());
            return;
        }
        default:
            return;
    }
}

void ClientGameManager::SetGameData(const trivanta::game::GameState& gameData) {
    for (const auto& data : gameData.synchronized_data()) Synchronize(data);

    std::unordered_set<int> objectIds;
    for (const auto& data : gameData.object_network_data()) {
        const bool isApplied = Try(data, [&] {
            Model* model = GetModel(data.object_id());
            const bool isSameKind = model && int(model->GetObjectType()) == data.object_type();
            // If id 7 was of type 2 and the snapshot says type 5, the old object has to go before
            // the new one is created under the same id.
            if (model && !isSameKind) model->Destroy();  // another object has its id now
            if (isSameKind) {
                model->SynchronizeModel(data);
            } else {
                factories->Create(data);
            }
        });
        // Ids of failed records are left out, so their old objects go too. With objects 1, 2 and 3
        // and a snapshot of 2, 3 and 4 in which 3 fails, the set is {2, 4}, and 1 and 3 are
        // destroyed.
        if (isApplied) objectIds.insert(data.object_id());
    }
    // A copy, so that erasing from it leaves the registry itself alone.
    auto gone = GetModels();
    std::erase_if(gone, [&](const auto& model) { return objectIds.contains(model->GetObjectId()); });
    DestroyModels(gone);
    // Comes last, because the hero's view may have been made or destroyed above.
    SetPlayerKsatriya(GetPlayerKsatriyaObjectId());
}

void ClientGameManager::ObjectCreated(const trivanta::game::ObjectNetworkData& data) {
    // The limit holds for each snapshot: while its objects are created, the old ones still exist.
    if (GetModels().size() >= ObjectFactories::MostObjects) throw std::length_error("There are too many objects");
    factories->Create(data);
}

void ClientGameManager::Apply(const trivanta::game::IncrementalUpdate& update) {
    if (!server.BeginUpdate(update.incremental_id())) return;
    int errors = 0;
    const auto check = [&](bool isApplied) {
        constexpr int Most = 100;
        if (isApplied) return;
        server.OnIncrementalError();
        // A hundred errors are borne; the 101st throws out of this method, and EndUpdate is then
        // not reached.
        if (++errors > Most) throw std::runtime_error("The rest of an update is left out: too much of it is wrong");
    };
    for (const auto& frame : update.incremental_frames()) {
        // Frames that were applied before are skipped, or their events would happen twice.
        if (!server.IsNewFrame(frame.incremental_id())) continue;
        for (const auto& event : frame.event()) {
            // Events come before the frame's synchronized data, so that data can meet an object
            // that an event has just created.
            check(Try(event, [&] { ApplyEvent(*this, event); }));
        }
        for (const auto& data : frame.synchronized_data()) {
            check(Synchronize(data));
            FinishDecidedMatch();
        }
    }
    server.EndUpdate(update.incremental_id());
}

}  // namespace Game

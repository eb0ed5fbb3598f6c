// `ClientGameManager`: the running battle. It sets up the battle's scene, keeps the battle's objects in step with the
// server, and is the registry where everybody finds them.
//
//     const auto battle = ClientGameManager::Current();
//     battle->PlayerKsatriyaChanged.Add(this, &GameCamera::OnPlayerKsatriyaChanged);
//     battle->server.Disconnected.Add(this, &ReconnectPopup::Show);
//     battle->server.inputs.SendMovementInput(0, 1);
//
// Whoever opens the battle's scene says which battle it is: see game/mode/IBattleClient.h.
#pragma once

#include <memory>

#include "battle/net/ServerConnection.h"
#include "engine/ui/BackKey.h"
#include "foundation/PollLoop.h"
#include "game/PingState.h"
#include "game/mode/BaseGameMode.h"
#include "game/mode/IBattleClient.h"

namespace trivanta::game {
class GameState;
class IncrementalUpdate;
}  // namespace trivanta::game

namespace Game {

class AttackInput;
class GameCamera;
class KsatriyaView;
class ObjectFactories;

class ClientGameManager : public GameApplication, public IBattleClient {
public:
    /// The running battle, or none.
    static Engine::Ref<ClientGameManager> Current();
    /// The one who plays here, or whom a spectator watches. None until the server has told of the players.
    static Player* CurrentPlayer();

    ClientGameManager();
    ~ClientGameManager() override;

    /// The connection, the clock, and the player's commands.
    ServerConnection server;

    // ---- For the loading screen ----

    void SetServer(const std::string& ip, int port, int playerIndex, GameModeId gameMode, UserRole userRole) override;
    void SetCredential(int userId, int sessionKey) override { server.SetCredential(userId, sessionKey); }
    void SetLoading() override { SetSounding(false); }
    void LoadingUnloaded() override { SetSounding(true); }

    // ---- Who plays ----

    UserRole GetUserRole() const { return userRole; }
    int GetPlayerIndex() const { return server.inputs.playerIndex; }
    /// The object id of the player's own hero; 0 without one.
    static int GetPlayerKsatriyaObjectId();
    static bool IsPlayersHero(int objectId) { return objectId != 0 && objectId == GetPlayerKsatriyaObjectId(); }
    /// The view of the hero that the battle is seen with, or none.
    Engine::Ref<KsatriyaView> GetPlayerKsatriya() const { return playerKsatriya; }
    Engine::Event<KsatriyaView*> PlayerKsatriyaChanged;
    /// For spectators: watches the battle with that player's hero from now on.
    void SetCurrentPlayer(const Player& player);
    /// Before the match is over. A server that can't be reached is asked nothing: the menus open, and bring the player
    /// back while his match goes on.
    void LeaveMatch();
    static void OpenMenus();
    /// The attack buttons, or none.
    AttackInput* GetAttackInput();

    // ---- What happens besides the units' own events (see game/events/GlobalEventSystem.h) ----

    /// The result is known, or a recorded match has ended. May be told again.
    Engine::Event<> GameFinished;
    /// The match ended while there was no connection: its result is shown at once.
    Engine::Event<> ResultFollows;
    /// In milliseconds, after each measurement. For players only, and so are the others, but for the last.
    Engine::Event<float> PingUpdated;
    /// The object ids of the speaker and of the one spoken to, who is 0 for the whole team.
    Engine::Event<int, QuickChatId, int> QuickChatNotificationReceived;
    /// A quick chat that a ping says: the object ids of the one who pings and of what is pinged.
    Engine::Event<int, int, QuickChatId> QuickChatPingReceived;
    void ShowQuickChatFromPing(int source, int target, QuickChatId chatId) {
        if (userRole == UserRole::Player) QuickChatPingReceived.Raise(source, target, chatId);
    }
    /// The object id of the hero who pings, the place on the map, and the kind of ping.
    Engine::Event<int, Engine::Vec2, PingState> MapPingReceived;
    /// The side that surrenders.
    Engine::Event<Faction> SurrenderSuccessNotification;
    /// The object id of the hero who was bought back to life.
    Engine::Event<int> BuybackNotification;
    /// A skill that is shown on the minimap: its object id, its yaw, its position, and whether it has ended.
    Engine::Event<int, float, Engine::Vec2, bool> MinimapProjectionUpdated;
    Engine::Event<> MegaAncientWarningEvent;

    // ---- As a registry of battle objects ----

    /// Makes the new object that the server tells of.
    void ObjectCreated(const trivanta::game::ObjectNetworkData& data);
    int GetCurrentTimeStamp() const override { return server.clock.GetTimeStamp(); }
    bool IsGameFinished() const override { return server.IsMatchFinished(); }

    void OnFrame(float dt) override;
    void OnStep() override;
    void OnPaused(bool paused) override { server.OnPaused(paused); }
    void OnDestroyed() override;
    void Fields(Engine::FieldList& f) override;

protected:
    Engine::Task<void> Initialize() override;

private:
    /// The parts that listen to the battle for as long as it runs.
    struct Systems;

    /// The scene with the map's look. Where its bundle has a text "night", the moon shines.
    std::string FindMapSkin() const;
    void SetSounding(bool on);
    template <class T>
    void UpdateAll(const std::vector<Engine::Ref<T>>& objects, float dt);

    void Apply(Message& message);
    void SetGameData(const trivanta::game::GameState& gameData);
    void Apply(const trivanta::game::IncrementalUpdate& update);
    void SetPlayerKsatriya(int objectId);

    /// Ends the match once the server has sent the player's result.
    void FinishDecidedMatch();
    void FinishMatch();
    /// Asks the back end for the result when the connection is lost: the match may be over.
    void AskForResult();
    Engine::Task<void> LeaveWhenOver();

    // Scene values
    Engine::Ref<GameCamera> gameCamera;
    Engine::Ref<Engine::Component> bgm, bgmAdaptive, audioListener;
    int mapSkin = 0;  // 0: the one that the player has chosen

    GameModeId gameMode = GameModeId::MOD001;
    UserRole userRole = UserRole::Player;
    bool initialized = false;
    Engine::BackKey backKey;
    std::unique_ptr<ObjectFactories> factories;
    std::unique_ptr<Systems> systems;
    Engine::Ref<KsatriyaView> playerKsatriya;
    Engine::Ref<AttackInput> attackInput;
    Foundation::PollLoop resultCheck;
    std::vector<Engine::Ref<IUpdate>> updated;  // kept for its memory
};

}  // namespace Game

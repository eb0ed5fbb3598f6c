// `BattleLoadingController`: the scene between the menus and a battle. It shows who plays and how far everybody is,
// loads what the battle needs, opens the battle's scene below itself, and goes when the match has begun.
//
//     BattleLoadingController::Load(roomId, SessionData::GetDraftingStatus(roomId));           // the player's own
//     BattleLoadingController::Spectate(userId, roomId, SessionData::GetDraftingStatus(roomId));
//
// Opening the same room again does nothing, so code that polls may call this more than once.
#pragma once

#include <memory>
#include <vector>

#include "client/session/Found.h"
#include "engine/core/Clock.h"
#include "foundation/ActionSlot.h"
#include "foundation/MenuManager.h"
#include "foundation/PollLoop.h"
#include "foundation/ResourceManager.h"
#include "game/GameState.h"
#include "game/UserRole.h"
#include "menu/match/loading/BattleLoadingUIController.h"

namespace Menu::Match {

struct LoadingProgress;

class BattleLoadingController : public Foundation::MenuManager {
public:
    using LobbyRefresh = trivanta::services::room::model::LobbyRefresh;
    using Status = Client::SessionData::Found<LobbyRefresh>;

    static void Load(int roomId, Engine::Task<Status> draftingStatusTask);
    static void Spectate(int userId, int roomId, Engine::Task<Status> draftingStatusTask);

    void Fields(Engine::FieldList& f) override;

protected:
    void OnAwake() override;
    void OnUpdate() override;
    void BackOnRoot() override;

private:
    /// The user and the room for which the scene was opened.
    struct Request {
        Game::UserRole userRole = Game::UserRole::Player;
        int targetUserId = 0, roomId = 0;
        Engine::Task<Status> draftingStatus;
        Engine::Task<> opening;
    };
    /// Does nothing when the same room is being opened already.
    static void Open(Request wanted);
    static Request request;

    Engine::Task<> Begin();
    /// Reads the players and the server of the battle. It repeats the request until there is an answer; nothing when
    /// there is no such battle.
    Engine::Task<Status> FindBattle();
    /// The place of the user for whom the scene was opened, among the status's slots; -1 when he isn't there.
    static int FindSlot(const LobbyRefresh& status);
    Engine::Task<> Report();
    Engine::Task<> LoadGame(Status status);
    Engine::Task<> LoadAssets(Status status);
    void OnBattleInitialized();
    void OnGameStateChanged(Game::GameState state);
    /// Checks, while the battle doesn't begin, whether the match is over or was called off, or the server is silent.
    Engine::Task<> LookForWayOut();
    bool IsLate() const { return Engine::Clock::Real() > opened + 10; }
    /// Whether neither the back end nor the battle has answered yet.
    bool IsSilent() const;
    Engine::Task<> OfferToLeave();
    /// Leads the player home when he can't enter the battle.
    Engine::Task<> LeaveInvalidly();
    /// Stops everything before another scene opens.
    void End();

    bool IsPlayer() const { return request.userRole == Game::UserRole::Player; }

    Engine::Ref<BattleLoadingUIController> uiController;

    std::shared_ptr<LoadingProgress> progress;
    Foundation::ResourceManager::SceneLoad battle;
    Foundation::PollLoop reports, wayOut;
    Foundation::ActionSlot leaving;
    double opened = 0, silentSince = 0;
    bool hasOffered = false;
    int playerIndex = -1;
    bool unloading = false;
};

}  // namespace Menu::Match

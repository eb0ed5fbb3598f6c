// `BattleLoadingController`: the scene between the menus and a battle. It shows who plays and how far everybody is,
// loads what the battle needs, opens the battle's scene below itself, and goes when the match has begun.
//
//     BattleLoadingController::Load(roomId, SessionData::GetDraftingStatus(roomId));           // the player's own
//     BattleLoadingController::Spectate(userId, roomId, SessionData::GetDraftingStatus(roomId));
//
// A room that is being opened already isn't opened again: whoever polls may say it more than once.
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
    /// Whom the scene was opened for.
    struct Request {
        Game::UserRole userRole = Game::UserRole::Player;
        int targetUserId = 0, roomId = 0;
        Engine::Task<Status> draftingStatus;
        Engine::Task<> opening;
    };
    /// Nothing, when it is being opened already.
    static void Open(Request wanted);
    static Request request;

    Engine::Task<> Begin();
    /// Who plays, and where. It asks until the back end says that, or that there is no such battle: then nothing.
    Engine::Task<Status> FindBattle();
    /// Whom the scene was opened for, among the status's slots; -1 when he isn't there.
    static int FindSlot(const LobbyRefresh& status);
    Engine::Task<> Report();
    Engine::Task<> LoadGame(Status status);
    Engine::Task<> LoadAssets(Status status);
    void OnBattleInitialized();
    void OnGameStateChanged(Game::GameState state);
    /// While the battle doesn't begin: its match may be over or called off, or a server silent.
    Engine::Task<> LookForWayOut();
    bool IsLate() const { return Engine::Clock::Real() > opened + 10; }
    /// Does it wait for the first word of the back end, or of the battle?
    bool IsSilent() const;
    Engine::Task<> OfferToLeave();
    /// There is no way into the battle.
    Engine::Task<> LeaveInvalidly();
    /// Another scene comes.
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

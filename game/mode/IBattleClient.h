// `IBattleClient`: the battle as the menus know it. A loading screen opens the battle's scene, says which battle it is,
// and goes when the match has begun:
//
//     co_await ResourceManager::LoadSceneAdditive(AssetSource::AssetBundle, SceneNames::Battle).scene;
//     const auto battle = IBattleClient::Current();
//     battle->SetServer("10.0.0.1", 50000, playerIndex, GameModeId::MOD001, UserRole::Player);
//     battle->SetCredential(userId, sessionKey);
//     battle->SetLoading();                                                   // silent, until `LoadingUnloaded`
//     battle->Initialized.Add(this, [this] {
//         GameApplication::Current()->GetGameMode()->GameStateChanged.Add(this, &LoadingScreen::OnGameStateChanged);
//     });
//
// All of it happens before the scene's first frame. What the battle leaves behind for the menus is in GameRoomData.h
// and in client/ShowBattleResult.h.
#pragma once

#include <string>

#include "engine/core/Event.h"
#include "game/UserRole.h"
#include "game/ids/GameModeId.h"
#include "game/mvc/GameApplication.h"

namespace Game {

class ClientGameManager;

class IBattleClient {
public:
    /// The running battle, or none.
    static Engine::Ref<IBattleClient> Current() { return Engine::As<IBattleClient>(GameApplication::Current().Get()); }
    virtual ~IBattleClient() = default;

    /// `playerIndex`: the place in the match whose hero is followed, from 0 to 9.
    virtual void SetServer(const std::string& ip, int port, int playerIndex, GameModeId gameMode,
                           UserRole userRole) = 0;
    virtual void SetCredential(int userId, int sessionKey) = 0;

    /// Nothing sounds until the loading screen has gone.
    virtual void SetLoading() = 0;
    virtual void LoadingUnloaded() = 0;

    /// Raised when the battle is set up, and begins to connect to the server. The battle's own panels get the battle
    /// itself.
    Engine::Event<ClientGameManager&> Initialized;
};

/// The scenes that battle and menus open for each other.
namespace SceneNames {
inline constexpr const char *Menu = "scene/menu", *BattleLoading = "scene/battleloading", *Battle = "scene/game",
                            *BattleResult = "scene/battleresult";
}  // namespace SceneNames

}  // namespace Game

// `ClientGameManager`: the battle client. It keeps the battle's objects, and knows who plays here.
//
//     const Player* player = ClientGameManager::CurrentPlayer();
//     ClientGameManager::Current()->PlayerKsatriyaChanged.Add(this, &GameCamera::SetTarget);
#pragma once

#include "game/UserRole.h"
#include "game/mode/BaseGameMode.h"
#include "game/mvc/GameApplication.h"

namespace Game {

class KsatriyaView;

class ClientGameManager : public GameApplication {
public:
    /// The running battle's, or none.
    static Engine::Ref<ClientGameManager> Current() {
        return Engine::As<ClientGameManager>(Application::Current().Get());
    }
    /// None until the server has told of the players.
    static Player* CurrentPlayer() { return Current()->GetGameMode()->GetPlayer(Current()->playerIndex); }

    /// The view of the player's own hero, or none.
    Engine::Event<KsatriyaView*> PlayerKsatriyaChanged;
    Engine::Ref<KsatriyaView> GetPlayerKsatriya() const { return playerKsatriya; }

    UserRole GetUserRole() const { return userRole; }

protected:
    UserRole userRole = UserRole::Player;
    int playerIndex = 0;
    Engine::Ref<KsatriyaView> playerKsatriya;
};

}  // namespace Game

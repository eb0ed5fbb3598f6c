// `LobbySearchingSubHeader`: follows the player's party while it looks for a match. On the home screen it shows for how
// long; elsewhere it waits unseen, and leads to the lobby or to the match when it is time.
#pragma once

#include "client/session/Found.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/MenuInterfaces.h"
#include "services/schemas/LobbyServiceModel.fwd.h"

namespace Menu::Shell {

class LobbySearchingSubHeader : public Engine::Component, public Foundation::IWidget {
public:
    void OnMenuChanged(const std::string& path) override;
    void OnCreated() override;
    void OnFrame(float dt) override;
    void Fields(Engine::FieldList& f) override;

private:
    using Detail = trivanta::services::lobby::model::LobbyDetailResult;

    Engine::Task<> UpdateLobbyStatus();
    void UpdateDisplay();
    void UpdateTimer(int searchTime);
    void SetWithdrawing(bool on);
    Engine::Task<> CancelMatch();
    void ReturnToLobby();
    void OpenLobby(bool tellsWhy);

    Engine::Ref<Engine::Canvas> canvas;
    Engine::Ref<Engine::Text> matchTitle, matchTime, withdrawing;
    Engine::Ref<Foundation::Button> cancelMatchButton, returnToLobbyButton;
    Engine::Ref<Engine::Image> modeIcon;

    /// The party that was seen last; -1 after the player was removed from it.
    int currentLobbyId = 0;
    Client::SessionData::Found<Detail> lobbyDetailResult;
    Engine::Task<> updateLobbyStatus;
    bool isAutoCancel = false;
    std::string latestPath;
};

}  // namespace Menu::Shell

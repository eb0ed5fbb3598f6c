// `LobbySearchingSubHeader`: follows the player's party while it looks for a match. On the home screen it shows for how
// long; elsewhere it waits unseen, and leads to the lobby or to the match when it is time.
#include <cstdlib>

#include "client/ClientResourceManager.h"
#include "client/ids/LobbyStatus.h"
#include "client/session/Found.h"
#include "client/session/Party.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Format.h"
#include "engine/core/Log.h"
#include "engine/ui/Canvas.h"
#include "engine/ui/Image.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"
#include "foundation/Button.h"
#include "foundation/MenuInterfaces.h"
#include "foundation/MenuManager.h"
#include "menu/widgets/ErrorPopup.h"
#include "menu/widgets/HomeWidget.h"
#include "menu/widgets/Questions.h"
#include "services/schemas/LobbyServiceModel.fwd.h"
#include "services/schemas/LobbyServiceModel.pb.h"

namespace Menu::Shell {

using namespace Client;
using Engine::Task;
using Foundation::MenuManager;
using LocalizedData::GetLocalizedValue;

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

ENGINE_COMPONENT(LobbySearchingSubHeader);
ENGINE_SHEET(LobbySearchingSubHeader,
             "@search [modeIcon:64 (matchTitle'@home_searching' / matchTime / withdrawing'@home_withdrawing'):1 "
             "returnToLobbyButton'@home_lobby':200 cancelMatchButton'@home_cancelsearch':200]");

namespace {

constexpr int Classic = 1;
constexpr float Pause = 1;
constexpr int SecondsPerMinute = 60;
constexpr int limitMaxSearch = 4;  // minutes

const char* LobbyOf(int gameMode) { return gameMode == Classic ? "lobbyclassic" : "lobbyranked"; }
bool IsCanceling() { return SessionData::CancelMatchingTask && !SessionData::CancelMatchingTask.IsDone(); }

}  // namespace

void LobbySearchingSubHeader::Fields(Engine::FieldList& f) {
    f.Beside<Engine::Canvas>()("matchTitle", matchTitle)("matchTime", matchTime)("withdrawing", withdrawing);
    f("cancelMatchButton", cancelMatchButton)("returnToLobbyButton", returnToLobbyButton)("modeIcon", modeIcon);
}

void LobbySearchingSubHeader::OnCreated() {
    canvas = Get<Engine::Canvas>();
    canvas->SetEnabled(false);
    withdrawing->GetObject().SetActive(false);
    cancelMatchButton->ButtonUp.Add(this, [this] { Forget(CancelMatch()); });
    returnToLobbyButton->ButtonUp.Add(this, &LobbySearchingSubHeader::ReturnToLobby);
}

void LobbySearchingSubHeader::OnMenuChanged(const std::string& path) {
    latestPath = path;
    if (IsHome(path)) {
        isAutoCancel = false;
        Forget(UpdateLobbyStatus());
    } else {
        canvas->SetEnabled(false);
    }
}

void LobbySearchingSubHeader::OnFrame(float) {
    if (!updateLobbyStatus || updateLobbyStatus.IsDone()) updateLobbyStatus = UpdateLobbyStatus();
}

Task<> LobbySearchingSubHeader::UpdateLobbyStatus() {
    const int party = co_await SessionData::GetCurrentParty(false);
    if (party > 0) {
        currentLobbyId = party;
        auto detail = co_await SessionData::GetPartyDetail(party);
        lobbyDetailResult = std::move(detail);
        if (!lobbyDetailResult) co_return;
        UpdateDisplay();
    } else if (party == -1 && currentLobbyId > 0) {
        if (!canvas->IsEnabled()) co_return;
        currentLobbyId = -1;
        canvas->SetEnabled(false);
        Forget(ShowErrorPopup(GetLocalizedValue("room_kicked_system")));
    }
    co_await Engine::GameSeconds(Pause);
}

void LobbySearchingSubHeader::UpdateDisplay() {
    const auto detail = lobbyDetailResult;
    switch (LobbyStatus(detail->lobby_state())) {
        case LobbyStatus::InParty:
        case LobbyStatus::Penalty:
            if (canvas->IsEnabled()) {
                canvas->SetEnabled(false);
                OpenLobby(true);
            }
            break;
        case LobbyStatus::Searching:
            if (!latestPath.empty()) break;
            canvas->SetEnabled(true);
            UpdateTimer(detail->search_time());
            break;
        case LobbyStatus::Confirming:
            if (latestPath != "lobbyclassic" && latestPath != "lobbyranked" && latestPath != "confirmmatch") {
                MenuManager::Show("confirmmatch");
            }
            break;
        default:
            canvas->SetEnabled(false);
    }
    constexpr int LastRanked = 3;
    const int mode = detail->game_mode();
    if (!canvas->IsEnabled() || mode < Classic || mode > LastRanked) return;
    modeIcon->SetSprite(ClientResourceManager::LoadSprite(
        "common/battlemodeicon", mode == Classic ? "battlemode.classic_icon" : "battlemode.ranked_icon"));
}

void LobbySearchingSubHeader::UpdateTimer(int searchTime) {
    const std::int64_t seconds = std::abs(std::int64_t(searchTime));
    if (seconds >= limitMaxSearch * SecondsPerMinute) {
        Engine::Log::Info("4 minutes passed. Auto cancel search match");
        if (IsCanceling()) return;
        isAutoCancel = true;
        Forget(CancelMatch());
        return;
    }
    matchTime->SetText(Engine::Format("{0:D2}:{1:D2}", seconds / SecondsPerMinute, seconds % SecondsPerMinute));
    if (!IsCanceling()) SetWithdrawing(false);
}

void LobbySearchingSubHeader::SetWithdrawing(bool on) {
    matchTitle->GetObject().SetActive(!on);
    matchTime->GetObject().SetActive(!on);
    withdrawing->GetObject().SetActive(on);
    if (on) {
        cancelMatchButton->DisableInput();
    } else {
        cancelMatchButton->EnableInput();
    }
}

Task<> LobbySearchingSubHeader::CancelMatch() {
    constexpr int TooSoon = 132;
    SetWithdrawing(true);
    const auto answer = co_await SessionData::CancelMatch();
    if (answer && answer->response_code() == TooSoon) {
        co_await ShowNotification(GetLocalizedValue("lobby_canceltoofast"), Mood::Bad);
    }
    updateLobbyStatus = {};
}

void LobbySearchingSubHeader::ReturnToLobby() {
    if (lobbyDetailResult) OpenLobby(false);
}

void LobbySearchingSubHeader::OpenLobby(bool tellsWhy) {
    const char* route = LobbyOf(lobbyDetailResult->game_mode());
    if (tellsWhy) {
        MenuManager::Show(route, {lobbyDetailResult, currentLobbyId, isAutoCancel});
    } else {
        MenuManager::Show(route, {lobbyDetailResult, currentLobbyId});
    }
}

}  // namespace Menu::Shell

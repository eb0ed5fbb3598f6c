// `MinimizedLobbyMode`: stands on the home screen in place of the mode wheel while the player has a party that isn't
// searching, or a room: it leads back there, or leaves. It tells him when he isn't in it any more.
#include "client/ClientResourceManager.h"
#include "client/communication/VoiceCommunicator.h"
#include "client/ids/LobbyStatus.h"
#include "client/session/Party.h"
#include "client/session/Rooms.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Cancel.h"
#include "engine/core/Log.h"
#include "engine/core/ScopeGuard.h"
#include "engine/ui/Image.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"
#include "foundation/ActionSlot.h"
#include "foundation/Button.h"
#include "foundation/MenuManager.h"
#include "foundation/PollLoop.h"
#include "menu/widgets/ErrorPopup.h"
#include "menu/widgets/HomeWidget.h"
#include "services/schemas/LobbyServiceModel.pb.h"
#include "services/schemas/RoomServiceModel.pb.h"

namespace Menu::Shell {

using namespace Client::SessionData;
using Client::LocalizedData::GetLocalizedValue;
using Engine::CancelToken;
using Engine::Task;
using Foundation::MenuManager;

class MinimizedLobbyMode : public HomeWidget {
public:
    void OnMenuChanged(const std::string& path) override;
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    Engine::Task<> UpdateStatus();
    Engine::Task<> UpdateParty(Engine::CancelToken token);
    Engine::Task<> UpdateRoom(Engine::CancelToken token);
    Engine::Task<> TellRemoved();
    void ShowMode(const char* icon);
    /// Until the home screen comes again.
    void Rest();

    Engine::Task<> BackToLobbyOrRoom();
    Engine::Task<> LeaveLobbyOrRoom();

    Engine::Ref<Foundation::Button> backButton, leaveButton;
    Engine::Ref<Engine::Image> modeIcon;
    Engine::Ref<Engine::Text> message;

    /// Those that were seen last; 0 for none.
    int currentLobbyId = 0, currentRoomId = 0;
    Foundation::PollLoop updateLobbyStatus;
    Foundation::ActionSlot backing, leaving;
};

ENGINE_COMPONENT(MinimizedLobbyMode);
ENGINE_SHEET(MinimizedLobbyMode,
             "@mode [modeIcon:72 message:1 / leaveButton'@home_leavelobby':160 backButton'@home_lobby'!:1]");

void MinimizedLobbyMode::Fields(Engine::FieldList& f) {
    HomeWidget::Fields(f);
    f("backButton", backButton)("leaveButton", leaveButton)("modeIcon", modeIcon)("message", message);
}

void MinimizedLobbyMode::OnCreated() {
    HomeWidget::OnCreated();
    backing.Add(*this, backButton, &MinimizedLobbyMode::BackToLobbyOrRoom);
    leaving.Add(*this, leaveButton, &MinimizedLobbyMode::LeaveLobbyOrRoom);
}

void MinimizedLobbyMode::OnMenuChanged(const std::string& path) {
    if (path.empty()) {
        updateLobbyStatus.Start(1, [this] { return UpdateStatus(); });
    } else {
        Rest();
    }
}

// ---- What the player is in ----

Task<> MinimizedLobbyMode::UpdateStatus() {
    const CancelToken token = updateLobbyStatus.GetToken();
    const int party = co_await GetCurrentParty(false);
    if (party == 0 || token.IsCanceled()) co_return;  // nobody knows
    if (party > 0) {
        currentLobbyId = party;
        co_await UpdateParty(token);
    } else {
        if (std::exchange(currentLobbyId, 0) > 0) co_await TellRemoved();
        co_await UpdateRoom(token);
    }
}

Task<> MinimizedLobbyMode::UpdateParty(CancelToken token) {
    const auto detail = co_await GetPartyDetail(currentLobbyId);
    if (!detail || token.IsCanceled()) co_return;
    if (Client::LobbyStatus(detail->lobby_state()) == Client::LobbyStatus::Searching) {
        Rest();  // the search has a strip of its own
    } else {
        ShowMode(detail->game_mode() == 1 ? "battlemode.classic_icon" : "battlemode.ranked_icon");
    }
}

Task<> MinimizedLobbyMode::UpdateRoom(CancelToken token) {
    const PolledRoom answer = co_await PollCurrentRoom(true);
    if (answer.hasFailed || token.IsCanceled()) co_return;
    const int room = answer.room ? answer.room->room_info().room_id() : 0;
    const bool wasInRoom = std::exchange(currentRoomId, std::max(room, 0)) > 0;
    if (room > 0) {
        ShowMode("battlemode.custom_icon");
        co_return;
    }
    if (wasInRoom) co_await TellRemoved();
    if (!token.IsCanceled()) Rest();
}

Task<> MinimizedLobbyMode::TellRemoved() {
    if (!IsSeen() || leaving.IsBusy()) co_return;
    co_await ShowErrorPopup(GetLocalizedValue("room_kicked"));
    MenuManager::UpdateWidget();
}

void MinimizedLobbyMode::ShowMode(const char* icon) {
    modeIcon->SetSprite(Client::ClientResourceManager::LoadSprite("common/battlemodeicon", icon));
    if (!leaving.IsBusy()) message->SetText(GetLocalizedValue("home_statusinlobby"));
    Forget(Show());
}

void MinimizedLobbyMode::Rest() {
    updateLobbyStatus.Stop();
    Forget(Hide());
}

// ---- Buttons ----

Task<> MinimizedLobbyMode::BackToLobbyOrRoom() {
    if (currentLobbyId > 0) {
        const int party = currentLobbyId;
        const auto detail = co_await GetPartyDetail(party);
        if (detail) MenuManager::Show(detail->game_mode() == 1 ? "lobbyclassic" : "lobbyranked", {detail, party});
    } else if (currentRoomId > 0) {
        const auto room = co_await GetCurrentRoomData(true);
        if (room && room->room_info().room_id() > 0) MenuManager::Show("room", {room});
    } else {
        Engine::Log::Info("lobby or room null");
    }
}

Task<> MinimizedLobbyMode::LeaveLobbyOrRoom() {
    message->SetText(GetLocalizedValue("home_leavinglobby"));
    leaveButton->DisableInput();
    const bool hasLeft = currentLobbyId > 0  ? bool(co_await LeaveLobby())
                         : currentRoomId > 0 ? bool(co_await LeaveRoom())
                                             : true;
    leaveButton->EnableInput();
    if (hasLeft) {
        currentLobbyId = currentRoomId = 0;  // by his own choice: nobody needs to tell him
        Client::VoiceCommunicator::Instance().Leave();
    } else {
        message->SetText(GetLocalizedValue("home_statusinlobby"));
    }
    MenuManager::UpdateWidget();
}

}  // namespace Menu::Shell

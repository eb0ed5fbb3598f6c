// `MinimizedLobbyMode`: replaces the home screen's mode wheel while the player is in a party that isn't searching, or
// in a room. Its buttons lead back there, or leave it. It also tells him when he was removed.
#include "client/ClientResourceManager.h"
#include "client/communication/VoiceCommunicator.h"
#include "client/ids/LobbyStatus.h"
#include "client/session/Party.h"
#include "client/session/Rooms.h"
#include "client/session/Search.h"
#include "client/session/Whereabouts.h"
#include "client/texts/LocalizedData.h"
#include "engine/core/Subscriptions.h"
#include "engine/ui/Image.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"
#include "foundation/ActionSlot.h"
#include "foundation/Button.h"
#include "foundation/MenuManager.h"
#include "menu/widgets/ErrorPopup.h"
#include "menu/widgets/HomeWidget.h"
#include "services/schemas/LobbyServiceModel.pb.h"
#include "services/schemas/RoomServiceModel.pb.h"

namespace Menu::Shell {

using namespace Client::SessionData;
using Client::LocalizedData::GetLocalizedValue;
using Engine::Task;
using Foundation::MenuManager;

// Each report goes to Follow, which shows the widget through ShowMode or puts it away through
// Rest. The buttons act on the report kept in `where`, not on a fresh one.
class MinimizedLobbyMode : public HomeWidget {
public:
    void OnMenuChanged(const std::string& path) override;
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    void Follow(const Whereabouts& now);
    void ShowMode(const char* icon);
    void ShowLeaving(bool isLeaving);
    void Rest();

    void BackToLobbyOrRoom();
    Engine::Task<> LeaveLobbyOrRoom();

    Engine::Ref<Foundation::Button> backButton, leaveButton;
    Engine::Ref<Engine::Image> modeIcon;
    Engine::Ref<Engine::Text> message;

    /// The latest report since the home screen was opened.
    Whereabouts where;
    // Holds the reports only while the home screen is open; each change of menu clears it.
    Engine::Subscriptions following;
    Foundation::ActionSlot leaving;
    // Guards Show and Hide, so that repeated reports don't start them again. Follow also uses it
    // to tell a removal from other ways of becoming free.
    bool isShown = false;
};

ENGINE_COMPONENT(MinimizedLobbyMode);
ENGINE_SHEET(MinimizedLobbyMode,
             "@mode [modeIcon:72 message:1 / leaveButton'@home_leavelobby':160 backButton'@home_return'!:1]");

void MinimizedLobbyMode::Fields(Engine::FieldList& f) {
    HomeWidget::Fields(f);
    f("backButton", backButton)("leaveButton", leaveButton)("modeIcon", modeIcon)("message", message);
}

void MinimizedLobbyMode::OnCreated() {
    HomeWidget::OnCreated();
    backButton->ButtonUp.Add(this, &MinimizedLobbyMode::BackToLobbyOrRoom);
    leaving.Add(*this, leaveButton, &MinimizedLobbyMode::LeaveLobbyOrRoom);
}

void MinimizedLobbyMode::OnMenuChanged(const std::string& path) {
    // Ends the old reports and forgets the last one. Without that, a player who left the party in
    // another menu would count as removed when he comes home.
    following.Clear();
    where = {};
    if (path.empty()) {
        Whereabouts::Follow(&following, [this](const Whereabouts& now) { Follow(now); });
    } else {
        Rest();
    }
}

// ---- The party or the room ----

void MinimizedLobbyMode::Follow(const Whereabouts& now) {
    if (now.party > 0 && !now.IsAmongMembers()) return;  // he was removed: another one tells him, or the next answer
    // Has to be read before the new report replaces the old one.
    const bool wasInside = where.party > 0 || where.room > 0;
    where = now;
    // A party goes before a room. A report with neither, for which IsFree is false as well, leaves
    // the widget as it is.
    if (now.party > 0) {
        const auto state = Client::LobbyStatus(now.partyDetail->lobby_state());
        if (state == Client::LobbyStatus::Searching) {
            // Rest clears isShown, so a player who becomes free straight from a search gets no
            // message about a removal.
            Rest();  // LobbySearchingSubHeader shows the search
        } else {
            // Any mode other than 1 gets the ranked icon.
            ShowMode(now.partyDetail->game_mode() == 1 ? "battlemode.classic_icon" : "battlemode.ranked_icon");
        }
    } else if (now.room > 0) {
        ShowMode("battlemode.custom_icon");
    } else if (now.IsFree()) {
        // Worked out before Rest, which clears isShown. It counts as a removal only if the widget
        // was showing and the player isn't leaving by himself.
        const bool isRemoved = wasInside && isShown && !IsLeavingLobby() && !IsLeavingRoom();
        Rest();
        if (isRemoved) Forget(ShowErrorPopup(GetLocalizedValue("room_kicked")));
    }
}

void MinimizedLobbyMode::ShowMode(const char* icon) {
    modeIcon->SetSprite(Client::ClientResourceManager::LoadSprite("common/battlemodeicon", icon));
    ShowLeaving(IsLeavingLobby() || IsLeavingRoom());  // perhaps by the button of its own screen
    // Later reports change just the icon and the text; Show runs once until Rest.
    if (!std::exchange(isShown, true)) Forget(Show());
}

// Reads `where` to choose between party and room, so Follow stores the report before it calls
// ShowMode. Both buttons are locked while leaving, so that he can't go back into what he is about
// to leave.
void MinimizedLobbyMode::ShowLeaving(bool isLeaving) {
    message->SetText(GetLocalizedValue(isLeaving         ? "home_leavinglobby"
                                       : where.party > 0 ? "home_statusinlobby"
                                                         : "home_statusinroom"));
    for (const auto& button : {leaveButton, backButton}) button->SetTakesInput(!isLeaving);
}

void MinimizedLobbyMode::Rest() {
    if (std::exchange(isShown, false)) Forget(Hide());
}

// ---- Buttons ----

void MinimizedLobbyMode::BackToLobbyOrRoom() {
    // The same order as in Follow: party, then room. With neither, the tap does nothing.
    if (where.party > 0) {
        MenuManager::Show(LobbyOf(where.partyDetail->game_mode()), {where.partyDetail, where.party});
    } else if (where.room > 0) {
        MenuManager::Show("room", {where.roomData});
    }
}

Task<> MinimizedLobbyMode::LeaveLobbyOrRoom() {
    // Shown at once, before the answer to the request comes.
    ShowLeaving(true);
    // With neither party nor room there is nothing to ask for, and it counts as having left.
    const bool hasLeft = where.party > 0  ? bool(co_await LeaveLobby())
                         : where.room > 0 ? bool(co_await LeaveRoom())
                                          : true;
    if (hasLeft) {
        // The voice channel is given up only after leaving has succeeded; if it fails, the player
        // is still inside and gets his buttons back. After a success they stay locked until
        // ShowMode next runs.
        Client::VoiceCommunicator::Instance().Leave();
    } else {
        ShowLeaving(false);
    }
    MenuManager::UpdateWidget();
}

}  // namespace Menu::Shell

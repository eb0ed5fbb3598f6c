// `LobbySearchingSubHeader`: follows the player's party while it looks for a match. On the home screen it shows for how
// long; elsewhere it waits unseen, and leads to the lobby or to the match when it is time.
#include "client/ClientResourceManager.h"
#include "client/ids/LobbyStatus.h"
#include "client/session/Party.h"
#include "client/session/Search.h"
#include "client/session/Whereabouts.h"
#include "client/texts/LocalizedData.h"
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
#include "services/schemas/LobbyServiceModel.pb.h"

namespace Menu::Shell {

using namespace Client;
using Engine::Task;
using Foundation::MenuManager;
using LocalizedData::GetLocalizedValue;

// Driven from two sides: party reports arrive in `Follow`, and menu changes in `OnMenuChanged`.
// Both lead to `ShowSearch`, the only place that switches the canvas on. An enabled canvas
// therefore also means that the player was watching a search on the home screen, and other methods
// use it as that sign.
class LobbySearchingSubHeader : public Engine::Component, public Foundation::IWidget {
public:
    void OnMenuChanged(const std::string& path) override;
    void OnCreated() override;
    void Fields(Engine::FieldList& f) override;

private:
    void Follow(const SessionData::Whereabouts& now);
    void Lead();
    void ShowSearch();
    void UpdateTimer(int searchTime);
    void SetWithdrawing(bool on);
    Engine::Task<> CancelMatch();
    void ReturnToLobby();
    void OpenLobby(bool tellsWhy);

    Engine::Ref<Engine::Canvas> canvas;
    Engine::Ref<Engine::Text> matchTitle, matchTime, withdrawing;
    Engine::Ref<Foundation::Button> cancelMatchButton, returnToLobbyButton;
    Engine::Ref<Engine::Image> modeIcon;

    /// The player's party, as it was last reported.
    SessionData::Whereabouts where;
    // Set when the search runs out of time, and cleared on the next return home. It lets the lobby
    // tell why the search ended.
    bool isAutoCancel = false;
    std::string latestPath;
};

ENGINE_COMPONENT(LobbySearchingSubHeader);
ENGINE_SHEET(LobbySearchingSubHeader,
             "@search [modeIcon:64 (matchTitle'@home_searching' / matchTime / withdrawing'@home_withdrawing'):1 "
             "returnToLobbyButton'@home_lobby':200 cancelMatchButton'@home_cancelsearch':200]");

namespace {

constexpr int Classic = 1;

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
    // Comes last, because the callback uses the canvas and the widgets prepared above.
    SessionData::Whereabouts::Follow(this, [this](const SessionData::Whereabouts& now) { Follow(now); });
}

void LobbySearchingSubHeader::OnMenuChanged(const std::string& path) {
    latestPath = path;
    if (IsHome(path)) {
        // A visit to the home screen starts afresh: an earlier timeout must not be given as the
        // reason for a later cancellation.
        isAutoCancel = false;
        ShowSearch();
    } else {
        canvas->SetEnabled(false);
    }
}

void LobbySearchingSubHeader::Follow(const SessionData::Whereabouts& now) {
    // 0 carries no news of a party, so the last report stays in `where`. Values above 0 are a
    // party, and those below 0 mean that the player was removed from it.
    if (now.party == 0) return;
    where = now;
    if (now.party > 0) {
        // `Lead` must run before `ShowSearch`. When a party goes from searching back to `InParty`,
        // `Lead` opens the lobby only if the canvas is still enabled, and `ShowSearch` disables it
        // for that very state.
        Lead();
        ShowSearch();
    } else if (canvas->IsEnabled()) {
        canvas->SetEnabled(false);
        // Somebody who is leaving of his own accord needs no message that he was removed.
        if (!SessionData::IsLeavingLobby()) Forget(ShowErrorPopup(GetLocalizedValue("room_kicked_system")));
    }
}

/// Opens the screen for the party's new state, unless the player is leaving. Does so only for changes that come while he is
/// here: older ones may be out of date.
void LobbySearchingSubHeader::Lead() {
    if (SessionData::IsLeavingLobby()) return;
    switch (LobbyStatus(where.partyDetail->lobby_state())) {
        case LobbyStatus::InParty:
        case LobbyStatus::Penalty:
            // Only a player who was watching the search is taken to the lobby; in another menu he
            // isn't interrupted.
            if (canvas->IsEnabled()) OpenLobby(true);
            break;
        case LobbyStatus::Confirming:
            // Further reports may come with the same state, and must not open the screen again.
            if (MenuManager::IsOpen("confirmmatch")) break;
            // The lobby must be open below: players who miss the match are told there that they have to wait.
            if (!MenuManager::IsOpen(SessionData::LobbyOf(where.partyDetail->game_mode()))) OpenLobby(false);
            MenuManager::Show("confirmmatch");
            break;
        default:
            break;
    }
}

void LobbySearchingSubHeader::ShowSearch() {
    const auto detail = where.partyDetail;
    const bool isSearching = detail && LobbyStatus(detail->lobby_state()) == LobbyStatus::Searching;
    // An empty path stands for the home screen here. Once the canvas is enabled, `detail` can't be
    // null, which the lines below rely on.
    canvas->SetEnabled(isSearching && latestPath.empty());
    if (!canvas->IsEnabled()) return;
    returnToLobbyButton->SetTakesInput(!SessionData::IsLeavingLobby());
    UpdateTimer(detail->search_time());
    constexpr int LastRanked = 3;
    const int mode = detail->game_mode();
    // Mode 1 gets the classic icon, and 2 and 3 the ranked one. Other modes keep the icon that was
    // there.
    if (mode < Classic || mode > LastRanked) return;
    modeIcon->SetSprite(ClientResourceManager::LoadSprite(
        "common/battlemodeicon", mode == Classic ? "battlemode.classic_icon" : "battlemode.ranked_icon"));
}

void LobbySearchingSubHeader::UpdateTimer(int searchTime) {
    const bool isCanceling = SessionData::IsCancelingMatch();
    // No value means that the time to search is used up.
    if (const auto time = SessionData::ShowSearchTime(searchTime)) {
        matchTime->SetText(*time);
        // Brings back title and time after a cancellation that didn't end the search, since
        // `CancelMatch` itself doesn't restore them.
        if (!isCanceling) SetWithdrawing(false);
    } else if (!isCanceling) {
        Engine::Log::Info("{} minutes passed. Auto cancel search match", SessionData::MinutesToSearch);
        // Set before the request goes out, so that the reason is ready when the party's new state
        // arrives. The check of `isCanceling` keeps further reports from cancelling again while
        // that is under way.
        isAutoCancel = true;
        Forget(CancelMatch());
    }
}

void LobbySearchingSubHeader::SetWithdrawing(bool on) {
    matchTitle->GetObject().SetActive(!on);
    matchTime->GetObject().SetActive(!on);
    withdrawing->GetObject().SetActive(on);
    cancelMatchButton->SetTakesInput(!on && !SessionData::IsLeavingLobby());
}

Task<> LobbySearchingSubHeader::CancelMatch() {
    // Done before the await, so the button takes no second press while the answer is pending.
    SetWithdrawing(true);
    const auto answer = co_await SessionData::CancelMatch();
    // Only this refusal is told to the player. A successful cancellation shows itself through the
    // party's next report.
    if (answer && answer->response_code() == SessionData::CancelTooFast) {
        ShowNotification(GetLocalizedValue("lobby_canceltoofast"), Mood::Bad);
    }
}

void LobbySearchingSubHeader::ReturnToLobby() {
    // `OpenLobby` reads the details without a check, so its callers have to make sure that they
    // exist.
    if (where.partyDetail) OpenLobby(false);
}

void LobbySearchingSubHeader::OpenLobby(bool tellsWhy) {
    // The reason is passed on only if the caller wants it told and the time had run out. A player
    // who pressed cancel himself gets false.
    MenuManager::Show(SessionData::LobbyOf(where.partyDetail->game_mode()),
                      {where.partyDetail, where.party, tellsWhy && isAutoCancel});
}

}  // namespace Menu::Shell

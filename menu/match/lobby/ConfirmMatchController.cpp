// `ConfirmMatchController`: shown when a match was found. Each of the ten players has to accept it in time.
#include <vector>

#include "client/AudioEvent.h"
#include "client/ids/LobbyStatus.h"
#include "client/session/Account.h"
#include "client/session/Party.h"
#include "client/session/SessionData.h"
#include "client/session/Whereabouts.h"
#include "client/texts/LocalizedData.h"
#include "engine/audio/Sound.h"
#include "engine/core/Clock.h"
#include "engine/core/Round.h"
#include "engine/core/Subscriptions.h"
#include "engine/device/Device.h"
#include "engine/device/Handset.h"
#include "engine/ui/Focus.h"
#include "engine/ui/PlainLayout.h"
#include "engine/ui/Sheet.h"
#include "engine/ui/Text.h"
#include "foundation/ActionSlot.h"
#include "foundation/Busy.h"
#include "foundation/Button.h"
#include "foundation/MenuController.h"
#include "foundation/MenuManager.h"
#include "foundation/PollLoop.h"
#include "menu/match/Places.h"
#include "menu/match/lobby/ConfirmMatchSlot.h"
#include "menu/widgets/MenuUtility.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/LobbyServiceModel.pb.h"

namespace Menu::Match {

using namespace Engine;
using namespace Client::SessionData;
using Client::LobbyStatus;

// Two sources feed the screen. The whereabouts come to Follow, which learns whether the match
// still waits for confirmation and in which mode. The poll loop calls UpdateMatchData, which
// fetches the list of players and gives it to UpdateDisplay. The loop gets nothing until Follow
// has set isConfirming and gameMode. Between two lists OnFrame counts down by itself.
class ConfirmMatchController : public Foundation::MenuController,
                               public Foundation::IBackOverride,
                               public IPlainWindow {
public:
    /// The screen can't be closed while the player may accept, because there is a penalty for not accepting. If the
    /// back end doesn't answer, it can be closed.
    void Back(const std::string& path) override;
    bool HidePreviousMenu() const override { return false; }
    /// As long as the player can accept.
    bool ComesFirst() const override { return accepting.has_value(); }
    void OnFrame(float dt) override;
    void Fields(FieldList& f) override;

protected:
    void OnAwake() override;
    void OnShow(const std::string& path, const Foundation::ScreenData& data) override;
    void OnClosed(const std::string& path) override;

private:
    void Follow(const Whereabouts& now);
    Task<void> UpdateMatchData();
    Task<void> AcceptMatch();
    Task<void> SayAccepted(CancelToken showing);
    Task<void> ShowKarma();
    void UpdateDisplay(const trivanta::services::lobby::model::MatchAcceptResult& result);
    void ShowTimeLeft(float seconds);
    /// Shows all players as ready: everybody has accepted, even if the list doesn't say so.
    void SetAllReady();

    Ref<Text> countdown, playerReadyTotal, karmaPoint;
    Ref<Foundation::Button> readyButton;
    std::vector<Ref<ConfirmMatchSlot>> blueTeamPlayer, redTeamPlayer;
    Ref<Foundation::Busy> loading;

    Subscriptions following;
    Foundation::PollLoop updateMatchData;
    // gameMode and matchId stay 0 until Follow sees a match to confirm. totalAccept never falls
    // while the screen is shown: it grows with the lists or jumps to Places.
    int gameMode = 0, matchId = 0, totalAccept = 0;
    float countdownTime = 0;
    // Moments on Clock::Real(), in seconds. end is fixed in OnShow and isn't moved by the time
    // left in a list. heardAt is when the whereabouts last told of a party.
    double nextSecond = 0, nextVibrate = 0, end = 0, heardAt = 0;
    // Held from OnShow until the player has accepted, the time is over or the screen closes.
    // ComesFirst depends on it.
    std::optional<Undisturbed> accepting;
    // isAccept is set by a successful ConfirmMatch or by the player's own entry in the list.
    // hasTimeLeft is about the latest list only.
    bool isAccept = false, isConfirming = false, hasList = false, hasTimeLeft = false;
};

FOUNDATION_MENU("confirmmatch", ConfirmMatchController);
ENGINE_SHEET(
    ConfirmMatchController,
    "1000x0 #'@lobby_matchfound' / ('@lobby_timetoaccept' #countdown _ '@lobby_accepted' #playerReadyTotal:150) / "
    "{blueTeamPlayer} / {redTeamPlayer} / (karmaPoint _ readyButton'@lobby_accept'!)");

namespace {
// Seconds. Used for the countdown until the first list brings the real time left.
constexpr float TimeToAccept = 30;
}  // namespace

void ConfirmMatchController::OnAwake() {
    Foundation::ActionSlot::Bind(*this, readyButton, &ConfirmMatchController::AcceptMatch);
}

// Everything is reset before the subscription and the poll loop start, because the same screen
// serves one match after another and nothing of the last one may remain.
void ConfirmMatchController::OnShow(const std::string&, const Foundation::ScreenData&) {
    countdownTime = TimeToAccept;
    end = Clock::Real() + TimeToAccept;
    gameMode = matchId = totalAccept = 0;
    isAccept = isConfirming = hasList = hasTimeLeft = false;
    readyButton->Show();
    // Both stay empty until the first list comes, since OnFrame doesn't count down without one.
    for (const auto& text : {countdown, playerReadyTotal}) text->SetText("");
    for (const auto* team : {&blueTeamPlayer, &redTeamPlayer}) {
        for (const auto& slot : *team) slot->Clear();
    }
    heardAt = Clock::Real();
    accepting.emplace();
    Focus::Set(nullptr);  // a phone's keyboard would lie over the button
    Sound::Post("Play_Match_Found", GetObject());
    Device::Current().handset.Vibrate();
    Forget(ShowKarma());
    // Dropped first, so that showing the screen again doesn't leave two subscriptions that both
    // call Follow.
    following.Clear();
    Whereabouts::Follow(&following, [this](const Whereabouts& now) { Follow(now); });
    updateMatchData.SetUrgent(true);
    updateMatchData.Start(1, [this] { return UpdateMatchData(); });
}

void ConfirmMatchController::Back(const std::string& path) {
    constexpr double Bearable = 10;  // seconds without a word; the next one opens it again
    // Closes if no match is known yet, or after the earlier of two moments. With end at 30 and the
    // last word at 5 that is after 15; with the last word at 25 it is after 30. Otherwise the
    // request is ignored.
    if (gameMode == 0 || Clock::Real() > std::min(end, heardAt + Bearable)) Foundation::MenuManager::Close(path);
}

void ConfirmMatchController::OnClosed(const std::string&) {
    accepting.reset();
    following.Clear();
    updateMatchData.Stop();
}

// Needs a text with a '|' in it. Without one the label is left as it is and the account isn't
// asked for.
Task<void> ConfirmMatchController::ShowKarma() {
    const std::string& text = Client::LocalizedData::GetLocalizedValue("common_karmapoint");
    if (text.find('|') == text.npos) co_return;
    // Emptied before the wait, so that an old value isn't seen meanwhile, or for good if the
    // account can't be read.
    karmaPoint->SetText("");
    const auto account = co_await GetAccountInfo();
    if (account) karmaPoint->SetText(MenuUtility::FillIn(text, std::to_string(account->public_info().karma())));
}

void ConfirmMatchController::OnFrame(float dt) {
    MenuController::OnFrame(dt);
    constexpr float Urgent = 10;
    constexpr double Pause = 2;
    const double now = Clock::Real();
    if (isAccept || now >= end) accepting.reset();
    // It goes on by itself when the back end is silent.
    if (hasList && totalAccept < Places && countdownTime > 0 && now >= nextSecond) ShowTimeLeft(countdownTime - 1);
    // Vibrates every two seconds while the countdown is above 0 and at most 10, and only as long
    // as the player hasn't accepted.
    if (!hasList || countdownTime <= 0 || countdownTime > Urgent || isAccept || now <= nextVibrate) return;
    Device::Current().handset.Vibrate();
    nextVibrate = now + Pause;
}

void ConfirmMatchController::Follow(const Whereabouts& now) {
    // The back end couldn't tell. Nothing changes, and heardAt stays old, so that Back works after
    // a while.
    if (now.party == 0) return;
    heardAt = Clock::Real();
    // A party without details, or no party at all, counts as finished and closes the screen below.
    const auto status = now.partyDetail ? LobbyStatus(now.partyDetail->lobby_state()) : LobbyStatus::Finished;
    // The next match can be found before the search is seen. The screen closes then, and is opened anew for that one.
    isConfirming = status == LobbyStatus::Confirming && (matchId == 0 || matchId == now.partyDetail->match_id());
    if (isConfirming) {
        matchId = now.partyDetail->match_id();
        gameMode = now.partyDetail->game_mode();
    } else if (status == LobbyStatus::InMatch) {
        // A match begins only when everybody has accepted, but the last list may be older than
        // that. The screen stays open here.
        if (hasList && hasTimeLeft) SetAllReady();
    } else {
        following.Clear();
        // Stops the countdown and the vibration in OnFrame.
        countdownTime = 0;
        Foundation::MenuManager::Close(GetPath());
    }
}

Task<void> ConfirmMatchController::UpdateMatchData() {
    // Before the first word from Follow the mode is unknown, and with it which list to ask for.
    if (!isConfirming) co_return;
    // Taken before the wait and checked after it, so that an answer that comes after the loop was
    // stopped doesn't touch the screen.
    const CancelToken token = updateMatchData.GetToken();
    const auto list = co_await (gameMode == 1 ? GetConfirmClassic() : GetConfirmRank());
    if (list && !token.IsCanceled()) UpdateDisplay(*list);
}

void ConfirmMatchController::UpdateDisplay(const LobbyModel::MatchAcceptResult& result) {
    hasList = true;
    // Set before the early return below, because it has to describe the latest list even when that
    // list isn't drawn.
    hasTimeLeft = result.time_left() > 0;
    // Once all are ready, later lists are ignored. The back end clears its list then, and drawing
    // it would take the marks away again.
    if (totalAccept >= Places) return;
    std::size_t blue = 0, red = 0;
    int accepted = 0;
    for (int i = 0; i < result.accept_data_size(); ++i) {
        const auto& data = result.accept_data(i);
        // Team 1 is blue and team 2 is red. With another number the position decides: the first
        // TeamSize entries are blue, the rest are red.
        const bool isBlue = data.team() == 1 || (data.team() != 2 && i < TeamSize);
        const auto& team = isBlue ? blueTeamPlayer : redTeamPlayer;
        std::size_t& place = isBlue ? blue : red;
        // Each team fills its slots in the order of the list. A player too many gets no slot, but
        // is still counted.
        if (place < team.size()) team[place++]->SetMatchPlayerData(data);
        accepted += data.accept();
        if (data.user_id() != int(UserId())) continue;
        isAccept = data.accept();
        if (isAccept) readyButton->Hide();
    }
    // A falling count means that the list is being emptied after success. If 7 had accepted and
    // the next list says 4 with time left, all are taken as ready. Without time left the 7 stays.
    if (accepted >= totalAccept) {
        totalAccept = accepted;
    } else if (hasTimeLeft) {
        SetAllReady();  // the list is being cleared already
    }
    if (result.accept_data_size() > 0) {
        playerReadyTotal->SetText(fmt::format("{} / {}", totalAccept, result.accept_data_size()));
    }
    // From milliseconds to whole seconds, never below 0: 12400 becomes 12, 12600 becomes 13, and
    // -300 becomes 0.
    ShowTimeLeft(std::max(std::nearbyint(static_cast<float>(result.time_left()) / 1000), 0.0f));
}

// Also restarts the second that OnFrame waits for, so that a list that has just come isn't counted
// down at once.
void ConfirmMatchController::ShowTimeLeft(float seconds) {
    countdownTime = seconds;
    nextSecond = Clock::Real() + 1;
    countdown->SetText(fmt::format("{:.0f}", seconds));
}

void ConfirmMatchController::SetAllReady() {
    for (const auto* team : {&blueTeamPlayer, &redTeamPlayer}) {
        for (const auto& slot : *team) slot->ForceReadySlot();
    }
    // This value makes UpdateDisplay ignore further lists and ends the countdown in OnFrame.
    totalAccept = Places;
    playerReadyTotal->SetText(fmt::format("{0} / {0}", Places));
    readyButton->Hide();
}

/// Said again until he is among those who have accepted: lost, it would cost him a penalty.
Task<void> ConfirmMatchController::AcceptMatch() {
    constexpr int Pause = 1000;
    constexpr double Patience = 5;  // seconds
    const auto busy = loading->Begin();
    const CancelToken showing = GetShowing();  // a late answer isn't about the next match
    Task<void> saying;
    double said = 0;
    while (isConfirming && !isAccept && !showing.IsCanceled()) {
        // A new attempt starts when the last one has ended without success, or after five seconds
        // without an answer. One that fails after 0.4 seconds is repeated at the next check, about
        // a second after it began.
        if (!saying.IsRunning() || Clock::Real() >= said + Patience) {
            saying = SayAccepted(showing);
            said = Clock::Real();
        }
        co_await RealTime(Pause);
    }
}

Task<void> ConfirmMatchController::SayAccepted(CancelToken showing) {
    // On failure nothing is changed, so the loop in AcceptMatch is still running and tries again.
    if (!co_await ConfirmMatch() || showing.IsCanceled()) co_return;
    isAccept = true;
    readyButton->Hide();
    // Gets the list now, so that the player's own mark doesn't have to wait for the next round.
    updateMatchData.AskNow();
}

void ConfirmMatchController::Fields(FieldList& f) {
    MenuController::Fields(f);
    f("countdown", countdown)("playerReadyTotal", playerReadyTotal)("karmaPoint", karmaPoint);
    f("readyButton", readyButton)("loading", loading);
    f("blueTeamPlayer", blueTeamPlayer, TeamSize)("redTeamPlayer", redTeamPlayer, TeamSize);
}

}  // namespace Menu::Match

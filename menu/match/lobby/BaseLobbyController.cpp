/*
 * Keeps a party's screen in step with the back end and sends the players' actions there. `OnShow`
 * subscribes to `Whereabouts`; each update passes through `UpdateLobbyStatus`, which either closes
 * the screen for a removed player or hands the detail to `UpdateDisplay`, which redraws buttons,
 * search time, slots and penalties. Actions mostly don't change the display themselves but end by
 * asking `Whereabouts` again. Since much of this waits for answers, methods take a `GetShowing`
 * token before waiting and stop if the screen has closed meanwhile.
 */
#include "menu/match/lobby/BaseLobbyController.h"

#include <algorithm>

#include "client/communication/ChatControls.h"
#include "client/communication/VoiceCommunicator.h"
#include "client/session/Account.h"
#include "client/session/Cell.h"
#include "client/session/Party.h"
#include "client/session/Search.h"
#include "client/settings/NonPersistentLocalData.h"
#include "client/texts/LocalizedData.h"
#include "engine/audio/Sound.h"
#include "engine/core/Log.h"
#include "engine/ui/Sheet.h"
#include "foundation/MenuManager.h"
#include "menu/match/lobby/PenaltyPopup.h"
#include "menu/widgets/ErrorPopup.h"
#include "menu/widgets/Questions.h"
#include "services/schemas/LobbyServiceModel.pb.h"

namespace Menu::Match {

using namespace Engine;
using namespace Client::SessionData;
using Client::LobbyStatus;
using Client::VoiceCommunicator;
using Client::LocalizedData::GetLocalizedValue, Client::LocalizedData::GetResponseMessageString;
using Foundation::MenuManager;
using LobbyModel::LobbyDetailResult, LobbyModel::LobbyMember;

FOUNDATION_MENU("lobbyclassic", LobbyClassicController);
FOUNDATION_EXAMPLE(LobbyClassicController, 0, 0);
ENGINE_SHEET(LobbyClassicController,
             "_ minimizeButton:200 / "
             "{slots} / (textChat:760 _ (_ / (_ #queueTime _) / (_ cancelText _)) _ "
             "(_ / cancelButton'@common_cancel'+startButton'@lobby_start'!):320):220");
FOUNDATION_MENU("lobbyranked", LobbyRankedController);
FOUNDATION_EXAMPLE(LobbyRankedController, 0, 0);
ENGINE_SHEET(LobbyRankedController,
             "compatibleRank _ minimizeButton:200 / "
             "{slots} / (textChat:760 _ (_ / (_ #queueTime _) / (_ cancelText _)) _ "
             "(_ / cancelButton'@common_cancel'+startButton'@lobby_start'!):320):220");

namespace {

// Passed as the leader for empty slots. A default `LobbyMember` has the user id 0, so a leader of
// 0 would match it.
constexpr int NobodysId = -1;

}  // namespace

void BaseLobbyController::OnAwake() {
    // Starting, kicking and handing over the lead share one slot, while cancelling is bound
    // separately and so doesn't compete with them for it.
    actionStatus.Add(*this, startButton, &BaseLobbyController::StartQueue);
    Foundation::ActionSlot::Bind(*this, cancelButton, &BaseLobbyController::CancelQueue);
    minimizeButton->ButtonUp.Add(this, [this] { MenuManager::Close(GetPath()); });
    for (const auto& slot : slots) {
        slot->KickEvent.Add(
            this, [this](int index, int userId) { actionStatus.Run([=, this] { return Kick(index, userId); }); });
        slot->ChangeRoomMasterEvent.Add(
            this, [this](int index) { actionStatus.Run([=, this] { return ChangeRoomMaster(index); }); });
        slot->penaltyFinishEvent.Add(this, &BaseLobbyController::PenaltyFinish);
    }
}

void BaseLobbyController::OnShow(const std::string&, const Foundation::ScreenData& data) {
    const int before = std::exchange(currentLobbyId, data.Get<int>(1));
    // The status is reset only for a different party. Reopening the same one keeps it, so that
    // `UpdateDisplay` can still tell that a search or confirmation went before a penalty.
    if (currentLobbyId != before) lastLobbyStatus = LobbyStatus::InParty;
    // Must be reset before following starts, because `UpdateLobbyStatus` drops all updates while
    // it is set.
    hasLeft = false;
    following.Clear();
    Whereabouts::Follow(&following, [this](const Whereabouts& now) { UpdateLobbyStatus(now); });
    Forget(JoinCommunication());
    if (data.Count() > 2 && data.Get<bool>(2)) Forget(ShowErrorPopup(GetAutoCancelNotice()));
}

// `currentLobbyId` and `lastLobbyStatus` are kept on purpose for the comparison in `OnShow`.
// Clearing `lastDetail` also makes a `TellPenalty` that is still waiting end without a popup.
void BaseLobbyController::OnClosed(const std::string&) {
    following.Clear();
    lastDetail = {};
    penaltyData.clear();
    longestEndTime = 0;
    Client::NonPersistentLocalData::CheckLocalProfilePictureFileNames(Client::ProfilePictureFileNameType::Public);
}

// ---- What the back end tells, every second ----

void BaseLobbyController::UpdateLobbyStatus(const Whereabouts& now) {
    if (hasLeft) return;
    // A negative party means that the player is in none. Zero, or the id of another party than the
    // shown one, is passed over without a change.
    if (now.party < 0) {
        LeaveRemoved("room_kicked_system");
    } else if (now.party == currentLobbyId && now.party > 0) {
        now.IsAmongMembers() ? UpdateDisplay(now.partyDetail) : LeaveRemoved("room_kicked");
    }
}

void BaseLobbyController::LeaveRemoved(const char* reason) {
    // Following ends first, so that a further update can't close the screen and show the message a
    // second time.
    following.Clear();
    VoiceCommunicator::Instance().Leave();
    MenuManager::Close(GetPath());
    Forget(ShowErrorPopup(GetLocalizedValue(reason)));
}

// Runs on each update, so every step must bear repetition. Overrides call this one first, as it
// stores the status and fills the slots.
void BaseLobbyController::UpdateDisplay(const Detail& detail) {
    lastDetail = detail;
    // Has to precede the check for an empty `penaltyData` below: if only former members had
    // penalties, the list becomes empty here and is loaded anew.
    DropPenaltiesOfOthers(*detail);
    // The new status is stored before anything else uses it, since `IsSearching` reads the stored
    // one; the old one is kept for the penalty case.
    const auto status = LobbyStatus(detail->lobby_state()), lastStatus = std::exchange(lastLobbyStatus, status);
    const bool isSearching = status == LobbyStatus::Searching;
    // Off by default on every update; `SetMatchingTime` turns it on again only while a search runs
    // and isn't being cancelled.
    queueMatch->SetActive(false);
    if (isSearching) SetMatchingTime(detail->search_time());
    const bool isOpen = MenuManager::IsOpen(GetPath());  // before it is open, the detail may be an old one
    if (status == LobbyStatus::Confirming && isOpen && !MenuManager::IsOpen("confirmmatch")) {
        MenuManager::Show("confirmmatch");
    }
    // Penalties are requested only until some are known. The popup appears only when the status
    // has just come from searching or confirming; otherwise the times are loaded silently.
    if (status == LobbyStatus::Penalty && penaltyData.empty()) {
        // A player who was away may have seen nothing of the match.
        const bool hasMissedMatch = lastStatus == LobbyStatus::Confirming || lastStatus == LobbyStatus::Searching;
        loadingPenalties.Run([&] { return hasMissedMatch ? TellPenalty() : GetPenaltyInfo(); });
    }
    const int leader = detail->lobby_leader();
    startButton->GetObject().SetActive(!isSearching && leader == int(UserId()));
    cancelButton->GetObject().SetActive(isSearching);
    queueTime->GetObject().SetActive(isSearching);
    cancelText->GetObject().SetActive(isSearching);

    // The leader takes slot 0 and the others follow in their order: for members 7, 4, 9 with
    // leader 4, user 4 goes to slot 0, 7 to slot 1 and 9 to slot 2.
    std::size_t next = 1;
    for (const LobbyMember& member : detail->lobby_members()) {
        const std::size_t index = member.user_id() == leader ? 0 : next++;
        if (index < slots.size()) FillSlot(index, member, leader, isSearching);
    }
    // With the leader among them, n members fill slots 0 to n - 1, so the rest starts at n: three
    // members in five slots leave 3 and 4 to be emptied.
    for (std::size_t i = detail->lobby_members_size(); i < slots.size(); ++i) {
        slots[i]->SetPlayer(LobbyMember(), NobodysId, isSearching);
    }
}

void BaseLobbyController::FillSlot(std::size_t index, const LobbyMember& member, int leader, bool isFindingMatch) {
    slots[index]->SetPlayer(member, leader, isFindingMatch);
    const auto found = std::ranges::find(penaltyData, member.user_id(), &Penalty::userId);
    if (found == penaltyData.end()) {
        // Needed because slots are reused: the member shown here before may have had a countdown.
        slots[index]->HidePenaltyTime();
    } else {
        const std::int64_t end = found->endTime;  // one in the past removes itself
        slots[index]->SetPenaltyData(end);
    }
}

// ---- The search ----

Task<void> BaseLobbyController::FollowQueue(Task<Answer> queueing) {
    // The busy mark lasts until this coroutine ends, so it also covers the penalty popup and the
    // final question to the back end.
    const auto busy = loading->Begin();
    Sound::Post("Play_MatchMaking", GetObject());
    const Answer answer = co_await queueing;
    // A request without an answer gets no message here, but the state is still asked for below.
    if (answer && answer->response_code() == StartTooFast) {
        ShowNotification(GetLocalizedValue("lobby_starttoofast"), Mood::Bad);
    } else if (answer && answer->response_code() == MemberIsPenalized) {
        co_await TellPenalty();
    }
    co_await Whereabouts::Ask();  // so that the next action starts from the present state
}

void BaseLobbyController::SetMatchingTime(int searchTime) {
    const bool isCanceling = IsCancelingMatch();
    // No text means that the search has reached its limit. While a cancellation is under way the
    // time still runs on, but the cancelling text is left in place.
    if (const auto time = ShowSearchTime(searchTime)) {
        queueTime->SetText(*time);
        if (isCanceling) return;
        queueMatch->SetActive(true);
        cancelText->SetText(GetLocalizedValue("home_matchingup"));
    } else if (!isCanceling) {
        Log::Info("{} minutes passed. Auto cancel search match", MinutesToSearch);
        Forget(CancelAfterLimit());
    }
}

Task<void> BaseLobbyController::CancelAfterLimit() {
    cancelText->SetText(GetLocalizedValue("home_matchingcancel"));
    queueMatch->SetActive(false);
    // Both values are taken before the wait, because updates go on meanwhile and may change the
    // status or close the screen. The notice appears only if the cancellation was answered and the
    // same showing is still there.
    const CancelToken showing = GetShowing();
    const bool wasSearching = IsSearching();
    if (co_await CancelSearchMatch() && wasSearching && !showing.IsCanceled()) {
        Forget(ShowErrorPopup(GetAutoCancelNotice()));
    }
}

std::string BaseLobbyController::GetAutoCancelNotice() {
    constexpr std::string_view Limit = "|TimeLimit|";
    std::string notice = GetLocalizedValue("home_matchautocancel01");
    // The translation holds a mark where the number of minutes belongs. A text without the mark is
    // used as it is.
    if (const auto at = notice.find(Limit); at != notice.npos) {
        notice.replace(at, Limit.size(), std::to_string(MinutesToSearch));
    }
    return notice + "\n" + GetLocalizedValue("home_matchautocancel02");
}

Task<void> BaseLobbyController::CancelQueue() {
    cancelText->SetText(GetLocalizedValue("home_matchingcancel"));
    queueMatch->SetActive(false);
    co_await CancelSearchMatch();
}

// The result tells whether an answer came, whatever its code.
Task<bool> BaseLobbyController::CancelSearchMatch() {
    const Answer answer = co_await CancelMatch();
    if (answer && answer->response_code() == CancelTooFast) {
        ShowNotification(GetLocalizedValue("lobby_canceltoofast"), Mood::Bad);
    }
    co_return bool(answer);
}

// ---- Who has to wait, since he didn't accept a match ----

Task<void> BaseLobbyController::GetPenaltyInfo() {
    const auto found = co_await GetPenaltyDetail();
    // A failed request keeps the known penalties; the list is cleared only once there is something
    // to replace it.
    if (!found) co_return;
    penaltyData.clear();
    for (const auto& user : found->penalty_user()) penaltyData.push_back({user.user_id(), user.end_time()});
    UpdateLongestPenalty();
}

/// Tells the player who has to wait longest, and how long.
Task<void> BaseLobbyController::TellPenalty() {
    const CancelToken showing = GetShowing();
    co_await GetPenaltyInfo();
    // An end time of 0 stands for no penalty at all. `lastDetail` is needed for the name and is
    // empty after the screen has closed.
    if (longestEndTime == 0 || !lastDetail || showing.IsCanceled()) co_return;
    if (DateTime(longestEndTime) <= DateTime::UtcNow()) {  // nothing is left to count down
        co_await ShowErrorPopup(GetResponseMessageString(Client::ApplicationResponseCode(MemberIsPenalized),
                                                         Client::LocalizedParameter::Description));
        co_return;
    }
    const auto& members = lastDetail->lobby_members();
    const auto late = std::ranges::find(members, longestEndTimePenaltyId, &LobbyMember::user_id);
    // Nothing is shown if that user is no longer in the party.
    if (late != members.end()) co_await Match::ShowPenalty(late->username(), DateTime(longestEndTime));
}

void BaseLobbyController::DropPenaltiesOfOthers(const LobbyDetailResult& detail) {
    // Members who left or were kicked take their penalties with them, so the longest one may now
    // belong to somebody else.
    const auto& members = detail.lobby_members();
    const std::size_t dropped = std::erase_if(penaltyData, [&](const Penalty& penalty) {
        return std::ranges::find(members, penalty.userId, &LobbyMember::user_id) == members.end();
    });
    if (dropped > 0) UpdateLongestPenalty();
}

// Called both when a slot's countdown ends and after a kick, so a user without a penalty is a
// normal case. The longest one is sought again only if it was his.
void BaseLobbyController::PenaltyFinish(int userId) {
    const auto found = std::ranges::find(penaltyData, userId, &Penalty::userId);
    if (found != penaltyData.end()) penaltyData.erase(found);
    if (userId == longestEndTimePenaltyId) UpdateLongestPenalty();
}

// Finds the latest end; of equal ones the first stays. For ends 500, 800 and 800 the second entry
// wins. With an empty list the user id keeps its old value, so check `longestEndTime` for 0 before
// using it.
void BaseLobbyController::UpdateLongestPenalty() {
    longestEndTime = 0;
    for (const Penalty& penalty : penaltyData) {
        if (penalty.endTime <= longestEndTime) continue;
        longestEndTime = penalty.endTime;
        longestEndTimePenaltyId = penalty.userId;
    }
}

// ---- Members, and leaving them ----

Task<void> BaseLobbyController::Kick(int slot, int userId) {
    const auto busy = loading->Begin();
    // The penalty goes at once if the kick worked, without waiting for the next update.
    if (co_await KickLobby(slot)) PenaltyFinish(userId);
    co_await Whereabouts::Ask();
}

Task<void> BaseLobbyController::ChangeRoomMaster(int slot) {
    const auto busy = loading->Begin();
    // The full qualification matters: the plain name would find this method and call it again
    // without end.
    co_await Client::SessionData::ChangeRoomMaster(slot);
    co_await Whereabouts::Ask();
}

Task<void> BaseLobbyController::JoinCommunication() {
    const CancelToken showing = GetShowing();
    const std::string name = co_await GetUserName();
    // The name may arrive after the screen has closed; joining then would put the player into a
    // channel he has left.
    if (showing.IsCanceled()) co_return;
    auto& voice = VoiceCommunicator::Instance();
    voice.JoinLobbyChannel(int(UserId()), name, currentLobbyId);
    // Text chat takes its channel from the voice side, so it can only join after that.
    textChat->JoinChannel(co_await voice.JoiningChannel);
}

// `Run` refuses while an earlier leaving is still waiting, and then the screen just closes.
void BaseLobbyController::Back(const std::string&) {
    // A second tap doesn't wait for an answer: the party stays open, and the home screen leads back to it.
    if (!leaveLobbyStatus.Run([this] { return LeaveLobby(); })) MenuManager::Close(GetPath());
}

Task<void> BaseLobbyController::LeaveLobby() {
    const auto busy = loading->Begin();
    const CancelToken showing = GetShowing();
    // Set before the request: an update may already lack this player before the answer arrives,
    // and would be taken for a kick.
    hasLeft = true;
    const Answer answer = co_await Client::SessionData::LeaveLobby();
    // `OnShow` may have reset `hasLeft` for a new showing, which must not be overwritten here.
    if (showing.IsCanceled()) co_return;  // it is another party by now, or none
    // After a failure this is false again, so that updates count as before.
    hasLeft = bool(answer);
    MenuManager::Close(GetPath());  // also when he is still in it: the home screen leads back
    if (!answer) co_return;
    VoiceCommunicator::Instance().Leave();
    for (const auto& slot : slots) slot->SetPlayer(LobbyMember(), NobodysId, false);
}

void BaseLobbyController::Fields(FieldList& f) {
    MenuController::Fields(f);
    f("startButton", startButton)("cancelButton", cancelButton)("minimizeButton", minimizeButton);
    f("cancelText", cancelText)("queueTime", queueTime)("queueMatch", queueMatch)("loading", loading);
    f("slots", slots, 5).Child<Client::LobbyChat>("textChat").Link("textChat", textChat);
}

// ---- The two modes ----

Task<void> LobbyClassicController::StartQueue() { return FollowQueue(QueueClassic()); }

Task<void> LobbyRankedController::StartQueue() { return FollowQueue(QueueRank()); }

void LobbyRankedController::UpdateDisplay(const Detail& detail) {
    BaseLobbyController::UpdateDisplay(detail);
    // The front slot holds the leader, but only after the base has filled the slots, so the order
    // of these calls matters.
    compatibleRank->SetText(GetCompatibleRank(slots.front()->GetRankId(), *detail));
    compatibleRank->GetObject().SetActive(!IsSearching());
}

void LobbyRankedController::Fields(FieldList& f) {
    BaseLobbyController::Fields(f);
    f("compatibleRank", compatibleRank);
}

// Starts with the leader's rank and both neighbours, then drops a neighbour that is too far from
// another member. Leader 4 alone gives 3, 4, 5; with a member of rank 5 it gives 4, 5; with
// members of 3 and 5 only 4 remains.
std::string GetCompatibleRank(Client::RankId leader, const LobbyDetailResult& detail) {
    const int rank = static_cast<int>(leader);
    const auto hasOther = [&](auto compare) {
        // For leaders outside ranks 2 to 6 the other members don't narrow the range.
        return rank >= 2 && rank <= 6 && std::ranges::any_of(detail.lobby_members(), [&](const LobbyMember& member) {
                   return member.user_id() != detail.lobby_leader() && compare(member.rank(), rank);
               });
    };
    std::string ranks;
    const auto add = [&](int one) {
        // Cuts the range at its ends: for a leader of rank 1 the lower neighbour is 0 and is left
        // out.
        if (!Client::IsDeclared(Client::RankId(one)) || one == 0) return;
        if (!ranks.empty()) ranks += ", ";
        ranks += TextOf(Client::RankId(one));
    };
    // The sides are crossed on purpose: a member above the leader rules out the rank below him,
    // and the other way round.
    if (!hasOther(std::greater())) add(rank - 1);
    add(rank);
    if (!hasOther(std::less())) add(rank + 1);
    return fmt::format("<color=#867AA6>{}</color> <color=#CAC9CD>{}</color>",
                       GetLocalizedValue("lobby_compatibleranks"), ranks);
}

}  // namespace Menu::Match

/*
 * Finds out which party the player is in, carries out what he does there, and follows a search to
 * its match. Two polled cells hold the party's id and its detail. Kicking, handing over the lead
 * and queueing go through ChangeParty, which reads the id first. Creating, leaving, queueing and
 * cancelling also bring a Find function that reads the state anew, so that a deed whose answer was
 * lost can still count as done.
 */
#include "client/session/Party.h"

#include "client/analytics/DataCollection.h"
#include "client/ids/LobbyStatus.h"
#include "client/session/Search.h"
#include "client/session/SessionData.h"
#include "client/session/Whereabouts.h"
#include "services/clients/LobbyService.h"
#include "services/clients/RoomService.h"
#include "services/clients/ids/HttpStatusCode.h"
#include "services/schemas/LobbyServiceModel.pb.h"
#include "services/schemas/RoomServiceModel.pb.h"

namespace Client::SessionData {

using LobbyModel::UpdateLobbyResult;

Cell<int> currentLobby(2, {.isPolled = true});
Cell<Found<LobbyModel::LobbyDetailResult>> lobbyDetail(1, {.isPolled = true});
Task<Found<UpdateLobbyResult>> CancelMatchingTask;

namespace {

Task<Found<UpdateLobbyResult>> leavingLobby;
/// When the last match paid out; 0 for never.
double rewardedAt = 0;

// The count of departures must not be reset here: a ChangeParty that noted 0 before its wait would
// find 0 again after a departure and a reset, and would send its request after all.
const PlayersOwn partyMemory([] {
    CancelMatchingTask = leavingLobby = {};
    rewardedAt = 0;
});

/// For what the player does in his party, also just after an answer was lost.
Task<int> GetKnownParty() {
    const int party = co_await GetCurrentParty(false);
    co_return party == 0 ? Whereabouts::Known().party : party;
}

/// How often he has left a party.
int departures = 0;

/// Changes the player's own party, unless he leaves it before that is sent.
template <class Operation>
Task<Found<UpdateLobbyResult>> ChangeParty(Operation operation, Rule rule) {
    // Noted before the first wait, since LeaveLobby may run while the id is being read. If the
    // count goes from 4 to 5 meanwhile, nothing is sent and the caller gets an empty result.
    const int before = departures;
    const int party = co_await GetKnownParty();
    if (departures != before) co_return {};
    co_return co_await Ask(operation(party), std::move(rule), currentLobby, lobbyDetail, &Whereabouts::AskAnew);
}

enum class Mode : std::uint8_t { Classic = 1, Ranked = 2 };

// HasNoParty is meant to be asked before a party is founded, so an id above 0 is taken for the new
// one. With 0 or -1 there is nothing to report.
Task<std::optional<LobbyModel::CreateLobbyResult>> FindMadeParty() {
    const int party = co_await GetCurrentParty(true);
    auto made = GoodIf<LobbyModel::CreateLobbyResult>(party > 0);
    if (made) made->set_lobby_id(party);
    co_return made;
}

Task<int> CreateParty(Mode mode, Rule rule) {
    constexpr int Explained = 100;
    constexpr double FreshFor = 5;
    const auto player = UserId();
    const auto reply = co_await OrDone(InTime(LobbyService::Instance().Create2(int(mode))), &FindMadeParty);
    if (UserId() != player) co_return 0;  // another one has signed in meanwhile: it isn't his party
    if (mode == Mode::Classic && reply.status == 200 && reply.message.response_code() == Explained) {
        co_await ShowError(reply.message.message());
        co_return 0;
    }
    if (!co_await Succeeded(reply, rule)) co_return 0;
    // Creating doesn't hand the cell to Ask, so the new id is put in here. Otherwise the cell
    // could still hold the -1 from before.
    currentLobby.Set(reply.message.lobby_id(), FreshFor);
    Whereabouts::AskAnew();
    co_return reply.message.lobby_id();
}

/// Asks about the match that the player's party has found.
template <class Operation>
Task<Found<LobbyModel::MatchAcceptResult>> AskMatch(Operation operation) {
    const int party = co_await GetKnownParty();
    const auto detail = co_await GetPartyDetail(party);
    if (!detail) co_return {};
    co_return co_await Ask(operation(detail->match_id()), {.isPolled = true});
}

}  // namespace

// ---- The party ----

Task<int> GetCurrentParty(bool forceUpdate) {
    if (forceUpdate) currentLobby.Invalidate();
    // A lobby_id of 0 in a reply becomes -1, while 42 stays 42: 0 would read as no answer.
    return currentLobby.Get(&LobbyService::Current, [](const LobbyModel::CurrentLobbyResult& reply) {
        return reply.lobby_id() < 1 ? -1 : reply.lobby_id();
    });
}
Task<bool> HasNoParty() {
    const int party = co_await GetCurrentParty(false);
    if (party == 0) co_await ShowError(int(HttpStatusCode::Gone), false);
    co_return party < 0;
}
Task<Found<LobbyModel::LobbyDetailResult>> GetPartyDetail(int lobbyId) {
    return lobbyDetail.Get(lobbyId, [lobbyId] { return LobbyService::Instance().Detail(lobbyId); });
}

// Sends nothing itself. Only a detail that was read and lacks the player gives false; a failed
// read gives true, as it says nothing about him.
Task<bool> CheckUserInLobby() {
    const auto held = lobbyDetail.Held();
    if (!held) co_return true;
    const auto detail = co_await held;
    co_return !detail ||
        std::ranges::any_of(detail->lobby_members(), With(&LobbyModel::LobbyMember::user_id, int(UserId())));
}

Task<int> CreateClassicParty() { return CreateParty(Mode::Classic, Accepted); }
Task<int> CreateRankedParty(std::string playerName) {
    return CreateParty(Mode::Ranked, {.codes = {1}, .parameters = {std::move(playerName)}});
}
// Only a negative id proves that he is out. 0 would turn a second lost answer into a success.
static Task<std::optional<UpdateLobbyResult>> FindLeftParty() {
    co_return GoodIf<UpdateLobbyResult>(co_await GetCurrentParty(true) < 0);
}
// No coroutine: the count and leavingLobby are set before the caller gets the task back, so a
// waiting ChangeParty notices the departure.
Task<Found<UpdateLobbyResult>> LeaveLobby() {
    ++departures;
    return leavingLobby = Ask(OrDone(InTime(LobbyService::Instance().Leave3()), &FindLeftParty), Accepted, currentLobby,
                              lobbyDetail, &Whereabouts::LeaveParty);
}
// True while the attempt runs and after it has failed. One that worked no longer counts, or being
// put out of a later party would pass for leaving by himself.
bool IsLeavingLobby() { return leavingLobby && !(leavingLobby.HasValue() && leavingLobby.Get()); }
void StayInLobby() {
    if (leavingLobby.IsDone()) leavingLobby = {};
}
Task<Found<UpdateLobbyResult>> KickLobby(int slot) {
    return ChangeParty([slot](int party) { return InTime(LobbyService::Instance().Kick2(party, slot)); },
                       {.codes = {1, 116}});
}
Task<Found<UpdateLobbyResult>> ChangeRoomMaster(int slot) {
    return ChangeParty([slot](int party) { return InTime(LobbyService::Instance().ChangeLead(party, slot)); },
                       {.codes = {1, 117}});
}

// ---- The search ----

Task<Found<LobbyModel::PenaltyResultV2>> GetPenaltyDetail() {
    const int party = co_await GetKnownParty();
    co_return co_await Ask(LobbyService::Instance().PenaltyUser2(party));
}
// The held detail is dropped first, because it may show the state from before the request.
static Task<std::optional<LobbyStatus>> ReadState(int party) {
    lobbyDetail.Invalidate();
    const auto detail = co_await GetPartyDetail(party);
    co_return detail ? std::optional(LobbyStatus(detail->lobby_state())) : std::nullopt;
}
// Confirming counts as well, since a match may have been found by the time the state is read.
static Task<std::optional<UpdateLobbyResult>> FindSearch(int party) {
    const auto state = co_await ReadState(party);
    co_return GoodIf<UpdateLobbyResult>(state == LobbyStatus::Searching || state == LobbyStatus::Confirming);
}
// The test for a value is needed: an empty state also differs from Searching, so without it an
// unread state would pass for a cancelled search.
static Task<std::optional<UpdateLobbyResult>> FindNoSearch(int party) {
    const auto state = co_await ReadState(party);
    co_return GoodIf<UpdateLobbyResult>(state && state != LobbyStatus::Searching);
}
static Task<Found<UpdateLobbyResult>> Queue(Task<Services::Reply<UpdateLobbyResult>> (LobbyService::*queue)(int)) {
    return ChangeParty(
        [queue](int party) { return OrDone(InTime((LobbyService::Instance().*queue)(party)), &FindSearch, party); },
        {.codes = {1}, .silent = {MemberIsPenalized, StartTooFast}});
}
Task<Found<UpdateLobbyResult>> QueueClassic() { return Queue(&LobbyService::QueueMatch); }
Task<Found<UpdateLobbyResult>> QueueRank() { return Queue(&LobbyService::QueueRanked); }

static Task<Found<UpdateLobbyResult>> InternalCancelMatch() {
    const int party = co_await GetKnownParty();
    const auto canceled =
        co_await Ask(OrDone(InTime(LobbyService::Instance().CancelMatch(party)), &FindNoSearch, party),
                     {.codes = {1}, .silent = {CancelTooFast, NotSearching}}, lobbyDetail, &Whereabouts::AskAnew);
    // A silent refusal comes back from Ask as a reply. NotSearching becomes an empty result here,
    // while CancelTooFast reaches the caller, who must read the code.
    co_return canceled && canceled->response_code() == NotSearching ? Found<UpdateLobbyResult>() : canceled;
}
Task<Found<UpdateLobbyResult>> CancelMatch() { return CancelMatchingTask = InternalCancelMatch(); }
bool IsCancelingMatch() { return CancelMatchingTask.IsRunning(); }
std::optional<std::string> ShowSearchTime(int searchTime) {
    // Widened before abs, as the absolute value of the smallest int doesn't fit into an int. The
    // sign is dropped: below the limit, -65 and 65 both give 01:05.
    const std::int64_t seconds = std::abs(std::int64_t(searchTime));
    if (seconds >= MinutesToSearch * 60) return {};
    return fmt::format("{:02}:{:02}", seconds / 60, seconds % 60);
}

// ---- The match that was found ----

Task<Found<LobbyModel::MatchAcceptResult>> GetConfirmClassic() {
    return AskMatch([](int match) { return LobbyService::Instance().GetAllAccept(match); });
}
Task<Found<LobbyModel::MatchAcceptResult>> GetConfirmRank() {
    return AskMatch([](int match) { return LobbyService::Instance().GetAllAcceptRanked(match); });
}
Task<Found<UpdateLobbyResult>> ConfirmMatch() {
    // An error would cover the button, and whoever accepts says so again until it is known. By then he may be among
    // those who have accepted, or the match has gone on to its draft.
    constexpr int AlreadyAccepted = 120, NoMatch = 121;
    return Ask(LobbyService::Instance().AcceptMatch(),
               {.codes = {1}, .silent = {AlreadyAccepted, NoMatch}, .isPolled = true});
}
Task<Found<RoomModel::ResultBattleReward>> GetUnclaimedBattleReward() {
    const auto player = UserId();
    auto reply = co_await RoomService::Instance().GetBattleReward();  // waited for: nobody tells of it twice
    // Must come before Ask, whose callback would otherwise refresh things for whoever is signed in
    // now.
    if (UserId() != player) co_return {};
    // Home asks by itself, several times: the player reads of a failure once.
    const auto reward = co_await Ask(std::move(reply), {.isPolled = true}, [](const auto& answer) {
        RefreshGranted(answer.rewards(), DataCollection::PlayMatch);
    });
    if (!reward) RefreshBalances(DataCollection::PlayMatch);  // an answer that got lost may have paid, too
    if (!reward || reward->rewards().empty()) co_return reward;
    // The back end tells of a payment for a while, since its answer may get lost. The next match takes longer.
    constexpr double ToldAgain = 30;
    const double now = Engine::Clock::Real();
    // After a payment at 100, rewards told at 120 give an answer without rewards, which is no
    // failure; at 130 they count as new. A repeat doesn't move rewardedAt, so asking often can't
    // stretch the time. The test for 0 keeps a first payment from being dropped while the clock is
    // below 30.
    if (rewardedAt > 0 && now < rewardedAt + ToldAgain) co_return RoomModel::ResultBattleReward();
    rewardedAt = now;
    co_return reward;
}

}  // namespace Client::SessionData

/*
 * Serves the time around a match: loading progress, the result, likes and reports, past matches,
 * and the prompt to rate the game. Most functions send one request and pass it through `Ask`, some
 * then cutting the reply down to a number or a flag. The battle leaves its match in `handOver`,
 * which the menus read back by reference. That record and the two flags are state in memory, while
 * the time of the next rating prompt lives in the stored settings.
 */
#include "client/session/Matches.h"

#include "client/session/Rooms.h"
#include "client/session/SessionData.h"
#include "engine/core/Log.h"
#include "engine/device/StoredValues.h"
#include "game/protocol/BattleResult.pb.h"
#include "services/clients/AccountService.h"
#include "services/clients/PlayerReportService.h"
#include "services/clients/RoomService.h"
#include "services/clients/SocialService.h"
#include "services/clients/ids/RoomStatus.h"
#include "services/schemas/AccountServiceModel.pb.h"
#include "services/schemas/PlayerReportServiceModel.pb.h"
#include "services/schemas/RoomServiceModel.pb.h"
#include "services/schemas/SocialServiceModel.pb.h"

namespace Client::SessionData {

using Engine::DateTime, Engine::TimeSpan;
using trivanta::game::BattleResult;

bool IsBattleDone = false;
bool FirstShowMascot = false;

namespace {

HandOver handOver;

// Puts back what belongs to one player, so a new variable of that kind has to be reset here too.
// The reminder time in the stored settings isn't touched.
const PlayersOwn matchesMemory([] {
    handOver = {};
    IsBattleDone = FirstShowMascot = false;
});

constexpr const char* RateRemindTime = "RateRemindTime";

}  // namespace

// ---- Loading ----

Task<Found<RoomModel::SendLoadResult>> SendLoadingProgress(int progress) {
    return Ask(RoomService::Instance().SendLoadingStatus(progress),
               {.codes = {1}, .messageFirst = true, .isPolled = true});
}
Task<Found<RoomModel::RoomLoadingStatus>> GetLoadingProgress() {
    return Ask(RoomService::Instance().GetRoomLoadingStatus(), {.isPolled = true});
}

// ---- The match that was played last ----

void PrepareBattleResult(int roomId, Found<BattleResult> battleResult,
                         Found<RoomModel::ResultFollowingStatus> followingStatus) {
    // Replaces the whole record. A call with the room alone therefore also clears the result and
    // the following status of the match before.
    handOver = {roomId, std::move(battleResult), std::move(followingStatus)};
}
// Refers to the shared record, which the next `PrepareBattleResult` overwrites: copy what must
// outlast that.
const HandOver& GetHandOver() { return handOver; }

Task<Found<BattleResult>> GetBattleResult(int roomId) {
    return Ask(InTime(RoomService::Instance().GetMatchResult(roomId), Detail::UnansweredRead));
}
Task<bool> IsMatchOver(int roomId) {
    const auto reply = co_await InTime(RoomService::Instance().GetMatchResult(roomId));
    // Judges the reply directly instead of passing it through `Ask`, as `GetBattleResult` does
    // with the same request. Any verdict but `Good` gives false, so false doesn't prove that the
    // match is still running.
    co_return Judge(Hear(reply), {}) == Verdict::Good;
}
Task<Found<RoomModel::ResultFollowingStatus>> GetFollowingStatus(int roomId) {
    return Ask(InTime(RoomService::Instance().GetFollowingStatus(roomId), Detail::UnansweredRead));
}

Task<int> GetQuotaReport() {
    const auto reply = co_await Ask(PlayerReportService::Instance().GetQuota(), Accepted);
    // -1 keeps a missing answer apart from 0, which means that no reports are left.
    co_return reply ? reply->remaining_quota() : -1;
}
Task<std::pair<bool, int>> SendReport(int playerId, int roomId, PlayerReportType reportType, std::string msg) {
    const auto reply =
        co_await Ask(PlayerReportService::Instance().ReportPlayer(playerId, roomId, reportType, msg), Accepted);
    co_return reply ? std::pair(true, reply->remaining_quota()) : std::pair(false, -1);
}
Task<bool> LikePlayer(int roomId, int playerId) {
    return Done(Ask(SocialService::Instance().Like(roomId, playerId), Accepted));
}

// ---- Other matches ----

Task<FoundList<AccountModel::MatchInfo>> GetBattleHistory(int page, int count, int targetUserId) {
    return PartOf(Ask(AccountService::Instance().MatchHistory(page, count, targetUserId)),
                  &AccountModel::MatchHistoryResult::matchhistory);
}
Task<Found<RoomModel::SpectateResult>> Spectate(int userId) { return Ask(RoomService::Instance().Spectate(userId)); }

// ---- Rating the game ----

Task<bool> CheckShowRatePopup() {
    const auto room = co_await GetCurrentRoomData(true);
    // During a running match the answer is no, whatever the stored time. Without a room the check
    // goes on to the time.
    if (room && RoomStatus(room->room_info().room_status()) == RoomStatus::InGame) co_return false;
    const auto stored = DateTime::Parse(Engine::StoredSettings().GetText(RateRemindTime));
    const DateTime remindTime = stored.value_or(DateTime());
    const TimeSpan remaining = remindTime - DateTime::UtcNow();
    Engine::Log::Info("rate, remindTime {} | remaining {}m {}s", remindTime.ToText(), remaining.Minutes(),
                      remaining.Seconds());
    // With a reminder at 12:00, 10 minutes remain at 11:50 and the answer is no; at 12:05 the rest
    // is -5 minutes and the answer is yes.
    co_return remaining <= TimeSpan();
}
void RemindToRate(DateTime utc) {
    // The time must be in UTC, because `CheckShowRatePopup` parses this text and subtracts
    // `UtcNow` from it.
    Engine::StoredSettings().SetText(RateRemindTime, utc.ToText(DateTime::Iso));
    Engine::StoredSettings().Save();
}
Task<Found<AccountModel::Item>> GetRateReward() {
    const auto reply = co_await Ask(AccountService::Instance().RateUs(), Accepted);
    // An accepted reply without a reward ends like a failed one: nothing is refreshed and the
    // result is empty.
    if (!reply || !reply->has_reward()) co_return {};
    RefreshGranted(ItemType(reply->reward().item_type()), "");
    co_return Found<AccountModel::Item>(reply, reply->reward());
}

}  // namespace Client::SessionData

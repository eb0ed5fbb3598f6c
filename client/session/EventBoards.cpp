/*
 * Reads an event's leaderboards, their rewards and the partner's vouchers through cells, so that
 * pages can ask often without a request each time. Which prize a rank wins is worked out here,
 * from two fixed arrays and without asking the server. Whether a voucher is new follows from the
 * time that SeeVouchers stores on the device and HasNewVoucher compares with the newest voucher.
 * Both reading the vouchers and looking at them raise the same event.
 */
#include "client/session/EventBoards.h"

#include <span>

#include "client/session/SessionData.h"
#include "engine/core/DateTime.h"
#include "engine/device/StoredValues.h"
#include "services/clients/EventService.h"
#include "services/clients/PartnerService.h"
#include "services/schemas/EventServiceModel.pb.h"
#include "services/schemas/PartnerServiceModel.pb.h"

namespace Client::SessionData {

using Engine::DateTime;

namespace {

// The boards have a cell for each event. The rewards below have one cell each for day and week,
// and pass the event's id as a key when they read.
Cells<int, Found<EventModel::EventLeaderboardDailyResult>> cachedEventDailyLeaderboards(10);
Cells<int, Found<EventModel::EventLeaderboardWeeklyResult>> cachedEventWeeklyLeaderboards(10);
Cell<Found<EventModel::EventCollab1LeaderboardRewardsResult>> cachedLeaderboardDailyRewards(60),
    cachedLeaderboardWeeklyRewards(60);
Cell<Found<PartnerModel::GrabVoucherHistoryResult>> cachedVoucherHistory(15);

constexpr int defaultCount = 100;

// How many ranks each prize covers, the best first.
constexpr int Daily[] = {2, 2, 5, 10}, Weekly[] = {2, 7, 10, 10, 50};

// Adds up the group sizes until the rank fits. With Daily the sums are 2, 4, 9 and 19: rank 6 is
// beyond 4 but within 9, so it wins prize 3, and rank 20 wins none. Prizes are positions in the
// array counted from 1, so inserting or reordering a group changes the ids of those after it.
int PrizeOf(std::span<const int> prizes, int rank) {
    if (rank < 1) return 0;
    int last = 0;
    for (std::size_t i = 0; i < prizes.size(); ++i) {
        last += prizes[i];
        if (rank <= last) return int(i) + 1;
    }
    return 0;
}
// Takes the ids that PrizeOf gives: prize 3 of Daily has 5 winners. Prize 0 and those past the end
// have none, which also keeps the index within the array.
int WinnersOf(std::span<const int> prizes, int prize) {
    return prize < 1 || prize > int(prizes.size()) ? 0 : prizes[std::size_t(prize) - 1];
}

}  // namespace

Task<Found<EventModel::EventLeaderboardDailyResult>> GetEventDailyLeaderboard(int eventId) {
    return cachedEventDailyLeaderboards[eventId].Get(
        [eventId] { return EventService::Instance().GetEventLeaderboardDaily(eventId, defaultCount, 1); });
}
Task<Found<EventModel::EventLeaderboardWeeklyResult>> GetEventWeeklyLeaderboard(int eventId) {
    return cachedEventWeeklyLeaderboards[eventId].Get(
        [eventId] { return EventService::Instance().GetEventLeaderboardWeekly(eventId, defaultCount, 1); });
}
Task<Found<EventModel::EventCollab1LeaderboardRewardsResult>> GetEventCollab1LeaderboardDailyRewards(int eventId) {
    return cachedLeaderboardDailyRewards.Get(
        eventId, [eventId] { return EventService::Instance().GetEventCollab1LeaderboardDailyRewards(eventId); });
}
Task<Found<EventModel::EventCollab1LeaderboardRewardsResult>> GetEventCollab1LeaderboardWeeklyRewards(int eventId) {
    return cachedLeaderboardWeeklyRewards.Get(
        eventId, [eventId] { return EventService::Instance().GetEventCollab1LeaderboardWeeklyRewards(eventId); });
}

int GetLeaderboardDailyRewardIdBasedOnPlayerRank(int playerRank) { return PrizeOf(Daily, playerRank); }
int GetLeaderboardWeeklyRewardIdBasedOnPlayerRank(int playerRank) { return PrizeOf(Weekly, playerRank); }
int GetLeaderboardDailyRewardMaxPlayer(int prizeId) { return WinnersOf(Daily, prizeId); }
int GetLeaderboardWeeklyRewardMaxPlayer(int prizeId) { return WinnersOf(Weekly, prizeId); }

Task<Found<PartnerModel::GrabVoucherHistoryResult>> GetEventCollab1VoucherHistory() {
    return cachedVoucherHistory.Get(&PartnerService::GrabVoucherHistory,
                                    [](const auto&) { EventCollab1VoucherHistoryUpdated.Raise(); });
}

namespace {
constexpr char LastVoucherCheck[] = "eventcollab1voucherhistory_lastcheck";
}

Task<Answer> HasNewVoucher() {
    return Whether(GetEventCollab1VoucherHistory(), [](const PartnerModel::GrabVoucherHistoryResult& history) {
        const auto lastCheck = DateTime::Parse(Engine::StoredSettings().GetText(LastVoucherCheck));
        const auto& vouchers = history.voucher_history();  // the newest comes first
        // Without a stored time he has never looked, so any voucher is new. Otherwise comparing
        // the first is enough, as the rest are older. One stamped exactly at the stored time
        // counts as seen.
        return !vouchers.empty() && (!lastCheck || *lastCheck < DateTime(vouchers[0].timestamp()));
    });
}
void SeeVouchers() {
    // Stored before the event is raised, so that a listener that calls HasNewVoucher in reply
    // already compares with the new time.
    Engine::StoredSettings().SetText(LastVoucherCheck, DateTime::UtcNow().ToText(DateTime::Iso));
    Engine::StoredSettings().Save();
    EventCollab1VoucherHistoryUpdated.Raise();
}

}  // namespace Client::SessionData

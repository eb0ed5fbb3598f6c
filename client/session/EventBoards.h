// The best players of an event, by day and by week, and what they win.
#pragma once

#include "client/session/Found.h"
#include "engine/core/Event.h"
#include "services/schemas/EventServiceModel.fwd.h"
#include "services/schemas/PartnerServiceModel.fwd.h"

namespace Client::SessionData {

namespace EventModel = trivanta::services::event::model;
namespace PartnerModel = trivanta::services::partner::model;

Task<Found<EventModel::EventLeaderboardDailyResult>> GetEventDailyLeaderboard(int eventId);
Task<Found<EventModel::EventLeaderboardWeeklyResult>> GetEventWeeklyLeaderboard(int eventId);
Task<Found<EventModel::EventCollab1LeaderboardRewardsResult>> GetEventCollab1LeaderboardDailyRewards(int eventId);
Task<Found<EventModel::EventCollab1LeaderboardRewardsResult>> GetEventCollab1LeaderboardWeeklyRewards(int eventId);

// The prize that a rank wins; 0 for none.
int GetLeaderboardDailyRewardIdBasedOnPlayerRank(int playerRank);
int GetLeaderboardWeeklyRewardIdBasedOnPlayerRank(int playerRank);
// How many players win a prize.
int GetLeaderboardDailyRewardMaxPlayer(int prizeId);
int GetLeaderboardWeeklyRewardMaxPlayer(int prizeId);

/// The partner's vouchers that the player won.
Task<Found<PartnerModel::GrabVoucherHistoryResult>> GetEventCollab1VoucherHistory();
/// Raised whenever they have been read.
inline Engine::Event<> EventCollab1VoucherHistoryUpdated;
/// Has he won one since he last looked at them?
Task<Answer> HasNewVoucher();
/// He is looking at them.
void SeeVouchers();

}  // namespace Client::SessionData

// The reward for coming each day, and on which days of this week the player took it.
#pragma once

#include <map>

#include "client/session/Found.h"
#include "engine/core/DateTime.h"
#include "services/schemas/DailyServiceModel.fwd.h"

namespace Client::SessionData {

namespace DailyModel = trivanta::services::daily::model;

Task<Found<DailyModel::DailyLoginTable>> GetDailyLoginTable();
Task<Found<DailyModel::WeeklyTableResult>> GetWeeklyLoginTable();
Task<Found<DailyModel::DailyLoginBonus>> GetDailyLoginBonus();
Task<Found<DailyModel::DailyLoginInfo>> GetUserDailyLoginInfo();
Task<Found<DailyModel::DailyLoginInfoV2>> DailyClaim();
Task<Answer> IsDailyLoginClaimed();

// The week's Monday and Sunday, at the time of day of that moment.
Engine::DateTime GetFirstDayOfWeek(Engine::DateTime serverTime);
Engine::DateTime GetLastDayOfWeek(Engine::DateTime serverTime);
/// The seven dates of that week. Also says for `TodayLoginInfo` whether today's reward has been taken.
std::map<Engine::DateTime, bool> GetWeeklyLoginInfo(Engine::DateTime serverTime, int loginStreak);
extern bool TodayLoginInfo;

}  // namespace Client::SessionData

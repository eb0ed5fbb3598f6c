/*
 * Asks for the daily and weekly login tables and the player's login state, and claims the day's
 * reward. Nothing is kept in cells, so each of these calls goes to the back end. What stays is
 * `TodayLoginInfo`, which `GetWeeklyLoginInfo` sets as a side effect, also when
 * `IsDailyLoginClaimed` calls it.
 */
#include "client/session/DailyLogin.h"

#include "client/analytics/DataCollection.h"
#include "client/session/SessionData.h"
#include "services/clients/DailyService.h"
#include "services/schemas/DailyServiceModel.pb.h"

namespace Client::SessionData {

using Engine::DateTime;

bool TodayLoginInfo = false;

namespace {
const PlayersOwn dailyLoginMemory([] { TodayLoginInfo = false; });
}  // namespace

Task<Found<DailyModel::DailyLoginTable>> GetDailyLoginTable() { return Ask(DailyService::Instance().DailyTable()); }
Task<Found<DailyModel::WeeklyTableResult>> GetWeeklyLoginTable() { return Ask(DailyService::Instance().WeeklyTable()); }
Task<Found<DailyModel::DailyLoginBonus>> GetDailyLoginBonus() { return Ask(DailyService::Instance().DailyBonus()); }
Task<Found<DailyModel::DailyLoginInfo>> GetUserDailyLoginInfo() { return Ask(DailyService::Instance().Daily()); }
Task<Found<DailyModel::DailyLoginInfoV2>> DailyClaim() {
    // A function among the steps runs only after a good reply, so a refused claim refreshes
    // nothing.
    return Ask(DailyService::Instance().DailyCheckIn_v2(), {},
               [](const auto& reply) { RefreshGranted(reply.loginreward(), DataCollection::ClaimDailyLogin); });
}
Task<Answer> IsDailyLoginClaimed() {
    return Whether(GetUserDailyLoginInfo(), [](const auto& login) {
        // Takes the day from the server's time, so the device's clock has no say in it.
        const DateTime today = DateTime(login.server_time()).Date();
        // `[]` yields false for a day that the map doesn't have, which makes the answer `No`. It
        // is `Unknown` only when the login state couldn't be read.
        return GetWeeklyLoginInfo(today, login.login_streak())[today];
    });
}

DateTime GetFirstDayOfWeek(DateTime serverTime) { return DailyService::FirstDayOfWeek(serverTime); }
DateTime GetLastDayOfWeek(DateTime serverTime) { return DailyService::LastDayOfWeek(serverTime); }
std::map<DateTime, bool> GetWeeklyLoginInfo(DateTime serverTime, int loginStreak) {
    const auto week = DailyService::WeeklyLogin(serverTime, loginStreak);
    const auto today = week.find(serverTime.Date());
    // When the week has no entry for the day, the flag keeps its earlier value.
    if (today != week.end()) TodayLoginInfo = today->second;
    return week;
}

}  // namespace Client::SessionData
